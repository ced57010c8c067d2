// An entry of a friends list.
#pragma once

#include <string>

struct Friend {
  int friendID = 0;
  std::string friendName;
  int friendAvatarID = 0;
  int friendCountryID = 0;
  int friendScore = 0;
};
