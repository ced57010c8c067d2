// The five bars of a weapon's stats panel: what its ratings are, and what the player's upgrades added.
#pragma once

#include "catalogue/BaseWeaponStats.h"
#include "engine/object/Component.h"
#include "engine/object/Row.h"

class SpriteText;
class StatisticDiffer;
struct Weapon;

class StatsManager : public Component {
 public:
  Ref<StatisticDiffer> statAcc, statCap, statDPS, statRec, statSpe;
  Ref<SpriteText> weaponName;  // optional

  void FirstFrame() override;
  virtual void UpdateStatsDisplay(Row<Weapon> thisWeapon);
  // As they are shown, not as fractions.
  virtual BaseWeaponStats CalculateBaseWeaponStats(const BaseWeaponStats& baseWeaponStats);
};
