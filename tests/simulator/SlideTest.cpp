/*
 * Draws a weapon's slide with a finger and checks where it stops, which position is recorded there
 * and where the rounds are. BuildSlide makes a slide with one unit of travel for the given
 * receiver type, and its callback adds the parts or settings of a single test. Touches are pairs
 * of along and across, so {1.2f, 0} pulls past the end and {0, 0.4f} lifts a lever. Hold leaves
 * the finger down at its last point, while Drag also lets go, after which a spring may take the
 * slide home.
 */
#include "PartsTest.h"
#include "catalogue/EjectionProperty.h"
#include "engine/resources/Resources.h"
#include "simulator/parts/LogicSlide.h"
#include "simulator/rounds/SimShellManager.h"

namespace {

class SlideTest : public PartsTest {
 protected:
  // A slide that can be drawn by one unit, with five rounds.
  void BuildSlide(
      ReceiverType type, const std::function<void(SlideSpecific&)>& more = [](auto&) {}) {
    // The callback runs within the build, before the parts have their first frames, so its marks
    // and settings are there in time. The rounds are put in afterwards.
    BuildParts([&] {
      Touchable("C_Slide");
      root = NewObject("Z_SlideRoot", marks);
      slide = NewObject("Z_Slide", root);
      Mark("Z_SlideMax", root, {0, 0, 1});
      manager->receiverProperties.receiverType = type;
      manager->slideClass.soundLocked = click;
      more(manager->slideClass);
    });
    manager->ammoCurrent = 5;
  }

  float Along() const { return slide->Position().z; }
  SlideSpecific& Record() const { return manager->slideClass; }
  ReceiverProperties& Receiver() const { return manager->receiverProperties; }

  void ExpectAt(float along, SlidePosition position) const {
    EXPECT_NEAR(Along(), along, 1e-4f);
    EXPECT_EQ(Record().position, position);
  }
  // A round in the chamber isn't counted in the magazine: five rounds with one of them chambered
  // are 4 and Loaded.
  void ExpectRounds(int inMagazine, ChamberState chamber) const {
    EXPECT_EQ(manager->ammoCurrent, inMagazine);
    EXPECT_EQ(Receiver().chamberState, chamber);
  }

