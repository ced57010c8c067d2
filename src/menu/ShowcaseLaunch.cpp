/*
 * Brings up the showcase and, when the destination asks for it, goes on to the simulator's
 * upgrades or to the workshop. The entry call starts a routine and opens the landing screen; the
 * routine sets the game's modes, brings the scene and then takes the extra steps over several
 * frames. The methods share showcaseHandler: when it is null a showcase is made from its template,
 * otherwise the one it points to is turned on again.
 */
#include "menu/ShowcaseLaunch.h"

#include "catalogue/EventRules.h"
#include "device/AudioHandler.h"
#include "device/QualityHandler.h"
#include "economy/TimegateController.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "events/RequiredItem.h"
#include "menu/AroundShowcase.h"
#include "menu/LandingScreen.h"
#include "menu/Ribbons.h"
#include "menu/SimulatorLaunch.h"
#include "menu/SimulatorMenus.h"
#include "range/StageLink.h"
#include "screens/Fades.h"
#include "screens/FrameRateWatch.h"
#include "screens/ScreenRequests.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/guidance/TutorialLink.h"
#include "simulator/ModificationMenu.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"

void ShowcaseLaunch::LaunchShowcase(GameMode showcaseDestination) {
  Start(OpenShowcase(showcaseDestination));
  Menu<LandingScreen>()->OpenMenuUI();
}

Routine ShowcaseLaunch::OpenShowcase(GameMode showcaseDestination) {
  Menu<StageLink>()->ClearStage();
  AudioHandler::KeepMenuMusic();
  GameFlow::SetGameMode(GameMode::Menu);
  GameFlow::EnterShowcase(ShowcaseMode::Lobby);
  QualityHandler::GetInstance()->QualityCheck();
  BringShowcase();
  Menu<ScreenRequests>()->EnableUIListener(false);
  Menu<TutorialLink>()->tutorialHandler->CheckActivation();
  if (showcaseDestination == GameMode::Simulator || showcaseDestination == GameMode::Upgrades) {
    // A plain visit to the menu skips these two frames; the simulator and the workshop get them
    // between bringing the showcase and opening a screen on it.
    co_await NextFrame();
    co_await NextFrame();
  }
  if (showcaseDestination == GameMode::Simulator) co_await OfferAttachments();
  if (showcaseDestination == GameMode::Upgrades)
    co_await Menu<AroundShowcase>()->OpenWorkshop(RequiredItem::GetRequiredItem());
  // The workshop gets its fade-in even if the screen isn't covered. It is started, not awaited, so
  // the tutorial check below doesn't wait for it.
  if (Menu<Fades>()->GetFadedOut() || showcaseDestination == GameMode::Upgrades) Start(ShowcaseDelayFadein());
  if (Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded()) {
    Start(FrameRateWatch::MonitorFrameRate());
  }
}

void ShowcaseLaunch::BringShowcase() {
  if (showcaseHandler) return showcaseHandler->SetShowcaseSceneActive(true);
  const auto showcase = Instantiate(Resources::LoadTemplate("SimulatorHandler"));
  if (showcase) showcaseHandler = showcase->Get<ShowcaseHandler>();
}

// For an event that requires one.
Routine ShowcaseLaunch::OfferAttachments() {
  Menu<SimulatorLaunch>()->LoadSimulator();
  co_await NextFrame();
  // This call toggles: it opens the upgrades as long as Attach isn't the open mode already.
  Menu<SimulatorMenus>()->HandleSimInterface(ModMode::Attach);
  co_await NextFrame();
  ActiveEquipment::RequireItem(RequiredItem::GetRequiredItem());
  // The ribbon is spawned only once the weapon's manager is ready, so there may be none here.
  if (const auto ribbon = Menu<Ribbons>()->currentSelectionRibbon)
    ribbon->Get<ModificationMenu>()->HighlightRailButton();
}

Routine ShowcaseLaunch::ShowcaseDelayFadein() {
  co_await Menu<Fades>()->UncoverScreen();
  const auto& deliveries = TimegateController::present;
  // Deliveries are checked after the screen is uncovered, and a check that is running already
  // isn't started a second time.
  if (!deliveries->isRunning) deliveries->StartCheck();
}

// The name is taken by value because it is read after the wait, when a caller's temporary string
// would be gone.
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
      return Menu<LandingScreen>()->OpenMenuUI();
    case ShowcaseMode::Simulator:
    case ShowcaseMode::NoShowcase:
      return;
  }
}

void ShowcaseLaunch::CloseShowcase() {
  if (showcaseHandler) showcaseHandler->DestroyShowcaseHandler();
}
