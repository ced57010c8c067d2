// The MD5 check sum.
#pragma once

#include <string>
#include <string_view>

std::string Md5(std::string_view bytes);  // 32 lowercase hexadecimal digits
