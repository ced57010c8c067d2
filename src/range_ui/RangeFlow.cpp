/*
 * Carries a run through payment, start, pause, restart and exit. The start is a routine kept in
 * starting_, which restarting and leaving stop before anything else, so that it cannot act on a
 * run that is gone. Pausing sets Time::scale to 0 outside the alley, and each way out of a pause
 * sets it back to 1. Restarting waits for a covered screen before it changes what the player sees;
 * leaving does so if asked.
 */
#include "range_ui/RangeFlow.h"

#include "economy/OfferManager.h"
#include "engine/object/Flag.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "menu/MenuInterface.h"
#include "profile/Player.h"
#include "range/RunLifecycle.h"
#include "range_catalogue/Ladder.h"
#include "range_controls/WeaponSway.h"
#include "range_modes/MapView.h"
#include "range_ui/RunDisplay.h"
#include "shell/AudioHandler.h"
#include "shell/DebugOverlay.h"
#include "shell/HighlightButton.h"
#include "state/GameFlow.h"
#include "state/GlobalControl.h"
#include "state/InterfaceFlags.h"
#include "state/PlayerSettings.h"
#include "state/TutorialFlags.h"

namespace {

GameMode Mode() { return GameFlow::CURRENTGAMEMODE; }

// A popup that does not exist counts as closed.
bool IsActive(const Ref<Component>& component) { return component && component->object->IsActive(); }

}  // namespace

// ---- Start

void RangeFlow::StartRange() {
  // Once payment has begun, a further press must not stop the routine halfway and charge again.
  if (GameFlow::isLoading || isPaying_) return;
  starting_.Stop();
  starting_ = Start(StartRangeDelay());
}

Routine RangeFlow::StartRangeDelay() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  const int price = TutorialFlags::AIMINGTUTORIALON ? 0 : MapView::GetAmmoRequirement();
  // Checked before the lock and the payment, so a player who is short gets a warning and loses
  // nothing.
  if (Player::AmmunitionTokens() < price) {
    menu->ShowAmmoBoxWarning();
    co_return;
  }
  Flag lock(startingRangeLock);
  menu->RequestUI("EmptyUI");
  // The run begins only when the tokens are gone and saved. A price of 3 takes 1.6 seconds: three
  // times 0.2, and 1 more.
  co_await PayForRange(price);
  menu->LinkSceneHandler();
  menu->SceneHandler->StartRange();
  GlobalControl::GetInstance()->timeGateController->CancelCheck();
  co_await Seconds(4);
}

Routine RangeFlow::PayForRange(int price) {
  Flag paying(isPaying_);
  for (int token = 0; token < price; ++token) {
    Menu<AmmoBox>()->RemoveAmmoBoxCount();
    co_await Seconds(0.2f);
  }
  // One save after the last token covers them all; a free run needs none.
  if (price > 0) Player::Save();
  co_await Seconds(1);
}

void RangeFlow::ResumeStartRange() {
  Menu<RangeDisplay>()->ShowRangeGrenadeButton(false);
  Range<RunLifecycle>()->RangeCountDown(true);
}

// ---- Pause

void RangeFlow::PauseMenu() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  const auto range = Range();
  const bool isExplaining =
      menu->IsTutorialPopupActive() || menu->IsGLPActive() || IsActive(menu->speechPopup);
  const bool isPaused = menu->rangeOptionsMenu->IsActive();  // a lesson that came then waits below
  // An open lesson keeps the pause menu away, unless the run is paused already; then this call may
  // still bring the menu back from its options.
  if (!range || range->run.rangeIsEnding || (isExplaining && !isPaused)) return;
  // Reading the flag also clears it, so the question comes once and the next call reaches the
  // pause menu.
  if (std::exchange(menu->optionsRequireSave, false)) return menu->OptionsConfirmRestart->SetActive(true);

  if (const auto button = Find("Button_PauseMenu")) Destroy(button->Get<HighlightButton>());  // now known
  if (!menu->rangeOptionsMenu->IsActive()) AudioHandler::MenuPause();  // else it is quiet already
  menu->RequestUI("RangeUI-PauseMenu");
  RunLifecycle::SetControlState(false);
  if (Mode() == GameMode::ShootingAlley) return menu->simpleRangeUI->BringIn();  // its time goes on
  // The drift is stopped here, and ResumeRange starts it again.
  if (Mode() == GameMode::MarksmanRange) WeaponSway::Sway(false);
  Time::scale = 0;
}

