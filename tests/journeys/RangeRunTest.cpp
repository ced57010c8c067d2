/*
 * Plays runs on the range from opening an event to its results. OpenEvent sets the scene, BeginRun
 * starts the run, and a Shooter plays it with a given skill, way of aiming or limit. The tests
 * then read the outcome from the run's state, the counters and the screen. Where only the end
 * matters, the run is finished directly through RunLifecycle. The order is fixed: settings,
 * weapons and progress that an event depends on are changed before it is opened or begun.
 */
#include "app/Shooter.h"
#include "catalogue/AttachmentTables.h"
#include "events/LevelUp.h"
#include "profile/RangeResult.h"
#include "range/FinalScore.h"
#include "range/targets/PaperTargetHandler.h"
#include "range/weapon/Launchers.h"
#include "screens/popups/DialoguePopups.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "support/Given.h"
#include "support/RangeTest.h"
#include "support/Witness.h"

namespace {

class RangeRunTest : public RangeTest {
 protected:
  static const RangeRun& Run() { return Range()->run; }
  // The run must already be ending when this is called, so it belongs right after the shooter
  // stops. The results follow some frames later.
  static void ExpectResults() {
    EXPECT_TRUE(Run().rangeIsEnding);
    EXPECT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }, 10)) << Screen();
  }
};

enum class AimedBy { Mouse, Swipes, Stick };

// Ladder and weapon are references, so the rows are read when a test runs and not when its
// parameters are listed. An event that leaves out aimedBy gets the first value, Mouse.
struct Event {
  const char* mode;
  const Row<Ladder>& ladder;
  int number;
  const Row<Weapon>& weapon;
  AimedBy aimedBy;
};
// PrintToStringParamName makes the test's name from this, so the modes within a suite have to
// differ and consist of letters, digits or underscores.
void PrintTo(const Event& event, std::ostream* out) { *out << event.mode; }

class RangeModesTest : public RangeRunTest, public testing::WithParamInterface<Event> {};

TEST_P(RangeModesTest, AGoodShooterPlaysAWholeEvent) {
  const Event& event = GetParam();
  StartBehindTutorial();
  const auto witness = Witness::Begin();
  // Only the stick has a control style of its own, 1. Swipes and the mouse share 0 and differ in
  // whether the shooter has a touch screen. The style is chosen before the event opens.
  PlayerSettings::CONTROLSTYLE.Choose(event.aimedBy == AimedBy::Stick ? 1 : 0);
  OpenEvent(event.ladder, event.number, event.weapon);
  BeginRun();
  Shooter({.hasTouchScreen = event.aimedBy != AimedBy::Mouse}).Play();
  EXPECT_GT(RangeRunState::counters.RANGETARGETSHIT, 4);
  EXPECT_GT(Run().runningScore, 0);
  ExpectResults();
  EXPECT_EQ(witness->Unseen(), "");
}

INSTANTIATE_TEST_SUITE_P(
    Range, RangeModesTest,
    testing::Values(
        Event{"Simple", Ladders::ladder_Default_Pistol, 0, WeaponTables::weapon_M9, AimedBy::Mouse},
        Event{"Late", Ladders::ladder_Allied_SMG, 15, WeaponTables::weapon_P90, AimedBy::Stick},
        Event{"Action", Ladders::ladder_Default_Action, 8, WeaponTables::weapon_G36K, AimedBy::Swipes},
        Event{"Marksman", Ladders::ladder_Default_Marksman, 0, WeaponTables::weapon_AWSM, AimedBy::Mouse},
        Event{"MarksmanByTouch", Ladders::ladder_Default_Marksman, 0, WeaponTables::weapon_AWSM,
              AimedBy::Swipes}),
    testing::PrintToStringParamName());

// With the weapon that the shop sells first for them, as it comes.
class FirstEventsTest : public RangeRunTest, public testing::WithParamInterface<Event> {};

TEST_P(FirstEventsTest, AreWonBySomebodyWithALittlePractice) {
  const Event& event = GetParam();
  OpenEvent(event.ladder, event.number, event.weapon);
  BeginRun();
  Shooter({.skill = Shooter::Person}).Play();
  // Each of these events is number 0 of its ladder, so winning it has to bring the progress to 1.
  // The message tells how near a failed run came.
  EXPECT_EQ(Player::LadderProgress()[event.ladder->ladderPack][event.ladder->ladderNumber], 1)
      << RangeRunState::counters.RANGETARGETSHIT << " targets with " << Run().totalShotsFired << " shots";
}

