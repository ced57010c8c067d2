// The weapon in the simulator: its state, and what its parts ask of each other. It stands on the weapon's
// control object, and is the sum of its families.
#pragma once

#include "simulator/ChargeDemonstration.h"
#include "simulator/TouchDispatch.h"
#include "simulator/parts/PartDiscovery.h"
#include "simulator/rounds/WeaponAmmunition.h"
#include "simulator/weapon/WeaponClips.h"
#include "simulator/weapon/WeaponSounds.h"

class SimWeaponManager final : public ChargeDemonstration,
                               public PartDiscovery,
                               public TouchDispatch,
                               public WeaponAmmunition,
                               public WeaponClips,
                               public WeaponSounds {
 public:
  void Wake() override { BeginVisit(); }
  void FirstFrame() override { Start(GetWeapon()); }
  void Quitting() override;
};
