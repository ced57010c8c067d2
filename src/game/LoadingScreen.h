// Changes of scene behind the loading screen.
#pragma once

#include <string>

#include "engine/object/Routine.h"
#include "engine/ui/Button.h"
#include "state/ScreenEnums.h"

class LoadingScreen {
  static inline Ref<SceneObject> camera_, stub_;
  static inline Ref<Button> stubButton_, background_, logo_;

 public:
  static inline const Ref<SceneObject>& loadingCam = camera_;
  static inline const Ref<SceneObject>& loadingStub = stub_;
  static inline const Ref<Button>& loadingStubBtn = stubButton_;
  static inline const Ref<Button>& loadingBackground = background_;
  static inline const Ref<Button>& loadingLogo = logo_;

  static void InitLoadingGUI();

  // A request while another scene is being loaded is dropped.
  static Routine LoadLevel(std::string levelName);
  static void LoadLevel(const std::string& levelName, GameMode gameMode);
};
