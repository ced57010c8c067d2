// The screen that lists what the selected point of the weapon takes, as those know it who open it.
#pragma once

#include <string>

#include "engine/object/Component.h"

class ModificationMenu : public Component {
 public:
  // Of a mount point; empty for none.
  virtual void TouchCategorySelected(const std::string& selectedCategory) = 0;
  virtual void HighlightRailButton() = 0;
};
