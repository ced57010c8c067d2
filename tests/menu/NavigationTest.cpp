/*
 * Checks which screen the menu shows: on the way through the buttons and back, and for each pair
 * of game mode and showcase mode set directly. Screen() reads the answer from the menu's active
 * panels, so the helpers let enough frames pass for a change to finish before it is asked. Two
 * further tests cover the support codes and the deletion of saved files.
 */
#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "menu/MenuInterface.h"
#include "support/GameTest.h"

namespace {

using G = GlobalControl;

class NavigationTest : public GameTest {
 protected:
  // A player who has been through the tutorial and owns a weapon.
  void StartExperienced() {
    StartGame();
    Player::Instance()->tutorialStage = 100;
    Player::Instance()->extraData.Set("AndroidPatch14Read", true);  // the note of the last update
    Player::Instance()->AddPurcahsedProduct({false, 0, G::weapon_M9->productID});
    Player::Save();
    // The progress is saved first and the game started again, so that the menu opens from the
    // saved state as it would for a returning player.
    StartAgain();
    Frames(60);
  }

  void Tap(std::string_view path) {
    finger_.Tap(path);
    while (finger_.IsBusy()) Frames();
    // The finger being done doesn't mean that the panels are, so more frames pass before a test
    // asks for the screen.
    Frames(60);
  }

  static void PressBack() {
    // The key is down for a single frame, which makes it one press.
    InputSource::Key("escape", true);
    Frames();
    InputSource::Key("escape", false);
    Frames(60);
  }

  // The one screen that the player sees.
  static std::string Screen() {
    std::string shown;
    for (const auto& child : MenuInterface::selfReference->object->Children()) {
      // The names are joined, not just the first one returned. Two panels open at once give
      // something like "LandingUIMenuUI", which matches no expected name, and none at all gives an
      // empty text.
      if (child->IsActive() && child->Get<Panel>()) shown += child->Name();
    }
    return shown;
  }

  static constexpr const char* Back = "TabBar/BackBtn/TB_BackButton";

 private:
  Finger finger_;
};

TEST_F(NavigationTest, APlayerWalksThroughTheScreensAndBack) {
  StartExperienced();
  EXPECT_EQ(Screen(), "LandingUI");
  for (const auto& [button, screen] : {std::pair("BtnStandNxt/Button_Next", "MenuUI"),
                                       std::pair("BtnStandOpt/Button_Options", "OptionsUI")}) {
    Tap(button);
    EXPECT_EQ(Screen(), screen);
    Tap(Back);
    EXPECT_EQ(Screen(), "LandingUI");
  }
  Tap("BtnStandNxt/Button_Next");
  for (const auto& [button, screen] : {std::pair("BtnStandNxt/Button_Next", "MapViewUI"),
                                       std::pair("BtnStandAch/Button_Achievements", "SimulatorUI")}) {
    Tap(button);
    EXPECT_EQ(Screen(), screen);
    // The first loop returned by the button in the tab bar; here the key has to do the same.
    PressBack();
    EXPECT_EQ(Screen(), "MenuUI");
  }
  PressBack();
  EXPECT_EQ(Screen(), "LandingUI");
}

TEST_F(NavigationTest, EachModeHasItsScreen) {
  StartExperienced();
  using enum ShowcaseMode;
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
  // The cases run in one menu without a restart, so their order is part of the test. Options, for
  // example, is expected to keep the screen that Upgrades opened just before it; moved elsewhere,
  // it would need another expectation.
  for (const auto& each : cases) {
    G::SetGameMode(each.mode);
    G::SHOWCASEMODE = each.showcase;
    MenuInterface::selfReference->OpenUIForScene();
    Frames(30);
    EXPECT_EQ(Screen(), each.screen);
  }
}

TEST_F(NavigationTest, SupportCodesSwitchTheDebugOutput) {
  StartGame();
  const auto menu = MenuInterface::selfReference;
  const struct {
    std::string code;
    bool isLogging, isOnScreen;
  } steps[] = {
      {"KXVRTPRINTLOGSUP", false, false}, {"KXVRTON", true, true},   {"KXVRTON", true, true},
      {"KXVRTPRINTLOGSUP", true, false},  {"kxvrton", false, false}, {"", true, true},
      {"KXVRTOFF", false, false},
  };
  // Each code meets the state that the former one left. "KXVRTPRINTLOGSUP" therefore appears
  // twice: the first time logging is off and stays off, later it is on and only the display goes.
  // Case matters as well: "KXVRTON" leaves logging on when it is on already, while "kxvrton" ends
  // it.
  for (const auto& step : steps) {
    SCOPED_TRACE(step.code);
    // Cleared so that the answer checked below belongs to this code and not to the one before.
    menu->codeResponse.clear();
    menu->DebugCode(step.code);
    EXPECT_EQ(G::debugDisplay, step.isLogging);
    EXPECT_EQ(G::debugGUIText->object->IsActive(), step.isOnScreen);
    EXPECT_EQ(menu->codeResponse, "Support Code Recognized");
  }
}

TEST_F(NavigationTest, DeletingTheSavedGameLeavesNothingOfIt) {
  StartGame();
  for (const char* const name : {"RangeResult_01_Default_3", "Config_M9", "UserScores"}) {
    StorageManager::WriteStringToFile("something", name);
  }
  MenuInterface::selfReference->DebugDelStorData();
  // Two names are added that this test doesn't write itself. The files have to be gone, not just
  // emptied.
  for (const char* const name :
       {"Player", "WeaponStatistics", "RangeResult_01_Default_3", "Config_M9", "UserScores"}) {
    EXPECT_FALSE(StorageManager::FileExists(name)) << name;
  }
}

}  // namespace
