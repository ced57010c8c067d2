// An open bolt whose handle can be turned into a notch, which locks the bolt forward or, as a safety, back.
#pragma once

#include "simulator/parts/WeaponPart.h"

class MP40_SlideLogic final : public WeaponPart {
 public:
  Shared<Sound> boltLockSound;  // set on the model

  void FirstFrame() override;
  void HandleDown();
  Routine HandleRelease();

  HAS_OPERATIONS(MP40_SlideLogic)

 private:
  void EvaluatePosition(float height);
  void CheckForSwipe(float height);
  void RotateBolt();

  Ref<SceneObject> slidePartOne_, slidePartTwo_;  // the bolt with its handle, and what it pushes along
  float partOneReset_ = 0, partTwoReset_ = 0, partOneMax_ = 0, partTwoMax_ = 0;
  float cockThreshold_ = 0;  // where the sear catches it
  float restRotation_ = 0, lockedRotation_ = 0, freeRotation_ = 0;
  Vector2 slideOffset_{0, 0};
  bool isHandleLocked_ = true;
};
