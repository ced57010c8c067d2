/*
 * Walks through the menu as a player does, by taps on button paths and by the back key, and checks
 * which screen is up afterwards. To reach a special situation the tests write straight into the
 * shared state, such as the tutorial's index, the weapon tables or stored settings, and then tap
 * on. Changes of screen take time, so frames have to pass before a result is read. Where something
 * must outlast a restart, each Program block is one run of the game, and the next finds what the
 * former has saved.
 */
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "content/TutorialSteps.h"
#include "device/DebugOverlay.h"
#include "engine/platform/Application.h"
#include "game/MenuInterface.h"
#include "game/MenuSceneHandler.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/RangeRunState.h"
#include "state/TutorialFlags.h"
#include "support/GameTest.h"
#include "tutorials/TutorialHandler.h"

namespace {

class NavigationTest : public GameTest {
 protected:
  static constexpr const char* Back = "TabBar/BackBtn/TB_BackButton";

  // What a player meets from now on and closes with the key, in letters. Only the note of an update covers
  // what is up already.
  static std::string PopupsInTurn() {
    const auto menu = MenuInterface::selfReference;
    const std::pair<Ref<TwoStatePanel>, char> popups[] = {
        {menu->timegateUnlockPopup, 'D'}, {menu->drpPopup, 'R'}, {menu->loginViaEmailUsernamePopup, 'N'}};
    std::string met;
    // Watches for 600 frames. Frames() stands in the loop's header, so time also passes in the
    // rounds that are cut short because the interface isn't ready.
    for (int frame = 0; frame < 10 * 60; ++frame, Frames()) {
      if (!MenuSceneHandler::spriteUIInit) continue;
      std::string shown;
      for (const auto& [popup, letter] : popups) {
        // A popup on its way out is still active. Without the second condition, the old and the
        // new one would both count during a change and break the limit of one.
        if (popup->object->IsActive() && !popup->IsLeaving()) shown += letter;
      }
      EXPECT_LE(shown.size(), 1u);
      // The note replaces the letter of what it covers. A reward that is covered and then
      // uncovered therefore reads as "RUR".
      if (menu->IsGLPActive()) shown = "U";
      // A letter is added only when it changes. Every string ends with the empty one, so moments
      // without a popup leave no trace.
      if (!met.ends_with(shown)) met += shown;
      // The key goes down in the last frame of each 60 and is released in the first of the next,
      // so one press closes at most one popup. It isn't pressed while nothing is shown, as it
      // would then act on the screen.
      if (frame % 60 == 59 && !shown.empty()) InputSource::Key("escape", true);
      if (frame % 60 == 0) InputSource::Key("escape", false);
    }
    return met;
  }

