// The rooms in which the weapon hangs: one behind the menus, one in the simulator.
#pragma once

#include <string_view>

#include "menu/ShowcaseLinks.h"

class ShowcaseRooms : public virtual ShowcaseLinks {
 public:
  Ref<SceneObject> showcaseScene, simScene;

  void LoadShowcaseScene(std::string_view sceneName);  // and the simulator's
  void LoadSimScene(int sceneIndex);
  void ChangeSimScene();  // to what the player has chosen
  void TurnOnSimBackground() { ShowRoom(true); }
  void HandleSceneDisplay();

 private:
  void ShowRoom(bool isSimulator);
};
