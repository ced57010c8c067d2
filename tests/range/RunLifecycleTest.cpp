/*
 * Follows runs from the countdown to the results or to an early leave, and checks that nothing of
 * one is carried into another. Most tests open an event and begin its run, then end it or leave,
 * and look at the range's run, the screen and the state that outlives a run. That state, such as
 * the weapon in hand, the event's mode and the recording flags, is shared, so it has to be put
 * back when the player goes.
 */
#include "catalogue/EventLoans.h"
#include "engine/platform/Files.h"
#include "profile/StorageManager.h"
#include "profile/UsageStatistics.h"
#include "profile/WeaponStatistic.h"
#include "range/FinalScore.h"
#include "range/LoanedWeapon.h"
#include "range/replays/PlaybackHandler.h"
#include "range/replays/Recording.h"
#include "state/ActiveEquipment.h"
#include "support/Given.h"
#include "support/RangeTest.h"

namespace {

class RunLifecycleTest : public RangeTest {
 protected:
  static void Leave(bool restarts = false) {
    Range<RunLifecycle>()->EndRunEarly(restarts);
    Frames();
  }
  // Looks through the whole scene and not just the current layout, so targets left over from an
  // earlier run are counted too.
  static size_t TargetsUp() {
    const auto targets = FindAll<TargetHandler>();
    return static_cast<size_t>(std::ranges::count_if(
        targets, [](const auto& target) { return target->isReady && !target->isInitTarget; }));
  }
};

TEST_F(RunLifecycleTest, FourSignsCountDownAndWhoLeavesMeanwhileIsLeftAlone) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginCountDown();
  // A sign lasts 60 frames and is looked for in the middle of them. The four take 240 frames, and
  // the run may begin only after the last.
  for (const char* const sign : {"3", "2", "1", "Start"}) {
    Frames(30);
    EXPECT_TRUE(Find(fmt::format("RangeCountDown-{}(Clone)", sign))) << sign;
    EXPECT_FALSE(Range()->run.rangeIsActive);
    Frames(30);
  }
  Frames(6);
  EXPECT_TRUE(Range()->run.rangeIsActive);

  Leave();
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginCountDown();
  // Leaves in the middle of the second sign. The 300 frames that follow are more than the whole
  // countdown takes, so one that went on would have started a run by then.
  Frames(90);
  Leave();
  EXPECT_FALSE(Find("RangeCountDown-2(Clone)"));
  Frames(300);
  EXPECT_FALSE(Range()->run.rangeIsActive);
}

TEST_F(RunLifecycleTest, NothingOfARunGoesOnInTheNextOne) {
  OpenEvent(Ladders::ladder_Default_Zombie, 3);
  BeginRun();
  Frames(240);
  EXPECT_GT(TargetsUp(), 1u);
  // Set by hand, so that there is surely a score that could be carried over.
  Range()->run.runningScore = 100;
  EXPECT_TRUE(Recording::PLAYBACK_isRecording);
  Leave();
  EXPECT_FALSE(Recording::PLAYBACK_isRecording);
  EXPECT_EQ(TargetsUp(), 0u);
  EXPECT_FALSE(Camera::Main());

  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  EXPECT_EQ(Range()->run.runningScore, 0);
  Frames(120);
  // Exactly one: any target that came over from the zombies would make it more.
  EXPECT_EQ(TargetsUp(), 1u);
  EXPECT_EQ(Range()->run.currentProgress, 0);

  // Opened without leaving the run before it and without beginning a new one, so nothing may come
  // up.
  OpenEvent(Ladders::ladder_Default_Pistol, 1);
  Frames(240);
  EXPECT_EQ(TargetsUp(), 0u) << "nor when its player goes there straight away";
}