INSTANTIATE_TEST_SUITE_P(
    Range, FirstEventsTest,
    testing::Values(Event{"Pistol", Ladders::ladder_Default_Pistol, 0, WeaponTables::weapon_M9},
                    Event{"Qualifier", Ladders::ladder_Default_Competition_5, 0, WeaponTables::weapon_MP7A1},
                    Event{"AlliedShotgun", Ladders::ladder_Allied_Shotgun, 0, WeaponTables::weapon_M1897},
                    Event{"AlliedAction", Ladders::ladder_Allied_Action, 0, WeaponTables::weapon_M1911}),
    testing::PrintToStringParamName());

TEST_F(RangeRunTest, TheDisplaysButtonsAndKeysServeTheWeapon) {
  StartBehindTutorial();
  // The launcher has to be both owned for this weapon, by its weaponID, and named in the fifth
  // place of the default config. Both are set before OpenEvent brings the weapon out.
  AttachmentTables::attachment_M203->itemPurchaseStatus[WeaponTables::weapon_SCARH->weaponID] = 1;
  WeaponTables::weapon_SCARH->defaultConfig->railAttachmentNames = {"", "", "", "", "M203"};
  OpenEvent(Ladders::ladder_Default_Pistol, 0, WeaponTables::weapon_SCARH);
  BeginRun();
  const auto weapon = RangeGun<Launchers>();
  const int grenades = weapon->grenadeCount;
  Tap("FireBackgroundParent/RSUI_Btn_Grenade");
  EXPECT_EQ(weapon->grenadeCount, grenades - 1);
  // The two keys together must fire exactly one more grenade. With the one from the button that
  // makes two fewer in the weapon and two shots in the run.
  for (const char* const key : {"h", "g"}) {
    InputSource::Key(key, true);
    Frames(150);
  }
  EXPECT_EQ(weapon->grenadeCount, grenades - 2);
  EXPECT_EQ(Run().totalShotsFired, 2) << "a grenade is a shot, too";
  Tap("RSUI_FireMode_Holder/RSUI_FireMode");
  EXPECT_EQ(weapon->fireMode, FireModes::Semi);
  // The first gun is destroyed before the next event opens, so the mode read afterwards belongs to
  // a new one. It must be Full again although Semi was chosen before.
  FindFirst<MenuSceneHandler>()->DestroyGun();
  OpenEvent(Ladders::ladder_Default_Pistol, 1, WeaponTables::weapon_SCARH);
  EXPECT_EQ(RangeGun()->fireMode, FireModes::Full) << "each run begins with the weapon's own";
  BeginRun();
  InputSource::Key("b", true);
  Frames();
  EXPECT_EQ(RangeGun()->fireMode, FireModes::Semi);
}

TEST_F(RangeRunTest, APistolIsEnoughForTheFirstZombies) {
  OpenEvent(Ladders::ladder_Default_Zombie, 0, WeaponTables::weapon_M9);
  BeginRun();
  Shooter({.skill = Shooter::Person}).Play();
  EXPECT_FALSE(Run().playerDied);
  // Survival alone isn't enough: the hits have to equal the number of zombies in the layout.
  EXPECT_EQ(RangeRunState::counters.RANGETARGETSHIT, Range()->layout.zombieCount);
  ExpectResults();
}

TEST_F(RangeRunTest, WhoNeverShootsMissesEveryTarget) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  Shooter({.shoots = false}).Play();
  EXPECT_EQ(Run().targetsMissed, Range()->layout.numberOfTargets);
  EXPECT_EQ(Run().runningScore, 0);
  ExpectResults();
  EXPECT_EQ(FinalScore::LASTRANGERESULT->scoreResult, "Failed");
  EXPECT_EQ(Find("ANR_TitleBarA/TargetsDown")->Get<SpriteText>()->Text(),
            fmt::format("0 of {}", Range()->layout.numberOfTargets));
}

