/*
 * Plays shooting runs and checks that their replays give the same result, move the view evenly and
 * leave the player's equipment as it was. In the parameterised test Shooter plays an event, the
 * figures are put into one text by Account and kept in StoredSettings, and the replay is watched
 * twice: from the results and again after StartGame. The other tests write a ReplayFile by hand to
 * PlaybackHandler::File and then call LoadRecording, in that order, as it takes its run from
 * there. Recording::PLAYBACK_isPlayback and ActiveEquipment are shared state that has to be right
 * again once a replay is left.
 */
#include "app/Shooter.h"
#include "catalogue/Attachment.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/EventLoans.h"
#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponConfig.h"
#include "events/AfterResults.h"
#include "events/LevelUp.h"
#include "events/RunExit.h"
#include "events/TournamentPopup.h"
#include "profile/WeaponConfigFiles.h"
#include "range/LoanedWeapon.h"
#include "range/replays/PlaybackHandler.h"
#include "range/replays/PlaybackInstance.h"
#include "range/replays/Recording.h"
#include "range/weapon/Launchers.h"
#include "screens/TabBar.h"
#include "screens/popups/SpeechBubbles.h"
#include "state/RangeRunState.h"
#include "support/RangeTest.h"

namespace {

// The ladder and the weapon are held by reference, so an entry must name rows that outlive the
// tests, not temporaries.
struct Event {
  const char* mode;
  const Row<Ladder>& ladder;
  int number;
  const Row<Weapon>& weapon;
  int replayRate = 25, runRate = 60;  // frames in a second
};
// GoogleTest finds this by argument lookup, and PrintToStringParamName makes the test's name of
// it. The mode must therefore be unique in the list and consist of letters, digits or underscores.
void PrintTo(const Event& event, std::ostream* out) { *out << event.mode; }

class ReplayTest : public RangeTest, public testing::WithParamInterface<Event> {
 protected:
  // What a player could tell of a run.
  static std::string Account() {
    // The totals come from two places, the run of the current range and the static counters. One
    // text for all of them lets a run be compared by a single EXPECT_EQ and stored as a single
    // setting, and a mismatch shows every figure at once.
    const RangeRun& run = Range()->run;
    const auto& counters = RangeRunState::counters;
    return fmt::format(
        "score {}, {} down, {} shot, {} missed, {} of {} shots met, {} heads, streak of {}, {} reloads",
        run.runningScore, counters.RANGETARGETSDROPPED, counters.RANGETARGETSHIT, run.targetsMissed,
        run.shotsOnTargetFired, run.totalShotsFired, run.totalHeadshots, run.longestStreak, run.totalReloads);
  }
  // The launcher has to be owned before it is fitted. Ownership is entered twice, in the
  // attachment's status for this weapon's ID and among the player's products; then the M203 takes
  // the fifth rail place of the weapon's default config.
  static void FitLauncher() {
    StartBehindTutorial();
    AttachmentTables::attachment_M203->itemPurchaseStatus[WeaponTables::weapon_SCARH->weaponID] = 1;
    Player::Instance()->AddPurcahsedProduct(
        {true, 0, AttachmentTables::attachment_M203->productID, WeaponTables::weapon_SCARH->productID});
    WeaponTables::weapon_SCARH->defaultConfig->railAttachmentNames = {"", "", "", "", "M203"};
  }
  static void FireGrenades() {
    const std::pair<const char*, int> keys[] = {{"h", 10}, {"g", 90}, {"g", 100}, {"h", 100}, {"g", 100}};
    // Each key is held for its number of frames and released before the next is pressed, so the
    // second of two "g" in a row is a new press. The five take 400 frames together.
    for (const auto& [key, frames] : keys) {  // the first "g" comes while it is loaded
      InputSource::Key(key, true);
      Frames(frames);
      InputSource::Key(key, false);
    }
    EXPECT_EQ(RangeGun<Launchers>()->grenadeCount, 0);
  }
  static bool ShowsResults() { return Screen() == "RangeUI-AnimatedResults"; }
  // A tournament first shows how it stands, and the opponent has his say.
  static void AwaitResults() {
    const auto& bracket = Menu<TournamentPopup>()->tpdPopup;
    // Waits at most 30 rounds of 60 frames. The popups are looked for anew in each round, since
    // they may come in any round or, outside tournaments, not at all.
    for (int i = 0; i < 30 && !ShowsResults(); ++i) {
      Frames(60);
      if (bracket->IsIn()) Tap("TournamentPopup/Shade");
      if (Menu<SpeechBubbles>()->speechPopup->IsIn())
        Tap("SpeechPopup/SPP_SpeechPoint/SPP_Align/SPP_BlueText");
    }
    // A failed ASSERT leaves this helper only, not the test that called it.
    ASSERT_TRUE(ShowsResults()) << Screen();
  }
  static void WatchToTheEnd(int rate = 60) {
    ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-Replay"; }, 5)) << Screen();
    // The limit is 200 seconds of game time at whatever rate: at 25 frames a second it is 5000
    // steps of 0.04 seconds, at 60 it is 12000 shorter ones.
    for (int i = 0; i < 200 * rate && !ShowsResults(); ++i) Frames(1, 1.0 / rate);
    ASSERT_TRUE(ShowsResults()) << Screen();
    EXPECT_FALSE(Recording::PLAYBACK_isPlayback);
  }
};

TEST_P(ReplayTest, ShowsARunAsItWasAlsoAfterARestartAndAtAnotherRate) {
  const Event& event = GetParam();
  Program([&] {
    const bool hasLauncher = event.weapon == WeaponTables::weapon_SCARH;
    if (hasLauncher) FitLauncher();
    OpenEvent(event.ladder, event.number, event.weapon);
    BeginRun();
    if (hasLauncher) FireGrenades();
    // The run is played at its own rate, which differs from the rate of the second replay. An
    // outcome that hung on the length of a frame would show as a different account.
    Shooter({.frame = 1.0 / event.runRate}).Play();
    AwaitResults();
    const std::string account = Account();
    // Two runs in which nothing happened would also have equal accounts, so the run must have
    // scored.
    EXPECT_GT(Range()->run.runningScore, 0);
    // The local text ends with this block; the setting carries it to the comparison after
    // StartGame.
    StoredSettings::SetText("Account", account);
    Frames(900);  // the results, and perhaps a promotion
    while (Menu<LevelUp>()->IsLevelUpActive()) PressBack();
    Finger finger;
    finger.Tap("ANR_BTNPanel/BtnStandReplay/Button_Replay");
    // The tap on Next must not win over the replay: WatchToTheEnd first demands the replay screen.
    finger.Tap("ANR_BTNPanel/Button_Next");  // comes too late
    WatchToTheEnd();
    EXPECT_EQ(Account(), account);
    EXPECT_EQ(AudioHandler::BGMAudioSource->Held(), AudioHandler::aBGMusic);
    EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, event.weapon);
    EXPECT_TRUE(Menu<TabBar>()->IsTabBarBackHidden()) << "a way past the award for a ladder";
  });
  StartGame();
  Frames(60);
  Menu<AfterResults>()->ViewReplay();
  // Playback has to run to its end although the game has been told that it lost the focus.
  World::TellFocus(false);  // from another window
  WatchToTheEnd(GetParam().replayRate);
  EXPECT_EQ(Account(), StoredSettings::GetText("Account", ""));
}

