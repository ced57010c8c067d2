// Digests of texts.
#pragma once

#include <string>
#include <string_view>

class Hash {
 public:
  static std::string Md5Sum(std::string_view strToEncrypt);  // 32 lowercase hexadecimal digits
};
