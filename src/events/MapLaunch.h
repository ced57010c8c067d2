// The event map's opening, and the ways that lead out of it.
#pragma once

#include "state/MenuDriver.h"
#include "state/ScreenEnums.h"

class MapLaunch : public virtual MenuDriver {
 public:
  Ref<SceneObject> mapViewObject;

  void LaunchMapView();
  Routine LaunchMapViewDelay();
  void TutorialLaunchMap();  // ends the present tutorial step

  void LeaveMap();  // behind a fade; nothing where it isn't open
  void CloseMapView();
  Routine CloseMapView(GameMode showcaseDestination);
  void CloseMapViewForSimulator();
  void CloseMapViewForUpgrades();
  void CloseMapViewAndEquip();
  void CloseMapViewForMyGuns();
  void CloseMapViewForDealer();
  void CloseMapViewForDealerWithPackWeapons();
  Routine OpenMyGunsIn(float delay);  // seconds

  HAS_OPERATIONS(MapLaunch)

 private:
  void CloseAfterTutorial(GameMode showcaseDestination);
};
