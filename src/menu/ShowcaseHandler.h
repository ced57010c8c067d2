// The showcase, in which the player's weapon hangs behind the menus and in the simulator: which of its modes
// is on, and what goes with it. The sum of its families.
#pragma once

#include "menu/ShowcaseFlights.h"
#include "menu/ShowcasePhotos.h"
#include "menu/ShowcaseRooms.h"
#include "state/ScreenEnums.h"

class ShowcaseHandler final : public ShowcaseFlights, public ShowcasePhotos, public ShowcaseRooms {
 public:
  Ref<SceneObject> loaderObject;                            // brings the weapon
  Vector3 cameraResetPoint{0, 0, 0};                        // where the lamp stood at first
  ShowcaseMode previousShowcaseMode = ShowcaseMode::Lobby;  // that follows the flights
  float mapViewXOffset = 0.26f, mapViewZOffset = 0.55f;     // parts of the weapon's length

  void Wake() override;
  void EveryFrame() override { ContinueFlights(); }

  void LinkSimHandler(Ref<SimManager> thisHandler) override;
  void SetShowcaseSceneActive(bool turnOn);
  void DestroyShowcaseHandler();

  void ChangeShowcaseMode(ShowcaseMode newMode) override;
  void ReturnToPreviousMode() override;
  void ExitAnimatedShowcase();
  void SetTimeTracker(bool trackTime);  // whether flights begin when nobody touches the screen

  void SetShowcaseForUpgrades(bool entering);
  void SetShowcaseToMapView(bool enterMapView);
  static void SetLayerRecursively(const Ref<SceneObject>& whole, int newLayer);

 private:
  void Enter(ShowcaseMode mode);
  void LightForFlights(bool areOn);
};