void RangeFlow::ResumeRange() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  Time::scale = 1;
  RunLifecycle::SetControlState(true);
  menu->RequestUI("RangeUI-Started");
  if (Mode() == GameMode::MarksmanRange) WeaponSway::Sway(true);
  if (Mode() == GameMode::ShootingAlley) menu->simpleRangeUI->BringIn();
  if (!PlayerSettings::PRO_MODE_RANGE) Range<RunDisplay>()->ShowInfoGUI(true);
  AudioHandler::MenuResume();
}

// ---- Once more

void RangeFlow::RestartRange() {
  Menu<ResultsScreen>()->SkipResultScreen();
  // Validate comes before ladderCompleted is read. A completed ladder goes to its own ending
  // instead of another run.
  OfferManager::Validate();
  if (!OfferManager::ladderCompleted) {
    Start(RestartRangeDelay(false));
    return;
  }
  DebugOverlay::DebugShow(" Calling LadderCompleted now");
  const Row<Ladder> ladder = GameFlow::CURRENTACTIVELADDER;
  Menu<AfterResults>()->LadderCompleted(ladder->ladderPack, ladder->ladderNumber);
}

void RangeFlow::EarlyRestartRange() { Start(RestartRangeDelay(true)); }

// Reached from the results with false, or from a run still going with true; only the latter has a
// run to end.
Routine RangeFlow::RestartRangeDelay(bool earlyRangeRestart) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  starting_.Stop();
  completedEvent = false;
  // The time scale may be 0 here, so covering the screen must not depend on scaled time.
  co_await menu->CoverScreen();  // until then a paused run stands still
  Time::scale = 1;
  co_await NextFrame();
  menu->TabBarShowBack();
  if (earlyRangeRestart) Range<RunLifecycle>()->EndRunEarly(true);
  menu->LoadRange(GameFlow::CURRENTACTIVEEVENT);  // which uncovers the screen
}

// ---- Leaving

void RangeFlow::ExitToGuns(bool endRunEarly, bool fadeOut) { Start(ExitToGunsDelay(endRunEarly, fadeOut)); }

// Without fadeOut nothing waits before the map or the showcase is chosen. A missing range is
// passed over, so this also works when none is loaded.
Routine RangeFlow::ExitToGunsDelay(bool endRunEarly, bool fadeOut) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  starting_.Stop();
  if (fadeOut) {
    co_await menu->CoverScreen();  // until then a paused run stands still
    co_await NextFrame();
  }
  menu->DestroyRibbon();
  const auto range = Range<RunLifecycle>();
  if (range && endRunEarly) range->EndRunEarly();
  // Time starts again only after the run was ended, so a paused run does not move on in between.
  Time::scale = 1;
  menu->OpenTabBar();
  if (Mode() == GameMode::ShootingAlley) menu->simpleRangeUI->Dismiss();
  AudioHandler::RestoreMenuMusic();
  // The showcase needs its flag and also a completed event or an accepted challenge; otherwise the
  // map opens.
  if (InterfaceFlags::RANGETOSHOWCASE && (completedEvent || TutorialFlags::CHALLENGETUTORIALACCEPTED)) {
    co_return co_await RangeExitFading();
  }
  menu->LaunchMapView();
  menu->EnableUIListener(true);
}

Routine RangeFlow::RangeExitFading() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  // Cleared so that a later exit does not count this event again.
  completedEvent = false;
  co_await menu->CoverScreen();
  GameFlow::SetGameMode(GameMode::Menu);
  menu->LaunchShowcase();
  menu->OpenMenuUI();
}

void RangeFlow::EndTutRange() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  menu->DestroyRibbon();
  // The scene's handler runs the routine itself, so its removal does not hang on this object.
  if (menu->SceneHandler) menu->SceneHandler->Start(menu->SceneHandler->DestroyScene());
  Time::scale = 1;
  menu->OpenTabBar();
  // The two flags are tested separately, before EndTutorialEvent; with both set, the map and then
  // the dealer are launched.
  if (TutorialFlags::FIRSTPAIDRANGETUT) menu->LaunchMapView();
  if (TutorialFlags::SHOOTTUTORIALON) menu->LaunchDealer();
  menu->tutorialHandler->EndTutorialEvent();
}

OPERATIONS(RangeFlow, StartRange, ResumeStartRange, PauseMenu, ResumeRange, RestartRange, EarlyRestartRange,
           ExitToGuns)
