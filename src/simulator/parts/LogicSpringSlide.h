// A charging handle that catches when it is drawn, and turned up into its notch makes the weapon safe. It
// stands on the model, on the object that is touched.
#pragma once

#include "simulator/parts/RecoilSpring.h"
#include "simulator/parts/WeaponPart.h"

class LogicSpringSlide final : public WeaponPart {
 public:
  // Settings of a model.
  float slideReturnRate = 12;        // ways a second
  float slideDragResistance = 0.1f;  // of the handle against being turned
  float clampAdjust = 0.1f;          // added to the handle's place to tell how far its spring is squeezed

  void FirstFrame() override;
  void HandleDown();  // in every frame of a touch
  Routine HandleRelease();

  HAS_OPERATIONS(LogicSpringSlide)

 private:
  Routine SetUp();
  void UpdateSlidePosition();
  void EvaluatePosition();
  void OnExtend();
  void OnReturn();
  void RotateBolt();
  void MoveTo(float z);

  Ref<SceneObject> slide_;
  RecoilSpring spring_;
  float slideResetPos_ = 0, slideMax_ = 0;   // along the weapon
  float slideDownRot_ = 0, slideUpRot_ = 0;  // degrees
  float slideOffset_ = 0;                    // from the finger to the handle
};