TEST_F(RangeRunTest, WhoShootsThreeHostagesIsSentAway) {
  OpenEvent(Ladders::ladder_Default_Pistol, 39);
  BeginRun();
  Shooter({.shootsCivilians = true}).Play();
  EXPECT_EQ(Run().hostagesShot, 3);
  // The third hostage ends the run early. Counted from one, the target reached must lie before the
  // last, or the run might simply have come to its end.
  EXPECT_LT(Run().currentProgress + 1, Range()->layout.numberOfTargets);
  ExpectResults();
}

TEST_F(RangeRunTest, WhoLeavesGetsNoResult) {
  // Emptied first, so that a result found at the end could only come from this run.
  Given(FinalScore::LASTRANGERESULT) = nullptr;
  OpenEvent(Ladders::ladder_Default_Action, 0, WeaponTables::weapon_G36K);
  BeginRun();
  Shooter({.leavesAfter = 4}).Play();
  PressBack();
  Tap("RangeUI-PauseMenu/Leave");
  EXPECT_FALSE(Run().rangeIsActive);
  EXPECT_FALSE(RangeGun());
  EXPECT_FALSE(Camera::Main());
  // The pause menu was open when the player left, and time must run at full speed again.
  EXPECT_EQ(Time::scale, 1);
  // A result still on its way would turn up within these frames.
  Frames(300);
  EXPECT_FALSE(FinalScore::LASTRANGERESULT);
  EXPECT_NE(Screen(), "RangeUI-AnimatedResults");
}

TEST_F(RangeRunTest, TheStoreOpensOnceThePlayerHasLeftTheRange) {
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  StoredSettings::SetInt("PendingExperience", 2000);  // a promotion, which comes first
  BeginRun();
  // EndRange is handed to Start, which runs it over the following frames, so the range ends
  // without a shot being fired.
  Range<RunLifecycle>()->Start(Range<RunLifecycle>()->EndRange());
  ExpectResults();
  Frames(90);  // until the results have come in
  Tap("TabBar/TB_StoreButton");
  // The tap on the store doesn't lead there at once. The promotion appears first and may need
  // several presses of Back, and only when it is gone does the store open, with the range left
  // behind.
  ASSERT_TRUE(FramesUntil([] { return Menu<LevelUp>()->IsLevelUpActive(); }, 15));
  while (Menu<LevelUp>()->IsLevelUpActive()) PressBack();
  EXPECT_TRUE(FramesUntil([] { return GameFlow::STOREMODE != StoreMode::NoStore; }, 15)) << Screen();
  EXPECT_FALSE(IsRange(GameFlow::CURRENTGAMEMODE));
}

TEST_F(RangeRunTest, WhoStartsAgainBeginsWithNothing) {
  OpenEvent(Ladders::ladder_Default_Action, 0, WeaponTables::weapon_G36K);
  BeginRun();
  Shooter({.leavesAfter = 3}).Play();
  EXPECT_GT(Run().runningScore, 0);
  // Counted in the middle of the run, when targets and weapon are there. After the restart there
  // may be fewer root objects but no more, or each restart would leave something behind.
  const size_t things = World::Roots().size();
  PressBack();
  Tap("RangeUI-PauseMenu/Restart");
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 5)) << Screen();
  Frames(60);
  EXPECT_LE(World::Roots().size(), things) << "what belonged to the last run is gone";
  // A restart must open the same kind of range again, and the score has to be back at 0 before the
  // second run is played.
  EXPECT_TRUE(Range()->layout.isActionRange);
  BeginRun();
  EXPECT_EQ(Run().runningScore, 0);
  Shooter().Play();
  ExpectResults();
}

TEST_F(RangeRunTest, WhatARunCostsAndBringsOutlivesTheProgram) {
  // The first program is killed as soon as the run is active, so the price must be saved at the
  // start and not at the end. The second is killed after a finished run, and the third start finds
  // the prize money.
  Program(
      [] {
        OpenEvent(Ladders::ladder_Default_Pistol, 0);
        Frames(180);  // in which a new box fills up
        Tap("RangeUI/StartButton");
        ASSERT_TRUE(FramesUntil([] { return Run().rangeIsActive; }, 10));
      },
      IsKilled);
  Program(
      [] {
        StartGame();
        EXPECT_EQ(Player::AmmunitionTokens(), 9) << "the run was paid for";
        OpenEvent(Ladders::ladder_Default_Pistol, 0);
        BeginRun();
        Shooter().Play();
      },
      IsKilled);
  StartGame();
  EXPECT_GT(Player::PrizeMoneyOwned(), 0);
  // A new player has won money in this one run and spent none, so score and money must agree.
  EXPECT_EQ(Player::Instance()->Score(), Player::PrizeMoneyOwned());
}

