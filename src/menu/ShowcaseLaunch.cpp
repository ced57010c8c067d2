#include "menu/ShowcaseLaunch.h"

#include "menu/Fades.h"
#include "menu/SimulatorLaunch.h"
#include "menu/TutorialLink.h"
#include "shell/AudioHandler.h"
#include "state/GameFlow.h"
#include "upgrades/SimpleUpgradesScreen.h"

void ShowcaseLaunch::LaunchShowcase() { Start(LaunchShowcase(GameMode::Menu)); }

Routine ShowcaseLaunch::LaunchShowcase(GameMode showcaseDestination) {
  KeepMusicPlaying();
  GameFlow::SetGameMode(GameMode::Menu);
  GameFlow::SHOWCASEMODE = ShowcaseMode::Lobby;
  NotBuilt("MenuInterface::LaunchShowcase");
  Menu<TutorialLink>()->tutorialHandler->CheckActivation();
  if (showcaseDestination != GameMode::Menu) {
    co_await NextFrame();
    co_await NextFrame();
  }
  if (showcaseDestination == GameMode::Simulator) Menu<SimulatorLaunch>()->LoadSimulator();
  if (showcaseDestination == GameMode::Upgrades) Menu<SimpleUpgradesScreen>()->LaunchModShowcase();
  co_await Menu<Fades>()->UncoverScreen();
}

void ShowcaseLaunch::KeepMusicPlaying() {
  const Ref<SoundSource> music = AudioHandler::BGMAudioSource;
  if (music && !music->IsPlaying()) AudioHandler::PlayBGM(AudioHandler::aBGMusic);
}
