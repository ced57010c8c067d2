#include "profile/Hash.h"

#include <md5.h>

std::string Hash::Md5Sum(std::string_view strToEncrypt) {
  std::string digits(MD5_DIGEST_STRING_LENGTH, '\0');
  MD5Data(reinterpret_cast<const std::uint8_t*>(strToEncrypt.data()), strToEncrypt.size(), digits.data());
  digits.pop_back();  // the end mark
  return digits;
}
