// Takes something of the challenges out of the interface, or gives it another text, while they are locked or
// while they are open.
#pragma once

#include <string>

#include "engine/object/Component.h"

class ChallengeDisabler final : public Component {
 public:
  bool performWhenLocked = false;  // else while they are open
  bool destroyOnStart = true;
  bool setText = false;
  std::string setTextTo;

  void FirstFrame() override;
};
