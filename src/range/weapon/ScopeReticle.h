// What is seen through a scope or a reflex sight.
#pragma once

#include "simulator/weapon/RangeGunState.h"

class ScopeReticle : public virtual RangeGunState {
 public:
  static constexpr int Layer = 8;          // "GUI": all that is drawn of a marksman's weapon at the eye
  static constexpr float Radius = 0.128f;  // decimetres, of the picture in an eyepiece

  void InitReticle();                     // of the scope in use
  void SetReticleTexture(int reticleID);  // 999 for any, to try them out
  void SetReticleAlpha(float value);
  void ScopedFieldCorrection();  // a marksman's scope fills the picture, and no reticle outgrows it
  void SlideDot(float yaw);      // out of a reflex sight that is looked into from the side

 private:
  Shared<Material> reflexRetMaterial_, scopeHUD_;  // of the reticle, and of what surrounds it
};
