// The weapon in the player's hands on a range. It is the sum of its families.
#pragma once

#include "range/weapon/Carrying.h"
#include "range/weapon/Firing.h"
#include "range/weapon/ImpactEffects.h"
#include "range/weapon/Launchers.h"
#include "range/weapon/RangeGunSetup.h"
#include "range/weapon/Recoil.h"
#include "range/weapon/Reloading.h"
#include "range/weapon/ScopeReticle.h"
#include "range/weapon/ShotResolution.h"
#include "range/weapon/Sighting.h"
#include "range/weapon/Tracers.h"
#include "range/weapon/WeaponFeedback.h"
#include "range/weapon/WeaponLag.h"

// Joins the families into one component, so that Follow, Carry and the rest work on the same
// object and its fields. The overrides below have the last word: a virtual call of Wake,
// EveryFrame or LateFrame ends here and not in a family's own version. A family that needs one of
// these moments has to be called from the override.
class RangeGunHandler final : public Carrying,
                              public Firing,
                              public ImpactEffects,
                              public Launchers,
                              public RangeGunSetup,
                              public Recoil,
                              public Reloading,
                              public ScopeReticle,
                              public ShotResolution,
                              public Sighting,
                              public Tracers,
                              public WeaponFeedback,
                              public WeaponLag {
 public:
  void Wake() override;
  void EveryFrame() override;
  void LateFrame() override;

  void MountItems() override;
};
