#include "menu/ShowcaseLaunch.h"

#include "menu/MenuInterface.h"
#include "shell/AudioHandler.h"
#include "state/GlobalControl.h"

void ShowcaseLaunch::LaunchShowcase() { Start(LaunchShowcase(GameMode::Menu)); }

Routine ShowcaseLaunch::LaunchShowcase(GameMode showcaseDestination) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  KeepMusicPlaying();
  GlobalControl::SetGameMode(GameMode::Menu);
  GlobalControl::SHOWCASEMODE = ShowcaseMode::Lobby;
  NotBuilt("MenuInterface::LaunchShowcase");
  menu->tutorialHandler->CheckActivation();
  if (showcaseDestination != GameMode::Menu) {
    co_await NextFrame();
    co_await NextFrame();
  }
  if (showcaseDestination == GameMode::Simulator) menu->LoadSimulator();
  if (showcaseDestination == GameMode::Upgrades) menu->LaunchModShowcase();
  co_await menu->UncoverScreen();
}

void ShowcaseLaunch::KeepMusicPlaying() {
  const Ref<SoundSource> music = AudioHandler::BGMAudioSource;
  if (music && !music->IsPlaying()) AudioHandler::PlayBGM(AudioHandler::aBGMusic);
}