// The last two figures are the rates of the replay and of the run, in that order. "Late" is played
// at 30 frames a second and replayed at 25 after the restart, "Zombie" is played at 60 and
// replayed at 30, and entries without figures get 60 and 25. The SCARH in "Grenades" is what makes
// the test fit and fire the launcher.
INSTANTIATE_TEST_SUITE_P(
    Modes, ReplayTest,
    testing::Values(Event{"Simple", Ladders::ladder_Default_Pistol, 0, WeaponTables::weapon_M9},
                    Event{"Late", Ladders::ladder_Allied_SMG, 15, WeaponTables::weapon_P90, 25, 30},
                    Event{"Grenades", Ladders::ladder_Default_Pistol, 0, WeaponTables::weapon_SCARH},
                    Event{"Shotgun", Ladders::ladder_Default_Shotgun, 12, WeaponTables::weapon_M870},
                    Event{"Action", Ladders::ladder_Default_Action, 8, WeaponTables::weapon_G36K},
                    Event{"Competition", Ladders::ladder_Default_Competition_3, 2, WeaponTables::weapon_M9},
                    Event{"Marksman", Ladders::ladder_Default_Marksman, 0, WeaponTables::weapon_AWSM},
                    Event{"Zombie", Ladders::ladder_Default_Zombie, 0, WeaponTables::weapon_G36K, 30},
                    Event{"Hostages", Ladders::ladder_Default_Pistol, 39, WeaponTables::weapon_M9, 30}),
    testing::PrintToStringParamName());

