/*
 * Exercises the sideshow events of the daily ladders: which targets appear and when, what a hit on
 * them is worth and how their moving parts travel. Tests open an event with OpenWheel or
 * OpenPopUps, or replace its mechanism with Build, and then read the live list in the range's
 * layout. Shoot sends a hit through HitScoring by the target's collider, as for a real bullet, and
 * the effects are read from the run and from RangeRunState's counters. The motor has a fixture of
 * its own that needs no range and compares a part's position with a table.
 */
#include "app/Shooter.h"
#include "catalogue/LadderEvents.h"
#include "engine/physics/Collider.h"
#include "engine/resources/Resources.h"
#include "engine/ui/SpriteText.h"
#include "profile/RangeResult.h"
#include "range/FinalScore.h"
#include "range/display/RangeDisplay.h"
#include "range/targets/SideshowMechanismMotor.h"
#include "range/targets/SideshowMechanismSpawner.h"
#include "range/targets/SideshowSequencer.h"
#include "range/targets/SideshowTargetHandler.h"
#include "range/targets/Sideshow_PopUpBoxHandler.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "support/RangeTest.h"

namespace {

using Mode = sideshowTargetMode;

class SideshowTest : public RangeTest {
 protected:
  static Row<Ladder> DailyWith(const LadderEvents::Events& events,
                               const Row<Ladder>& original = Ladders::ladder_Default_Daily) {
    // The ladder is copied before its events are replaced, so the catalogue's own row stays as it
    // is for other tests.
    Ladder ladder = *original;
    ladder.ladderEvents = events;
    return Row<Ladder>::Make(ladder);
  }

  // Waits for a day on which the first event has this mode: ten targets on a wheel.
  static void OpenWheel(Mode mode) {
    constexpr double Day = 86'400;
    const auto ladder = DailyWith(LadderEvents::defaultEvents_Daily_Easy);
    OpenEvent(ladder, 0);
    // The mode depends on the date, so the calendar goes forward a day at a time and the event is
    // opened anew, which builds a new layout. After 60 days without the mode the search fails
    // instead of going on for ever.
    for (int day = 0; Range()->layout.sideShow_TargetMode != mode; ++day) {
      ASSERT_LT(day, 60);
      Time::calendar += Day;
      OpenEvent(ladder, 0);
    }
  }
  static void OpenPopUps() { OpenEvent(DailyWith({LadderEvents::event_ArmorySideshow_G1_1}), 0); }

  // In place of the event's own.
  static void Build(sideshowMechType type) {
    // A reference, so that the new fairground takes the old one's place in the layout and the rest
    // of the range finds it there.
    Ref<SceneObject>& fairground = Range()->layout.spawnContainer;
    DestroyNow(fairground);
    fairground = Instantiate(Resources::LoadTemplate("RangePrefabs/Daily/Prefab_SideshowRangeBase"));
    fairground->Get<SideshowMechanismSpawner>()->SpawnMechanism(type);
  }

  // This is the live list, not a copy: it changes as targets fall, and entries may become null.
  // Whoever shoots while going through it should copy it first.
  static const std::vector<Ref<SideshowTargetHandler>>& Targets() {
    return Range()->layout.sideshowLiveTargets;
  }
  static int Count(SideshowTargetType kind) {
    return static_cast<int>(std::ranges::count_if(
        Targets(), [&](const auto& target) { return target && target->targetType == kind; }));
  }
  static int CountReady() {
    return static_cast<int>(std::ranges::count_if(
        Targets(), [](const auto& target) { return target && target->GetReadiness(); }));
  }
  static Ref<SideshowTargetHandler> First(SideshowTargetType kind) {
    // There must be a target of this kind, and none before it in the list may be gone, as neither
    // the result nor the entries are checked.
    return *std::ranges::find_if(Targets(), [&](const auto& target) { return target->targetType == kind; });
  }

