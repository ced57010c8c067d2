// Dust, sparks, splinters, flames and sounds where a shot hits.
#pragma once

#include <array>

#include "engine/physics/Physics.h"
#include "range/weapon/EffectPool.h"
#include "range/weapon/ImpactSounds.h"
#include "simulator/weapon/RangeGunState.h"

class ImpactEffects : public virtual RangeGunState {
 public:
  void InitImpacts();  // for the weapon's calibre and ammunition
  void ImpactParticle(const RayHit& hit);

 private:
  enum Impact { Concrete, Dust, Metal, Wood, Cloth, Explosive, Incendiary, Impacts };  // as in HitSurface

  void InitFlames(const Ref<SceneObject>& parent);
  void StartFlame(const RayHit& hit, bool follows);
  void LetHear(HitSurface surface, Vector3 place);
  Routine PlayWhenHeard(HitSurface surface, Vector3 place);
  void Show(const Ref<ParticleSystem>& system, const RayHit& hit);
  Routine DisableParticleSystemAfterFinished(Ref<ParticleSystem> system);

  std::array<EffectPool, Impacts> impacts_;
  EffectPool flames_;
  ImpactSounds sounds_;
  int heardOf_ = -1;  // the frame of the last hit that is heard
  int flamesDrawn_ = 1;
};
