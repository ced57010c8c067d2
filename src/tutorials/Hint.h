// Leads the player's finger to one control: sparks around it, a popup that points at it, and no touches
// elsewhere.
#pragma once

#include <functional>

#include "screens/guidance/TutorialPopups.h"

struct Hint {
  const char* control;  // its path
  const char* text;
  bool isThin = false;   // the popup
  bool sparkles = true;  // the control

  // False when the control isn't there. The popup's button does what the control does; without an action it
  // has none, and only the control leads on.
  bool Show(std::function<void()> pressed = nullptr) const;
  void End() const;
};
