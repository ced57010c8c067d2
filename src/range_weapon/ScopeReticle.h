// What is seen through a scope or a reflex sight.
#pragma once

#include "range_weapon/RangeGunState.h"

class ScopeReticle : public virtual RangeGunState {
 public:
  void SetReticleTexture(int reticleID);  // 999 for any, to try them out
  void SetReticleAlpha(float value);
};
