// The counters of all weapons, in the order of the weapon table.
#pragma once

#include "engine/object/Array.h"
#include "engine/object/Shared.h"
#include "profile/WeaponStatistic.h"

struct WeaponStatistics {
  bool isNew = false;  // made because no file existed
  Array<Shared<WeaponStatistic>> storedWeaponStatistics;

  // Stands before the first entry until it has advanced.
  struct WeaponStatisticsEnumerator {
    Array<Shared<WeaponStatistic>> _ws;
    int _position = -1;

    Shared<WeaponStatistic> Current() const { return _ws[_position]; }
    bool MoveNext() {
      if (_position + 1 == _ws.Length()) return false;
      ++_position;
      return true;
    }
    void Reset() { _position = -1; }
  };
  WeaponStatisticsEnumerator GetEnumerator() const { return {storedWeaponStatistics}; }

  static constexpr std::string_view NameInFiles = "StorageManager+WeaponStatistics";
  void Members(auto& member) {
    member("isNew", isNew);
    member("storedWeaponStatistics", storedWeaponStatistics);
  }
};
