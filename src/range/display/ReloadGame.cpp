/*
 * Sizes the sweet spot, moves the marker along the bar and, during the shooting tutorial, halts
 * the game for a lesson. SetReloadProgress drives it: it places the marker and may open the
 * lesson, whose popup leads to TutorialReloadTap. That method undoes what the lesson changed, then
 * hands the tap to RunButtons as an ordinary reload tap. flashes_ carries the flashing components
 * from one to the other.
 */
#include "range/display/ReloadGame.h"

#include "catalogue/WeaponConfig.h"
#include "engine/time/Time.h"
#include "profile/StorageManager.h"
#include "range/RangeState.h"
#include "range/controls/RunButtons.h"
#include "range/display/RangeDisplay.h"
#include "screens/guidance/TutorialPopups.h"
#include "screens/guidance/UIFocusOverlay.h"
#include "state/RangeRunState.h"
#include "state/TutorialFlags.h"

namespace {

constexpr float Narrowest = 0.2f, Widening = 0.45f;  // parts of the bar, for a reload twice as fast
constexpr float HalfGap = 0.01139105f;               // between two pieces of the bar

void SetWidth(const Ref<Button>& piece, float width) { piece->SetSize({width, piece->Size().y}); }

}  // namespace

void ReloadGame::ShowReloadGame(bool isShown) {
  const auto range = Range();
  if (range && range->run.rangeIsEnding) isShown = false;  // who loads single rounds may go on with it
  reloadGameGroup->SetActive(isShown);
  reloadSlider->Hide(!isShown);
  reloadGameBtn->Hide(!isShown);
}

float ReloadGame::GetReloadSweetSpot() const {
  // The clamp keeps the width from 0.2 to 0.65: a multiplier of 1 or less gives 0.2, 1.5 gives
  // 0.425, and 2 or more gives 0.65.
  return Clamp01(StorageManager::weaponConfig->reloadSpeedMultiplier - 1) * Widening + Narrowest;
}

Vector2 ReloadGame::SetupReloadGameSweetSpot() {
  const float bar = std::abs(reloadGameLeft->object->Position().x - reloadGameRight->object->Position().x);
  const float beside = 0.5f - GetReloadSweetSpot() / 2;  // the sweet spot lies in the middle
  const float side = bar * beside - HalfGap;
  SetWidth(reloadGameLeft, side);
  SetWidth(reloadGameRight, side);
  // The gaps come off the sides, so the middle keeps the sweet spot's exact share. For a spot of
  // 0.2, beside is 0.4, this piece gets 0.2 of the bar, and {0.4, 0.6} is returned.
  SetWidth(reloadGameMid, bar - 2 * side - 2 * HalfGap);
  return {beside, 1 - beside};
}

void ReloadGame::SetReloadProgress(float curProg) {
  using T = TutorialFlags;
  const bool isTaught = T::SHOOTTUTORIALON && !T::RELOADTUTSHOT && reloadGameGroup->IsActive();
  if (isTaught && curProg <= 0.5f) ShowReloadLesson();
  // 1 puts the marker at sweetStartPoint and 0 at sweetEndPoint, so it runs from start to end as
  // curProg falls.
  sweetPointObject->SetPosition(Lerp(sweetEndPoint->Position(), sweetStartPoint->Position(), curProg));
}

// The game stands still until the player taps, which counts as the second tap.
void ReloadGame::ShowReloadLesson() {
  RangeRunState::AllowAiming(false);
  TutorialFlags::Begin(&Taught::reloading);
  Time::scale = 0;
  Flash(reloadGameMid->object);
  Menu<TutorialPopups>()->ShowRangeTutorialPopup(
      "Tap the reload button again when you're in the sweet spot, to speed up the reload.",
      {.target = reloadGameGroup}, [] { Menu<ReloadGame>()->TutorialReloadTap(); });
  const auto button = Menu<RangeDisplay>()->reloadButton;
  Flash(button->object);
}

void ReloadGame::Flash(const Ref<SceneObject>& flashed) {
  flashes_.push_back(flashed->Add<AutoButtonFlash>());
}

void ReloadGame::TutorialReloadTap() {
  // The exchange leaves flashes_ empty, so a second call finds nothing to destroy again.
  for (const auto& flash : std::exchange(flashes_, {})) Destroy(flash);
  Time::scale = 1;
  RangeRunState::AllowAiming(true);
  UIFocusOverlay::EndPresent();
  Menu<RunButtons>()->OnScreenReloadTap();
}
