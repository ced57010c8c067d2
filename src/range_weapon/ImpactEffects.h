// Dust, sparks, splinters and flames where a shot hits.
#pragma once

#include "engine/physics/Physics.h"
#include "range_weapon/RangeGunState.h"

class ImpactEffects : public virtual RangeGunState {
 public:
  void InitImpacts();  // for the weapon's calibre and ammunition
  void ImpactParticle(const RayHit& hit);
};
