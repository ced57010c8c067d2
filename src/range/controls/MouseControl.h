// Aims by mouse and gives the weapon its commands by keys. The mouse is captured while the player has the
// controls; it is free for the interface's buttons when something is asked, and while Tab is held.
#pragma once

#include "engine/object/Component.h"

class MouseControl final : public Component {
 public:
  void EveryFrame() override;
  void Disabled() override;

 private:
  void Aim();
  void TakeCommands();
};
