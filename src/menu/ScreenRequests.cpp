#include "menu/ScreenRequests.h"

#include "engine/Log.h"

void ScreenRequests::RequestUI(std::string_view panelName) { NotBuilt("MenuInterface::RequestUI"); }

void ScreenRequests::OpenUIForScene() { NotBuilt("MenuInterface::OpenUIForScene"); }

void ScreenRequests::OpenMenuUI() { NotBuilt("MenuInterface::OpenMenuUI"); }

void ScreenRequests::ProfileBack() { NotBuilt("MenuInterface::ProfileBack"); }

Routine ScreenRequests::LeaderboardBackWithFade() {
  NotBuilt("MenuInterface::LeaderboardBackWithFade");
  co_return;
}

void ScreenRequests::DestroyChallengeRibbon() { NotBuilt("MenuInterface::DestroyChallengeRibbon"); }
