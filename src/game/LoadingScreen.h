// Changes of scene behind the loading screen.
#pragma once

#include <string>

#include "engine/object/Routine.h"
#include "engine/ui/Button.h"
#include "state/ScreenEnums.h"

class LoadingScreen {
 public:
  static inline Ref<SceneObject> loadingCam, loadingStub;
  static inline Ref<Button> loadingStubBtn, loadingBackground, loadingLogo;

  static void InitLoadingGUI();

  // A request while another scene is being loaded is dropped.
  static Routine LoadLevel(std::string levelName);
  static void LoadLevel(const std::string& levelName, GameMode gameMode);
};
