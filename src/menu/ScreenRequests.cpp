/*
 * Picks the panel that fits the state of the game and brings it in through panelManager, which
 * must be set before the first request. OpenUIForScene goes by the game mode and, in the menu,
 * leaves the choice to OpenUIForShowcase, which goes by the showcase mode. The ways back from the
 * profile and the leaderboards clean up and end at the landing screen.
 */
#include "menu/ScreenRequests.h"

#include "engine/object/EnumeratorName.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "menu/Fades.h"
#include "menu/LandingScreen.h"
#include "menu/Ribbons.h"
#include "range_ui/RangeDisplay.h"
#include "shell/AudioHandler.h"
#include "shell/DebugOverlay.h"
#include "state/GameFlow.h"
#include "state/GlobalControl.h"

void ScreenRequests::RequestUI(std::string_view panelName) {
  DebugOverlay::DebugShow(
      fmt::format("UI Requested {}\n: Mode is {}", panelName, EnumeratorName(GameFlow::CURRENTGAMEMODE)));
  panelManager->BringIn(panelName);
}

void ScreenRequests::OpenUIForScene() {
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::Menu:
      // Several screens share the menu mode, so the showcase mode has to tell them apart.
      return OpenUIForShowcase();
    case GameMode::GunSelection:
      return panelManager->BringIn("GunSelectionUI");
    case GameMode::Simulator:
      return RequestUI("SimulatorUI");
    case GameMode::MapView:
      return panelManager->BringIn("MapViewUI");
    case GameMode::Upgrades:
      return RequestUI("SimpleUpgradesUI");
    case GameMode::Dealer:
      return panelManager->BringIn("DealerUI");
    default:
      return;
  }
}

void ScreenRequests::OpenUIForShowcase() {
  switch (GameFlow::SHOWCASEMODE) {
    case ShowcaseMode::Lobby:
      return panelManager->BringIn("MenuUI");
    case ShowcaseMode::Photo:
    case ShowcaseMode::Animated:
      return panelManager->BringIn("AltShowcaseUI");
    case ShowcaseMode::NoShowcase:
      // The landing screen needs both: its panel, and its own opening call after that.
      panelManager->BringIn("LandingUI");
      return Menu<LandingScreen>()->OpenLandingUI();
    case ShowcaseMode::Simulator:
      // No panel from here; the simulator's own is requested under its game mode in
      // OpenUIForScene.
      return;
  }
}

void ScreenRequests::OpenMenuUI() {
  RequestUI("MenuUI");
  ShowNewDelivery();
  Menu<LandingScreen>()->CheckVersionWeapons();
}

void ScreenRequests::ShowNewDelivery() {
  const auto& deliveries = TimegateController::present;
  // The answer is passed on both ways, so the icon also goes off once no unviewed weapon is left.
  deliveryIcon_myGuns->SetActive(deliveries->CheckForUnviewedItem(TypeOfItem::Weapon));
}

void ScreenRequests::ProfileBack() {
  AudioHandler::PlayUISound(AudioHandler::aUICancel);
  Destroy(Menu<Ribbons>()->currentSelectionRibbon);
  Menu<RangeDisplay>()->LockInputBehindRibbon(false);
  GameFlow::SetGameMode(GameMode::Menu);
  for (const char* const list : {"LeaderboardEventScrollPrefab(Clone)", "LeaderboardPackScrollPrefab(Clone)",
                                 "LeaderboardResultScrollPrefab(Clone)"}) {
    // This class holds no reference to these lists, so they are sought by name.
    Destroy(Find(list));
  }
  GameFlow::leaderBoardResultPack = 1;
  GameFlow::leaderBoardResultLadder = 0;
  Menu<LandingScreen>()->OpenLandingUI();
}

Routine ScreenRequests::LeaderboardBackWithFade() {
  // The screens change once the cover is complete. This routine doesn't lift the cover itself.
  co_await Menu<Fades>()->CoverScreen();
  ProfileBack();
}

void ScreenRequests::DestroyChallengeRibbon() { Destroy(Find("ChallengeScrollPrefab(Clone)")); }

OPERATIONS(ScreenRequests, ProfileBack, LeaderboardBackWithFade)
