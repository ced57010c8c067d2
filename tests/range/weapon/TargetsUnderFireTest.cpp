/*
 * Fires at raised targets, or blows them up, and compares their damage with the score, streaks and
 * accuracy of the run. Raise enters a target in the two layout tables that lead from a collider to
 * its target, and ShootAt aims, fires and sums up the log as text. The targets have to finish
 * rising before a shot, so frames pass after each Raise.
 */
#include "catalogue/Catalogue.h"
#include "catalogue/RangePacks.h"
#include "catalogue/Ratings.h"
#include "content/Content.h"
#include "engine/resources/Resources.h"
#include "profile/Achievements.h"
#include "range/targets/TargetHandler.h"
#include "range/weapon/GrenadeLogic.h"
#include "simulator/weapon/RangeGunState.h"
#include "support/Given.h"
#include "support/RangeWeaponTest.h"

// A group of three that has just risen 15 metres ahead.
class TargetsUnderFireTest : public RangeWeaponTest {
 protected:
  TargetsUnderFireTest() {
    BuildCatalogue();
    Content::Register();
    eye->SetPosition({0, 1.62f, 0});
    // They get the indices 0, 1 and 2 from left to right, so the one in the middle is 1.
    for (const float aside : {-1.0f, 0.0f, 1.0f}) Raise("RangeTargets/Target_Wendle", aside);
    Frames(60);
    DebugMode::SwitchDebugging(true);
    gun->bulletDamage = 25;
  }

  void Raise(const std::string& figure, float aside) {
    const Vector3 place(aside, 0, 15);
    const auto target =
        Instantiate(Resources::LoadTemplate(figure), place, AroundAxis(Up, 180))->Get<TargetHandler>();
    target->maxDamage = 60;
    // Each collider gets the index that the target is about to take, which is the size of the list
    // before the push below.
    for (const auto& part : target->object->GetAllBelow<Collider>())
      range->layout.liveTargetsID[part->id] = static_cast<int>(range->layout.liveTargets.size());
    range->layout.liveTargets.push_back(target);
    target->TargetPopup(false);
  }

  // "Target 25, streak 1": what a shot at a place hit, and what the player has of it.
  std::string ShootAt(Vector3 place) {
    log.clear();
    eye->LookAt(place);
    // Without spread the round goes exactly where the eye looks.
    gun->currentBallisticSpread = 0;
    Pull(1);
    std::string seen;
    for (const std::string& line : log) {
      if (line.starts_with("Hit ")) {
        seen += line.substr(4, line.find(" on ") - 4) + line.substr(line.rfind(' ')) + ", ";
      }
      // The six letters of "Streak" are replaced and the blank with the number stays. A miss has
      // no hit in front, so it reads just "streak 0".
      if (line.starts_with("Streak ")) seen += "streak" + line.substr(6);
    }
    return seen;
  }
  // Relies on an achievement with this short name being there, as the result of the search is used
  // directly.
  static bool IsMasterShot() {
    return std::ranges::find(Achievements::Container(), "AmmoCon", &LocalAchievement::shortNameOfItem)
        ->isUnlocked;
  }
  bool IsUp(size_t target) const { return range->layout.liveTargets[target]->isReady; }
};

TEST_F(TargetsUnderFireTest, DropOnceTheyHaveHadEnough) {
  constexpr Vector3 Chest{0, 1.2f, 15}, Head{1, 1.62f, 15}, Beside{0.5f, 1.6f, 15};
  EXPECT_EQ(ShootAt(Chest), "Target 25, streak 1");
  EXPECT_EQ(ShootAt(Chest), "Target 25, streak 2");
  EXPECT_TRUE(IsUp(1));
  EXPECT_EQ(range->run.runningScore, 50);
  // The third hit makes 75, which is past the limit of 60; 50 was not.
  EXPECT_EQ(ShootAt(Chest), "Target 25, streak 3");
  EXPECT_FALSE(IsUp(1));
  // One hit in the head is enough, though 25 is far below the limit.
  EXPECT_EQ(ShootAt(Head), "TargetHead 25, streak 4");
  EXPECT_FALSE(IsUp(2));
  EXPECT_EQ(ShootAt(Beside), "streak 0");
  EXPECT_EQ(range->run.totalShotsFired, 5);
  EXPECT_EQ(range->run.shotsOnTargetFired, 4);
  EXPECT_EQ(range->run.Accuracy(), 80);
}

