// Two quick taps on the aiming pad raise the weapon to the eye or lower it.
#pragma once

#include "engine/object/Component.h"

class Joystick;

class SightControl final : public Component {
 public:
  void FirstFrame() override;
  void EveryFrame() override;

 private:
  Ref<Joystick> pad_;
};
