// The rules of the event map.

#include "catalogue/AttachmentTables.h"
#include "catalogue/Catalogue.h"
#include "catalogue/EventRules.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "catalogue/Medals.h"
#include "catalogue/Ratings.h"
#include "catalogue/WeaponTables.h"
#include "engine/platform/StoredSettings.h"
#include "state/ActiveEquipment.h"
#include "support/Given.h"
#include "support/SceneTest.h"

namespace {

using L = Ladders;

class MapViewTest : public SceneTest {
 protected:
  // The catalogue is built first, because HoldWeapon uses a row of it.
  MapViewTest() {
    BuildCatalogue();
    HoldWeapon(WeaponTables::weapon_M9);
  }
  // The capability is written on each call, so a weapon taken without one goes back to 0 and keeps
  // nothing from an earlier call.
  static void HoldWeapon(Row<Weapon> weapon, float capability = 0) {
    ActiveEquipment::TakeWeapon(weapon);
    Ratings::CAPABILITY[weapon->weaponID] = capability;
  }
};

TEST_F(MapViewTest, EachEventHasItsNamePriceAndDifficulty) {
  // Events count from 0. The last word of a name follows the difficulty: Training for 0 and 1,
  // Exercise for 2 and 3, Discipline for 4 and 5. That is why the difficulty is calculated first
  // and handed to GenerateEventName.
  const struct {
    Row<Ladder> ladder;
    int event;
    const char* name;
    int tokens, difficulty;
  } rows[] = {
      {L::ladder_Default_Pistol, 0, "Bsc. Sustained Training", 1, 0},
      {L::ladder_Default_Pistol, 17, "Int. Mobility Exercise", 1, 3},
      {L::ladder_Default_Pistol, 30, "Bsc. Endurance Discipline", 2, 4},
      {L::ladder_Default_Pistol, 39, "Adv. Martial Discipline", 3, 5},
      {L::ladder_Default_Zombie, 11, "Std. Martial Discipline", 2, 4},
      {L::ladder_Default_Marksman, 0, "Bsc. Sustained Exercise", 1, 2},  // harder without a scope
      {L::ladder_Allied_Daily, 0, "Bsc. Sustained Training", 1, 1},
      {L::ladder_Allied_Daily, 2, "Int. Sustained Discipline", 1, 5},
      {L::ladder_Default_Competition_3, 4, "Adv. Sustained Discipline", 2, 5},
      {L::ladder_Default_Competition_3, 5, "Bsc. Reaction Discipline", 3, 5},
  };
  for (const auto& row : rows) {
    const int difficulty = EventRules::CalculateDifficulty(row.ladder, row.event);
    EXPECT_EQ(EventRules::GenerateEventName(difficulty, row.event, row.ladder), row.name);
    EXPECT_EQ(EventRules::CalculateAmmoRequirement(row.event, row.ladder), row.tokens) << row.name;
    EXPECT_EQ(difficulty, row.difficulty) << row.name;
  }
  EXPECT_EQ(EventRules::GenerateEventName(0, 0, L::ladder_Default_ShootingAlley), "Shooting Alley");
}

TEST_F(MapViewTest, ACapableWeaponMakesEventsEasier) {
  // Positions start at 0, so the last event is one less than the count.
  const auto hardest = [](Row<Ladder> ladder) {
    return EventRules::CalculateDifficulty(ladder, EventRules::EventsOf(ladder) - 1);
  };
  // The difficulty drops by one at a capability of 0.5 and by another at 0.75. Just below the
  // first step, at 0.49, it is still the full 5.
  const struct {
    float capability;
    int difficulty;
  } rows[] = {{0.49f, 5}, {0.5f, 4}, {0.75f, 3}};
  for (const auto& row : rows) {
    HoldWeapon(WeaponTables::weapon_AWSM, row.capability);
    Given(ActiveEquipment::ACTIVESCOPE) = AttachmentTables::attachment_CompactVariable;
    EXPECT_EQ(hardest(L::ladder_Default_Rifle), row.difficulty);
    EXPECT_EQ(hardest(L::ladder_Default_Marksman), row.difficulty);
    // Without a scope the Marksman ladder stays at 5 even for a capability of 0.75. The scope is
    // fitted anew in each pass because it is taken off here.
    Given(ActiveEquipment::ACTIVESCOPE) = nullptr;
    EXPECT_EQ(hardest(L::ladder_Default_Marksman), 5);
    EXPECT_EQ(hardest(L::ladder_Default_Daily), 5);
  }
}

TEST_F(MapViewTest, ABestScoreShowsItsMedal) {
  // A score of 0 means there is no result yet and gives no medal, while 1 already counts as
  // Failed. Scores above 100 stay Platinum.
  const std::pair<int, std::string_view> rows[] = {{0, ""},        {1, "Failed"},     {49, "Failed"},
                                                   {50, "Bronze"}, {70, "Silver"},    {90, "Gold"},
                                                   {99, "Gold"},   {100, "Platinum"}, {130, "Platinum"}};
  for (const auto& [score, medal] : rows) EXPECT_EQ(Medals::MedalOf(score), medal) << score;
}

TEST_F(MapViewTest, ALadderOfAnotherWeaponGivesWayToThatOfTheWeaponInUse) {
  // The replacement stays in the family of the chosen ladder: Allied gives Allied, and
  // Competition_1 gives Competition_5 for the P90. Zombie, ShootingAlley and Practice ladders are
  // kept with the P90 in hand.
  const struct {
    Row<Weapon> weapon;
    Row<Ladder> chosen, shown;
  } rows[] = {
      {WeaponTables::weapon_M870, L::ladder_Allied_Assault, L::ladder_Allied_Shotgun},
      {WeaponTables::weapon_AWSM, L::ladder_Default_Pistol, L::ladder_Default_Rifle},
      {WeaponTables::weapon_P90, L::ladder_Default_Competition_1, L::ladder_Default_Competition_5},
      {WeaponTables::weapon_P90, L::ladder_Allied_Zombie, L::ladder_Allied_Zombie},
      {WeaponTables::weapon_P90, L::ladder_Default_ShootingAlley, L::ladder_Default_ShootingAlley},
      {WeaponTables::weapon_P90, L::ladder_Default_Practice, L::ladder_Default_Practice},
  };
  for (const auto& row : rows) {
    HoldWeapon(row.weapon);
    EXPECT_EQ(EventRules::CheckLadderIntegrity(row.chosen)->ladderName, row.shown->ladderName);
  }
  // The stored number comes from the first row. The Allied_Zombie row, which needs no replacement,
  // leaves it as it was.
  EXPECT_EQ(StoredSettings::GetInt("MapView.SelectedLadder.2"), L::ladder_Allied_Shotgun->ladderNumber);
}

}  // namespace
