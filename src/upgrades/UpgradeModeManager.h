// The screen on which a weapon is modified.
#pragma once

#include <string>

#include "engine/object/Component.h"

class UpgradeModeManager final : public Component {
 public:
  void TouchCategorySelected(const std::string& selectedCategory);  // empty for none
  void HighlightRailButton();
};
