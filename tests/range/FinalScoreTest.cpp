// How a finished run is judged, and what is kept of it.
#include "economy/OfferManager.h"
#include "profile/Achievements.h"
#include "profile/RangeResult.h"
#include "profile/UsageStatistics.h"
#include "profile/WeaponStatistic.h"
#include "range/FinalScore.h"
#include "range/replays/PlaybackHandler.h"
#include "screens/TabBar.h"
#include "screens/popups/DialoguePopups.h"
#include "support/Disk.h"
#include "support/RangeTest.h"

namespace {

class FinalScoreTest : public RangeTest {
 protected:
  // An event of 1000 points and ten seconds, in which an ideal run takes them all.
  static void PrepareRun(int score) {
    // The run lasts from 5 to 15, exactly the ideal ten seconds, so speed adds nothing and the
    // score alone sets the percentage: 490 of 1000 gives 49.
    const auto range = Range();
    RangeLayout& layout = range->layout;
    layout.targetUpTime = layout.idealTargetResponseTime = 10;
    layout.numberOfTargets = layout.totalHostileTargets = 1;
    layout.totalCivilianTargets = layout.totalMultiTargets = layout.totalHostages = 0;
    layout.totalHitPoints = 1000;
    // Assigning the whole run puts the fields not named here back to their defaults. Hostages
    // shot, a timeout or the player's health must therefore be set after PrepareRun, or they are
    // lost.
    range->run = {.rangeStartTime = 5, .timeFinished = 15, .runningScore = score};
  }
  // Judges the prepared run directly, without the end-of-range sequence, and tells whether the
  // event was passed.
  static bool Finalise() { return Range<FinalScore>()->FinaliseScore(); }
  // Holds the result of the latest judged run, so it has to be read after Finalise.
  static const RangeResult& Result() { return *FinalScore::LASTRANGERESULT; }
};

TEST_F(FinalScoreTest, AMedalFollowsFromThePercentage) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  // Medals begin at 50, 70, 90 and 100 percent. The percentage is rounded, so 899 points reach 90
  // and gold, and it is held between 0 and 100. Two hostages cost a perfect run its platinum but
  // not its 100 percent; a third hostage or a timeout holds it at 49, just below bronze.
  const struct {
    int score, hostagesShot;
    bool ranOut;
    int percent;
    const char* medal;
    bool passed;
  } cases[] = {{490, 0, false, 49, "Failed", false},    {500, 0, false, 50, "Bronze", true},
               {690, 0, false, 69, "Bronze", true},     {700, 0, false, 70, "Silver", true},
               {890, 0, false, 89, "Silver", true},     {899, 0, false, 90, "Gold", true},
               {990, 0, false, 99, "Gold", true},       {1000, 0, false, 100, "Platinum", true},
               {3000, 0, false, 100, "Platinum", true}, {1000, 2, false, 100, "Gold", true},
               {1000, 3, false, 49, "Failed", false},   {1000, 0, true, 49, "Failed", false},
               {-200, 1, false, 0, "Failed", false}};
  for (const auto& [score, hostagesShot, ranOut, percent, medal, passed] : cases) {
    PrepareRun(score);
    Range()->run.hostagesShot = hostagesShot;
    Range()->run.timeRanOut = ranOut;
    EXPECT_EQ(Finalise(), passed) << score;
    EXPECT_EQ(Result().scorePercent, percent) << score;
    EXPECT_EQ(Result().scoreResult, medal) << score;
  }
  // Event 0 was won many times and then failed, and progress still stands at 1.
  EXPECT_EQ(Player::LadderProgress()[1][Ladders::ladder_Default_Pistol->ladderNumber], 1)
      << "an event opens the next one, however often it is won";
}

