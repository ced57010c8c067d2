#include "menu/ShowcaseLaunch.h"

#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "menu/MenuInterface.h"
#include "range_modes/MapView.h"
#include "shell/AudioHandler.h"
#include "shell/HighlightButton.h"
#include "shell/LoadingScreen.h"
#include "shell/QualityHandler.h"
#include "state/ActiveEquipment.h"
#include "state/GlobalControl.h"
#include "tutorials/Guidance.h"
#include "upgrades/UpgradeModeManager.h"

void ShowcaseLaunch::LaunchShowcase() { Start(LaunchShowcase(GameMode::Menu)); }

Routine ShowcaseLaunch::LaunchShowcase(GameMode showcaseDestination) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  if (menu->SceneHandler) menu->SceneHandler->Start(menu->SceneHandler->DestroyScene());
  KeepMusicPlaying();
  GameFlow::SetGameMode(GameMode::Menu);
  GameFlow::SHOWCASEMODE = ShowcaseMode::Lobby;
  QualityHandler::GetInstance()->QualityCheck();
  BringShowcase();
  menu->EnableUIListener(false);
  menu->tutorialHandler->CheckActivation();
  if (showcaseDestination == GameMode::Simulator || showcaseDestination == GameMode::Upgrades) {
    co_await NextFrame();
    co_await NextFrame();
  }
  if (showcaseDestination == GameMode::Simulator) co_await OfferAttachments();
  if (showcaseDestination == GameMode::Upgrades) co_await menu->OpenWorkshop(MapView::GetRequiredItem());
  if (menu->GetFadedOut() || showcaseDestination == GameMode::Upgrades) Start(ShowcaseDelayFadein());
  if (menu->tutorialHandler->IsTutorialEnded()) {
    GlobalControl::SELFREFERENCE->Start(LoadingScreen::MonitorFrameRate());
  }
}

void ShowcaseLaunch::BringShowcase() {
  if (showcaseHandler) return showcaseHandler->SetShowcaseSceneActive(true);
  const auto showcase = Instantiate(Resources::LoadTemplate("SimulatorHandler"));
  if (showcase) showcaseHandler = showcase->Get<ShowcaseHandler>();
}

// For an event that requires one.
Routine ShowcaseLaunch::OfferAttachments() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  menu->LoadSimulator();
  co_await NextFrame();
  menu->HandleSimInterface(ModMode::Attach);
  co_await NextFrame();
  ActiveEquipment::SIMFOLLOWUPPURCHASE = MapView::GetRequiredItem();
  if (const auto ribbon = menu->currentSelectionRibbon)
    ribbon->Get<UpgradeModeManager>()->HighlightRailButton();
}

Routine ShowcaseLaunch::ShowcaseDelayFadein() {
  co_await Menu<Fades>()->UncoverScreen();
  if (contTutAfterShowFadeA) {
    co_await Seconds(0.5f);  // in which the buttons come to their places
    contTutAfterShowFadeA = false;
    if (Guidance::IsAtShowcase()) Guidance::PointAtWorkshop("Tap upgrades to upgrade your weapon.");
  }
  const auto& deliveries = TimegateController::present;
  if (!deliveries->isRunning) deliveries->StartCheck();
}

Routine ShowcaseLaunch::ShowcaseHighlightButtonFix(std::string objectName) {
  const ShowcaseMode mode = GameFlow::SHOWCASEMODE;
  const bool isAway = mode == ShowcaseMode::Photo || mode == ShowcaseMode::Animated;
  if (GameFlow::CURRENTGAMEMODE != GameMode::Menu || !showcaseHandler || !isAway) co_return;
  showcaseHandler->ChangeShowcaseMode(ShowcaseMode::Lobby);
  co_await Seconds(0.2f);
  HighlightButton::PutOn(Find(objectName));
}

void ShowcaseLaunch::RequestShowcaseUI() {
  switch (GameFlow::SHOWCASEMODE) {
    case ShowcaseMode::Photo:
    case ShowcaseMode::Animated:
      return Menu<ScreenRequests>()->RequestUI("AltShowcaseUI");
    case ShowcaseMode::Lobby:
      return Menu<ScreenRequests>()->OpenMenuUI();
    case ShowcaseMode::Simulator:
    case ShowcaseMode::NoShowcase:
      return;
  }
}

void ShowcaseLaunch::KeepMusicPlaying() {
  const Ref<SoundSource> music = AudioHandler::BGMAudioSource;
  if (music && !music->IsPlaying()) AudioHandler::PlayBGM(AudioHandler::aBGMusic);
}
