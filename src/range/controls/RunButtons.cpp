/*
 * Passes taps on the run's buttons to the weapon, the display or the tilt calibration. Taps for
 * reloading and sights first ask whether the tutorial has come that far. The Answers questions add
 * the weapon's present state to that; the tap handlers don't ask them, and leave the state to the
 * weapon.
 */
#include "range/controls/RunButtons.h"

#include "engine/object/Operations.h"
#include "engine/time/Time.h"
#include "range/controls/TiltCalibration.h"
#include "range/display/RangeDisplay.h"
#include "range/weapon/Firing.h"
#include "range/weapon/Launchers.h"
#include "range/weapon/Reloading.h"
#include "range/weapon/Sighting.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/guidance/TutorialPopups.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/RangeRunState.h"
#include "state/TutorialFlags.h"

namespace {

// The lesson about the rounds comes before reloading and sights.
bool WaitsForReloadLesson() { return TutorialFlags::SHOOTTUTORIALON && !TutorialFlags::RELOADTUTSHOT; }

// Which asks for a tap on the button, and goes on with it.
Ref<TutorialPopupHandler> PresentReloadLesson() {
  const auto lesson = Menu<TutorialPopups>()->PresentPointerPopup();
  // A popup whose panel is already leaving no longer counts, so a tap during its departure goes
  // through the usual checks instead.
  return TutorialFlags::SHOOTTUTORIALON && lesson && !lesson->panel->IsLeaving() ? lesson : nullptr;
}

}  // namespace

bool RunButtons::IsReloadTaught() const {
  const bool isPractice =
      Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex < TutorialIndex::FirstEvent;
  // From FirstEvent on reloading is allowed whatever the lesson's flags say; before it, they
  // decide.
  return !isPractice || !WaitsForReloadLesson();
}

bool RunButtons::AreSightsTaught() const { return !WaitsForReloadLesson(); }

bool RunButtons::AnswersReload() const {
  if (PresentReloadLesson()) return true;
  const auto weapon = RangeGun<Reloading>();
  // Without a weapon the button still answers, provided that reloading is taught.
  return IsReloadTaught() && (!weapon || weapon->TakesTap());
}

bool RunButtons::AnswersSights() const {
  const auto weapon = RangeGun<Reloading>();
  return AreSightsTaught() && (!weapon || !weapon->isReloading);
}

void RunButtons::OnScreenReloadTap() {
  // The lesson takes the tap before the frame is checked or noted, and this call then leaves the
  // weapon alone.
  if (const auto lesson = PresentReloadLesson()) return lesson->ButtonPressed();
  if (reloadTapFrame_ == Time::frameCount || !IsReloadTaught()) return;
  // Noted only for a tap that is let through; one that the tutorial refuses doesn't use up the
  // frame.
  reloadTapFrame_ = Time::frameCount;
  RangeGun<Reloading>()->ReloadButtonTap();
}

void RunButtons::OnScreenSightTap() {
  if (!AreSightsTaught()) return;
  RangeGun<Sighting>()->Sight();
  DebugLog("Sight Getting hit");
}

void RunButtons::OnScreenZoomToggle() {
  // Without a scope nothing is cycled, and the empty text clears the label.
  Menu<RangeDisplay>()->SetZoomText(ActiveEquipment::ACTIVESCOPE ? RangeGun<Sighting>()->CycleZoomLevel()
                                                                 : "");
}

void RunButtons::OnScreenFireGrenade() {
  if (!RangeRunState::CONTROLSLOCK) RangeGun<Launchers>()->FireGrenade();
}

void RunButtons::RangeChangeFireMode() { RangeGun<Firing>()->ChangeFireMode(); }

void RunButtons::SniperRangeCalibrate() {
  if (GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange)
    return Range<TiltCalibration>()->SniperCalibrate();
  DebugLog("ERROR: Attempted to calibrate for sniper range when it's not the sniper range.");
}

OPERATIONS(RunButtons, OnScreenReloadTap, OnScreenSightTap, OnScreenZoomToggle, OnScreenFireGrenade,
           RangeChangeFireMode, SniperRangeCalibrate)