TEST_F(FinalScoreTest, AMedalAndItsWeaponStayBesideMorePointsWithoutOne) {
  const auto ladder = Ladders::ladder_Default_Pistol;
  const auto pistol = WeaponTables::weapon_M9, other = WeaponTables::weapon_TMP;
  OpenEvent(ladder, 0);
  // The record's percentage and weapon change together, and only for a better percentage. 600
  // clean points replace 900 with three hostages, since 60 beats 49; 950 with three hostages is
  // again 49 and changes neither. In the last run one hostage caps the stored percentage at 99,
  // the top of gold.
  const struct {
    int score, hostagesShot;
    Row<Weapon> weapon;
    int percent;
    Row<Weapon> best;
  } runs[] = {{900, 3, pistol, 49, pistol},
              {600, 0, other, 60, other},
              {950, 3, pistol, 60, other},
              {1000, 1, pistol, 99, pistol}};  // gold, for the hostage
  // Bound once before the runs, so the loop sees new values only because the record is updated in
  // place.
  const EventHighScore& best = *Player::LadderEventScores()[ladder->ladderPack][ladder->ladderNumber][0];
  for (const auto& run : runs) {
    PrepareRun(run.score);
    Range()->run.hostagesShot = run.hostagesShot;
    ActiveEquipment::TakeWeapon(run.weapon);
    Finalise();
    EXPECT_EQ(best.scorePercent, run.percent) << run.score;
    EXPECT_EQ(best.weaponId, run.best->weaponID) << run.score;
  }
  // Points are kept apart from the medal: the highest score counts whichever run brought it.
  EXPECT_EQ(best.highScore, 1000);
}

TEST_F(FinalScoreTest, OnlyARunInWhichAllTargetsWereLeftToFallHasTheForce) {
  // The spoiled run comes first. After a clean one the achievement would already be unlocked, and
  // the check for the spoiled run would mean nothing.
  for (const int civiliansShot : {3, 0}) {
    OpenEvent(Ladders::ladder_Default_Pistol, 0);
    BeginRun();
    Range()->run.hostagesShot = civiliansShot;
    // No shot is fired, so the run has to end by itself once its targets have had their time.
    ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }, 120));
    const auto feat =
        std::ranges::find(Achievements::Container(), "ForceIsStrong", &LocalAchievement::shortNameOfItem);
    EXPECT_EQ(feat->GetIsUnlocked(), civiliansShot == 0);
  }
}

TEST_F(FinalScoreTest, SpeedPaysAtMostAsMuchAsTheHits) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  // Five seconds are worth 50 points beside 100 from hits, but only 20 beside 20. Twelve seconds
  // are slower than the ideal ten and cost nothing.
  const struct {
    float seconds;
    int score, bonus;
  } cases[] = {{8, 100, 12}, {5, 100, 50}, {5, 20, 20}, {12, 100, 0}};  // 12.5 goes to the even number
  for (const auto& [seconds, score, bonus] : cases) {
    PrepareRun(score);
    Range()->run.timeFinished = 5 + seconds;
    Finalise();
    EXPECT_EQ(Result().Score, score + bonus) << seconds;
  }
}

TEST_F(FinalScoreTest, SomeModesJudgeInTheirOwnWay) {
  OpenEvent(Ladders::ladder_Default_Pistol, 2);
  GameFlow::SetGameMode(GameMode::Zombie);
  PrepareRun(1000);
  Range()->run.playerHealth = 40;
  Finalise();
  // Full points give four fifths, 80, and a health of 40 gives a fifth of 40, 8.
  EXPECT_EQ(Result().scorePercent, 88) << "a fifth is for the player's health";

  GameFlow::SetGameMode(GameMode::SideshowRange);
  // Ten points of 1000 would fail elsewhere; here the ten seconds used out of 60 decide.
  PrepareRun(10);
  Range()->layout.rangeEndTime = 60;
  Finalise();
  EXPECT_EQ(Result().scoreResult, "Platinum") << "in less than half the time";

  GameFlow::SetGameMode(GameMode::SimpleRange);
  GameFlow::SelectLadder(Ladders::ladder_Default_Competition_1);
  // 690 points are bronze and lose to the rival's silver, while 700 are silver too, and drawing
  // level is enough.
  PrepareRun(690);
  EXPECT_FALSE(Finalise()) << "the third rival has silver";
  PrepareRun(700);
  EXPECT_TRUE(Finalise());
}

