// Each shot widens the spread, and shakes the view through a scope by up to a degree, less with stability;
// both calm down again.
#pragma once

#include "simulator/weapon/RangeGunState.h"

class Recoil : public virtual RangeGunState {
 public:
  void BallisticRecoil();
  Routine RecoilShrink();  // for as long as the weapon is there
  Routine NudgeRecoil();
  void LetGoOfTrigger(bool released) { isTriggerFree_ = released; }  // the spread shrinks faster then
  void CalculateRecoil();                                            // from the weapon's ratings

 private:
  float recoilIncreaseSpeed_ = 0.015f;  // parts of the view for each shot
  float recoilRecoverySpeed_ = 2;       // the part of the spread that a held weapon loses in a second
  bool isTriggerFree_ = false;
  bool isNudging_ = false;
};
