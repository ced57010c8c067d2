#include "menu/MapLaunch.h"

#include "engine/Log.h"

void MapLaunch::LaunchMapView() { NotBuilt("MenuInterface::LaunchMapView"); }

Routine MapLaunch::LaunchMapViewDelay() {
  NotBuilt("MenuInterface::LaunchMapViewDelay");
  co_return;
}

void MapLaunch::TutorialLaunchMap() { NotBuilt("MenuInterface::TutorialLaunchMap"); }

void MapLaunch::CloseMapView() { NotBuilt("MenuInterface::CloseMapView"); }

Routine MapLaunch::CloseMapView(GameMode showcaseDestination) {
  NotBuilt("MenuInterface::CloseMapView");
  co_return;
}

void MapLaunch::CloseMapViewForSimulator() { NotBuilt("MenuInterface::CloseMapViewForSimulator"); }

void MapLaunch::CloseMapViewForUpgrades() { NotBuilt("MenuInterface::CloseMapViewForUpgrades"); }

void MapLaunch::CloseMapViewAndEquip() { NotBuilt("MenuInterface::CloseMapViewAndEquip"); }

void MapLaunch::CloseMapViewForMyGuns() { NotBuilt("MenuInterface::CloseMapViewForMyGuns"); }

void MapLaunch::CloseMapViewForDealer() { NotBuilt("MenuInterface::CloseMapViewForDealer"); }

void MapLaunch::CloseMapViewForDealerWithPackWeapons() {
  NotBuilt("MenuInterface::CloseMapViewForDealerWithPackWeapons");
}

Routine MapLaunch::OpenMyGunsIn(float delay) {
  NotBuilt("MenuInterface::OpenMyGunsIn");
  co_return;
}
