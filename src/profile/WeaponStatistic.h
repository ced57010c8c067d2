// How the player has used one weapon so far.
#pragma once

#include <string_view>

// Plain counters that start at zero, so a new entry stands for an unused weapon; UsageStatistics
// keeps one per row of the weapon table and turns some of them into text.
struct WeaponStatistic {
  int bulletsFired = 0;
  int timesReloaded = 0;
  int timeSpent = 0;  // seconds
  int rangesCompleted = 0;
  // The statistics screen takes this and skinsOwned from the entry of the weapon's OwnerID, not
  // from that of the finish.
  int attachmentsOwned = 0;
  int skinsOwned = 0;  // camouflages
  int weaponLevel = 0;
  int bullseyes = 0;
  int zombieHeadshots = 0;
  int rangeAccuracy = 0;
  int laddersComplete = 0;

  static constexpr std::string_view NameInFiles = "StorageManager+WeaponStatistic";
  void Members(auto& member) {
    member("bulletsFired", bulletsFired);
    member("timesReloaded", timesReloaded);
    member("timeSpent", timeSpent);
    member("rangesCompleted", rangesCompleted);
    member("attachmentsOwned", attachmentsOwned);
    member("skinsOwned", skinsOwned);
    member("weaponLevel", weaponLevel);
    member("bullseyes", bullseyes);
    member("zombieHeadshots", zombieHeadshots);
    member("rangeAccuracy", rangeAccuracy);
    member("laddersComplete", laddersComplete);
  }
};
