// Puts the active weapon into the simulator.
#pragma once

#include "engine/object/Component.h"

class SimSceneLoader final : public Component {
 public:
  void Wake() override { Start(LoadGun()); }
  Routine LoadGun();

 private:
  int loadsBegun_ = 0;
};
