/*
 * Runs the gun's reload through simulated frames and checks how long it takes, how many rounds it
 * brings and which clip plays. The fixture holds two of seven rounds and changes whole magazines;
 * tests that need single rounds call LoadsSingleRounds first. FramesUntil turns waiting into a
 * number of frames, so a quicker reload shows as a smaller count.
 */
#include "range/replays/Recording.h"
#include "support/RangeWeaponTest.h"

class ReloadingTest : public RangeWeaponTest {
 protected:
  ReloadingTest() {
    for (const char* const clip : {"Begin", "Round", "End", "Change", "Charge"}) AddClip(clip);
    gun->animationReloading = {"Change"};
    gun->sweetSpot = {0.4f, 0.6f};
    gun->maxMagCapacity = 7;
    gun->Load(2);
  }

  void LoadsSingleRounds() {
    gun->reloadStyle = ReloadStyle::Individual;
    gun->animationReloading = {"Begin", "Round", "End"};
  }

  // The condition is tested before a frame passes, so a state that is already reached gives 0.
  // After 600 frames it gives up and returns 600, and the expectations that follow have to notice.
  int FramesUntil(const std::function<bool()>& happened) {
    int frames = 0;
    for (; !happened() && frames < 600; ++frames) Frames();
    return frames;
  }
  int FramesUntilReloaded() {
    return FramesUntil([&] { return !gun->isReloading; });
  }
};

TEST_F(ReloadingTest, IsQuickerAfterATapInTime) {
  struct Case {
    int tapAt;  // of 60 frames
    int perfect, atMost, atLeast;
  };
  for (const auto& [tapAt, perfect, atMost, atLeast] :
       {Case{30, 1, 50, 40}, {15, 0, 64, 59}, {50, 0, 64, 59}}) {
    gun->Load(2);
    range->run = {};
    gun->ReloadButtonTap();
    Frames(tapAt);
    // The sweet spot runs from 0.4 to 0.6 of the clip. Frame 30 of 60 is at 0.5 and counts; frame
    // 15 is at 0.25 and frame 50 at 0.83, and both miss it.
    gun->ReloadButtonTap();
    Frames(2);
    gun->ReloadButtonTap();  // there is one attempt
    const int frames = tapAt + 2 + FramesUntilReloaded();
    EXPECT_LE(frames, atMost) << tapAt;
    EXPECT_GE(frames, atLeast) << tapAt;
    EXPECT_EQ(range->run.perfectReloads, perfect) << tapAt;
    EXPECT_EQ(range->run.totalReloads, 1);
    EXPECT_EQ(gun->ammo, 7);
  }
}

TEST_F(ReloadingTest, LoadsTwoRoundsAtOnceAfterATapInTime) {
  LoadsSingleRounds();
  // From 2 rounds the tap brings two, to 4, and then 5, 6 and 7 come singly, which makes four
  // reloads for five rounds.
  const struct {
    int before, after, reloads;
  } cases[] = {{2, 4, 4}, {6, 7, 1}};  // there may be room for one only
  for (const auto& [before, after, reloads] : cases) {
    gun->Load(before);
    range->run = {};
    gun->ReloadButtonTap();
    FramesUntil([&] { return Playing() == "Round"; });
    Frames(30);
    gun->ReloadButtonTap();
    FramesUntil([&] { return gun->ammo != before; });
    EXPECT_EQ(gun->ammo, after);
    FramesUntilReloaded();
    EXPECT_EQ(gun->ammo, 7);
    EXPECT_EQ(range->run.totalReloads, reloads);
  }
}

TEST_F(ReloadingTest, EndsBehindThePresentRoundWhenThePlayerFires) {
  LoadsSingleRounds();
  gun->canInterruptReload = true;
  gun->ReloadButtonTap();
  FramesUntil([&] { return gun->ammo == 4; });
  // Ten frames on, the fifth round is under way. It is still finished, so 5 are loaded and not 4.
  Frames(10);
  gun->Fire();
  FramesUntilReloaded();
  EXPECT_EQ(gun->ammo, 5);
  EXPECT_EQ(Pull(), 1);
}

TEST_F(ReloadingTest, CyclesTheWeaponOnlyWhenItWasEmpty) {
  gun->chargeAnim = "Charge";
  for (const int left : {2, 0}) {
    gun->Load(left);
    gun->ReloadButtonTap();
    // The magazine clip is over after 60 frames, so frame 90 falls into the cycling if there is
    // one. The 60 frames below let that end before the next pass.
    Frames(90);
    EXPECT_EQ(Playing(), left ? "" : "Charge");
    Frames(60);
  }
}

TEST_F(ReloadingTest, CyclesTheWeaponQuicklyAfterATapInTime) {
  gun->chargeAnim = "Charge";
  for (const bool isTapped : {true, false}) {
    gun->Load(0);
    gun->ReloadButtonTap();
    FramesUntil([&] {
      // This taps on each frame past the middle. The first one is the attempt that counts, just
      // behind 0.5 and so within the sweet spot.
      if (isTapped && gun->GunAnim->State("Change").Progress() > 0.5f) gun->ReloadButtonTap();
      return Playing() == "Charge";
    });
    EXPECT_NEAR(FramesUntilReloaded(), isTapped ? 30 : 60, 3);
  }
}

TEST_F(ReloadingTest, LetsBoltsReloadBeforeTheyCycle) {
  gun->chargeAnim = "Charge";
  gun->cycleFire = true;
  gun->Load(2);
  EXPECT_EQ(Pull(), 1);
  EXPECT_EQ(Playing(), "Charge");
  EXPECT_EQ(Pull(5), 0);
  Frames(30);
  // This is the second of two rounds. It empties the gun, so the magazine is changed first and the
  // bolt cycles afterwards.
  EXPECT_EQ(Pull(), 1);
  EXPECT_EQ(Playing(), "Change");
  Frames(60);
  EXPECT_EQ(Playing(), "Charge");
  EXPECT_EQ(gun->ammo, 7);
}

TEST_F(ReloadingTest, ATriggerStillHeldFromTheLastShotStopsNoRound) {
  LoadsSingleRounds();
  gun->canInterruptReload = true;
  gun->Load(1);
  // Fire comes on each frame with no release between, as from a finger that stays on the trigger.
  for (int frame = 0; frame < 600; ++frame) {
    gun->Fire();
    Frames();
  }
  EXPECT_EQ(gun->ammo, 7);
}

TEST_F(ReloadingTest, IsDoneOnceInAReplayToo) {
  Given(Recording::PLAYBACK_isPlayback) = true;
  // Both requests are started before a frame passes, and they must count as one reload.
  for (int request = 0; request < 2; ++request) gun->Start(gun->Reload());
  FramesUntilReloaded();
  EXPECT_EQ(range->run.totalReloads, 1);
}

TEST_F(ReloadingTest, EndsEvenWhereAClipHasNoSpeed) {
  gun->reloadAdjust = 0;
  for (int i = 0; i < 2; ++i) {
    gun->ReloadButtonTap();
    Frames(70);
    EXPECT_FALSE(gun->isReloading);
  }
}