TEST_F(FinalScoreTest, TheFirstLessonOnlyAsksForItsTargetsInTime) {
  OpenEvent(Ladders::ladder_Default_Practice, 0);
  for (const bool ranOut : {false, true}) {
    // Ten points are one percent, far below bronze, so passing can't come from the score.
    PrepareRun(10);
    Range()->run.timeRanOut = ranOut;
    EXPECT_EQ(Finalise(), !ranOut);
  }
}

// The player closes the game in the frame in which the last event of a ladder is over.
TEST_F(FinalScoreTest, AllThatARunBringsIsWrittenInOne) {
  const auto ladder = Ladders::ladder_Default_Pistol;
  const int last = ladder->ladderEvents.Length() - 1;
  // Leaves a saved state one step short of each reward, then ends the run with a disk that takes
  // only the given number of writes. The saves must come before the disk is stuck, or they would
  // use up that allowance.
  const auto finish = [&](int writes) {
    OpenEvent(ladder, last);
    Ladders::LADDERPROGRESS[ladder->ladderPack][ladder->ladderNumber] = last;
    // One more range makes 50, the number the achievement asks for.
    UsageStatistics::Of(WeaponTables::weapon_M9)->rangesCompleted = 49;
    Player::Save();
    StorageManager::saveStats("WeaponStatistics");
    Range<RunLifecycle>()->RangeCountDown();
    Frames(60);  // recorded
    PrepareRun(1000);
    disk.isStuck = true;
    disk.writesLeft = writes;
    Range<RunLifecycle>()->Start(Range<RunLifecycle>()->EndRange());
  };
  // With no write left, the next start must find the state from before the run; with a single one
  // it must find all of it. Gains spread over several writes would show up here as a mixture.
  for (const bool isWritten : {false, true}) {
    SCOPED_TRACE(isWritten);
    Program([&] { finish(isWritten); }, IsKilled);
    Program([&] {
      StartGame();
      EXPECT_EQ(Player::PrizeMoneyOwned() > 0, isWritten);
      EXPECT_EQ(Player::CoinsOwned() >= OfferManager::LadderAward, isWritten);
      // The flag counts as 0 or 1, so a lost run leaves the saved number and a kept one adds one.
      EXPECT_EQ(Ladders::LADDERPROGRESS[ladder->ladderPack][ladder->ladderNumber], last + isWritten);
      EXPECT_EQ(UsageStatistics::Of(WeaponTables::weapon_M9)->rangesCompleted, 49 + isWritten);
      EXPECT_EQ(Achievements::Container()[48].isUnlocked, isWritten) << "complete 50 ranges";
      EXPECT_EQ(StorageManager::FileExists(PlaybackHandler::File), isWritten);
    });
  }
}

TEST_F(FinalScoreTest, WhoClosesTheGameOverTheResultsIsGivenHisAwardAtTheNextStart) {
  const auto ladder = Ladders::ladder_Default_Pistol;
  const int events = ladder->ladderEvents.Length();
  Program([&] {
    OpenEvent(ladder, events - 1);
    Player::LadderProgress()[ladder->ladderPack][ladder->ladderNumber] = events - 1;
    Player::Instance()->previousRank = 9;  // or a promotion would be told first
    PrepareRun(1000);
    Range<RunLifecycle>()->Start(Range<RunLifecycle>()->EndRange());
    Frames(60);
  });
  // The first start shows the award and confirms it with a tap; the second proves that a confirmed
  // award is not told again.
  for (const bool isTold : {true, false}) {
    Program([&] {
      StartGame();
      EXPECT_EQ(FramesUntil([] { return Menu<TabBar>()->IsDialogueActive(); }, 5), isTold);
      if (!isTold) return;
      EXPECT_EQ(Menu<DialoguePopups>()->dpwTitleText->Text(), "CONGRATULATIONS");
      Frames(60);
      Tap("DialoguePopup/ScreenBottomAlign/DPW_1BTN_Main");
    });
  }
}