TEST_F(RunLifecycleTest, ARunCountsOnceHoweverOftenItsEndIsAskedFor) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  // With one entry left in the sequence the run ends soon by itself.
  Range()->layout.currentRangeSequence.resize(1);
  BeginRun();
  ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsEnding; }, 10));
  // The run is already ending, so these two calls must neither count it again nor keep the results
  // from coming.
  for (int i = 0; i < 2; ++i) Range<RunLifecycle>()->EndRun();
  Frames(300);
  EXPECT_EQ(Screen(), "RangeUI-AnimatedResults");
  EXPECT_EQ(UsageStatistics::Of(WeaponTables::weapon_M9)->rangesCompleted, 1);
}

TEST_F(RunLifecycleTest, ResultsComeAlsoWhenNothingCanBeSaved) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  Range()->layout.currentRangeSequence.resize(1);
  BeginRun();
  Files::Settle();
  const std::filesystem::path saves = StorageManager::GetSaveLocationPrefix();
  for (const char* const file : {"Player", "RangeResult_Last", "WeaponStatistics", PlaybackHandler::File}) {
    // Does nothing if there is no such file yet, so it doesn't matter which of them were written
    // before.
    std::filesystem::remove(saves / file);
    std::filesystem::create_directory(saves / file);  // no file can take its place
  }
  EXPECT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }, 30)) << Screen();
  EXPECT_TRUE(Logged("Not saved"));
}

TEST_F(RunLifecycleTest, AReplayIsNotScoredAndGivesThePlayersWeaponBack) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  Range()->layout.currentRangeSequence.resize(1);
  // The weapon that must be in hand again once the replay is over.
  Given(ActiveEquipment::PREVIOUSWEAPON) = WeaponTables::weapon_G36K;
  Given(Recording::PLAYBACK_isPlayback) = true;
  Given(Recording::PLAYBACK_currentState) = PlaybackState::replayFromGame;
  Given(Recording::PLAYBACK_replay).duration = 60;
  Given(Recording::PLAYBACK_replay).drops = {{0, 0, 8}};
  Range<RunLifecycle>()->RangeCountDown();
  ASSERT_TRUE(FramesUntil([] { return Screen() == "EmptyUI"; }, 15)) << Screen();
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }, 5)) << Screen();
  EXPECT_FALSE(FinalScore::LASTRANGERESULT);
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_G36K);
  EXPECT_FALSE(Recording::PLAYBACK_isPlayback);
  // Set again because the finished replay has cleared it, so that leaving early is tested as well.
  Given(Recording::PLAYBACK_isPlayback) = true;
  Leave();
  EXPECT_FALSE(Recording::PLAYBACK_isPlayback) << "nor after one that was broken off";
}

TEST_F(RunLifecycleTest, AnEventHasItsOwnModeBackHoweverOftenItWasPlayedInStages) {
  const Row<Ladder> ladder = Ladders::ladder_Default_Action;
  const Row<LadderEvent> event = ladder->ladderEvents[0];
  const GameMode own = event->rangeMode;
  // If the event's own mode were ActionRange already, the checks below would prove nothing.
  ASSERT_NE(own, GameMode::ActionRange);
  OpenEvent(ladder, 0);
  EXPECT_EQ(event->rangeMode, GameMode::ActionRange);
  // The row already says ActionRange here, and a second opening mustn't take that for the event's
  // own mode.
  OpenEvent(ladder, 0);  // once more, without a run
  Leave(true);
  OpenEvent(ladder, 0);
  BeginRun();
  Leave();
  EXPECT_EQ(event->rangeMode, own);
  // Leaving again, with nothing left to put back, must not change the mode either.
  Leave();
  EXPECT_EQ(event->rangeMode, own);
}

// Leaving with restarts set keeps the lent AWSM in hand. Leaving for good brings back the M9 and
// ends the loan.
TEST_F(RunLifecycleTest, ALentWeaponStaysForAnotherTryAndGoesWhenThePlayerLeaves) {
  OpenEvent(Ladders::ladder_Default_Marksman, 0);
  EventLoans::InitLoanedWeapons("Marksman", 1);
  LoanedWeapon::EquipLoanedWeapon();
  Leave(true);
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_AWSM);
  Leave();
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M9);
  EXPECT_FALSE(EventLoans::isUsingLoanedWeapon);
}

}  // namespace
