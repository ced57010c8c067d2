// Puts the active weapon into the simulator.
#pragma once

#include "engine/object/Component.h"

class SimSceneLoader final : public Component {
 public:
  Routine LoadGun();
};