  // As a bullet does. Whether it counts for the streak and for accuracy.
  static bool Shoot(const Ref<SideshowTargetHandler>& target, Vector3 aside = Zero) {
    return Range<HitScoring>()->HitTarget(target->object->Get<Collider>()->id,
                                          target->object->Position() + aside, 100, "",
                                          TypeOfTargetHit::SideShow);
  }
  static void ShootAllReady() {
    // The copy fixes who is shot. When the last of a group falls the next group gets ready at
    // once, and in the live list its targets could be shot in the same pass.
    auto targets = Targets();
    std::erase_if(targets, [](const auto& target) { return !target || !target->GetReadiness(); });
    for (const auto& target : targets) Shoot(target);
  }
};

TEST_F(SideshowTest, AllMechanismsOfTheDailyEventsStartWithoutAWord) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  int events = 0;
  for (const LadderEvents::Events& list : LadderEvents::defaultEvents_Daily) {
    const auto ladder = DailyWith(list);
    for (int i = 0; i < list.Length(); ++i, ++events) {
      // Messages still on their way are delivered before the log is cleared; otherwise those of
      // the last event would be held against this one.
      Log::Deliver();
      log.clear();
      OpenEvent(ladder, i);
      // These lines are expected at every start. Anything else that is left fails the test, and
      // the comparison with an empty list prints it.
      std::erase_if(log, [](const std::string& line) { return line.starts_with("InitSequence("); });
      EXPECT_EQ(log, std::vector<std::string>()) << list[i]->eventRange;
      EXPECT_GE(Targets().size(), 10u) << list[i]->eventRange;
    }
  }
  // The number guards the loops themselves: with lists that were empty or cut short, the checks
  // above would pass without looking at everything.
  EXPECT_EQ(events, 51);
}

TEST_F(SideshowTest, EveryTargetComesIntoSightSoonerOrLater) {
  using L = LadderEvents;
  const L::Events events = {
      L::event_ArmorySideshow_A1_1, L::event_ArmorySideshow_A2_1, L::event_ArmorySideshow_A3_1,
      L::event_ArmorySideshow_B3_1, L::event_ArmorySideshow_B4_1, L::event_ArmorySideshow_C1_1,
      L::event_ArmorySideshow_C2_1, L::event_ArmorySideshow_D1_1, L::event_ArmorySideshow_D3_3,
      L::event_ArmorySideshow_E1_3, L::event_ArmorySideshow_F2_1};
  for (const Row<Ladder>& ladder : {Ladders::ladder_Default_Daily, Ladders::ladder_Allied_Daily}) {
    for (int i = 0; i < events.Length(); ++i) {
      OpenEvent(DailyWith(events, ladder), i);
      auto hidden = Targets();
      const Vector3 eye = Camera::Main()->object->Position();
      // Up to 200 steps of 0.1 seconds, so each target has 20 seconds to show itself. The loop
      // ends early when all have been seen.
      for (int tenths = 0; tenths < 200 && !hidden.empty(); ++tenths) {
        Frames(1, 0.1);
        std::erase_if(hidden, [&](const auto& target) {
          const Vector3 place = target->object->Position();
          // The line goes one unit beyond the target's place, so that it passes through the target
          // and does not stop at its middle. The target counts as seen when the first thing met is
          // its own object, not something in front of it.
          const auto seen = Physics::CastLine(eye, place + Normalised(place - eye));
          return seen && seen->collider->object == target->object;
        });
      }
      EXPECT_EQ(hidden.size(), 0u) << events[i]->eventRange << " of pack " << ladder->ladderPack;
    }
  }
}

// ---- Whole events

class SideshowModesTest : public SideshowTest,
                          public testing::WithParamInterface<std::pair<const char*, Mode>> {};

TEST_P(SideshowModesTest, AGoodShooterClearsAWheel) {
  OpenWheel(GetParam().second);
  // In the yes_no mode only 6 of the targets on the wheel are to be hit; in the other modes it is
  // all ten.
  const int needed = GetParam().second == Mode::yes_no ? 6 : 10;
  EXPECT_EQ(Range()->layout.numOfSideshowTargets, needed);
  BeginRun();
  Shooter().Play();
  EXPECT_EQ(RangeRunState::counters.RANGETARGETSHIT, needed);
  EXPECT_EQ(Player::Instance()->fruitDestroyed, needed) << "they count for an achievement";
  // The event has to end because everything was hit, not because its time was up.
  EXPECT_FALSE(Range()->run.timeRanOut);
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }, 10)) << Screen();
  EXPECT_NE(FinalScore::LASTRANGERESULT->scoreResult, "Failed");
}

