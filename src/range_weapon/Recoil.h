// Each shot widens the spread, and shakes the view through a scope; both calm down again.
#pragma once

#include "range_weapon/RangeGunState.h"

class Recoil : public virtual RangeGunState {
 public:
  void BallisticRecoil();
  Routine RecoilShrink();  // for as long as the weapon is there
  Routine NudgeRecoil();
  void LetGoOfTrigger(bool released);  // the spread shrinks faster then

 protected:
  void CalculateRecoil();  // from the weapon's ratings
};
