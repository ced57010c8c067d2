// The fixed lists that screens show.
#pragma once

#include <string>

#include "engine/object/Array.h"

class ScreenLists {
 public:
  static const Array<int> NEWPACKWEAPONS;  // product ids of the weapons presented as new

  static const Array<std::string> PACKNAMES;
  static const Array<std::string> RANGESTATISTICSCATEGORIES;  // in the order of a range result's values
  static const Array<std::string> STORECATEGORIES;
  static const Array<std::string> PROFILEICONNAMES;

  static bool ArrayContains(const Array<int>& array, int item);
};