INSTANTIATE_TEST_SUITE_P(Range, SideshowModesTest,
                         testing::Values(std::pair("Standard", Mode::standard),
                                         std::pair("YesNo", Mode::yes_no),
                                         std::pair("Designated", Mode::designated)),
                         [](const auto& info) { return std::string(info.param.first); });

TEST_F(SideshowTest, AGoodShooterHitsAllThatPopsUp) {
  OpenPopUps();
  BeginRun();
  Shooter().Play();
  EXPECT_EQ(RangeRunState::counters.RANGETARGETSHIT, 22);
  EXPECT_FALSE(Range()->run.timeRanOut);
}

// ---- Turns

TEST_F(SideshowTest, TargetsPopUpInGroups) {
  OpenPopUps();
  // The groups add up to the 22 hits that the test of the whole event expects, and the closing 0
  // means that nothing follows. No frame passes between the rounds, so the next group must be
  // ready as soon as the last one has fallen.
  for (const int group : {1, 2, 1, 2, 1, 3, 2, 3, 1, 3, 2, 1, 0}) {
    EXPECT_EQ(CountReady(), group);
    ShootAllReady();
  }
}

TEST_F(SideshowTest, TheNextTargetTurnsGreenWhenOneFalls) {
  OpenWheel(Mode::designated);
  for (int i = 0; i < 10; ++i) {
    const auto green = std::ranges::find_if(Targets(), [](const auto& target) {
      // Fallen targets stay green, so the colour alone would find one that was shot before;
      // readiness picks out the one whose turn it is.
      return target->targetType == SideshowTargetType::green && target->GetReadiness();
    });
    ASSERT_NE(green, Targets().end()) << i;
    // Those already shot are counted too: after three hits there are four green ones, three fallen
    // and one waiting.
    EXPECT_EQ(Count(SideshowTargetType::green), i + 1);
    Shoot(*green);
    EXPECT_EQ(RangeRunState::counters.RANGETARGETSHIT, i + 1);
  }
}

TEST_F(SideshowTest, PatternsFollowEachOther) {
  OpenPopUps();
  Build(sideshowMechType::grid_small);
  for (const int lit : {1, 4, 4, 1}) {
    // Unlike the groups of the popups, a pattern is given 40 frames to appear after the one before
    // it was shot.
    Frames(40);
    EXPECT_EQ(CountReady(), lit);
    ShootAllReady();
  }
}

TEST_F(SideshowTest, EveryKindOfMechanismCanBeBuilt) {
  OpenPopUps();
  log.clear();
  // Goes through the enum by number, with cylinderC as its last value. A kind added after it would
  // not be built here.
  for (int type = 0; type <= static_cast<int>(sideshowMechType::cylinderC); ++type) {
    Build(static_cast<sideshowMechType>(type));
    EXPECT_GE(Targets().size(), 9u) << type;
    Frames(60);
  }
  EXPECT_FALSE(Logged("there is no"));
}

TEST_F(SideshowTest, TheTargetsStandBesideTheWeapon) {
  for (const bool isLeftHanded : {false, true}) {
    if (isLeftHanded) PlayerSettings::RIGHTHANDED.Choose(false);
    OpenPopUps();
    const auto eye = Range()->layout.spawnContainer->Find("SPAWNPOINT_StaticRangeCamera");
    float aside = 0;
    // The sum of the sideways places tells on which side most of the weight lies, even if single
    // targets stand on the other. It must be positive for the left-handed only.
    for (const auto& target : Targets()) aside += eye->ToLocal(target->object->Position()).x;
    EXPECT_EQ(aside > 0, isLeftHanded);
  }
}

// ---- Hits

