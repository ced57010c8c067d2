// Texts are written for fingers. Whoever points with a mouse reads some of them otherwise.
#pragma once

#include <span>
#include <string>
#include <string_view>

struct Wording {
  std::string_view forFingers, forMouse;

  static inline std::span<const Wording> all;  // lives as long as the game, the longer ones first

  static std::string Now(std::string text);
};
