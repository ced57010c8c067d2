// The counters of all weapons, in the order of the weapon table.
#pragma once

#include "engine/object/Array.h"
#include "engine/object/Shared.h"
#include "profile/WeaponStatistic.h"

struct WeaponStatistics {
  bool isNew = false;  // made because no file existed
  Array<Shared<WeaponStatistic>> storedWeaponStatistics;

  static constexpr std::string_view NameInFiles = "StorageManager+WeaponStatistics";
  void Members(auto& member) {
    member("isNew", isNew);
    member("storedWeaponStatistics", storedWeaponStatistics);
  }
};
