/*
 * Opens the map from the menu and takes the player from it to the menu, the simulator, the
 * upgrades, the guns or the dealer. LaunchMapViewDelay and CloseMapView are routines that hide the
 * screen first and change the scene and the game mode behind the cover. They share mapViewObject,
 * which the first creates and LeaveMap destroys. Both reach the other families through
 * selfReference, so the driver must be awake before they start.
 */
#include "menu/MapLaunch.h"

#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "menu/MenuInterface.h"
#include "range_catalogue/LoanedWeapon.h"
#include "range_catalogue/PackHandler.h"
#include "range_modes/MapView.h"
#include "shell/AudioHandler.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"

void MapLaunch::LaunchMapView() {
  AudioHandler::PlayUISound(AudioHandler::aUINext);
  MenuInterface::selfReference->KeepMusicPlaying();
  Start(LaunchMapViewDelay());
}

Routine MapLaunch::LaunchMapViewDelay() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  // What follows waits for the cover, so the player doesn't see the landing screen close and the
  // map being built.
  co_await menu->CoverScreen();
  menu->CloseLandingUI();
  // The handler may be absent, as when no showcase is open, and then there is nothing to take
  // down.
  if (menu->showcaseHandler) menu->showcaseHandler->DestroyShowcaseHandler();
  menu->EnableUIListener(true);
  GameFlow::SetGameMode(GameMode::MapView);
  menu->RequestUI("MapViewUI");
  if (menu->PresentPointerPopup()) menu->HideTutorialPopups();  // it has led here
  mapViewObject = Instantiate(Resources::LoadTemplate("UI-Prefabs/MapView/MapViewPrefab"));
  // Runs once the mode is MapView and the map exists, so the tutorial is checked against the new
  // screen.
  menu->tutorialHandler->CheckActivation();
  co_await menu->UncoverScreen();
}

void MapLaunch::TutorialLaunchMap() {
  // The tutorial event that led here is ended before the launch, whose routine checks for the next
  // one.
  MenuInterface::selfReference->tutorialHandler->EndTutorialEvent();
  LaunchMapView();
}

// Resets what belongs to a visit to the map: the challenge state, if it is set, and the use of a
// loaned weapon. Without a map object it returns early and leaves both as they are.
void MapLaunch::LeaveMap() {
  if (!mapViewObject) return;
  if (MapView::GetChallengeLadderState()) MapView::SetChallengeServerState(false);
  LoanedWeapon::isUsingLoanedWeapon = false;
  Destroy(mapViewObject);
}

void MapLaunch::CloseMapView() { Start(CloseMapView(GameMode::Menu)); }

Routine MapLaunch::CloseMapView(GameMode showcaseDestination) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  menu->FadeOut();
  menu->CloseAlleyNotification();
  // LeaveMap must wait for the fade's full length, or the map would vanish in view.
  co_await Seconds(menu->GetFadeTime());
  LeaveMap();
  menu->EnableUIListener(true);
  // Started and not awaited, so OpenMenuUI runs without waiting for the showcase to finish.
  Start(menu->LaunchShowcase(showcaseDestination));
  menu->OpenMenuUI();
}

void MapLaunch::CloseMapViewForSimulator() { CloseAfterTutorial(GameMode::Simulator); }
void MapLaunch::CloseMapViewForUpgrades() { CloseAfterTutorial(GameMode::Upgrades); }

// Lets the player leave only when the tutorial has ended; otherwise the map stays open and a popup
// says why.
void MapLaunch::CloseAfterTutorial(GameMode showcaseDestination) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  if (menu->tutorialHandler->IsTutorialEnded()) {
    Start(CloseMapView(showcaseDestination));
  } else {
    menu->ShowGenericPopup("You need to finish the tutorial first!", "NOT YET");
  }
}

void MapLaunch::CloseMapViewAndEquip() { MapView::EquipRequiredItem(); }

void MapLaunch::CloseMapViewForMyGuns() {
  CloseMapView();
  // The 1.5 seconds run from this call, beside the closing routine, and not from its end. If the
  // fade takes 0.5 seconds, the ribbon is switched about one second after the map has gone.
  Start(OpenMyGunsIn(1.5f));
}

// Doesn't go through CloseMapView, so neither its fade nor LeaveMap is started from here.
void MapLaunch::CloseMapViewForDealer() {
  MenuInterface::selfReference->CloseAlleyNotification();
  MenuInterface::selfReference->LaunchDealer();
}

void MapLaunch::CloseMapViewForDealerWithPackWeapons() {
  // Set before the dealer is launched, so that the pack's weapons are in place by then.
  ActiveEquipment::PACKWEAPONS = PackHandler::GetPackWeapons();
  CloseMapViewForDealer();
}

Routine MapLaunch::OpenMyGunsIn(float delay) {
  Log::Info(" OPening My Guns");
  co_await Seconds(delay);
  MenuInterface::selfReference->ToggleWeaponRibbon(false);
}

OPERATIONS(MapLaunch, LaunchMapView, TutorialLaunchMap, CloseMapViewForSimulator, CloseMapViewForUpgrades,
           CloseMapViewAndEquip, CloseMapViewForMyGuns, CloseMapViewForDealer,
           CloseMapViewForDealerWithPackWeapons)
