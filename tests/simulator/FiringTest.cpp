/*
 * Builds a weapon with a touchable trigger, holds a simulated finger on it for a number of frames
 * and checks what the receiver logic did. Each test calls Load first, which builds the parts and
 * leaves the weapon cocked and loaded, then changes the manager's state to set up its case. Shots
 * are read from manager->shotsFired, usually as the difference that ShotsWhileHeld returns, and
 * sounds by asking whether the click plays. Changes to ammunition, slide, chamber or hammer must
 * come after Load, because Load writes those fields last.
 */
#include "PartsTest.h"
#include "catalogue/EjectionProperty.h"
#include "catalogue/Ratings.h"
#include "simulator/parts/CylinderProperties.h"
#include "simulator/parts/GunSimReceiverLogic.h"
#include "simulator/parts/HeldTrigger.h"

namespace {

using enum ReceiverType;
using FireModes::Burst, FireModes::Full, FireModes::Safe, FireModes::Semi;

class FiringTest : public PartsTest {
 protected:
  // Ready to fire, with that many rounds in the magazine.
  void Load(
      ReceiverType type, FireModes mode, int rounds, const std::function<void()>& more = [] {}) {
    // The clips and receiver settings are made inside the build callback, and more() runs at its
    // end, so a test can add parts or override any setting made here.
    BuildParts([&] {
      Touchable("C_Trigger");
      // Chooses the event that the firing clips send. The FG42 changes sides with its mode: in
      // Semi its clips send EjectAndChamber like a closed bolt, in Full they send EjectShell like
      // an open one.
      const bool loadsItself = type == ClosedBolt || type == Pistol || (type == FG42 && mode != Full);
      for (const char* name : {"Fire", "FireEmpty"}) {
        Clip clip{.name = name, .length = 0.08f};
        // The event comes half-way through the 0.08 s clip, so a test has to run some frames after
        // a shot before the next round is in place.
        clip.events.push_back({0.04f, loadsItself ? "EjectAndChamber" : "EjectShell"});
        model->Get<Animation>()->Add(Shared<Clip>::Make(clip));
      }
      manager->receiverProperties.receiverType = type;
      manager->receiverProperties.fireMode = mode;
      manager->receiverProperties.burstLimit = 3;
      manager->fireSounds.empty = click;
      more();
    });
    // The ready state depends on the action. An open bolt waits at the back over an empty chamber,
    // the others are closed on a loaded one. With 5 rounds an open bolt therefore has 5 shots and
    // a closed bolt 6, the chambered round included.
    manager->ammoCurrent = rounds;
    const bool isOpen = type == OpenBolt || (type == FG42 && mode == Full);
    manager->slideClass.position = isOpen ? SlidePosition::Extended : SlidePosition::Returned;
    manager->receiverProperties.chamberState = isOpen ? ChamberState::Empty : ChamberState::Loaded;
    // Down is the cocked hammer and Up the hammer at rest, which is easy to read the wrong way
    // round.
    manager->hammerClass.hammerState = HingeState::Down;
  }

  // Returns the shots of this pull alone, so it can be called repeatedly on one weapon. The
  // counter is read after LetGo, so a shot that falls during the release still counts.
  int ShotsWhileHeld(int frames = 120) {
    const int before = manager->shotsFired;
    finger.Press(On({0, 0}));
    Frames(frames);
    LetGo();
    return manager->shotsFired - before;
  }