TEST_F(SideshowTest, AWrongTargetBringsNoPointsButAWord) {
  OpenWheel(Mode::yes_no);
  const auto wrong = First(SideshowTargetType::dontHit);
  // The hit counts for accuracy and so Shoot is true, yet it adds no shot on an active target, no
  // points and no hit.
  EXPECT_TRUE(Shoot(wrong));
  EXPECT_EQ(Range()->run.shotsOnActiveTargetFired, 0);
  EXPECT_EQ(wrong->GetFeedMessage(), "WRONG TARGET!");
  EXPECT_EQ(Range()->run.runningScore, 0);
  EXPECT_EQ(Range()->run.bullseyes, 0);
  EXPECT_EQ(RangeRunState::counters.RANGETARGETSHIT, 0);
  const auto word = Range()->layout.bullseyeTextParent->GetBelow<SpriteText>();
  ASSERT_TRUE(word);
  EXPECT_EQ(word->Text(), "NO!");
  const Vector3 eye = Camera::Main()->object->Position(), place = word->object->Position();
  // The word has to be nearer to the eye than the target, or the target could hide it.
  EXPECT_LT(glm::distance(eye, place), glm::distance(eye, wrong->object->Position()));
  Frames(30);
  EXPECT_NEAR(word->object->Position().y - place.y, 0.25f, 0.02f);
  Frames(35);
  // After 65 frames the text is destroyed, and a reference to a destroyed object tests as false.
  EXPECT_FALSE(word);
}

TEST_F(SideshowTest, AHitNearTheMiddleIsABullseye) {
  OpenWheel(Mode::standard);
  // The limit for a bullseye lies between these two distances: 0.05 from the middle is one, 0.1 is
  // not. Both shots together bring the 40 points.
  Shoot(Targets()[0], Up * 0.05f);
  EXPECT_EQ(Targets()[0]->GetFeedMessage(), "BULLSEYE!");
  Shoot(Targets()[1], Up * 0.1f);
  EXPECT_EQ(Targets()[1]->GetFeedMessage(), "TARGET HIT!");
  EXPECT_EQ(Range()->run.bullseyes, 1);
  EXPECT_EQ(Range()->run.shotsOnActiveTargetFired, 2);
  EXPECT_EQ(Range()->run.runningScore, 40);
  Shoot(Targets()[0]);
  EXPECT_EQ(Range()->run.runningScore, 40) << "it has fallen already";
  const auto isLastQuarter = [](const auto& each) { return each->Name().ends_with("_Piece3(Clone)"); };
  EXPECT_TRUE(std::ranges::none_of(Range()->layout.spawnContainer->AllBelow(), isLastQuarter));
  // The object is kept apart from the list, whose entry may be gone by the time the object is
  // destroyed.
  const auto fallen = Targets()[0]->object;
  EXPECT_TRUE(FramesUntil([&] { return !fallen; }, 5));
}

TEST_F(SideshowTest, ItsPiecesFlyApartAlsoFromTheMiddle) {
  OpenWheel(Mode::standard);
  // With no offset the hit is exactly at the target's middle, from where no direction is given for
  // the pieces.
  Shoot(Targets()[0]);
  Frames(15);
  const auto pieces = Find("/DestructableGibContainer")->Children();
  const auto isFar = [&](const auto& piece) {
    // Distances are measured between the pieces, so a heap that flies off in one lump does not
    // pass.
    return glm::distance(piece->Position(), pieces[0]->Position()) > 0.5f;
  };
  EXPECT_TRUE(std::ranges::any_of(pieces, isFar));
}

TEST_F(SideshowTest, ATargetThatTakesMoreThanOneHitWaitsForItsTurn) {
  OpenWheel(Mode::standard);
  const auto target = Targets()[0];
  target->oneShotKill = false;
  const Vector3 place = target->object->Position();
  EXPECT_EQ(target->Damage(8, place), 8);
  // The first 8 were taken and the target is no longer ready, so the next 10 are refused
  // altogether. Made ready again it takes only 2 of 10, because 8 of its 10 are gone already.
  EXPECT_EQ(target->Damage(10, place), 0);
  target->SetReadiness(true);
  EXPECT_EQ(target->Damage(10, place), 2);
  EXPECT_EQ(RangeRunState::counters.RANGETARGETSHIT, 0);
}

// ---- Parts that move

struct Motion {
  const char* name;
  MechanismMotion settings;
  // The time for each stretch: the first one and each one after a GoAgain.
  float seconds;
  float offset;
  int steps = 0;  // that it goes on by
};

