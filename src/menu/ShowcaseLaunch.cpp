#include "menu/ShowcaseLaunch.h"

#include "menu/MenuInterface.h"
#include "state/GlobalControl.h"

void ShowcaseLaunch::LaunchShowcase() { Start(LaunchShowcase(GameMode::Menu)); }

Routine ShowcaseLaunch::LaunchShowcase(GameMode showcaseDestination) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  GlobalControl::SetGameMode(GameMode::Menu);
  GlobalControl::SHOWCASEMODE = ShowcaseMode::Lobby;
  NotBuilt("MenuInterface::LaunchShowcase");
  menu->tutorialHandler->CheckActivation();
  if (showcaseDestination == GameMode::Simulator) menu->LoadSimulator();
  if (showcaseDestination == GameMode::Upgrades) menu->LaunchModShowcase();
  co_await Seconds(menu->GetLoadFadeTime());
  if (menu->GetFadedOut()) menu->FadeIn();
}