  // Those of the tutorial, whose moment then never comes.
  static void EmptySteps() {
    // The loop takes each entry by reference and so replaces the steps in the handler's own array.
    // Their number and the present index stay as they are.
    for (auto& step : MenuInterface::selfReference->tutorialHandler->As<TutorialHandler>()->tutorialEvents)
      step = NewObject("Step")->Add<TutorialEvent>();
  }
};

TEST_F(NavigationTest, APlayerWalksThroughTheScreensAndLeavesTheGame) {
  StartBehindTutorial();
  EXPECT_EQ(Screen(), "LandingUI");
  for (const auto& [button, screen] :
       {std::pair("BtnStandNxt/Button_Next", "MenuUI"), std::pair("BtnStandOpt/Button_Options", "OptionsUI"),
        std::pair("BtnStandAch/Button_Achievements", "ProfileUI"),
        std::pair("BtnStandSta/Button_Stats", "StatisticsUI")}) {
    SCOPED_TRACE(screen);
    // Each screen is opened twice, to be left once by the button in the tab bar and once by the
    // key. Both ways must end at the landing screen.
    Tap(button);
    EXPECT_EQ(Screen(), screen);
    Tap(Back);
    EXPECT_EQ(Screen(), "LandingUI");
    Tap(button);
    PressBack();
    EXPECT_EQ(Screen(), "LandingUI");
  }

  const auto menu = MenuInterface::selfReference;
  Tap("BtnStandNxt/Button_Next");
  for (const auto& [button, screen] : {std::pair("BtnStandNxt/Button_Next", "MapViewUI"),
                                       std::pair("BtnStandAch/Button_Achievements", "SimulatorUI")}) {
    Tap(button);
    EXPECT_EQ(Screen(), screen);
    if (menu->speechPopup->object->IsActive()) PressBack();  // the map tells of the day's events
    PressBack();
    EXPECT_EQ(Screen(), "MenuUI");
  }
  PressBack();

  // On the landing screen the back key asks whether to leave. Either key closes that question
  // again without quitting, and the 60 frames let it disappear before the next round asks anew.
  for (const char* const key : {"escape", "return"}) {
    PressBack();
    EXPECT_TRUE(menu->IsDialogueActive());
    InputSource::Key(key, true);
    Frames();
    InputSource::Key(key, false);
    Frames(60);
    EXPECT_FALSE(menu->IsDialogueActive()) << key << " doesn't say yes";
  }
  PressBack();
  // Only the right one of the two buttons means yes.
  Tap("ScreenBottomAlign/DPW_2BTN_Right");
  EXPECT_TRUE(Application::isQuitting);
}

TEST_F(NavigationTest, AHastyKeyPressesTheButtonOfADialogueOnce) {
  StartGame();
  const auto menu = MenuInterface::selfReference;
  // With the steps emptied, nothing but the button of the dialogue should move the index.
  EmptySteps();
  const int step = menu->tutorialHandler->tutorialEventIndex;
  menu->ShowDialoguePopup({.text = "Well done.", .first = {"OKAY", "TutorialEndFromDialogue"}});
  Frames(30);
  // The second press comes four frames after the first, while the dialogue is still closing. If it
  // counted too, the index would rise by 2 instead of 1.
  for (const bool isDown : {true, false, true, false}) {
    InputSource::Key("escape", isDown);
    Frames(2);
  }
  Frames(30);
  EXPECT_EQ(menu->tutorialHandler->tutorialEventIndex, step + 1);
}

TEST_F(NavigationTest, TheBackKeyDoesNothingWhileTheScreenIsCovered) {
  StartBehindTutorial();
  const auto menu = MenuInterface::selfReference;
  menu->LandingStats();
  // Three frames are too few for the change to finish. A key pressed now must neither ask about
  // leaving nor stop the way to the statistics.
  Frames(3);
  PressBack();
  EXPECT_FALSE(menu->IsDialogueActive());
  Frames(60);
  EXPECT_EQ(Screen(), "StatisticsUI");
}

TEST_F(NavigationTest, WhatAwaitsAPlayerAtTheStartComesOneAfterTheOther) {
  const auto enterMenu = [] {
    Scenes::Load("Init");
    ASSERT_TRUE(FramesUntil([] { return Scenes::Present() == "Menu"; }));
  };
  Program([&] {
    TutorialSteps::areSkipped = true;  // a reward is due on the first day, then
    enterMenu();
    // The reward comes first, the note covers it, closing the note uncovers the reward again, and
    // the question for a name is last.
    EXPECT_EQ(PopupsInTurn(), "RURN");
    Player::Instance()->tutorialStage = 100;
    Player::Save();
  });
  enterMenu();
  // The unlocked gate is brought in as soon as the menu is loaded, so it precedes the reward.
  // Neither the note nor the question for a name returns in this second run.
  MenuInterface::selfReference->BringInGateUnlock(WeaponTables::weapon_M9, WeaponTables::weapon_M9);
  EXPECT_EQ(PopupsInTurn(), "DR");
}

TEST_F(NavigationTest, TheNoteOfAnUpdateIsShownOnce) {
  const auto isShown = [] { return MenuInterface::selfReference->IsGLPActive(); };
  Program([&] {
    StartBehindTutorial();
    EXPECT_FALSE(isShown());
    // Without this entry the note counts as unread, and it appears on the next return to the
    // landing screen.
    Player::Instance()->extraData.Remove("AndroidPatch14Read");
    Tap("BtnStandOpt/Button_Options");
    PressBack();
    EXPECT_TRUE(isShown());
  });
  // The first run ended with the note still open, so having been shown is enough for it to stay
  // away from now on.
  Program([&] {
    StartGame();
    Frames(60);
    EXPECT_FALSE(isShown());
  });
}

TEST_F(NavigationTest, NextLeadsBeginnersToWhatTheyNeedFirst) {
  StartBehindTutorial();
  // The M9 is taken away so that the G36K alone decides whether the player has a weapon.
  WeaponTables::weapon_M9->itemPurchased = false;
  const auto menu = MenuInterface::selfReference;
  EmptySteps();
  const auto player = Player::Instance();
  // The same tap leads to different places. At the aiming step the player stays, and without a
  // weapon the dealer comes first. At the step of the allied weapon it depends on whether the free
  // pistol was received, while at the step after it the missing pistol no longer matters.
  const struct {
    int step;  // of the tutorial
    Row<Weapon> bought;
    bool hasFreePistol;
    std::string screen;
  } cases[] = {
      {TutorialIndex::Aiming, WeaponTables::weapon_G36K, false, "LandingUI"},
      {TutorialIndex::Shooting, WeaponTables::weapon_G36K, false, "MenuUI"},
      {TutorialIndex::AlliedWeapon, WeaponTables::weapon_G36K, false,
       "LandingUI"},  // the allied tutorial begins
      {TutorialIndex::AlliedWeapon, WeaponTables::weapon_G36K, true, "MenuUI"},
      {TutorialIndex::MoreWeapons, WeaponTables::weapon_G36K, false, "MenuUI"},
      {TutorialIndex::Shooting, nullptr, false, "DealerUI"},  // who has no weapon gets one first
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(fmt::format("step {}, {}", each.step, each.screen));
    menu->tutorialHandler->tutorialEventIndex = each.step;
    WeaponTables::weapon_G36K->itemPurchased = each.bought == WeaponTables::weapon_G36K;
    // The hand is emptied in each round, so the weapon checked below must have been taken up by
    // the tap itself.
    ActiveEquipment::TakeWeapon(nullptr);
    if (each.hasFreePistol)
      player->extraData.Set("M1911Received", true);
    else
      player->extraData.Remove("M1911Received");
    Tap("BtnStandNxt/Button_Next");
    EXPECT_EQ(Screen(), each.screen);
    // At step 0 the tap equips nothing. From step 1 on it equips the weapon that was bought, or
    // leaves null where there is none.
    EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, each.step > 0 ? each.bought : nullptr);
    // The next row taps the same button and needs the landing screen for it. The row that ends at
    // the dealer has no such way back here and so must stay the last.
    if (each.screen == "MenuUI") PressBack();
  }
  EXPECT_TRUE(TutorialFlags::TUTORIALSTARTREADY);
}

