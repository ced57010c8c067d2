// What lets a target shoot back: a red pulse warns before its first burst.
#pragma once

#include "engine/animation/ParticleSystem.h"
#include "range/targets/TargetState.h"

class ShootingTarget : public virtual TargetState {
 public:
  Routine ShootTimer();

 protected:
  void SetupShootyTarget();
  void HoldFire() { StopRoutines("ShootTimer"); }

 private:
  Ref<ParticleSystem> AddEffect(std::string_view name) const;

  Ref<ParticleSystem> shootParticles_, warningPulse_;
};
