#pragma once

#include <string>

// One rating of a weapon, ready to be shown.
struct CharacteristicInfo {
  std::string name;
  int currentValue = 0;
  int maxValue = 0;
};