TEST_F(NavigationTest, AnUpdateMarksNewWeaponsUntilTheyAreLookedAt) {
  StartBehindTutorial();
  const Ref<SceneObject> badge = MenuInterface::selfReference->newGuns;
  Tap("BtnStandNxt/Button_Next");
  EXPECT_TRUE(badge->IsActive());
  // Opening the list of weapons is what counts as looking at them, and the badge goes at once.
  Tap("ShowcasePanel/BtnStandOpt/Button_Options");
  EXPECT_FALSE(badge->IsActive());
  PressBack();  // closes the list of weapons
  // An old version in the settings makes the game believe it was updated since. The badge is then
  // lit on the next entry into the menu and dark on the one after, even though the list isn't
  // opened in between.
  StoredSettings::SetText("StoredCurrentVersion", "0.0.1");
  for (const bool isMarked : {true, false}) {
    PressBack();
    Tap("BtnStandNxt/Button_Next");
    EXPECT_EQ(badge->IsActive(), isMarked);
  }
}

TEST_F(NavigationTest, AnEventOpensItsRange) {
  StartBehindTutorial();
  // The shooting alley must be the first row: it brings up none of the menu's range screens, so
  // the landing screen is still the one reported.
  const struct {
    Row<Ladder> ladder;
    GameMode mode;
    std::string screen;
  } cases[] = {
      {Ladders::ladder_Default_ShootingAlley, GameMode::ShootingAlley,
       "LandingUI"},  // has a screen of its own
      {Ladders::ladder_Default_Pistol, Ladders::ladder_Default_Pistol->ladderEvents[0]->rangeMode, "RangeUI"},
      {Ladders::ladder_Default_Competition_1, GameMode::ActionRange, "RangeUI"},
  };
  const auto menu = MenuInterface::selfReference;
  for (const auto& each : cases) {
    SCOPED_TRACE(each.ladder->ladderName);
    GameFlow::SelectLadder(each.ladder);
    // The fade is put down by hand here, and LoadRange has to lift it again. The controls stay
    // locked at that point, since the run hasn't begun.
    menu->FadeOut();
    menu->LoadRange(each.ladder->ladderEvents[0]);
    Frames(30);
    EXPECT_EQ(GameFlow::CURRENTGAMEMODE, each.mode);
    EXPECT_EQ(Screen(), each.screen);
    EXPECT_FALSE(menu->GetFadedOut());
    EXPECT_TRUE(RangeRunState::CONTROLSLOCK);
  }
}

