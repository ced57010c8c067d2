// The weapon in the player's hands on a range. It is the sum of its families.
#pragma once

#include "range_weapon/Firing.h"
#include "range_weapon/ImpactEffects.h"
#include "range_weapon/Launchers.h"
#include "range_weapon/RangeGunSetup.h"
#include "range_weapon/Recoil.h"
#include "range_weapon/Reloading.h"
#include "range_weapon/ScopeReticle.h"
#include "range_weapon/ShotResolution.h"
#include "range_weapon/Sighting.h"
#include "range_weapon/Tracers.h"
#include "range_weapon/WeaponFeedback.h"
#include "range_weapon/WeaponLag.h"

// Joins the weapon's families into one component and adds only the seeding and the frame step.
// Families such as Firing, Recoil and Reloading derive virtually from RangeGunState, so they work
// on one shared state: rounds set through Reloading are the rounds Firing sees. A new family must
// derive virtually too, or it would bring a second copy of that state and make its names
// ambiguous.
class RangeGunHandler final : public Firing,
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
  // Follow is protected in WeaponLag, so outside code reaches it through this override.
  void EveryFrame() override;
};
