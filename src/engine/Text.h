// Letters of texts that only hold ASCII where it matters; others stay as they are.
#pragma once

#include <algorithm>
#include <string>

inline std::string ToUpper(std::string text) {
  std::ranges::transform(text, text.begin(), [](char c) { return c >= 'a' && c <= 'z' ? char(c - 32) : c; });
  return text;
}

inline std::string ToLower(std::string text) {
  std::ranges::transform(text, text.begin(), [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
  return text;
}
