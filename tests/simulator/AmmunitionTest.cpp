/*
 * Checks how a weapon's manager counts rounds and how shots, reloads and time spent end up in the
 * stored statistics. The fixture fills the static storage and weapon tables first; a test then
 * adjusts settings or stored numbers and calls Build, and works with the manager after that.
 */
#include "catalogue/WeaponTables.h"
#include "profile/StorageManager.h"
#include "profile/WeaponStatistics.h"
#include "support/SimulatorTest.h"

namespace {

class AmmunitionTest : public SimulatorTest {
 protected:
  AmmunitionTest() {
    StorageManager::Use(Shared<WeaponStatistics>::Make());
    // Statistics are found by the weapon's index, so this one entry belongs to the single weapon
    // in the table.
    StorageManager::weaponStatistics->storedWeaponStatistics = {Shared<WeaponStatistic>::Make()};
    WeaponTables::WEAPONS = {weapon};
  }
  static WeaponStatistic& Statistic(int weapon = 0) {
    return *StorageManager::weaponStatistics->storedWeaponStatistics[weapon];
  }
};

TEST_F(AmmunitionTest, OperationsMoveRoundsBetweenMagazineAndChamber) {
  Build();
  using enum ChamberState;
  // A feed takes a round out of the magazine but doesn't load the chamber yet, whereas chambering
  // does both. With an empty magazine nothing is taken and the count stays at 0.
  const struct {
    std::string what;
    std::function<void()> act;
    int rounds;
    ChamberState chamber;
    int roundsAfter;
    ChamberState chamberAfter;
  } cases[] = {
      {"a feed", [&] { manager->Start(manager->RequestFeedFromMag(SlidePosition::Returned, false)); }, 5,
       Empty, 4, Empty},
      {"a feed from nothing",
       [&] { manager->Start(manager->RequestFeedFromMag(SlidePosition::Returned, false)); }, 0, Empty, 0,
       Empty},
      {"a round chambered", [&] { manager->ChamberRound(); }, 5, Empty, 4, Loaded},
      {"none left to chamber", [&] { manager->ChamberRound(); }, 0, Fired, 0, Fired},
      {"a case out, a round in", [&] { manager->HandleShellEjection(Fired, true); }, 5, Fired, 4, Loaded},
      {"the last case out", [&] { manager->HandleShellEjection(Fired, true); }, 0, Fired, 0, Empty},
      {"a case out", [&] { manager->HandleShellEjection(); }, 5, Fired, 5, Empty},
      {"the chamber emptied", [&] { manager->EjectRound(); }, 5, Loaded, 5, Empty},
      {"nothing to eject while feeding", [&] { manager->EjectRound(); }, 5, Feeding, 5, Feeding},
      {"a new magazine", [&] { manager->SetAmmoFromCurrentMag(); }, 5, Fired, 30, Fired},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(each.what);
    // The cases share one manager, so a feed left under way by one of them must not carry over
    // into the next.
    manager->receiverProperties.isFeeding = false;
    manager->ammoCurrent = each.rounds;
    manager->receiverProperties.chamberState = each.chamber;
    each.act();
    EXPECT_EQ(manager->ammoCurrent, each.roundsAfter);
    EXPECT_EQ(manager->receiverProperties.chamberState, each.chamberAfter);
  }
  // Of all the cases, just the new magazine counts as a reload.
  EXPECT_EQ(manager->reloadsPerformed, 1);
}

TEST_F(AmmunitionTest, UnlimitedAmmunitionIsNeverTaken) {
  PlayerSettings::SIMULATOR_LIMITEDAMMO.Choose(false);
  Build();
  manager->ChamberRound();
  manager->receiverProperties.isFeeding = false;
  manager->Start(manager->RequestFeedFromMag(SlidePosition::Returned, false));
  EXPECT_EQ(manager->ammoCurrent, 30);
  // The number set is kept behind the scenes: 30 is reported while ammunition is unlimited, and 3
  // once the limit is back.
  manager->SetAmmo(3);
  EXPECT_EQ(manager->GetAmmo(), 30);
  manager->ToggleUnlimitedAmmo();
  EXPECT_EQ(manager->GetAmmo(), 3);
}

TEST_F(AmmunitionTest, TheWeaponsOwnCapacityComesBackWithItsOwnMagazine) {
  Build();
  manager->AlterMagazineCapacity(100);
  EXPECT_EQ(manager->GetAmmo(), 100);
  // A capacity of 0 stands for the weapon's own magazine.
  manager->AlterMagazineCapacity(0);
  EXPECT_EQ(manager->GetAmmo(), 30);
}

TEST_F(AmmunitionTest, StatisticsGrowByWhatIsNew) {
  Statistic().bulletsFired = 100;
  Build();
  manager->shotsFired = 3;
  manager->reloadsPerformed = 1;
  // Five updates of 0.75 seconds make 3.75, stored as 3. Dropping the fraction at each update
  // would give 0. Likewise the same 3 shots must be added once and not five times.
  for (int i = 0; i < 5; ++i) {  // seconds in parts
    Frames(12, 1.0 / 16);
    manager->UpdateWeaponStats();
  }
  manager->shotsFired = 5;
  // The two shots since the last update are stored on quitting, giving 100 + 5, and have to be
  // found when the statistics are loaded again.
  World::TellQuitting();
  EXPECT_EQ(Statistic().bulletsFired, 105);
  EXPECT_EQ(Statistic().timesReloaded, 1);
  EXPECT_EQ(Statistic().timeSpent, 3);
  EXPECT_EQ(StorageManager::loadStats("WeaponStatistics")->storedWeaponStatistics[0]->bulletsFired, 105);
}

TEST_F(AmmunitionTest, AFinishWithoutStatisticsGetsThemAndCountsWhatItsWeaponOwns) {
  Statistic().skinsOwned = 4;
  const auto finish = Row<Weapon>::Make(*weapon);
  finish->isAlternate = true;
  finish->sourceWeapon = weapon;
  finish->weaponID = 1;
  // The finish has index 1 but there is one stored entry, so Statistic(1) may not be used until
  // the manager has added the second.
  WeaponTables::WEAPONS = {weapon, finish};
  ActiveEquipment::TakeWeapon(finish);
  Build();
  EXPECT_EQ(manager->initialShotsFired, 0);
  manager->shotsFired = 2;
  manager->UpdateWeaponStats();
  EXPECT_EQ(Statistic(1).bulletsFired, 2);
  EXPECT_EQ(Statistic(1).skinsOwned, 4);
}

}  // namespace