TEST_F(NavigationTest, BeginnersLearnToAimAndThenToShoot) {
  StartBehindTutorial();
  const Array<Row<LadderEvent>> lessons = Ladders::ladder_Default_Practice->ladderEvents;
  // While aiming counts as being taught, LoadTutorialRange picks the first lesson. The call of End
  // at the foot of the loop is what makes the second round get the shooting lesson and its rifle.
  TutorialFlags::Begin(&Taught::aiming);
  for (const auto& [weapon, lesson] : {std::pair(WeaponTables::weapon_DESERTEAGLE, lessons[0]),
                                       std::pair(WeaponTables::weapon_G36K, lessons[1])}) {
    MenuInterface::selfReference->LoadTutorialRange();
    EXPECT_TRUE(MenuInterface::selfReference->GetFadedOut()) << "or a hasty player would go elsewhere";
    // Long enough for the range to load, the fade to lift and the run to start by itself, which
    // the name of the screen shows.
    Frames(240);
    EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, weapon);
    EXPECT_EQ(GameFlow::CURRENTACTIVEEVENT, lesson);
    EXPECT_EQ(TutorialFlags::SHOOTTUTORIALON, lesson == lessons[1]);
    EXPECT_EQ(Screen(), "RangeUI-Started");
    EXPECT_FALSE(MenuInterface::selfReference->GetFadedOut());
    TutorialFlags::End(&Taught::aiming);
  }
}

TEST_F(NavigationTest, BeginnersStayWhereTheTutorialHasLedThem) {
  StartBehindTutorial();
  const auto menu = MenuInterface::selfReference;
  Tap("BtnStandNxt/Button_Next");
  Tap("BtnStandAch/Button_Achievements");
  // At the shooting step the back key is refused and the simulator stays. At the buying step below
  // the same key works again.
  menu->tutorialHandler->tutorialEventIndex = TutorialIndex::Shooting;
  PressBack();
  EXPECT_EQ(Screen(), "SimulatorUI");
  menu->tutorialHandler->tutorialEventIndex = TutorialIndex::Buying;
  PressBack();
  EXPECT_EQ(Screen(), "MenuUI");
}

