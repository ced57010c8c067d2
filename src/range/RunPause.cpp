/*
 * Halts a run and lets it go on. PauseMenu quiets the sound, forbids aiming and sets the time
 * scale to 0, and ResumeRange restores these; in the alley time runs on and a panel of its own
 * comes in. CanPause guards the way in, unless the menu is up already.
 */
#include "range/RunPause.h"

#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "range/RangeOptions.h"
#include "range/RangeState.h"
#include "range/controls/WeaponSway.h"
#include "range/display/SimpleRangePanel.h"
#include "screens/AmmoBox.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/popups/LargePopup.h"
#include "screens/popups/SpeechBubbles.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"

namespace {

GameMode Mode() { return GameFlow::CURRENTGAMEMODE; }

bool IsActive(const Ref<Component>& component) { return component && component->object->IsActive(); }

}  // namespace

bool RunPause::CanPause() const {
  const auto range = Range();
  return range && !range->run.rangeIsEnding && !Menu<Fades>()->GetFadedOut() &&
         !Menu<TabBar>()->IsTutorialPopupActive() && !Menu<LargePopup>()->IsGLPActive() &&
         !IsActive(Menu<SpeechBubbles>()->speechPopup);
}

void RunPause::PauseMenu() {
  const auto range = Range();
  const auto options = Menu<RangeOptions>();
  const bool isPaused = options->rangeOptionsMenu->IsActive();  // a lesson that came then waits below
  if (!isPaused && !CanPause()) return;
  // The flag is cleared as it is read, so the question about a restart comes once and the next
  // call goes on to the menu.
  if (std::exchange(options->optionsRequireSave, false))
    return options->OptionsConfirmRestart->SetActive(true);

  if (const auto button = Find("Button_PauseMenu")) Destroy(button->Get<HighlightButton>());  // now known
  if (!isPaused && Mode() != GameMode::ShootingAlley) {  // else it is quiet already
    AudioHandler::MenuPause();
    if (const auto radio = AudioHandler::UIAudioSource) radio->Stop();  // it would count on without the signs
  }
  // Shows what this run cost, which InitStartRange carries over from the payment.
  pauseRestart->SetText(AmmoBox::WithPrice("START AGAIN", range->run.roundsPaid));
  Menu<ScreenRequests>()->RequestUI("RangeUI-PauseMenu");
  RangeRunState::AllowAiming(false);
  if (Mode() == GameMode::ShootingAlley)
    return Menu<SimpleRangePanel>()->simpleRangeUI->BringIn();  // its time goes on
  if (Mode() == GameMode::MarksmanRange) WeaponSway::Sway(false);
  // Stands last because the alley has returned above: a scale of 0 there would stop the time that
  // is meant to go on.
  Time::scale = 0;
}

void RunPause::ResumeRange() {
  Time::scale = 1;
  RangeRunState::AllowAiming(true);
  Menu<ScreenRequests>()->RequestUI("RangeUI-Started");
  if (Mode() == GameMode::MarksmanRange) WeaponSway::Sway(true);
  if (Mode() == GameMode::ShootingAlley) Menu<SimpleRangePanel>()->simpleRangeUI->BringIn();
  // In pro mode the info stays hidden, as it was when the run began.
  if (!PlayerSettings::PRO_MODE_RANGE) Range()->ShowInfoGUI(true);
  AudioHandler::MenuResume();
}

OPERATIONS(RunPause, PauseMenu, ResumeRange)
