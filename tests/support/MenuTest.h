// A test with the interface and the menu driver alone, and a new player.
#pragma once

#include "content/interface/InterfaceScene.h"
#include "economy/TimegateController.h"
#include "engine/render/Camera.h"
#include "game/GlobalControl.h"
#include "game/MenuInterface.h"
#include "game/MenuSceneHandler.h"
#include "state/InterfaceFlags.h"
#include "support/GameTest.h"
#include "tutorials/TutorialHandler.h"

class MenuTest : public GameTest {
 protected:
  MenuTest() {
    World::BuildAndBringIn([] {
      const auto state = NewObject("_GlobalControl");
      NewObject("_TutorialHandler", state)->Add<TutorialHandler>();
      NewObject("TimeGateController", state)->Add<TimegateController>();
      state->Add<GlobalControl>();
      InterfaceScene::Build();
    });
    Frames();
    menu = MenuInterface::selfReference;
    menu->object->Get<Camera>()->SetEnabled(true);
    for (const Ref<SceneObject>& popup : menu->popUpParent->Children()) {
      popup->SetActive(popup->Name() == "TabBar");
    }
    // These would cover everything else.
    menu->rangePauseMenu->SetActive(false);
    menu->rangeOptionsMenu->SetActive(false);
    GameFlow::SetGameMode(GameMode::Menu);
    InterfaceFlags::EndWarmUp();
    player = Player::Instance();
  }

  // In steps of a sixteenth, which add up exactly.
  static void Pass(double seconds) { Frames(static_cast<int>(seconds * 16), 1.0 / 16); }

  Ref<MenuInterface> menu;
  Shared<Player> player;
};
