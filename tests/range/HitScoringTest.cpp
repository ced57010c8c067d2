// What hits bring, and what they leave behind.
#include "engine/resources/Resources.h"
#include "game/SpawnedRangeHandler.h"
#include "range/NightController.h"
#include "range/RangeState.h"
#include "range/targets/TargetHandler.h"
#include "state/PlayerSettings.h"
#include "support/Given.h"
#include "support/MenuTest.h"

namespace {

// Builds a SimpleRange handler of its own for the tests and sets it as
// RangeState::CURRENTRANGEHANDLER, with rangeStartedMenu active. The tests call the handler's
// methods directly and read its run and layout, so no run has to be started first.
class HitScoringTest : public MenuTest {
 protected:
  HitScoringTest() {
    GameFlow::SetGameMode(GameMode::SimpleRange);
    Given(RangeState::CURRENTRANGEHANDLER) = range = NewObject("Range")->Add<SpawnedRangeHandler>();
    menu->rangeStartedMenu->SetActive(true);
    Frames();
  }

  // Of 25 points.
  static Ref<TargetHandler> Raise(std::string_view kind = "Wendle") {
    // The kind ends the template's name, so "Civilian" loads
    // RangeTargets/Default/Target_Default_Civilian.
    const auto path = fmt::format("RangeTargets/Default/Target_Default_{}", kind);
    const auto target = Instantiate(Resources::LoadTemplate(path), Vector3(0, 0, 10))->Get<TargetHandler>();
    Frames();
    target->TargetPopup();
    return target;
  }

