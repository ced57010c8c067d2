// Aims by thumb: with the stick under the left one, or by swipes over the screen.
#pragma once

#include "engine/input/Input.h"
#include "engine/object/Component.h"

class Joystick;

class TouchControl final : public Component {
 public:
  void FirstFrame() override;
  void EveryFrame() override;
  void Disabled() override;

 private:
  static constexpr int NoFinger = -1;

  void ShowTrigger(bool isPressed);
  void FollowStick();
  void FollowSwipe();
  bool MayAim(const Touch& touch) const;
  void Turn(float right, float down);

  Ref<Joystick> aimPad_, firePad_;
  bool wasPressed_ = false;  // the trigger
  int finger_ = NoFinger;    // that swipes
  Vector2 last_{0, 0};       // where it was, in parts of the picture
};
