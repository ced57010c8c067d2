// The weapon in the simulator: its state, and what its parts ask of each other. It stands on the weapon's
// control object, and is the sum of its families.
#pragma once

#include "simulator/ChargeDemonstration.h"
#include "simulator/PartDiscovery.h"
#include "simulator/TouchDispatch.h"
#include "simulator/WeaponAmmunition.h"
#include "simulator/WeaponClips.h"
#include "simulator/WeaponSounds.h"

class SimWeaponManager final : public ChargeDemonstration,
                               public PartDiscovery,
                               public TouchDispatch,
                               public WeaponAmmunition,
                               public WeaponClips,
                               public WeaponSounds {
 public:
  void Wake() override { BeginVisit(); }
  void FirstFrame() override { Start(GetWeapon()); }
  void Quitting() override { UpdateWeaponStats(); }
};
