// A test with the whole game: its data, the scenes in which it starts, and what a player does there.
#pragma once

#include "catalogue/Catalogue.h"
#include "catalogue/WeaponTables.h"
#include "content/Content.h"
#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "engine/object/Scenes.h"
#include "engine/platform/Device.h"
#include "engine/platform/StoredSettings.h"
#include "engine/time/DateTime.h"
#include "engine/time/Time.h"
#include "engine/ui/Panel.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "state/GameFlow.h"
#include "state/MenuDriver.h"
#include "support/ProgramRuns.h"
#include "support/SceneTest.h"

class GameTest : public SceneTest, protected ProgramRuns {
 protected:
  GameTest() {
    BuildCatalogue();
    Content::Register();
    Device::hasTouchScreen = true;  // until a test takes the mouse
  }

  // As a player starts the game: through "Init" into "Menu".
  static void StartGame() {
    Scenes::Load("Init");
    ASSERT_TRUE(FramesUntil([] { return Scenes::Present() == "Init"; }));
    ASSERT_TRUE(FramesUntil([] { return Scenes::Present() == "Menu" && !GameFlow::isLoading; }));
  }

  // By a player who went through the tutorial in an earlier run and owns a pistol.
  static void StartBehindTutorial() {
    Program([] {
      Scenes::Load("Init");
      ASSERT_TRUE(FramesUntil([] { return StorageManager::FileExists(Player::PLAYER_FILE_NAME); }));
      const auto player = Player::Instance();
      player->tutorialStage = 100;
      player->extraData.Set("AndroidPatch14Read", true);
      player->extraData.Set("dailyRewardLastTime", DateTime::Of(2100, 1, 1));  // no reward is due
      player->AddPurcahsedProduct({false, 0, WeaponTables::weapon_M9->productID});
      Player::Save();
    });
    StartGame();
    Frames(60);
  }

  static bool FramesUntil(const std::function<bool()>& happened, double atMost = 60) {
    const double end = Time::exactReal + atMost;
    while (!happened() && Time::exactReal < end) Frames();
    return happened();
  }

  // These two give the interface a second to follow.
  static void Tap(std::string_view path) {
    Finger finger;
    finger.Tap(path);
    while (finger.IsBusy()) Frames();
    Frames(60);
  }
  static void PressBack() {
    InputSource::Key("escape", true);
    Frames();
    InputSource::Key("escape", false);
    Frames(60);
  }

  // From the showcase.
  static void GoToMap() {
    Tap("ShowcasePanel/BtnStandNxt/Button_Next");
    ASSERT_TRUE(FramesUntil([] { return Screen() == "MapViewUI"; }, 10)) << Screen();
    Frames(60);
  }

  // The one screen that the player sees.
  static std::string Screen() {
    std::string shown;
    for (const auto& child : MenuDriver::present->object->Children()) {
      if (child->IsActive() && child->Get<Panel>()) shown += child->Name();
    }
    return shown;
  }
};