  // The controller belongs to the weapon that was built last, so fetch it after Load and don't
  // keep the reference over another Load.
  GunSimReceiverLogic& Cycle() const { return *manager->receiverProperties.logicController; }
};

// Each row gets 5 rounds and a pull of 120 frames, long enough for automatic fire to run dry: 6
// shots from the closed bolt, 5 from the open one. Burst stops at the limit of 3 that Load sets,
// and burstToggle makes Full stop at the same 3.
TEST_F(FiringTest, AHeldTriggerFiresAsTheReceiverAndItsModeSay) {
  const struct {
    ReceiverType type;
    FireModes mode;
    int shots;
    bool burstToggle = false;
  } cases[] = {
      {ClosedBolt, Semi, 1},
      {ClosedBolt, Full, 6},
      {ClosedBolt, Burst, 3},
      {ClosedBolt, Full, 3, true},
      {OpenBolt, Semi, 1},
      {OpenBolt, Full, 5},
      {FG42, Semi, 1},
      {FG42, Full, 5},
      {Pistol, Semi, 1},
      {SingleShot, Semi, 1},
      {BoltActionRifle, Semi, 1},
      {None, Semi, 0},
  };
  for (const auto& [type, mode, shots, burstToggle] : cases) {
    SCOPED_TRACE(fmt::format("receiver {}, mode {}", int(type), int(mode)));
    Load(type, mode, 5);
    Cycle().burstToggleEnabled = burstToggle;
    EXPECT_EQ(ShotsWhileHeld(), shots);
    // A second pull must give the same count, which shows that a release rearms the trigger. Full
    // and Burst are skipped, and so are the two types that have to be worked by hand after a shot.
    if (mode != Semi || type == SingleShot || type == BoltActionRifle) continue;
    EXPECT_EQ(ShotsWhileHeld(), shots) << "pulled again";
  }
}

// Sees the weapon as it is drawn.
struct Witness : Component {
  void LateFrame() override {
    const auto weapon = Find("Z_Weapon");
    back = std::max(back, weapon->Position().z);
    raised = std::max(raised, (weapon->ToWorld(-Forward) - weapon->Position()).y);
  }
  float back = 0, raised = 0;
};

// The rows go from the least steady to the steadiest, and each kick must be strictly smaller than
// the one before. Starting from infinity lets the first row pass. Reordering the rows would break
// the comparison.
TEST_F(FiringTest, AShotThrowsTheWeaponBackLessWhenItIsSteadied) {
  float before = std::numeric_limits<float>::infinity();
  const std::pair<float, int> cases[] = {{0.25f, 0}, {1, 0}, {1, 1}, {1, 2}};
  for (const auto& [stability, stabilisers] : cases) {
    SCOPED_TRACE(fmt::format("stability {}, {} stabilisers", stability, stabilisers));
    Ratings::STABILITY[0] = stability;
    Load(ClosedBolt, Semi, 5);
    // Calls with true add up: two stabilisers must steady the weapon more than one.
    for (int i = 0; i < stabilisers; ++i) manager->ToggleStabilised(true);
    const auto witness = model->Add<Witness>();
    EXPECT_EQ(ShotsWhileHeld(), 1);
    EXPECT_GT(witness->back, 0);
    EXPECT_GT(witness->raised, 0);
    EXPECT_LT(witness->back, before);
    // Stores the peak as the limit for the next row and clears it, so that the following frame
    // measures only where the weapon rests now.
    before = std::exchange(witness->back, 0);
    Frames();
    EXPECT_EQ(witness->back, 0) << "it has come back";
  }
}

// The second number is how far along Forward the trigger should stand: 1 when it is pulled, 0 when
// the selector blocks it. The 90 frames go on after the single shot or the burst is over, so the
// finger and not the firing must be what keeps the trigger back.
TEST_F(FiringTest, TheTriggerStaysBackAsLongAsAFingerHoldsIt) {
  for (const auto& [mode, way] : {std::pair(Semi, 1), std::pair(Burst, 1), std::pair(Safe, 0)}) {
    SCOPED_TRACE(fmt::format("mode {}", int(mode)));
    Ref<SceneObject> trigger;
    // The trigger is marked and given its HeldTrigger during the build, and captured by reference
    // so that the checks below can reach it.
    Load(ClosedBolt, mode, 5, [&] {
      trigger = Mark("Trigger", marks);
      trigger->Add<HeldTrigger>()->way = Forward;
    });
    finger.Press(On({0, 0}));
    Frames(90);
    EXPECT_EQ(trigger->LocalPosition(), Forward * static_cast<float>(way));
    LetGo();
    Frames(15);
    EXPECT_EQ(trigger->LocalPosition(), Zero);
  }
}

TEST_F(FiringTest, AutomaticFireKeepsItsRate) {
  // 60 s / 650 is about 0.092 s a shot. A rate rounded to whole frames of six gives 20 shots in
  // 121 frames, and the tolerance accepts 19 to 21. The 31 rounds at hand can't run out before
  // that.
  weapon->characteristics->rpm = 650;  // a little under six frames
  Load(ClosedBolt, Full, 30);
  EXPECT_NEAR(ShotsWhileHeld(121), 20, 1);
}

// The finger is never lifted, so the broadcast alone has to stop the fire. The count is taken just
// before it, and checking that it is above 0 keeps the test from passing on a weapon that never
// fired.
TEST_F(FiringTest, AutomaticFireEndsWhenThePlayerLeavesWithTheFingerDown) {
  Load(ClosedBolt, Full, 30);
  finger.Press(On({0, 0}));
  Frames(30);
  const int shots = manager->shotsFired;
  EXPECT_GT(shots, 0);
  control->Broadcast("EnableSimTriggers", false);
  Frames(60);
  EXPECT_EQ(manager->shotsFired, shots);
}

// The second finger goes down away from the trigger while the first still fires. Lifting the first
// must end the fire although a finger remains on the screen.
TEST_F(FiringTest, AutomaticFireEndsWhenASecondFingerTurnsTheView) {
  Load(ClosedBolt, Full, 30);
  finger.Press(On({0, 0}));
  Frames(30);
  Finger second(1);
  second.Press(On({0, 3}));
  Frames(10);
  const int shots = manager->shotsFired;
  EXPECT_GT(shots, 0);
  finger.Lift();
  Frames(60);
  EXPECT_EQ(manager->shotsFired, shots);
  // The second finger lives only in this test, so it is lifted and given two frames before it goes
  // out of scope.
  second.Lift();
  Frames(2);
}

// Each row takes a ready weapon and spoils one condition. An open bolt has an empty chamber even
// when it is ready, so there the magazine decides: with the bolt back and no round it clicks, with
// the bolt forward it stays silent.
TEST_F(FiringTest, AWeaponThatIsNotReadyClicksOrStaysSilent) {
  const struct {
    const char* what;
    ReceiverType type;
    std::function<void(SimWeaponManager&)> prepare;
    bool clicks;
  } cases[] = {
      {"safety", ClosedBolt, [](auto& m) { m.safetyProperties.safetyEngaged = true; }, false},
      {"selector", ClosedBolt, [](auto& m) { m.receiverProperties.fireMode = Safe; }, false},
      {"chamber", ClosedBolt, [](auto& m) { m.receiverProperties.chamberState = ChamberState::Empty; }, true},
      {"cover", ClosedBolt, [](auto& m) { m.weaponIsOpen = true; }, true},
      {"bolt forward", OpenBolt, [](auto& m) { m.slideClass.position = SlidePosition::Returned; }, false},
      {"no round", OpenBolt, [](auto& m) { m.ammoCurrent = 0; }, true},
      {"slide back", Pistol, [](auto& m) { m.slideClass.position = SlidePosition::Extended; }, false},
      {"hammer at rest", Pistol, [](auto& m) { m.hammerClass.hammerState = HingeState::Up; }, false},
      {"bolt lifted", BoltActionRifle, [](auto& m) { m.slideClass.leverState = HingeState::Up; }, false},
      {"pump drawn", SingleShot, [](auto& m) { m.slideClass.position = SlidePosition::Extended; }, true},
  };
  for (const auto& [what, type, prepare, clicks] : cases) {
    SCOPED_TRACE(what);
    Load(type, Semi, 5);
    prepare(*manager);
    // Read after prepare, since one row empties the chamber itself. A refused shot must leave it
    // as it was.
    const ChamberState chamber = manager->receiverProperties.chamberState;
    EXPECT_EQ(ShotsWhileHeld(30), 0);
    EXPECT_EQ(Plays(click), clicks);
    EXPECT_EQ(manager->receiverProperties.chamberState, chamber);
  }
}

TEST_F(FiringTest, ThePullIsServedUntilAMomentAfterTheRelease) {
  // On Safe no shot can end the pull, so isFiring shows the pull alone. It is still true right
  // after the release and has to be false 20 frames later.
  Load(ClosedBolt, Safe, 5);
  ShotsWhileHeld(10);
  EXPECT_TRUE(manager->isFiring);
  Frames(20);
  EXPECT_FALSE(manager->isFiring);
}

TEST_F(FiringTest, TheLastShotLeavesTheActionAsTheWeaponDoes) {
  // No round in the magazine but one in the chamber: the pistol fires once and its slide stays
  // back on the release.
  Load(Pistol, Semi, 0);
  ShotsWhileHeld(5);
  EXPECT_EQ(manager->slideClass.position, SlidePosition::Extended);
  EXPECT_TRUE(manager->slideClass.releaseEngaged);
  EXPECT_EQ(manager->receiverProperties.chamberState, ChamberState::Empty);

  Ref<SceneObject> bolt;
  Load(OpenBolt, Full, 1, [&] { bolt = Mark("Z_Slide", Mark("Z_SlideRoot", marks)); });
  // Load sets only the slide's state and not the place of the part, so the bolt is drawn back by
  // hand to show that the last shot brings it forward. The lock is set for the same reason.
  bolt->SetPosition({0, 0, 0.5f});
  manager->slideClass.slideLocked = true;
  EXPECT_EQ(ShotsWhileHeld(), 1);
  EXPECT_EQ(manager->slideClass.position, SlidePosition::Returned);
  EXPECT_FALSE(manager->slideClass.slideLocked);
  EXPECT_EQ(bolt->Position(), Zero);
}

// The open cover refuses the shot in each case. isFeeding is set beforehand as a marker, and only
// an empty chamber may clear it.
TEST_F(FiringTest, ARefusedShotForgetsTheChamberOnlyWhenItIsEmpty) {
  using enum ChamberState;
  for (const ChamberState chamber : {Loaded, Fired, Empty}) {
    Load(ClosedBolt, Semi, 5);
    manager->weaponIsOpen = manager->receiverProperties.isFeeding = true;
    manager->receiverProperties.chamberState = chamber;
    EXPECT_EQ(ShotsWhileHeld(10), 0);
    EXPECT_EQ(manager->receiverProperties.isFeeding, chamber != Empty);
  }
}

TEST_F(FiringTest, ADoubleActionPistolFiresFromRestAndStaysCocked) {
  Load(Pistol, Semi, 5);
  manager->hammerClass.doubleAction = true;
  // The same hammer position keeps a single-action pistol silent in the table above; doubleAction
  // alone makes the difference.
  manager->hammerClass.hammerState = HingeState::Up;
  EXPECT_EQ(ShotsWhileHeld(), 1);
  EXPECT_FALSE(Plays(click));
  EXPECT_EQ(manager->hammerClass.hammerState, HingeState::Down);

  manager->hammerClass.hammerState = HingeState::Up;
  finger.Tap(On({0, 0}));  // over before the shot, which takes nothing from the next pull
  Frames(20);
  EXPECT_EQ(ShotsWhileHeld(), 1);
}

// The rounds are in the cylinder's chambers, so the magazine count stays 0. The active chamber
// goes from 0 to 1 with the first shot, stays at 1 when the resting hammer refuses, then goes to
// 2, back to 0, and to 1 again on the click over the spent chamber.
TEST_F(FiringTest, ARevolverDropsItsHammerOnEachChamberInTurn) {
  Load(Revolver, Semi, 0, [&] {
    weapon->characteristics->capacity = 3;
    weapon->ejectionProperty = Row<EjectionProperty>::Make();
    const auto cylinder = Mark("Z_Cylinder", marks);
    for (int i = 0; i < 3; ++i) Mark("Bullet", cylinder);
  });
  CylinderProperties& cylinder = *manager->cylinderProperties;
  EXPECT_EQ(ShotsWhileHeld(), 1);
  EXPECT_EQ(manager->hammerClass.hammerState, HingeState::Up);
  EXPECT_EQ(cylinder.activeChamber, 1);
  EXPECT_EQ(ShotsWhileHeld(), 0) << "a single-action hammer at rest";
  EXPECT_EQ(cylinder.activeChamber, 1);

  manager->hammerClass.doubleAction = true;
  EXPECT_EQ(ShotsWhileHeld(), 1);
  EXPECT_EQ(ShotsWhileHeld(), 1);
  EXPECT_FALSE(Plays(click));
  EXPECT_EQ(ShotsWhileHeld(), 0) << "the first chamber again";
  EXPECT_TRUE(Plays(click));
  EXPECT_EQ(cylinder.activeChamber, 1);

  cylinder.chamberStates.assign(3, ChamberState::Loaded);
  Cycle().rateOfFire = 0.5f;
  // The second short pull may come too early to fire, so the number of shots is left open.
  // Starting from chamber 1, one shot must end at 2 and two shots at 0.
  const int shots = ShotsWhileHeld(3) + ShotsWhileHeld(3);
  Frames(60);
  EXPECT_EQ(cylinder.activeChamber, (1 + shots) % 3) << "no chamber is passed over by a hasty finger";
}

}  // namespace
