/*
 * Passes the bytes to the system's MD5Data, which writes into a local buffer.
 */
#include "engine/Md5.h"

#include <md5.h>

std::string Md5(std::string_view bytes) {
  char digits[MD5_DIGEST_STRING_LENGTH];
  return MD5Data(reinterpret_cast<const std::uint8_t*>(bytes.data()), bytes.size(), digits);
}
