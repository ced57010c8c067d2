// The event map's opening, and the ways that lead out of it.
#pragma once

#include "engine/object/Array.h"
#include "engine/object/Row.h"
#include "state/MenuDriver.h"
#include "state/ScreenEnums.h"

struct Weapon;

class MapLaunch : public virtual MenuDriver {
  static inline Array<Row<Weapon>> packWeapons_;

 public:
  static inline const Array<Row<Weapon>>& PACKWEAPONS = packWeapons_;  // for the next visit to the dealer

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
  static Array<Row<Weapon>> TakePackWeapons() { return std::exchange(packWeapons_, nullptr); }

  HAS_OPERATIONS(MapLaunch)

 private:
  void CloseAfterTutorial(GameMode showcaseDestination);
};
