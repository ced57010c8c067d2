// Loads the game behind a bar. When it has failed to reach its menu too often, the player is sent to the
// support instead, if there is one.
#pragma once

#include <memory>

#include "engine/object/Component.h"
#include "engine/object/Scenes.h"
#include "engine/physics/Collider.h"
#include "engine/ui/SpriteText.h"
#include "screens/controls/BulgeBar.h"

class StartupLoader final : public Component {
 public:
  // The stored number of starts since one last reached the menu, or was closed by the player meanwhile.
  static constexpr std::string_view FailCount = "BR3_InitFailCount";

  std::shared_ptr<const Scenes::Loading> async;  // none until the game is being loaded
  bool simulateCrash = false;

  Ref<Collider> supportButton;  // disabled until the player needs it
  Ref<SceneObject> bkg;         // covers what only a failed start shows
  Ref<BulgeBar> loadBar;
  Ref<SpriteText> loadText;

  void FirstFrame() override { BeginLoad(); }
  void EveryFrame() override;

  void BeginLoad();
  bool FailCheck();  // whether the game may be loaded
  static void ForgetFailures();
  void FixStartup();
  void SetLoadText(const std::string& newText);
  void CheckReports();
  void OpenSupportPage();

  HAS_OPERATIONS(StartupLoader)
};
