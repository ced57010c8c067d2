// The name of a type as it stands in the code, for logs and errors.
#pragma once

#include <string_view>

template <typename T>
constexpr std::string_view TypeName() {
  constexpr std::string_view text = __PRETTY_FUNCTION__;
  constexpr auto begin = text.find("T = ") + 4;
  return text.substr(begin, text.rfind(']') - begin);
}
