/*
 * Keeps the per-weapon counters and the pack scores in step with the game's tables, and words the
 * counters for the statistics screen. MakeEmptyStats and UpdateStatisticsArray both build a new
 * array through EntryPerWeapon, and Replace makes it the record in use and saves it. Readers index
 * that array by weapon number, so one of the two has to run before a weapon beyond its end can be
 * shown.
 */
#include "profile/UsageStatistics.h"

#include <langinfo.h>
#include <locale.h>
#include <monetary.h>

#include <cmath>

#include "catalogue/Ammunition.h"
#include "catalogue/Ladders.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "catalogue/WeaponTables.h"
#include "engine/Log.h"
#include "engine/platform/StoredSettings.h"
#include "profile/StorageManager.h"
#include "profile/UserScores.h"
#include "profile/WeaponStatistics.h"

namespace {

constexpr const char* StatisticsFile = "WeaponStatistics";

Array<Shared<WeaponStatistic>> EntryPerWeapon(const Array<Shared<WeaponStatistic>>& known) {
  const auto entries = Array<Shared<WeaponStatistic>>::OfLength(WeaponTables::WEAPONS.Length());
  for (int i = 0; i < entries.Length(); ++i) {
    // Known entries keep their place and the rest start at zero: with 3 known and 5 weapons, 0 to
    // 2 are taken over, 3 and 4 are new. Entries beyond the weapon table are dropped.
    entries[i] = known && i < known.Length() ? known[i] : Shared<WeaponStatistic>::Make();
  }
  return entries;
}

void Replace(Array<Shared<WeaponStatistic>> entries) {
  // Use has to come before the save, since saveStats writes whichever record is in use.
  StorageManager::Use(Shared<WeaponStatistics>::Make(WeaponStatistics{false, std::move(entries)}));
  StorageManager::saveStats(StatisticsFile);
}

// As people write it where the device is at home, and in dollars where that isn't known.
std::string Money(double amount, bool withDecimals) {
  static const locale_t home = newlocale(LC_ALL_MASK, "", nullptr);
  // CRNCYSTR starts with a character that tells where the currency symbol stands, so a length of 1
  // means that the locale has no symbol, as in the "C" locale.
  const bool isKnown =
      home && std::string_view(nl_langinfo_l(CRNCYSTR, home)).size() > 1;  // a sign comes first
  char text[64];
  // strfmon_l gives -1 when the text doesn't fit, and the dollar form below takes over.
  if (isKnown && strfmon_l(text, sizeof(text), home, withDecimals ? "%n" : "%.0n", amount) > 0) return text;
  return fmt::format("${:.{}f}", amount, withDecimals ? 2 : 0);
}

std::string CostText(float cost) {
  // From 1000 on, whole thousands are shown: in dollars, 999.5 gives "$999.50", 1499 gives "$1K"
  // and 1500 gives "$2K".
  return cost < 1000 ? Money(cost, true) : Money(std::round(cost / 1000), false) + "K";
}

}  // namespace

void UsageStatistics::MakeEmptyStats() {
  Log::Info("~~~~~~~~~~~~~~~~~~~~~~~~~MAKING EMPTY STATS");
  Replace(EntryPerWeapon(nullptr));
}

void UsageStatistics::UpdateStatisticsArray() {
  Log::Info(" Updating the Saved Stats Arrays");
  Replace(EntryPerWeapon(StorageManager::weaponStatistics->storedWeaponStatistics));
  Log::Info("Stats Array Conversion Complete");
}

Shared<WeaponStatistic> UsageStatistics::Of(Row<Weapon> weapon) {
  const auto& statistics = StorageManager::weaponStatistics;
  const auto rows = statistics ? statistics->storedWeaponStatistics : nullptr;
  // A record saved when there were fewer weapons has no row for the later ones, which therefore
  // get none.
  return rows && weapon->weaponID < rows.Length() ? rows[weapon->weaponID] : nullptr;
}

// Needs a statistics record in use with entries for both wepId and the weapon's OwnerID; neither
// index is checked here.
std::vector<std::pair<std::string, std::string>> UsageStatistics::GetWeaponStatisticNames(int wepId) {
  const auto& statistics = StorageManager::weaponStatistics->storedWeaponStatistics;
  const WeaponStatistic& used = *statistics[wepId];
  const Row<Weapon> weapon = WeaponTables::WEAPONS[wepId];
  const WeaponStatistic& owned = *statistics[weapon->OwnerID()];  // a finish shares what its weapon has
  const float costPerRound = weapon->characteristics->ammunition->cost;
  return {
      {"Bullets Fired", std::to_string(used.bulletsFired)},
      {"Times Reloaded", std::to_string(used.timesReloaded)},
      {"Time Spent", GetHourMinuteFromSeconds(used.timeSpent)},
      {"Ranges Completed", std::to_string(used.rangesCompleted)},
      {"Attachments Owned", std::to_string(owned.attachmentsOwned)},
      {"Skins Owned", std::to_string(owned.skinsOwned)},
      {"Bullseyes", std::to_string(used.bullseyes)},
      {"Headshots", std::to_string(used.zombieHeadshots)},
      {"Cost of Ammunition Spent", CostText(costPerRound * static_cast<float>(used.bulletsFired))},
  };
}

std::string UsageStatistics::GetHourMinuteFromSeconds(int sec) {
  // Seconds left over are dropped, not rounded: 3725 gives 1 hour and 62 % 60 = 2 minutes, and 59
  // gives "0m".
  const int hours = sec / 3600, minutes = sec / 60 % 60;
  return hours > 0 ? fmt::format("{}h {}m", hours, minutes) : fmt::format("{}m", minutes);
}

void UsageStatistics::MakeEmptyScores() {
  if (!StorageManager::userScores) StorageManager::Use(Shared<UserScores>::Make());
  USERSCORES = Array<int>::OfLength(Ladders::LADDERS.Length());
  // The static array and the record hold the same array. An existing record keeps its other
  // members; only the user scores are replaced.
  StorageManager::userScores->storedUserScores = USERSCORES;
  StorageManager::saveScores("UserScores");
}

void UsageStatistics::SaveShotPath(const std::string& myPath) { StoredSettings::SetText("ShotPath", myPath); }
std::string UsageStatistics::GetShotPath() { return StoredSettings::GetText("ShotPath", ""); }