  Ref<SpawnedRangeHandler> range;
};

TEST_F(HitScoringTest, EachKindOfHitBringsWhatItIsWorth) {
  // Says which of the layout's lists takes the target. Nowhere leaves them all empty, so the range
  // gets the id of a collider that it doesn't know.
  enum Stands { AsMain, AsCivilian, AsCompanion, AsHostage, Nowhere };
  constexpr auto Body = TypeOfTargetHit::Normal, Head = TypeOfTargetHit::Headshot;
  // In a streak that makes a target's fall worth 32.
  const struct {
    const char* what;
    Stands stands;
    // When false, the target takes a Damage of its full 25 points before the hit, so that the hit
    // finds it already down.
    bool isUp;
    // Takes points off while the target stays up. With 10 gone, a headshot of 15 uses up the rest
    // and brings 15 + 12 for the head + 32 for the fall.
    int damageBefore;
    TypeOfTargetHit type;
    // No more counts than the target has left: a body hit of 30 brings 25, and the fall adds 32.
    // The fed line leaves the fall out, so it says 25 where the score is 57.
    int damage, score;
    const char* line;
    // Starts at 5 and stays there unless the hit breaks it. An innocent who is up costs 200 and
    // the streak. A falling civilian costs neither, while a falling hostage and a miss cost only
    // the streak.
    int streak, hostagesShot;
  } cases[] = {
      {"body", AsMain, true, 0, Body, 30, 25 + 32, "Target Hit 25", 5, 0},
      {"graze", AsMain, true, 0, Body, 10, 10, "Target Hit 10", 5, 0},
      {"head of a damaged one", AsMain, true, 10, Head, 15, 15 + 12 + 32, "Headshot + 27", 5, 0},
      {"fallen", AsMain, false, 0, Body, 30, 0, "", 5, 0},
      {"head of a fallen one", AsMain, false, 0, Head, 0, 12, "Headshot + 12", 5, 0},
      {"companion", AsCompanion, true, 0, Body, 25, 25 + 32, "Target Hit 25", 5, 0},
      {"falling companion", AsCompanion, false, 0, Body, 25, 5, "", 5, 0},
      {"civilian", AsCivilian, true, 0, Body, 25, -200, "Civilian -200", 0, 1},
      {"head of a civilian", AsCivilian, true, 0, Head, 25, -200, "Civilian -200", 0, 1},
      {"head of a falling civilian", AsCivilian, false, 0, Head, 25, 0, "", 5, 0},
      {"hostage", AsHostage, true, 0, Body, 25, -200, "Civilian -200", 0, 1},
      {"falling hostage", AsHostage, false, 0, Body, 25, 0, "", 0, 0},
      {"no target", Nowhere, true, 0, Body, 25, 0, "", 0, 0},
  };
  for (const auto& hit : cases) {
    const bool isInnocent = hit.stands == AsCivilian || hit.stands == AsHostage;
    const auto target = Raise(isInnocent ? "Civilian" : "Wendle");
    // HitTarget is given a collider's id and no target, so the id lists below must hold the same
    // one, paired with the target's place in its list.
    const int id = target->mainCollider->id;
    // Layout and run are replaced as a whole. The target of the case before is destroyed by now
    // and mustn't be found, and the counters checked below must be of this hit alone.
    range->layout = {};
    range->run = {.isTargetCivilian = hit.stands == AsCivilian, .currentStreak = 5};
    if (hit.stands == AsMain || hit.stands == AsCivilian) {
      range->layout.liveTargets = {target};
      range->layout.liveTargetsID = {{id, 0}};
    } else if (hit.stands == AsCompanion) {
      target->thisTargetTypeID = 1;
      range->layout.multiLiveTargets = {target};
      range->layout.multiLiveTargetsID = {{id, 0}};
    } else if (hit.stands == AsHostage) {
      range->layout.hostageLiveTargets = {target};
      range->layout.hostageTargetsID = {{id, 0}};
    }
    if (!hit.isUp) target->Damage(25, Zero);
    if (hit.damageBefore > 0) target->Damage(static_cast<float>(hit.damageBefore), Zero);
    // Cleared after the preparing damage and before the hit, so that score and feed show what the
    // hit brings.
    range->run.runningScore = 0;
    menu->HideFeedText();

    // The result is false for civilians and hostages, even for falling ones, and true for the
    // others, including a fallen target and no target at all.
    EXPECT_NE(range->HitTarget(id, Zero, hit.damage, "Target Hit", hit.type), isInnocent) << hit.what;
    EXPECT_EQ(range->run.runningScore, hit.score) << hit.what;
    EXPECT_EQ(menu->scoreFeed_1->Text(), hit.line) << hit.what;
    EXPECT_EQ(range->run.currentStreak, hit.streak) << hit.what;
    EXPECT_EQ(range->run.hostagesShot, hit.hostagesShot) << hit.what;
    // A headshot on a fallen target still counts as one, but on a civilian it doesn't, up or
    // falling.
    EXPECT_EQ(range->run.totalHeadshots, hit.type == Head && !isInnocent) << hit.what;
    DestroyNow(target->object);
  }
}

// Three hits of 5 take 15 of the 25 points, so the target stays up throughout and the count isn't
// cut short by its fall.
TEST_F(HitScoringTest, EveryHitCountsOnATargetThatTakesMany) {
  const auto target = Raise();
  range->layout.liveTargets = {target};
  range->layout.liveTargetsID = {{target->mainCollider->id, 0}};
  for (int shot = 0; shot < 3; ++shot) {
    range->HitTarget(target->mainCollider->id, Zero, 5, "Target Hit", TypeOfTargetHit::Normal);
  }
  EXPECT_EQ(range->run.shotsOnActiveTargetFired, 3);
}

// The calls given 1, 3 and 1 make a streak of three, not of five: a call adds one, whatever its
// number. Two in a row aren't yet recorded as the longest streak, the third is.
TEST_F(HitScoringTest, StreaksCountFromThreeShotsOnAndPayUpToTwice) {
  range->CheckStreak(1);
  range->CheckStreak(3);
  EXPECT_EQ(range->run.longestStreak, 0);
  range->CheckStreak(1);
  EXPECT_EQ(range->run.longestStreak, 3);
  // Breaking a streak leaves the record of the longest one as it is.
  range->BreakScoreStreak();
  EXPECT_EQ(range->run.longestStreak, 3);
  // The pairs fit 1 + 0.05 for each step of the streak: 7 gives 1.35 and 20 gives 2. At 31 it
  // would be 2.55, but 2 is the most.
  for (const auto& [streak, multiplier] : {std::pair(0, 1.0f), {7, 1.35f}, {20, 2.0f}, {31, 2.0f}}) {
    range->run.currentStreak = streak;
    EXPECT_FLOAT_EQ(range->GetStreakMultiplier(), multiplier);
  }
}

// It takes four lights. The first row holds only three, as the hydrant and the alarm don't count,
// so the torch must still be off after it.
TEST_F(HitScoringTest, TheLastLightLeavesTheRangeDark) {
  for (const char* const extra : {"light", "light", "hydrant", "light", "alarm"})
    range->RegisterMiscHit(extra);
  EXPECT_FALSE(NightController::GetTorchState());
  range->RegisterMiscHit("light");
  EXPECT_TRUE(NightController::GetTorchState());
}

// What holes are in may be gone by the time that they are needed again.
TEST_F(HitScoringTest, TheOldestHoleMakesPlaceForTheNewest) {
  // At this quality the pool holds eight holes. Ten shots are fired below, so the last two have to
  // take the places of the first two.
  PlayerSettings::RENDERQUALITY.Choose(1);
  range->InitDecalPool();
  const auto wall = NewObject("Wall"), head = NewObject("Head"), lamp = NewObject("Lamp");
  head->Retag("TargetHead");
  lamp->Retag("RangeExtra");
  const auto shoot = [&](const Ref<SceneObject>& at, float x) {
    // A second shot at the same object reuses its collider instead of adding another.
    const auto collider = at->Get<BoxCollider>() ? at->Get<BoxCollider>() : at->Add<BoxCollider>();
    range->CreateShotDecal({.collider = collider, .point = {x, 0, 0}, .normal = Forward});
  };
  shoot(head, 0);
  shoot(lamp, 1);
  EXPECT_EQ(head->ChildCount(), 1) << "it falls with the head";
  EXPECT_EQ(lamp->ChildCount(), 1) << "it goes out with the lamp";
  for (int x = 2; x < 8; ++x) shoot(wall, static_cast<float>(x));
  // Takes the hole at 0 with it, while that is still the oldest in the pool. The shot at 8 must
  // cope with its being gone, and the shot at 9 has to fetch the hole at 1 back from the lamp.
  DestroyNow(head);
  const auto holes = Find("/DecalParent");
  EXPECT_EQ(holes->ChildCount(), 6);
  shoot(wall, 8);
  shoot(wall, 9);
  EXPECT_EQ(holes->ChildCount(), 8);
  std::vector<float> places;
  for (const auto& hole : holes->Children()) places.push_back(hole->Position().x);
  // Sorted because only the set of places matters, not the order in which the holes hang below
  // their parent.
  std::ranges::sort(places);
  EXPECT_EQ(places, (std::vector<float>{2, 3, 4, 5, 6, 7, 8, 9}));
  range->RemoveDecalPool();
  Frames();
  EXPECT_FALSE(Find("/DecalParent"));
}

}  // namespace
