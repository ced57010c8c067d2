// A bar that grows to the right and ends in a bulge.
#pragma once

#include "engine/animation/ParticleSystem.h"
#include "engine/ui/Button.h"

class BulgeBar final : public Component {
 public:
  Ref<Control> self;             // the bar; by default the control of the same object
  Ref<Control> bulge;            // by default the bar's first layer
  Ref<ParticleSystem> particle;  // optional; plays while the bar moves

  float scaleValue = 1;    // the bar's full width
  float currentValue = 1;  // 0 to 1
  bool isInit = false, isLerping = false;

  void Init();
  void SetValue(float newValue);
  void PlayParticle(bool isPlay);
  Routine LerpOverTime(float slideTime, float slideTarget);  // seconds
  void StopLerp() { isLerping = false; }                     // the bar stays where it is

 private:
  bool FindBulge();
};
