// The name of an enumerator as it stands in the code, for logs: EnumeratorName(GameMode::Menu) is "Menu".
#pragma once

#include <array>
#include <string_view>
#include <utility>

template <auto Value>
constexpr std::string_view EnumeratorName() {
  constexpr std::string_view text = __PRETTY_FUNCTION__;
  constexpr auto begin = text.find_last_of(":)") + 1;
  return text.substr(begin, text.rfind(']') - begin);
}

// Of an enumeration that counts from 0 and has fewer than 64 values.
template <typename Enum>
std::string_view EnumeratorName(Enum value) {
  static constexpr auto names = []<size_t... I>(std::index_sequence<I...>) {
    return std::array{EnumeratorName<static_cast<Enum>(I)>()...};
  }(std::make_index_sequence<64>());
  return names.at(static_cast<size_t>(value));
}
