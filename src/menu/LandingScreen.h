// The first screen after the start, and the hub that the player returns to.
#pragma once

#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"

class LandingScreen : public virtual MenuDriver {
 public:
  Bound<Panel> landingUI{Screens, "LandingUI"};
  Bound<SceneObject> newGuns{Screens, "MenuUI/NewGuns"};

  Ref<SceneObject> serverTest;  // a test of the backend, while it is open

  void RemoveLeaderBoardBtn();  // spreads the other buttons over the row

  void OpenUIForScene();  // the screen of the present game mode
  void OpenMenuUI();
  void OpenLandingUI();
  Routine OpenLandingUIFade();
  Routine PreLoginTabBarYield();
  Routine DisplayPatchNotes();
  void CloseLandingUI() {}
  void LoadMenu();  // from the gun rack

  void LandingNext();
  Routine LandingNextDelays();
  Routine ShowcaseDelay();
  void LandingOptions();
  void LandingAchievements();
  void LandingStats();
  Routine LandingStatsDelay();

  void CheckVersionWeapons();  // shows the new-weapons badge once after an update
  void GetUserData();

  HAS_OPERATIONS(LandingScreen)

 private:
  void OpenUIForShowcase();
};
