// Hands the player's touches to the weapon in the simulator.
#pragma once

#include "engine/object/Component.h"

class SimManager final : public Component {
 public:
  bool menuInputOnly = false;  // something lies in front of the weapon

  void ToggleCameraInput();
};
