// How texts are written. Letters change case only where they are ASCII.
#pragma once

#include <algorithm>
#include <string>
#include <string_view>

constexpr bool Contains(std::string_view text, std::string_view part) { return text.find(part) != text.npos; }

inline std::string ToUpper(std::string text) {
  // The cases lie 32 apart in ASCII, so 'a' (97) becomes 'A' (65).
  std::ranges::transform(text, text.begin(), [](char c) { return c >= 'a' && c <= 'z' ? char(c - 32) : c; });
  return text;
}

inline std::string ToLower(std::string text) {
  std::ranges::transform(text, text.begin(), [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
  return text;
}

// "1,234,567"
inline std::string WithCommas(int number) {
  std::string text = std::to_string(number);
  // Runs from the right, so 1234567 gets commas at 4, then at 1. A minus sign raises the limit, so
  // -123 gets none.
  for (size_t i = text.size(); i > 3 + (number < 0 ? 1 : 0);) text.insert(i -= 3, ",");
  return text;
}