TEST_F(RangeRunTest, TheWayOnFromTheResultsLeadsToAnOfferInTheEnd) {
  const auto ladder = Ladders::ladder_Default_Pistol;
  const auto isOffered = [] {
    return Menu<DialoguePopups>()->dpwTitleText->Text().starts_with("SPECIAL OFFER");
  };
  // Brings an event to its results without playing it. The ladder's progress is set to the event's
  // number, which makes it the next one to win, and a score of 100,000 is written in just before
  // the range ends.
  const auto finish = [&](int event) {
    OpenEvent(ladder, event);
    Player::Instance()->previousRank = 20;            // there is no promotion on the way
    ExtraData& told = Player::Instance()->extraData;  // so that nobody speaks on the map
    for (const char* const notice : {"firstAlleyMapped", "firstCompTaunt", "secondCompTaunt"})
      told.Set(notice, true);
    told.Set("MapView.DailyEventDate", DateTime::Now().ToText("yyyy-MM-dd"));
    Player::LadderProgress()[ladder->ladderPack][ladder->ladderNumber] = event;
    BeginRun();
    Range()->run.timeFinished = Time::now;
    Range()->run.runningScore = 100'000;
    Range<RunLifecycle>()->Start(Range<RunLifecycle>()->EndRange());
    ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }, 10)) << Screen();
    // A tap on the shade, and then time for the results to settle before their buttons are used.
    Tap("RangeUI-AnimatedResults/Shade");
    Frames(180);
  };
  Program([&] {
    // The offer must not appear on the range. Starting again from the results puts it off, and it
    // comes once Back has left the range.
    finish(15);
    Tap("ANR_BTNPanel/BtnStandRestart/Button_Stats");
    ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 5)) << Screen();
    Frames(120);
    EXPECT_FALSE(isOffered());
    PressBack();
    EXPECT_TRUE(FramesUntil(isOffered, 10)) << Screen();
  });
  Program([&] {
    // Here the way on leads through a dialogue to the menu, and the offer is expected there.
    finish(39);
    Tap("ANR_BTNPanel/Button_Next");
    Tap("DialoguePopup/ScreenBottomAlign/DPW_1BTN_Main");
    EXPECT_TRUE(FramesUntil([] { return Screen() == "MenuUI"; }, 10)) << Screen();
    EXPECT_TRUE(FramesUntil(isOffered, 10));
  });
}

// There is neither a countdown nor an end. On the first visit three notes point at the buttons.
TEST_F(RangeRunTest, InTheAlleyThePlayerShootsAtOnceAndForAsLongAsHeLikes) {
  OpenEvent(Ladders::ladder_Default_ShootingAlley, 0);
  // BeginRun isn't called, since the run is active as soon as the event is open.
  ASSERT_TRUE(Run().rangeIsActive);
  // Each note gets 30 frames to appear before it is tapped, and all three have to go before the
  // shooting starts.
  for (int note = 0; note < 3; ++note) {
    Frames(30);
    Tap("RangeTutorialPopup/RTP_Pointer/RTP_Align/RTP_Okay");
  }
  Shooter({.leavesAfter = 60}).Play();
  EXPECT_TRUE(Run().rangeIsActive);
  EXPECT_GT(Run().totalShotsFired, 20);
  const auto& holes = Find("Target_Clamp(Clone)")->Get<PaperTargetHandler>()->decals;
  // One visible hole is enough to show that shots left their marks on the paper, as the decals
  // exist whether or not they are active.
  EXPECT_TRUE(std::ranges::any_of(holes, [](const auto& hole) { return hole->IsActive(); }));
  PressBack();
  Tap("RangeUI-PauseMenu/Leave");
  EXPECT_FALSE(Run().rangeIsActive);
}

}  // namespace
