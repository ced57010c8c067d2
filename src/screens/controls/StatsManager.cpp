/*
 * Fills the five bars of a weapon's panel by setting its base values against its present ratings.
 * The bars are looked up on the first frame, which must come before any update because the updates
 * use them untested; only the name label may be missing. An update turns the weapon's base
 * fractions into shown values and gives each bar these as its old value, with the rating from the
 * tables as the new one.
 */
#include "screens/controls/StatsManager.h"

#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/Text.h"
#include "engine/object/SceneObject.h"
#include "engine/ui/SpriteText.h"
#include "screens/controls/StatisticDiffer.h"

void StatsManager::FirstFrame() {
  const auto bar = [this](std::string_view name) {
    return object->Find(fmt::format("STATS_{}_Slider_Holder/DUIStatisticDiffer", name))
        ->Get<StatisticDiffer>();
  };
  statAcc = bar("Acc");
  statCap = bar("Cap");
  statDPS = bar("Dps");
  statRec = bar("Rec");
  statSpe = bar("Spe");
  if (const auto name = object->Find("STATS_Weapon_Name")) weaponName = name->Get<SpriteText>();
}

void StatsManager::UpdateStatsDisplay(Row<Weapon> thisWeapon) {
  const BaseWeaponStats base =
      CalculateBaseWeaponStats(thisWeapon->characteristics->baseWeaponStats.value_or(BaseWeaponStats{}));
  const int id = thisWeapon->weaponID;
  // The base value comes already scaled, but the rating is still a fraction: at a scale of 200, a
  // base of 0.5 arrives as 100, a rating of 0.6 becomes 120, and the bar shows a gain of 20.
  const auto show = [id](StatisticDiffer& bar, std::string name, float before, const Array<float>& ratings,
                         float scale) { bar.UpdateBar(std::move(name), before, ratings[id] * scale, scale); };
  show(*statAcc, "Accuracy", base.accuracy, Ratings::ACCURACY, Ratings::MAXACCURACY);
  show(*statCap, "Capacity", base.capacity, Ratings::CAPACITY, Ratings::MAXCAPACITY);
  show(*statDPS, "Damage", base.damage, Ratings::DAMAGE, Ratings::MAXDAMAGE);
  show(*statRec, "Stability", base.stability, Ratings::STABILITY, Ratings::MAXSTABILITY);
  show(*statSpe, "Speed", base.operationSpeed, Ratings::OPERATIONSPEED, Ratings::MAXOPERATIONSPEED);
  if (weaponName) weaponName->SetText(ToUpper(thisWeapon->nameOfItem));
}

BaseWeaponStats StatsManager::CalculateBaseWeaponStats(const BaseWeaponStats& baseWeaponStats) {
  return {.damage = baseWeaponStats.damage * Ratings::MAXDAMAGE,
          .stability = baseWeaponStats.stability * Ratings::MAXSTABILITY,
          .accuracy = baseWeaponStats.accuracy * Ratings::MAXACCURACY,
          .capacity = baseWeaponStats.capacity * Ratings::MAXCAPACITY,
          .operationSpeed = baseWeaponStats.operationSpeed * Ratings::MAXOPERATIONSPEED};
}
