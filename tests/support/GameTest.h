// A test with the whole game: its data, and the scenes in which it starts.
#pragma once

#include "catalogue/Catalogue.h"
#include "content/Content.h"
#include "engine/object/Scenes.h"
#include "engine/platform/StoredSettings.h"
#include "engine/time/Time.h"
#include "profile/Player.h"
#include "profile/ServerManager.h"
#include "profile/StorageManager.h"
#include "shell/MenuSceneHandler.h"
#include "state/GlobalControl.h"
#include "support/SceneTest.h"

class GameTest : public SceneTest {
 protected:
  GameTest() {
    BuildCatalogue();
    Content::Register();
  }

  // As a player starts the game: through "Init" into "Menu".
  static void StartGame() {
    Scenes::Load("Init");
    ASSERT_TRUE(FramesUntil([] { return Scenes::Present() == "Init"; }));
    ASSERT_TRUE(FramesUntil([] { return Scenes::Present() == "Menu" && !GlobalControl::isLoading; }));
  }

  // What only memory held is lost.
  static void EndProgram() {
    StoredSettings::Flush();
    World::Clear();
    StorageManager::player = nullptr;
    StorageManager::weaponConfig = nullptr;
    ServerManager::Session = Shared<SessionDetail>::Make();
    MenuSceneHandler::spriteUIInit = false;
    StoredSettings::Reload();
    BuildCatalogue();
    GlobalControl::ResetCachedUpgrades();
  }

  static void StartAgain() {
    EndProgram();
    StartGame();
  }

  static bool FramesUntil(const std::function<bool()>& happened, double atMost = 60) {
    const double end = Time::exactReal + atMost;
    while (!happened() && Time::exactReal < end) Frames();
    return happened();
  }
};
