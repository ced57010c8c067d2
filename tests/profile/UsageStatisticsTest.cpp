/*
 * Checks the usage counters kept per weapon and the scores kept per ladder: filled afresh,
 * stretched to a longer table, read back from storage and turned into rows of text. The tests
 * share StorageManager's static state, so each starts with a MakeEmpty call that gives it known
 * contents.
 */
#include "profile/UsageStatistics.h"

#include <cstdlib>

#include "catalogue/Ammunition.h"
#include "catalogue/Ladders.h"
#include "catalogue/WeaponCharacteristics.h"
#include "profile/UserScores.h"
#include "profile/WeaponStatistics.h"
#include "support/GameTest.h"

namespace {

using S = StorageManager;

class UsageStatisticsTest : public GameTest {};

TEST_F(UsageStatisticsTest, CountersOfEveryWeaponAreKept) {
  UsageStatistics::MakeEmptyStats();
  const auto counters = S::weaponStatistics->storedWeaponStatistics;
  ASSERT_EQ(counters.Length(), WeaponTables::WEAPONS.Length());
  counters[29]->bulletsFired = 7;

  // The weapon table has grown since.
  auto fewer = Array<Shared<WeaponStatistic>>::Empty();
  // Thirty entries cover indices 0 to 29, so 29 is the last one kept and 30 the first that
  // UpdateStatisticsArray has to add.
  for (int i = 0; i < 30; ++i) fewer.Append(counters[i]);
  S::Use(Shared<WeaponStatistics>::Make(true, fewer));
  UsageStatistics::UpdateStatisticsArray();
  // The old entry itself is carried over, not a fresh one with equal numbers.
  EXPECT_EQ(S::weaponStatistics->storedWeaponStatistics[29], counters[29]);

  const auto stored = S::loadStats("WeaponStatistics");
  EXPECT_FALSE(stored->isNew);
  ASSERT_EQ(stored->storedWeaponStatistics.Length(), WeaponTables::WEAPONS.Length());
  EXPECT_EQ(stored->storedWeaponStatistics[29]->bulletsFired, 7);
  EXPECT_EQ(stored->storedWeaponStatistics[30]->bulletsFired, 0);
}

TEST_F(UsageStatisticsTest, TheStatisticsScreenShowsThem) {
  // The expected texts are literal, so the locale must not depend on the machine.
  setenv("LC_ALL", "C", true);
  UsageStatistics::MakeEmptyStats();
  const int weapon = WeaponTables::weapon_M9->weaponID;
  const auto used = S::weaponStatistics->storedWeaponStatistics[weapon];
  *used = {.bulletsFired = 1500,
           .timesReloaded = 2,
           .timeSpent = 3725,
           .rangesCompleted = 3,
           .attachmentsOwned = 4,
           .skinsOwned = 5,
           .bullseyes = 6,
           .zombieHeadshots = 7};
  WeaponTables::weapon_M9->characteristics->ammunition->cost = 0.5f;
  // 3725 seconds are 1h 2m 5s, and the odd seconds are dropped. 1500 bullets at 0.5 cost 750.
  const std::vector<std::pair<std::string, std::string>> rows = {
      {"Bullets Fired", "1500"}, {"Times Reloaded", "2"},    {"Time Spent", "1h 2m"},
      {"Ranges Completed", "3"}, {"Attachments Owned", "4"}, {"Skins Owned", "5"},
      {"Bullseyes", "6"},        {"Headshots", "7"},         {"Cost of Ammunition Spent", "$750.00"},
  };
  EXPECT_EQ(UsageStatistics::GetWeaponStatisticNames(weapon), rows);
  used->bulletsFired = 5000;
  // 5000 bullets cost 2500, which is shortened to thousands and rounded up.
  EXPECT_EQ(UsageStatistics::GetWeaponStatisticNames(weapon).back().second, "$3K");

  const Row<Weapon> finish = WeaponTables::weapon_AWSM_Flame;
  // A finish has no counters of its own on the screen: asked by the finish's ID, row 4 shows the
  // attachments of its owner.
  S::weaponStatistics->storedWeaponStatistics[finish->OwnerID()]->attachmentsOwned = 8;
  EXPECT_EQ(UsageStatistics::GetWeaponStatisticNames(finish->weaponID)[4].second, "8") << "its weapon's";

  // Minutes are cut off, not rounded, and hours run on past a day.
  const std::pair<int, const char*> times[] = {{0, "0m"}, {3599, "59m"}, {3600, "1h 0m"}, {90'000, "25h 0m"}};
  for (const auto& [seconds, text] : times)
    EXPECT_EQ(UsageStatistics::GetHourMinuteFromSeconds(seconds), text);
}

TEST_F(UsageStatisticsTest, ScoresOfEveryPackAreKept) {
  UsageStatistics::MakeEmptyScores();
  UsageStatistics::USERSCORES[1] = 40;
  S::saveScores("UserScores");
  const auto stored = S::loadScores("UserScores")->storedUserScores;
  ASSERT_EQ(stored.Length(), Ladders::LADDERS.Length());
  EXPECT_EQ(stored[1], 40);
}

}  // namespace
