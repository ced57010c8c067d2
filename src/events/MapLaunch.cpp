/*
 * Opens the event map behind a covered screen and leads out of it again. Most of the ways out run
 * the CloseMapView routine, which fades, takes the map down through LeaveMap and then launches the
 * showcase in the mode asked for. The ways to the dealer and to a required item hand over to other
 * classes instead. Pack weapons for the dealer wait in a static list until TakePackWeapons empties
 * it.
 */
#include "events/MapLaunch.h"

#include "catalogue/EventLoans.h"
#include "catalogue/EventRules.h"
#include "catalogue/RangePacks.h"
#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "events/AlleyNotices.h"
#include "events/AroundEvents.h"
#include "events/MapView.h"
#include "events/RequiredItem.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/Ways.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/guidance/TutorialPopups.h"
#include "screens/popups/MessagePopups.h"
#include "state/GameFlow.h"

void MapLaunch::LaunchMapView() {
  AudioHandler::PlayUISound(AudioHandler::aUINext);
  AudioHandler::KeepMenuMusic();
  Start(LaunchMapViewDelay());
}

Routine MapLaunch::LaunchMapViewDelay() {
  co_await Menu<Fades>()->CoverScreen();
  // From here to the uncovering the old screen is exchanged for the map, which the player doesn't
  // see.
  Menu<AroundEvents>()->CloseShowcase();
  Menu<ScreenRequests>()->EnableUIListener(true);
  GameFlow::SetGameMode(GameMode::MapView);
  Menu<ScreenRequests>()->RequestUI("MapViewUI");
  if (Menu<TutorialPopups>()->PresentPointerPopup())
    Menu<TutorialPopups>()->HideTutorialPopups();  // it has led here
  mapViewObject = Instantiate(Resources::LoadTemplate("UI-Prefabs/MapView/MapViewPrefab"));
  Menu<TutorialLink>()->tutorialHandler->CheckActivation();
  co_await Menu<Fades>()->UncoverScreen();
}

void MapLaunch::TutorialLaunchMap() {
  // The map reads the tutorial's state while it sets itself up, so the step has to end before the
  // launch.
  Menu<TutorialLink>()->tutorialHandler->EndTutorialEvent();
  LaunchMapView();
}

void MapLaunch::LeaveMap() {
  if (!mapViewObject) return;
  if (MapView::GetChallengeLadderState()) MapView::SetChallengeServerState(false);
  // A loan belongs to the map's event and must not last beyond the map.
  EventLoans::UseLoan(false);
  Destroy(mapViewObject);
}

void MapLaunch::CloseMapView() { Start(CloseMapView(GameMode::Menu)); }

Routine MapLaunch::CloseMapView(GameMode showcaseDestination) {
  Menu<Fades>()->FadeOut();
  Menu<AlleyNotices>()->CloseAlleyNotification();
  // FadeOut isn't awaited, so its length is waited for here; otherwise the map would vanish in
  // full view.
  co_await Seconds(Menu<Fades>()->GetFadeTime());
  LeaveMap();
  Menu<ScreenRequests>()->EnableUIListener(true);
  Menu<AroundEvents>()->LaunchShowcase(showcaseDestination);
}

void MapLaunch::CloseMapViewForSimulator() { CloseAfterTutorial(GameMode::Simulator); }
void MapLaunch::CloseMapViewForUpgrades() { CloseAfterTutorial(GameMode::Upgrades); }

void MapLaunch::CloseAfterTutorial(GameMode showcaseDestination) {
  // Until the tutorial has ended the map stays open and only a message appears.
  if (Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded()) {
    Start(CloseMapView(showcaseDestination));
  } else {
    Menu<MessagePopups>()->ShowGenericPopup("You need to finish the tutorial first!", "NOT YET");
  }
}

void MapLaunch::CloseMapViewAndEquip() { RequiredItem::EquipRequiredItem(); }

void MapLaunch::CloseMapViewForMyGuns() {
  CloseMapView();
  // Runs beside the closing, not after it. The delay gives the fade time to begin; without it the
  // wait in OpenMyGunsIn could find no fade yet and end at once.
  Start(OpenMyGunsIn(1.5f));
}

void MapLaunch::CloseMapViewForDealer() {
  Menu<AlleyNotices>()->CloseAlleyNotification();
  // No CloseMapView is started here, unlike on the way to the guns; the change of screen is left
  // to LaunchDealer.
  Menu<Ways>()->LaunchDealer();
}

void MapLaunch::CloseMapViewForDealerWithPackWeapons() {
  // Set before the launch, so that the list is ready when the dealer asks for it.
  packWeapons_ = RangePacks::GetPackWeapons();
  CloseMapViewForDealer();
}

Routine MapLaunch::OpenMyGunsIn(float delay) {
  Log::Info(" OPening My Guns");
  co_await Seconds(delay);
  co_await Until([] { return !Menu<Fades>()->GetFadedOut(); });
  Menu<AroundEvents>()->OfferWeapons();
}

OPERATIONS(MapLaunch, LaunchMapView, TutorialLaunchMap, CloseMapViewForSimulator, CloseMapViewForUpgrades,
           CloseMapViewAndEquip, CloseMapViewForMyGuns, CloseMapViewForDealer,
           CloseMapViewForDealerWithPackWeapons)