  Ref<SceneObject> root, slide;
};

TEST_F(SlideTest, OnlyAFullDrawFeeds) {
  BuildSlide(ReceiverType::ClosedBolt);
  Hold({{0, 0}, {0.95f, 0}});
  ExpectAt(0.95f, SlidePosition::Moving);
  LetGo();
  ExpectAt(0, SlidePosition::Returned);
  ExpectRounds(5, ChamberState::Empty);

  Hold({{0, 0}});
  finger.MoveTo(On({0.95f, 0}), 1);  // in one go
  Frames(3);
  LetGo();
  ExpectAt(0, SlidePosition::Returned);

  // The magazine still holds five here, as neither draw to 0.95 has fed. A round leaves it at the
  // back and is chambered once the slide is home: 5 and Empty, 4 and Empty, 4 and Loaded.
  Hold({{0, 0}, {1.2f, 0}});
  ExpectAt(1, SlidePosition::Extended);
  ExpectRounds(4, ChamberState::Empty);
  LetGo();
  ExpectAt(0, SlidePosition::Returned);
  ExpectRounds(4, ChamberState::Loaded);

  Drag({{0, 0}, {1.2f, 0}});  // which throws the first round out
  ExpectRounds(3, ChamberState::Loaded);
}

TEST_F(SlideTest, AnEmptyMagazineLetsItWaitForAClip) {
  BuildSlide(ReceiverType::ClosedBolt);
  manager->ammoCurrent = 0;
  Hold({{0, 0}, {1.2f, 0}});
  EXPECT_EQ(told->strippers, 1);
  // The test sets the lock in the clip's place, and it holds the slide back when the finger goes.
  Record().slideLocked = true;  // by the clip that shows itself
  LetGo();
  ExpectAt(1, SlidePosition::Extended);
}

TEST_F(SlideTest, AFlickThatIsOverWithinTwoFramesDrawsIt) {
  BuildSlide(ReceiverType::ClosedBolt);
  // Both ends of the touch come before a single frame has run, so the whole draw has to be made up
  // from two points.
  InputSource::FingerDown(1, On({0, 0}));
  InputSource::FingerUp(1, On({1.2f, 0}));
  Frames(15);
  ExpectAt(0, SlidePosition::Returned);
  ExpectRounds(4, ChamberState::Loaded);
}

TEST_F(SlideTest, ATriggerPulledBeforeItIsHomeTakesNoRoundAway) {
  BuildSlide(ReceiverType::ClosedBolt, [&](auto&) { Touchable("C_Trigger", -2); });
  Hold({{0, 0}, {1.2f, 0}});
  // After one frame the slide is still on its way home when the trigger is pulled. The ASSERT
  // makes sure of that, since otherwise the test would prove nothing.
  LetGo(1);
  finger.Press(On({-2, 0}));
  Frames(2);
  ASSERT_NE(Record().position, SlidePosition::Returned);
  LetGo();
  ExpectAt(0, SlidePosition::Returned);
  ExpectRounds(4, ChamberState::Loaded);
}

TEST_F(SlideTest, ADrawThrowsOutWhatIsInTheChamber) {
  Resources::RegisterTemplate("Ammunition/*", [](const std::string&) { return NewObject("Round"); });
  weapon->ejectionProperty = Row<EjectionProperty>::Make();
  BuildSlide(ReceiverType::ClosedBolt, [&](auto&) { NewObject("Z_AmmoEjection", marks); });
  // The second number is a running total: an empty chamber adds none, a loaded or fired one adds
  // one, and the last leaves it at 2. The four draws use four of the five rounds, so there is a
  // new one to chamber each time.
  const std::pair<ChamberState, int> draws[] = {{ChamberState::Empty, 0},
                                                {ChamberState::Loaded, 1},
                                                {ChamberState::Fired, 2},
                                                {ChamberState::Empty, 2}};
  for (const auto& [chamber, thrown] : draws) {
    Receiver().chamberState = chamber;
    Drag({{0, 0}, {1.2f, 0}});
    EXPECT_EQ(std::ranges::count_if(manager->shellManager->ammoCase,
                                    [](const auto& round) { return round->object->IsActive(); }),
              thrown);
    EXPECT_EQ(Receiver().chamberState, ChamberState::Loaded);
  }
}

TEST_F(SlideTest, ALockedSlideStays) {
  BuildSlide(ReceiverType::ClosedBolt);
  Record().locked = true;
  Hold({{0, 0}, {0.4f, 0}});
  ExpectAt(0, SlidePosition::Returned);
}

TEST_F(SlideTest, AnOpenBoltStaysBack) {
  BuildSlide(ReceiverType::OpenBolt);
  Drag({{0, 0}, {0.8f, 0}});
  ExpectAt(0, SlidePosition::Returned);
  // Drawn fully, it stays back with nobody holding it and feeds nothing: all five rounds are still
  // in the magazine.
  Drag({{0, 0}, {1.2f, 0}});
  ExpectAt(1, SlidePosition::Extended);
  ExpectRounds(5, ChamberState::Empty);
  Record().logicController->ForceSlidePosition(SlidePosition::Returned);
  Drag({{0, 0}, {0.8f, 0}});
  ExpectAt(0, SlidePosition::Returned);
}

TEST_F(SlideTest, ASlideHeldBackIsCaughtUntilItIsTouchedAgain) {
  BuildSlide(ReceiverType::Pistol, [&](auto&) {
    Touchable("C_SlideRelease", -2);
    const auto release = NewObject("Z_SlideReleaseRoot", marks);
    Mark("Z_SlideRelease", release);
    Mark("Z_SlideReleaseReset", release);
    Mark("Z_SlideReleaseUp", release, {0, 1, 0});
  });
  manager->ammoCurrent = 0;
  Hold({{0, 0}, {1.2f, 0}});
  // The catch depends on how long the slide is held back: it isn't in after 75 frames, but it is
  // 20 later.
  Frames(75);
  EXPECT_FALSE(Record().releaseEngaged);
  Frames(20);
  EXPECT_TRUE(Record().releaseEngaged && Plays(click));
  LetGo();
  ExpectAt(1, SlidePosition::Extended);
  EXPECT_EQ(Find("Z_SlideRelease")->Position().y, 1);

  manager->ammoCurrent = 5;
  // The reload alone doesn't send the slide home. Touching the lever does, and a round goes along,
  // which leaves 4 of 5.
  control->Broadcast("OnReloadComplete");
  EXPECT_TRUE(Logged(" REquesting feed from magazine"));
  finger.Press(On({-2, 0}));  // the lever, which can be touched now
  Frames(5);
  LetGo();
  ExpectAt(0, SlidePosition::Returned);
  ExpectRounds(4, ChamberState::Loaded);
  EXPECT_FALSE(Find("C_SlideRelease"));
}

TEST_F(SlideTest, ADrawnPumpFeedsOnItsWayHomeAndWaitsForShells) {
  weapon->weaponType = WeaponType::Shotgun;
  BuildSlide(ReceiverType::SingleShot, [&](auto&) {
    Mark("Z_SlideFeedThreshold", root, {0, 0, 0.7f});
    // The clip carries the slide home from the threshold at 0.7, not from the end at 1.
    const Clip::Part way{.path = "Z_Weapon/Z_SlideRoot/Z_Slide",
                         .positions = {{0, {0, 0, 0.7f}}, {0.1f, Zero}}};
    model->Get<Animation>()->Add(
        Shared<Clip>::Make(Clip{.name = "AmmoFeedForward", .length = 0.1f, .parts = {way}}));
  });
  for (const bool swipes : {true, false}) {
    SCOPED_TRACE(swipes);
    Receiver().chamberState = ChamberState::Fired;
    const int rounds = manager->ammoCurrent;
    Hold({{0, 0}, {1.2f, 0}});
    // Drawing takes no round yet; the magazine loses one on the way home, with a swipe forwards or
    // without it.
    ExpectRounds(rounds, swipes ? ChamberState::Fired : ChamberState::Empty);
    if (swipes) Hold({{1, 0}, {0.8f, 0}});
    LetGo(30);
    ExpectAt(0, SlidePosition::Returned);
    ExpectRounds(rounds - 1, ChamberState::Loaded);
  }
  EXPECT_EQ(told->emptyShotguns, 0);
  manager->ammoCurrent = 0;
  Drag({{0, 0}, {1.2f, 0}});
  ExpectAt(1, SlidePosition::Extended);
  EXPECT_EQ(told->emptyShotguns, 1);

  manager->ammoCurrent = 5;
  finger.Press(On({0.6f, 0}));
  Frames(3);
  finger.MoveTo(On({0.4f, 0}), 5);
  // The finger stays down while the pump runs home. No frame may move it outwards, as would happen
  // if the clip began at 0.7 with the slide already past that point.
  for (float last = Along(); Record().position != SlidePosition::Returned || last > 0; last = Along()) {
    Frames();
    ASSERT_LE(Along(), last);
  }
  Frames(30);
  ExpectAt(0, SlidePosition::Returned);
  LetGo();
}

TEST_F(SlideTest, ABoltMovesOnlyWithItsLeverLifted) {
  BuildSlide(ReceiverType::BoltActionRifle, [&](auto&) {
    Mark("Z_SlideMin", root, {0, 0, 0.35f});
    const auto lever = NewObject("Z_LeverRoot", slide);
    Mark("Z_Lever", lever);
    Mark("Z_LeverUpRot", lever, Zero, {0, 0, 300});
  });
  Drag({{0, 0}, {0.4f, 0}});
  ExpectAt(0, SlidePosition::Returned);

  Drag({{0, 0}, {0, 0.4f}});
  EXPECT_EQ(Record().leverState, HingeState::Up);
  Hold({{0, 0}, {0.3f, 0}});
  // Short of Z_SlideMin at 0.35 the position is Void, from there on Moving, and the bolt stays
  // where it is let go. The lever can't turn at 0.3, but the steps below turn it at 1, at 0.35 and
  // at 0.
  ExpectAt(0.3f, SlidePosition::Void);
  finger.MoveTo(On({0.3f, -0.4f}), 5);
  Frames(6);
  EXPECT_EQ(Record().leverState, HingeState::Up) << "it can't turn here";
  LetGo();
  ExpectAt(0.3f, SlidePosition::Void);

  Drag({{0.3f, 0}, {1.3f, 0}});
  ExpectAt(1, SlidePosition::Extended);
  Drag({{1, 0}, {1, -0.5f}});
  EXPECT_EQ(Record().leverState, HingeState::Down);
  // With the lever down the bolt stops at 0.35 on its way in.
  Drag({{1, 0}, {-0.3f, 0}});
  ExpectAt(0.35f, SlidePosition::Moving);
  Drag({{0.35f, 0}, {0.35f, 0.5f}});
  EXPECT_EQ(Record().leverState, HingeState::Up);
  Drag({{0.35f, 0}, {1.3f, 0}});
  Drag({{1, 0}, {0.6f, -0.2f}, {-0.3f, -0.4f}});  // by a hand that sinks
  ExpectAt(0, SlidePosition::Returned);
  EXPECT_EQ(Record().leverState, HingeState::Up);
  Drag({{0, 0}, {0, -0.4f}});
  EXPECT_EQ(Record().leverState, HingeState::Down);
  // The bolt has been fully back twice but home once, so just one round is gone.
  ExpectRounds(4, ChamberState::Loaded);

  Drag({{0, 0}, {0, 0.4f}, {0.02f, 0.36f}});  // by a hand that trembles, as it does here
  EXPECT_EQ(Record().leverState, HingeState::Up);
  // The finger strays 0.1 along before it goes down, and that must not draw the bolt.
  Drag({{0, 0}, {0.1f, -0.04f}, {0.1f, -0.5f}});
  ExpectAt(0, SlidePosition::Returned);
  EXPECT_EQ(Record().leverState, HingeState::Down);

  EXPECT_EQ(told->strippers, 0);
  manager->ammoCurrent = 0;
  Drag({{0, 0}, {0, 0.4f}});
  Drag({{0, 0}, {0.02f, -0.1f}, {1.2f, -0.15f}});  // by a hand that sinks first
  ExpectAt(1, SlidePosition::Extended);
  EXPECT_EQ(told->strippers, 1);
}

TEST_F(SlideTest, SwipesAloneCanCycleIt) {
  BuildSlide(ReceiverType::SingleShot, [&](SlideSpecific& record) {
    record.cycleFromSwipe = true;
    record.springs = false;
    AddClip("AmmoFeedBack", 0.1f);
    AddClip("AmmoFeedForward", 0.1f);
  });
  const auto swipe = [&](float way) {
    Hold({{0, 0}, {way, 0}});
    LetGo(60);
  };
  swipe(-0.2f);
  EXPECT_EQ(Record().position, SlidePosition::Returned);
  swipe(0.2f);
  EXPECT_EQ(Record().position, SlidePosition::Extended);
  swipe(-0.2f);
  EXPECT_EQ(Record().position, SlidePosition::Returned);
  ExpectRounds(4, ChamberState::Loaded);
  EXPECT_FALSE(loop->inputLocked);

  // The chambered round goes out and there is none to follow, so the chamber ends up empty.
  manager->ammoCurrent = 0;
  swipe(0.2f);
  swipe(-0.2f);
  ExpectRounds(0, ChamberState::Empty);
}

TEST_F(SlideTest, AClipCanShowIt) {
  BuildSlide(ReceiverType::ClosedBolt, [&](SlideSpecific& record) {
    record.lerpAnimation = true;
    const Clip::Part way{.path = "Z_Weapon/Z_SlideRoot/Z_Slide",
                         .positions = {{0, Zero}, {0.5f, {0, 0, 1}}, {1, Zero}}};
    model->Get<Animation>()->Add(Shared<Clip>::Make(Clip{.name = "SimCharge", .length = 1, .parts = {way}}));
  });
  Hold({{0, 0}, {0.4f, 0}});
  ExpectAt(0.4f, SlidePosition::Moving);
  Hold({{0.4f, 0}, {1.4f, 0}});
  ExpectAt(1, SlidePosition::Extended);
  LetGo(60);
  ExpectAt(0, SlidePosition::Returned);
  ExpectRounds(4, ChamberState::Loaded);
}

TEST_F(SlideTest, ItsSpringIsSqueezedAndItsHandleFoldsOut) {
  BuildSlide(ReceiverType::ClosedBolt, [&](SlideSpecific& record) {
    record.hingeDirection = Direction::Left;
    Mark("Z_SpringShaft", root);
    Mark("Z_SpringShaftCompressed", root)->SetLocalScale({0.2f, 1, 1});
    Mark("My_Z_SlideHandle", slide, Zero, {0, 270, 0});
  });
  Hold({{0, 0}, {0.5f, 0}});
  // Half drawn, the shaft is halfway between 1 and 0.2, which is 0.6. The handle has already
  // turned by 90 degrees, from 270 to 180.
  EXPECT_NEAR(Find("Z_SpringShaft")->LocalScale().x, 0.6f, 0.01f);
  EXPECT_NEAR(Find("My_Z_SlideHandle")->Angles().y, 180, 0.01f);
  LetGo();
  EXPECT_NEAR(Find("Z_SpringShaft")->LocalScale().x, 1, 0.01f);
  EXPECT_NEAR(Find("My_Z_SlideHandle")->Angles().y, 270, 0.01f);
}

}  // namespace
