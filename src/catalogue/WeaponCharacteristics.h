#pragma once

#include <optional>

#include "catalogue/BaseWeaponStats.h"
#include "engine/object/Row.h"
#include "state/ItemEnums.h"

struct Ammunition;
struct AttributeUpgrade;

// A weapon's physical data, which its ratings and its behaviour follow from.
struct WeaponCharacteristics {
  float barrelLength = 0;  // centimetres
  Row<Ammunition> ammunition;
  int rpm = 0;
  float weight = 0;          // kilograms
  float muzzleVelocity = 0;  // metres per second
  float capacity = 0;        // rounds
  float reloadTime = 0;      // seconds, as rated; the model's clips take their own
  ReloadStyle reloadStyle = ReloadStyle::Magazine;
  StabilizeMethod stabilizeMethod = StabilizeMethod::None;
  ReceiverType action = ReceiverType::None;
  Row<AttributeUpgrade> ammunitionUpgrade = nullptr;
  float sightingTime = 0;                               // seconds, as rated
  float actionTime = 0;                                 // seconds, as rated
  float effectiveRange = 0;                             // metres
  std::optional<BaseWeaponStats> baseWeaponStats = {};  // none until the ratings are first computed

  // While the trigger is held; no limit without a rate.
  float SecondsBetweenShots() const {
    const auto perMinute = static_cast<float>(rpm);
    return perMinute > 0 ? 60 / perMinute : perMinute;
  }
};
