#include "menu/LandingScreen.h"

#include "engine/Log.h"

void LandingScreen::RemoveLeaderBoardBtn() { NotBuilt("MenuInterface::RemoveLeaderBoardBtn"); }

void LandingScreen::OpenLandingUI() { NotBuilt("MenuInterface::OpenLandingUI"); }

Routine LandingScreen::OpenLandingUIFade() {
  NotBuilt("MenuInterface::OpenLandingUIFade");
  co_return;
}

Routine LandingScreen::PreLoginTabBarYield() {
  NotBuilt("MenuInterface::PreLoginTabBarYield");
  co_return;
}

Routine LandingScreen::DisplayPatchNotes() {
  NotBuilt("MenuInterface::DisplayPatchNotes");
  co_return;
}

void LandingScreen::LandingNext() { NotBuilt("MenuInterface::LandingNext"); }

Routine LandingScreen::LandingNextDelays() {
  NotBuilt("MenuInterface::LandingNextDelays");
  co_return;
}

Routine LandingScreen::ShowcaseDelay() {
  NotBuilt("MenuInterface::ShowcaseDelay");
  co_return;
}

void LandingScreen::LandingOptions() { NotBuilt("MenuInterface::LandingOptions"); }

void LandingScreen::LandingAchievements() { NotBuilt("MenuInterface::LandingAchievements"); }

void LandingScreen::LandingStats() { NotBuilt("MenuInterface::LandingStats"); }

Routine LandingScreen::LandingStatsDelay() {
  NotBuilt("MenuInterface::LandingStatsDelay");
  co_return;
}

void LandingScreen::CheckVersionWeapons() { NotBuilt("MenuInterface::CheckVersionWeapons"); }

void LandingScreen::GetUserData() { NotBuilt("MenuInterface::GetUserData"); }
