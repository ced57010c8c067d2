// How much each weapon has been used, and how that is shown.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/object/Array.h"
#include "engine/object/Row.h"
#include "engine/object/Shared.h"

struct Weapon;
struct WeaponStatistic;

class UsageStatistics {
 public:
  static void MakeEmptyStats();         // for a new player, saved at once
  static void UpdateStatisticsArray();  // makes room for weapons that are new since the last save

  static Shared<WeaponStatistic> Of(Row<Weapon> weapon);  // none without a record of it

  // The rows of the statistics screen, label and value.
  static std::vector<std::pair<std::string, std::string>> GetWeaponStatisticNames(int wepId);
  static std::string GetHourMinuteFromSeconds(int sec);  // "1h 2m"

  static inline Array<int> USERSCORES;  // by pack; the score record's own
  static void MakeEmptyScores();

  // Where screenshots go, among the stored settings.
  static void SaveShotPath(const std::string& myPath);
  static std::string GetShotPath();
};