class SideshowMotorTest : public SceneTest, public testing::WithParamInterface<Motion> {};

TEST_P(SideshowMotorTest, IsWhereItShouldBe) {
  const Motion& motion = GetParam();
  const auto part = NewObject("Part");
  const auto motor = part->Add<SideshowMechanismMotor>();
  // Assigns only the settings part of the motor, the base class, and leaves the rest of the
  // component alone. It must come before Go, which starts the motion.
  static_cast<MechanismMotion&>(*motor) = motion.settings;
  // Moving along x in place of turning lets the result be read from one coordinate, without angles
  // that wrap at 360.
  motor->translateInsteadOfRotate = true;
  motor->motionAxis = Right;
  motor->Go();
  // Rounded because a float such as 3.6 may come out just under 360 frames, and cutting it off
  // would lose one.
  const auto run = [&] { Frames(static_cast<int>(std::lround(motion.seconds * 100)), 0.01); };
  run();
  for (int i = 0; i < motion.steps; ++i) motor->GoAgain(), run();
  EXPECT_NEAR(part->LocalPosition().x, motion.offset, 0.3f);
}

// At a speed of 100 the limit of 90 is reached after 0.9 seconds, and the part stays there. Each
// GoAgain carries it a further 90, so two of them lead to 270.
constexpr MechanismMotion Once{
    .endless = false, .pingPong = false, .speed = 100, .motionLimit_positive = 90, .motionLimit_negative = 0};
// Starts towards the negative side: at 25 a second it is at -10 after 0.4 seconds and back at 0
// after 0.8.
constexpr MechanismMotion Back{.speed = -25, .motionLimit_positive = 30, .motionLimit_negative = -10};

// Entries with no settings fit a speed of 25 between 30 and -30. In 1.6 seconds the part covers
// 40, which is 30 out and 10 back, so it is at 20; in 3.6 seconds it covers 90 and is at -30. A
// hold of 1 second at the limit lasts from 1.2 to 2.2, so at 2.1 the part is still at 30 and at
// 2.6 again at 20.
INSTANTIATE_TEST_SUITE_P(
    Parts, SideshowMotorTest,
    testing::Values(Motion{"Out", {}, 1.2f, 30}, Motion{"AndBack", {}, 1.6f, 20},
                    Motion{"Across", {}, 3.6f, -30}, Motion{"Holds", {.delayAtPositiveLimit = 1}, 2.1f, 30},
                    Motion{"GoesOnAfterAHold", {.delayAtPositiveLimit = 1}, 2.6f, 20},
                    Motion{"StartsLate", {.startingDelay = 0.5f}, 1.1f, 15},
                    Motion{"BeginsTheOtherWay", Back, 0.4f, -10}, Motion{"AndTurnsThere", Back, 0.8f, 0},
                    Motion{"StaysAtItsEnd", Once, 2, 90}, Motion{"GoesOnByAWindow", Once, 2, 270, 2},
                    Motion{"TurnsBackFurtherOn", {.speed = 100, .delayAtPositiveLimit = 0.1f}, 1.5f, 38, 1},
                    Motion{"ReturnsOnce", {.endless = false}, 6, -30},
                    Motion{"GoesOnForEver", {.pingPong = false}, 4, 100},
                    Motion{"TurnsSlowly", {.smoothReversal = true}, 1.1f, -29.8f}),
    [](const auto& info) { return std::string(info.param.name); });

TEST_F(SideshowTest, ABoxOpensAfterAWhile) {
  OpenPopUps();
  const auto box = Instantiate(Resources::LoadTemplate("RangePrefabs/Daily/Prefab_SideshowPopUpBox"));
  const auto lever = box->Get<Sideshow_PopUpBoxHandler>()->popUpLever;
  Frames(5 * 60 - 5);
  EXPECT_TRUE(lever->GetBelow<SideshowTargetHandler>());
  EXPECT_EQ(lever->LocalAngles().x, 270);
  Frames(5 * 60 + 70);
  // Compared exactly, so the lever must have come to rest by now: 295 frames after the start it
  // was still shut at 270, and 370 frames later it is fully up.
  EXPECT_EQ(lever->LocalAngles().x, 359.99f);
}

}  // namespace