// A run may be recorded while the finger is still on the trigger.
TEST_F(FinalScoreTest, TheTenThousandthRoundIsAnAchievementAndNoneBeforeIt) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  const LocalAchievement& feat =
      *std::ranges::find(Achievements::Container(), "ResourceHog", &LocalAchievement::shortNameOfItem);
  // 9990 stored rounds, 8 of this run and the one fired below make 9999.
  UsageStatistics::Of(WeaponTables::weapon_M9)->bulletsFired = 9990;
  BeginRun();
  Range()->run.totalShotsFired = 8;
  const auto gun = RangeGun<Firing>();
  gun->Fire();
  // Recorded between shot and release. If the release counted the same shot again, the total would
  // reach 10000 and unlock the achievement one round early.
  Range<FinalScore>()->UpdateStats();
  gun->HandleRelease();
  EXPECT_FALSE(feat.GetIsUnlocked());
  Frames(60);
  gun->Fire();
  gun->HandleRelease();
  EXPECT_TRUE(feat.GetIsUnlocked());
}

// Each run ends as it does for a player, up to the screen that shows its result.
TEST_F(FinalScoreTest, ResultsOutliveTheProgram) {
  const auto pistol = Ladders::ladder_Default_Pistol, rifle = Ladders::ladder_Default_Rifle;
  const auto weapon = WeaponTables::weapon_M9;
  // Goes through the whole end of the range, not just the judging, so that saving is covered as
  // well. A failed ASSERT leaves only this lambda; later runs would still be played.
  const auto play = [](Row<Ladder> ladder, int score, bool fails) {
    OpenEvent(ladder, 0);
    PrepareRun(score);
    Range()->run.totalShotsFired = 7;
    Range()->run.timeRanOut = fails;
    Range<RunLifecycle>()->Start(Range<RunLifecycle>()->EndRange());
    ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }));
  };
  // The runs are played in a program of their own, so what is read after StartGame has to come
  // from storage.
  Program([&] {
    play(pistol, 900, false);
    play(rifle, 700, false);
    play(pistol, 2000, true);
  });
  StartGame();
  const auto best = [](Row<Ladder> ladder) {
    return *Player::LadderEventScores()[ladder->ladderPack][ladder->ladderNumber][0];
  };
  // The third run timed out: its 2000 points become the high score, but its capped percentage
  // can't displace the 90 of the first.
  EXPECT_EQ(best(pistol).highScore, 2000);
  EXPECT_EQ(best(pistol).scorePercent, 90) << "the medal stays";
  EXPECT_EQ(best(rifle).highScore, 700);
  const auto& results = Player::RangeResults()[pistol->ladderPack];
  EXPECT_EQ(results[pistol->ladderNumber]->Score, 2000);
  EXPECT_EQ(results[rifle->ladderNumber]->Score, 700);
  // Only the first pistol run was passed, and the failed one takes nothing back.
  EXPECT_EQ(Ladders::LADDERPROGRESS[pistol->ladderPack][pistol->ladderNumber], 1);
  // Failed runs count towards usage too: three runs of 7 shots and ten seconds make 21 bullets and
  // 30 seconds.
  EXPECT_EQ(Player::Instance()->weaponsRangesCompleted[weapon->weaponID], 3);
  EXPECT_EQ(UsageStatistics::Of(weapon)->bulletsFired, 21);
  EXPECT_EQ(UsageStatistics::Of(weapon)->timeSpent, 30);
}

}  // namespace
