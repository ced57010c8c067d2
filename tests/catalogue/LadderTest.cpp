/*
 * Checks that the ladders of three packs fit the tables around them: scores, action sequences,
 * targets, weapons and competitors. A ladder is found either by pack and number or by a single
 * range id, and LADDEREVENTSCORES is indexed by the same pack and number. The fixture builds the
 * catalogue before each test. To open a range, a test first selects the ladder in GameFlow and
 * then spawns the scene, after which the pack and its weapons can be asked for.
 */
#include "catalogue/Catalogue.h"
#include "catalogue/Competitors.h"
#include "catalogue/LadderEvents.h"
#include "catalogue/Ladders.h"
#include "catalogue/RangePacks.h"
#include "catalogue/WeaponTables.h"
#include "events/PackHandler.h"
#include "game/MenuSceneHandler.h"
#include "state/GameFlow.h"
#include "support/SceneTest.h"

namespace {

class LadderTest : public SceneTest {
 protected:
  LadderTest() { BuildCatalogue(); }
};

TEST_F(LadderTest, EveryLadderStandsAtItsPlaceWithRoomForItsResults) {
  const int ladders[] = {1, 14, 14};
  for (int pack = 0; pack < 3; ++pack) {
    // Stops on a wrong count, as the loop below would otherwise index past the end.
    ASSERT_EQ(Ladders::LADDERS[pack].Length(), ladders[pack]);
    for (int number = 0; number < ladders[pack]; ++number) {
      const Row<Ladder> ladder = Ladders::LADDERS[pack][number];
      EXPECT_EQ(ladder->ladderPack, pack);
      EXPECT_EQ(ladder->ladderNumber, number);
      // Each event needs a slot for its score, so a ladder that gains an event needs a longer
      // score row.
      EXPECT_EQ(Ladders::LADDEREVENTSCORES[pack][number].Length(), ladder->ladderEvents.Length());
    }
  }
}

TEST_F(LadderTest, RangeIdsLeadToTheirLadderAndBack) {
  // The packs hold 1 + 14 + 14 ladders, hence 29 ids from 0 to 28. The last ladder of pack 2 has
  // number 13 and the id 1 + 14 + 13 = 28.
  for (int id = 0; id < 29; ++id) {
    const int pack = Ladders::GetPackNumber(id);
    EXPECT_EQ(Ladders::GetRangeId(Ladders::GetLadderNumber(id, pack), pack), id);
  }
  EXPECT_EQ(Ladders::GetRangeId(13, 2), 28);
  // Ids outside that range fall back to pack 0.
  EXPECT_EQ(Ladders::GetPackNumber(29), 0);
  EXPECT_EQ(Ladders::GetPackNumber(-1), 0);
}

// Each event of an Action ladder plays a stretch of the sequence, longer ones later.
TEST_F(LadderTest, ActionLaddersUseUpTheirSequences) {
  // Pack 0 has a single ladder and so nothing at index 5.
  for (const int pack : {1, 2}) {
    const auto& steps = RangePacks::actionSequenceSteps[static_cast<size_t>(pack)];
    int used = 0;
    for (int event = 0; event < Ladders::LADDERS[pack][5]->ladderEvents.Length(); ++event) {
      // An event takes two entries plus one for each step it has reached. With steps at 3 and 6,
      // say, event 0 would take two, event 3 three and event 6 four.
      used += 2 + static_cast<int>(std::ranges::count_if(steps, [=](int step) { return event >= step; }));
    }
    // The sum has to match exactly: a shorter sequence would run out, and a longer one would have
    // entries that are never played.
    EXPECT_EQ(LadderEvents::actionSequence[pack].Length(), used);
  }
}

TEST_F(LadderTest, AnEventIsOneThingWhereverItStands) {
  const auto& practice = Ladders::ladder_Default_Practice->ladderEvents;
  // Places 0 and 2 hold the same event object, so a value written through one shows in the other.
  // Nothing that depends on the place can be kept in the event.
  practice[0]->eventListIndex = 2;
  EXPECT_EQ(practice[2]->eventListIndex, 2);
  EXPECT_EQ(Ladders::ladder_Default_Rifle->ladderEvents[4], Ladders::ladder_Allied_Marksman->ladderEvents[0]);
}

TEST_F(LadderTest, APackNamesItsTargets) {
  using enum TargetType;
  // The same type can lead to different templates in different packs, Clamp2 lies outside the pack
  // folders, and a type that the pack doesn't have gives an empty path.
  const struct {
    int pack;
    TargetType type;
    std::string path;
  } cases[] = {
      {0, Terrorist, "RangeTargets/ShootingAlley/Target_ShootingAlley_Clamp"},
      {1, Default, "RangeTargets/Default/Target_Default_Wendle"},
      {2, Zombie3, "RangeTargets/Allied/Target_Allied_Zombie_3"},
      {2, Civilian, "RangeTargets/Allied/Target_Allied_Civilian"},
      {1, Clamp2, "RangeTargets/Target_Clamp2"},
      {2, Zombie, ""},
  };
  for (const auto& [pack, type, path] : cases) EXPECT_EQ(RangePacks::GetPrefabToSpawn(pack, type), path);
}

TEST_F(LadderTest, ALadderOpensTheRangeOfItsPackWithItsWeapons) {
  const auto menu = NewObject("Menu");
  menu->SetActive(false);
  const auto handler = menu->Add<MenuSceneHandler>();
  const struct {
    Row<Ladder> ladder;
    std::string level;
    Array<Row<Weapon>> weapons;
  } cases[] = {
      {Ladders::ladder_Default_ShootingAlley, "00_ShootingAlley", WeaponTables::WEAPONS_STANDARD},
      {Ladders::ladder_Default_Rifle, "01_Default", WeaponTables::WEAPONS_STANDARD},
      {Ladders::ladder_Allied_Rifle, "02_Allied", WeaponTables::WEAPONS_ALLIED},
  };
  for (const auto& [ladder, level, weapons] : cases) {
    GameFlow::SelectLadder(ladder);
    PackHandler::SpawnScene(ladder->ladderEvents[0], handler);
    EXPECT_EQ(GameFlow::ACTIVEPACK, level);
    EXPECT_EQ(RangePacks::GetPackWeapons(), weapons);
  }
  // Pack numbers on either side of the valid ones give null and don't fall back to pack 0.
  EXPECT_FALSE(RangePacks::GetPackWeapons(3));
  EXPECT_FALSE(RangePacks::GetPackWeapons(-1));
}

TEST_F(LadderTest, EveryCompetitorOfARosterIsKnown) {
  for (const auto& rosters : Competitors::competition_Characters) {
    for (const auto& roster : rosters) {
      // Entry 0 of a roster is not looked up; the names start at 1.
      for (size_t event = 1; event < roster.size(); ++event) {
        // Index 0 is what an unknown name gets, and it reads as "Qualifier", so a misspelt
        // competitor would silently turn into that one.
        EXPECT_NE(Competitors::GetCharacterIndex(roster[event]), 0) << roster[event];
      }
    }
  }
  EXPECT_EQ(Competitors::GetCharacterName(Competitors::GetCharacterIndex("Nobody")), "Qualifier");
}

}  // namespace