// Pellets in one of them, and then one round through all three.
TEST_F(TargetsUnderFireTest, CountOnceForEachPelletHoweverMuchItHits) {
  // Five pellets make 25 in all, so the target stays up for the second part.
  gun->bulletDamage = 5;
  gun->decalCount = 5;
  ShootAt({0, 1.2f, 15});
  EXPECT_EQ(range->run.shotsOnTargetFired, 5);
  EXPECT_EQ(range->run.Accuracy(), 100);
  EXPECT_FALSE(IsMasterShot());

  gun->decalCount = 1;
  gun->penetrationRounds = true;
  gun->extraPenetrations = 9;
  // From the side the three stand in one line. The round goes through them all but adds one to the
  // count, from 5 to 6.
  eye->SetPosition({-5, 1.2f, 15});
  ShootAt({0, 1.2f, 15});
  EXPECT_EQ(range->run.shotsOnTargetFired, 6);
  EXPECT_TRUE(IsMasterShot());
}

TEST_F(TargetsUnderFireTest, BringAHeadshotForEachPelletInTheirHead) {
  gun->decalCount = 5;
  ShootAt({0, 1.62f, 15});
  // The head drops a target at the first pellet, yet the other four count too.
  EXPECT_EQ(range->run.totalHeadshots, 5);
  EXPECT_EQ(range->run.headShotStreak, 5);
}

TEST_F(TargetsUnderFireTest, EndTheStreakWhenTheyAreHostages) {
  constexpr Vector3 Chest{0, 1.2f, 15};
  EXPECT_EQ(ShootAt(Chest), "Target 25, streak 1");
  // Exchanging both tables turns the standing targets into hostages without raising new ones.
  std::swap(range->layout.liveTargetsID, range->layout.hostageTargetsID);
  std::swap(range->layout.liveTargets, range->layout.hostageLiveTargets);
  range->layout.hostageLiveTargets[1]->isReady = false;  // this one falls already
  EXPECT_EQ(ShootAt(Chest), "Target 25, streak 0");
  EXPECT_EQ(range->run.Accuracy(), 50);
}

// Near ones are hit at once, others a little later.
TEST_F(TargetsUnderFireTest, KeepAMarksmansStreakWhileEveryRoundArrives) {
  GameFlow::SetGameMode(GameMode::MarksmanRange);
  Ratings::ACCURACY[weapon->weaponID] = 1;
  Given(RangeGunState::CURRENT_AMMO_DAMAGE) = 5;
  gun->decalCount = 5;  // of a shotgun, which fires one round there
  constexpr Vector3 Chest{0, 1.2f, 15}, Beside{0.5f, 1.2f, 15};
  // The miss shows one shot late: the streak still reads 3 after it, and the next hit begins again
  // at 1.
  const struct {
    float distance;
    Vector3 place;
    int streak;
  } shots[] = {{15, Chest, 1}, {60, Chest, 2}, {15, Chest, 3}, {15, Beside, 3}, {60, Chest, 1}};
  for (const auto& [distance, place, streak] : shots) {
    // The eye is moved straight back from the place, so the distance is the only thing that
    // changes.
    eye->SetPosition({place.x, place.y, place.z - distance});
    ShootAt(place);
    Frames(60);
    EXPECT_EQ(range->run.currentStreak, streak) << distance;
  }
  EXPECT_EQ(range->run.Accuracy(), 80);

  EXPECT_FALSE(IsMasterShot());
  Raise("RangeTargets/Target_Wendle", -40);
  Frames(60);
  // The line runs from x = -60 through the new target at -40 to the group around 0, so the first
  // is hit after 20 metres and the next after 59.
  eye->SetPosition({-60, 1.2f, 15});
  ShootAt(Chest);
  Frames(60);
  EXPECT_TRUE(IsMasterShot()) << "through the first, and on to another";
}

TEST_F(TargetsUnderFireTest, AreBlownUpTogether) {
  Raise(RangePacks::GetPrefabToSpawn(1, TargetType::Zombie1), 2);
  const auto zombie = range->layout.liveTargets[3];
  zombie->maxDamage = 200;
  Frames(60);
  // The blast does 50, which is enough for this one alone. Its damage reads 0 once it is down,
  // unlike that of its neighbours.
  range->layout.liveTargets[1]->maxDamage = 50;
  range->run.lastRayKnown = true;
  Given(RangeGunState::CURRENT_AMMO_DAMAGE) = 25;
  eye->LookAt({0, 1.2f, 15});
  const auto grenade = NewObject("Grenade");
  grenade->Add<RigidBody>();
  grenade->Add<GrenadeLogic>();
  Frames(3);
  for (size_t i = 0; i < 3; ++i) EXPECT_EQ(range->layout.liveTargets[i]->damage, i == 1 ? 0 : 50) << i;
  EXPECT_FALSE(IsUp(1));
  // The zombie's 66 stay below its limit of 200, so the damage can still be read.
  EXPECT_EQ(zombie->damage, 50 + 8 + 8) << "its legs are hit too";
  EXPECT_TRUE(Logged("Grenade hit 4 important colliders"));
  // Four targets are hit, but the grenade counts as one shot.
  EXPECT_EQ(range->run.shotsOnTargetFired, 1);
  EXPECT_FALSE(range->run.lastRayKnown) << "no round was the last to hit";
}