TEST_F(NavigationTest, EachModeHasItsScreen) {
  StartBehindTutorial();
  using enum ShowcaseMode;
  // The rows build on each other, because one without a screen of its own keeps that of the row
  // before. So the simulator's showcase still has the screen of Photo, and Options that of
  // Upgrades. In Menu mode the showcase decides, in the other rows the mode does.
  const struct {
    GameMode mode;
    ShowcaseMode showcase;
    std::string screen;
  } cases[] = {
      {GameMode::Menu, Lobby, "MenuUI"},
      {GameMode::Menu, Photo, "AltShowcaseUI"},
      {GameMode::Menu, Simulator, "AltShowcaseUI"},  // none of its own: the present one stays
      {GameMode::Menu, Animated, "AltShowcaseUI"},
      {GameMode::Menu, NoShowcase, "LandingUI"},
      {GameMode::GunSelection, NoShowcase, "GunSelectionUI"},
      {GameMode::Simulator, NoShowcase, "SimulatorUI"},
      {GameMode::MapView, NoShowcase, "MapViewUI"},
      {GameMode::Upgrades, NoShowcase, "SimpleUpgradesUI"},
      {GameMode::Options, NoShowcase, "SimpleUpgradesUI"},
      {GameMode::Dealer, NoShowcase, "DealerUI"},
  };
  for (const auto& each : cases) {
    GameFlow::SetGameMode(each.mode);
    GameFlow::EnterShowcase(each.showcase);
    MenuInterface::selfReference->OpenUIForScene();
    Frames(30);
    EXPECT_EQ(Screen(), each.screen);
  }
}

TEST_F(NavigationTest, SupportCodesSwitchTheDebugOutput) {
  StartBehindTutorial();
  const auto menu = MenuInterface::selfReference;
  menu->OpenNotificationOptions();
  Frames(60);
  // Each step starts from the state the last one left. The long code does nothing while all is
  // off, and later hides the output on the screen while logging goes on. Codes are matched by
  // case: the one in small letters acts like "?" and just flips the logging, first from on to off,
  // then back to on.
  const struct {
    std::string code;
    bool isLogging, isOnScreen;
  } steps[] = {
      {"KXVRTPRINTLOGSUP", false, false}, {"KXVRTON", true, true},   {"KXVRTON", true, true},
      {"KXVRTPRINTLOGSUP", true, false},  {"kxvrton", false, false}, {"?", true, true},
      {"KXVRTOFF", false, false},
  };
  for (const auto& step : steps) {
    SCOPED_TRACE(step.code);
    // The former answer is emptied first, or the last check could pass on the text of the step
    // before.
    menu->CodeResponse("");
    Frames(2);
    EXPECT_FALSE(menu->codeButton->IsEnabled());
    Tap("NotificationOptionsUI/OUI_SupportCode");
    InputSource::Text(step.code);
    Frames(2);
    Tap("NotificationOptionsUI/OUI_SupportCodeEnter");
    EXPECT_EQ(DebugMode::debugDisplay, step.isLogging);
    EXPECT_EQ(DebugOverlay::debugGUIText->object->IsActive(), step.isOnScreen);
    EXPECT_EQ(menu->codeResponse->Text(), "Support Code Recognized");
  }
}

TEST_F(NavigationTest, DeletingTheSavedGameLeavesNothingOfIt) {
  StartGame();
  // These files hold no proper record, so deleting can't depend on reading them. Player and
  // WeaponStatistics are written by the start of the game itself.
  for (const char* const name : {"RangeResult_01_Default_3", "Config_M9", "UserScores"}) {
    StorageManager::WriteStringToFile("something", name);
  }
  MenuInterface::selfReference->DebugDelStorData();
  for (const char* const name :
       {"Player", "WeaponStatistics", "RangeResult_01_Default_3", "Config_M9", "UserScores"}) {
    EXPECT_FALSE(StorageManager::FileExists(name)) << name;
  }
}

}  // namespace