TEST_F(RangeTest, AReplaysViewTurnsAsSteadilyAsThePlayerDid) {
  StartBehindTutorial();
  ReplayFile run{.weapon = WeaponTables::weapon_M9->weaponID, .ladderPack = 1, .duration = 2};
  // Sixty views over 2 seconds are about 30 a second, each one degree further, so the view should
  // turn by about 30 degrees a second.
  for (int degrees = 0; degrees < 60; ++degrees) run.views.push_back({Up * static_cast<float>(degrees)});
  StorageManager::WriteBytesToFile(run.ToBytes(), PlaybackHandler::File);
  PlaybackHandler::LoadRecording();
  ASSERT_TRUE(FramesUntil([] { return bool(FindFirst<PlaybackInstance>()); }, 10));
  float last = 0;
  for (int frame = 0; frame < 200; ++frame) {
    // A frame of 0.007 seconds is much shorter than the time between two views. Turning evenly
    // gives about 0.21 degrees a frame, within the limit of 0.25; jumping from view to view would
    // give steps of 0 and 1.
    Frames(1, 0.007);
    const float view = FindFirst<PlaybackInstance>()->object->Angles().y, step = view - last;
    EXPECT_TRUE(step >= 0 && step < 0.25f) << step << " at " << last;
    last = view;
  }
  // The 200 frames last 1.4 seconds, enough for about 42 degrees. Without this check a view that
  // never moved would pass, as its steps are all 0.
  EXPECT_GT(last, 30);
}

TEST_F(RangeTest, AReplayLeavesAWeaponItsAmmunition) {
  StartBehindTutorial();
  const Row<Weapon> weapon = WeaponTables::weapon_M9;
  // A copy, so that the upgrade is not written into the catalogue's default config, which other
  // tests use too.
  WeaponConfig config = *weapon->defaultConfig;
  config.ammunitionUpgrade = "Incendiary";
  StorageManager::Use(Shared<WeaponConfig>::Make(config));
  StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*weapon));
  // The recording says nothing of the ammunition. It is long enough to be still running when
  // PressBack breaks it off.
  const ReplayFile run{
      .weapon = weapon->weaponID, .ladderPack = 1, .duration = 60, .views = {{Zero}, {Zero}}};
  StorageManager::WriteBytesToFile(run.ToBytes(), PlaybackHandler::File);
  PlaybackHandler::LoadRecording(PlaybackState::replayFromGame);
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-Replay"; }, 5)) << Screen();
  PressBack();
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }, 5)) << Screen();
  // The bonus is kept by weapon ID outside the run, so a replay with the same weapon could leave
  // it changed. Above 1 means that the saved upgrade is in force again.
  EXPECT_GT(Ratings::AMMUNITIONDAMAGEBONUS[weapon->weaponID], 1);
}

// The loan of the run that has just ended is still in force.
TEST_F(RangeTest, WhoLeavesTheReplayOfALentWeaponHoldsHisOwnAgain) {
  StartBehindTutorial();
  // His own weapon is taken before the loan, as it is the one that must come back at both exits
  // below.
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_G36K);
  const Ladder& ladder = *Ladders::ladder_Default_Marksman;
  EventLoans::InitLoanedWeapons("Marksman", ladder.ladderPack);
  LoanedWeapon::EquipLoanedWeapon();
  // The run gives the place of the loan and no weapon ID, so the AWSM expected below has to come
  // from the loan.
  const ReplayFile run{.ladderPack = ladder.ladderPack,
                       .ladderNumber = ladder.ladderNumber,
                       .loan = EventLoans::GetLoanedWeaponPos(),
                       .duration = 60,
                       .views = {{Zero}, {Zero}}};
  StorageManager::WriteBytesToFile(run.ToBytes(), PlaybackHandler::File);
  PlaybackHandler::LoadRecording(PlaybackState::replayFromGame);
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-Replay"; }, 5)) << Screen();
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_AWSM);
  PressBack();
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }, 5)) << Screen();
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_G36K);
  EXPECT_FALSE(EventLoans::isUsingLoanedWeapon);

  // The same file is played a second time to try the other way out: ExitResults goes straight to
  // the range's own screen, not to the results.
  PlaybackHandler::LoadRecording(PlaybackState::replayFromGame);
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-Replay"; }, 5)) << Screen();
  Menu<RunExit>()->ExitResults();
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 5)) << Screen();
  EXPECT_FALSE(Recording::PLAYBACK_isPlayback) << "he may shoot the event himself";
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_G36K);
}

}  // namespace
