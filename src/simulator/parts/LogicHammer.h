// An exposed hammer: cocked by a finger or by the slide.
#pragma once

#include "simulator/parts/WeaponPart.h"

class LogicHammer final : public WeaponPart {
 public:
  void FirstFrame() override;

  void HandleDown();  // in every frame of a touch on the hammer or the slide
  Routine HandleRelease();
  void ForceHammerState(HingeState newState);

 private:
  void HandleHammer(float hitPos);
  void EvaluateHammerPosition();

  Ref<SceneObject> hammer_;
  float rotationUp_ = 0, rotationDown_ = 0;  // degrees, at rest and cocked
  bool isHeld_ = false;
  float heldAngle_ = 0, heldAt_ = 0;
};
