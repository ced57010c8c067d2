/*
 * Hands the text straight to the engine's MD5 routine and returns its digest.
 */
#include "profile/Hash.h"

#include "engine/Md5.h"

std::string Hash::Md5Sum(std::string_view strToEncrypt) { return Md5(strToEncrypt); }
