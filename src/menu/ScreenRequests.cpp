#include "menu/ScreenRequests.h"

#include "engine/object/EnumeratorName.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "menu/Fades.h"
#include "menu/LandingScreen.h"
#include "menu/Ribbons.h"
#include "range_ui/RangeDisplay.h"
#include "shell/AudioHandler.h"
#include "state/GlobalControl.h"

void ScreenRequests::RequestUI(std::string_view panelName) {
  GlobalControl::DebugShow(fmt::format("UI Requested {}\n: Mode is {}", panelName,
                                       EnumeratorName(GlobalControl::CURRENTGAMEMODE)));
  panelManager->BringIn(panelName);
}

void ScreenRequests::OpenUIForScene() {
  switch (GlobalControl::CURRENTGAMEMODE) {
    case GameMode::Menu:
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
  switch (GlobalControl::SHOWCASEMODE) {
    case ShowcaseMode::Lobby:
      return panelManager->BringIn("MenuUI");
    case ShowcaseMode::Photo:
    case ShowcaseMode::Animated:
      return panelManager->BringIn("AltShowcaseUI");
    case ShowcaseMode::NoShowcase:
      panelManager->BringIn("LandingUI");
      return Menu<LandingScreen>()->OpenLandingUI();
    case ShowcaseMode::Simulator:
      return;
  }
}

void ScreenRequests::OpenMenuUI() {
  RequestUI("MenuUI");
  ShowNewDelivery();
  Menu<LandingScreen>()->CheckVersionWeapons();
}

void ScreenRequests::ShowNewDelivery() {
  const auto& deliveries = GlobalControl::SELFREFERENCE->timeGateController;
  deliveryIcon_myGuns->SetActive(deliveries->CheckForUnviewedItem(TypeOfItem::Weapon));
}

void ScreenRequests::ProfileBack() {
  AudioHandler::PlayUISound(AudioHandler::aUICancel);
  Destroy(Menu<Ribbons>()->currentSelectionRibbon);
  Menu<RangeDisplay>()->LockInputBehindRibbon(false);
  GlobalControl::SetGameMode(GameMode::Menu);
  for (const char* const list : {"LeaderboardEventScrollPrefab(Clone)", "LeaderboardPackScrollPrefab(Clone)",
                                 "LeaderboardResultScrollPrefab(Clone)"}) {
    Destroy(Find(list));
  }
  GlobalControl::leaderBoardResultPack = 1;
  GlobalControl::leaderBoardResultLadder = 0;
  Menu<LandingScreen>()->OpenLandingUI();
}

Routine ScreenRequests::LeaderboardBackWithFade() {
  co_await Menu<Fades>()->CoverScreen();
  ProfileBack();
}

void ScreenRequests::DestroyChallengeRibbon() { Destroy(Find("ChallengeScrollPrefab(Clone)")); }

OPERATIONS(ScreenRequests, ProfileBack, LeaderboardBackWithFade)
