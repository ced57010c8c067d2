// The trigger: the pad under the right thumb, the space key, or the button of a mouse that aims. However many
// are pressed, the weapon hears of one finger.
#pragma once

#include "engine/object/Component.h"

class Joystick;

class FireControl final : public Component {
 public:
  void FirstFrame() override;
  void EveryFrame() override;

 private:
  bool IsPressed() const;

  Ref<Joystick> pad_;
};
