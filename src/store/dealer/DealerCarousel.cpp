/*
 * Moves the focus along the row of cases, turns the camera to the new one and plays the lids. A
 * move first changes activeIndex, then lets the old case close while the camera turns, and ends in
 * Arrive, which tidies up the neighbours and schedules the opening. The routines overlap, so they
 * talk through shared state: the input lock and isTransitioning keep turns apart, while isMoving
 * and isOpen on each case keep its lid from being opened and closed at once.
 */
#include "store/dealer/DealerCarousel.h"

#include <algorithm>

#include "device/AudioHandler.h"
#include "engine/object/Flag.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "store/DealerScreen.h"
#include "store/dealer/DealerCases.h"
#include "store/dealer/DealerSales.h"
#include "store/dealer/DealerView.h"

namespace {

constexpr float OpensAfter = 0.3f;  // seconds in focus
// Invoke and CancelInvokes take the routine by this name, so it has to stay the same as the
// method's and its entry in OPERATIONS below.
constexpr const char* Opening = "OpenCaseInFocus";

// Closed, whatever it did when it was last seen.
void ResetAnimation(const WeaponCase& shown) {
  for (const auto& model : {shown.model, shown.reflection}) {
    // There is no reflection where the render quality does without them.
    if (!model) continue;
    model->Stop();
    model->Sample("latch", 0);
  }
}

}  // namespace

// ---- From case to case

void DealerCarousel::Step(int way) {
  const int next = activeIndex + way;
  // The lock also holds during a turn, so a second step can't start before the first has arrived.
  if (inputManager->GetInputLocked() || next < 0 || next >= CaseCount()) return;
  const auto left = CaseInFocus();
  activeIndex = next;
  Start(RotateToNextCase(left));
}

Routine DealerCarousel::RotateToNextCase(Shared<WeaponCase> left) {
  CancelInvokes(Opening);
  // The index is already the new one, so the case beyond it is switched on before the camera can
  // see it.
  ShowCases(activeIndex - 1, activeIndex + 1);
  Start(CloseCase(left));
  co_await RotateToActiveCase();
  Arrive();
}

// Over a long way nothing is seen in between.
Routine DealerCarousel::GoToWeapon(Row<Weapon> weaponToFind) {
  constexpr int Far = 8;
  const auto found = std::ranges::find_if(
      weaponCases, [&](const Shared<WeaponCase>& each) { return each->weapon == weaponToFind; });
  const int target = static_cast<int>(found - weaponCases.begin()), from = activeIndex;
  if (found == weaponCases.end() || isTransitioning || target == from) co_return;
  CancelInvokes(Opening);
  Start(CloseCase(CaseInFocus()));
  activeIndex = target;
  // From case 1 to case 9 the camera jumps; from 1 to 8 it turns, with all the cases between them
  // switched on.
  if (std::abs(target - from) >= Far) co_return ShowCaseInFocus();
  ShowCases(std::min(from, target), std::max(from, target));
  co_await RotateToActiveCase();
  Arrive();
}

Routine DealerCarousel::RotateToActiveCase() {
  constexpr int MostSteps = 30;
  constexpr float Near = 0.1f;  // degrees
  const Flag transition(isTransitioning);
  inputManager->LockInput(true);
  ShowArrows();
  const Quaternion destination = FromAngles({0, CaseInFocus()->angle, 0});
  const auto closeUp = As<DealerView>();
  const float view = closeUp->GetNewFOV(), pitch = closeUp->Pitch();
  float part = 0;
  for (int i = 0; i < MostSteps && AngleBetween(cameraPivot->LocalRotation(), destination) > Near; ++i) {
    // The part grows by the frame time and is taken of what is left of the turn, so the camera
    // starts gently: at 0.02 seconds a frame it is 0.02, then 0.04, then 0.06. The loop may end by
    // its step count, which is why the exact values are set after it.
    part += Time::frame;
    cameraPivot->SetLocalRotation(Slerp(cameraPivot->LocalRotation(), destination, part));
    dealerCamera->fieldOfView = Lerp(dealerCamera->fieldOfView, view, 3 * part);
    if (isFullscreen) closeUp->LevelTilt(pitch, 3 * part);
    co_await NextFrame();
  }
  cameraPivot->SetLocalRotation(destination);
  dealerCamera->fieldOfView = view;
  inputManager->LockInput(false);
}

void DealerCarousel::ShowCaseInFocus() {
  cameraPivot->SetLocalAngles({0, CaseInFocus()->angle, 0});
  dealerCamera->fieldOfView = As<DealerView>()->GetNewFOV();
  Arrive();
}

void DealerCarousel::Arrive() {
  ShowCases(activeIndex - 1, activeIndex + 1);
  TurnOffOthers();
  ShowArrows();
  // A finger that is still down must cover the full distance again; otherwise its old start would
  // trigger the next step as soon as the input is unlocked.
  inputManager->RecacheHitPoint();
  CancelInvokes(Opening);
  Invoke(Opening, OpensAfter);
  As<DealerSales>()->UpdateUI();
}

// ---- What can be seen

void DealerCarousel::ShowCases(int from, int to) const {
  for (int i = std::max(from, 0); i <= std::min(to, CaseCount() - 1); ++i) {
    const WeaponCase& shown = *weaponCases[static_cast<size_t>(i)];
    // A case in sight may be in the middle of a clip, and resetting it would make its lid jump.
    if (shown.node->IsSwitchedOn()) continue;
    shown.node->SetActive(true);
    ResetAnimation(shown);
  }
}

void DealerCarousel::TurnOffOthers() const {
  for (int i = 0; i < CaseCount(); ++i) {
    if (std::abs(i - activeIndex) > 1) weaponCases[static_cast<size_t>(i)]->node->SetActive(false);
  }
}

void DealerCarousel::ShowArrows() const {
  const auto screen = Menu<DealerScreen>();
  screen->dealerArrowLeft->object->SetActive(activeIndex > 0);
  screen->dealerArrowRight->object->SetActive(activeIndex + 1 < CaseCount());
}

// ---- Lids

Routine DealerCarousel::Play(Shared<WeaponCase> played, std::string clip) {
  for (const auto& model : {played->reflection, played->model}) {
    // Only the model itself has its latch played; the mirrored one joins in for the lid.
    if (!model || (clip == "latch" && model == played->reflection)) continue;
    model->Rewind(clip);
    model->Play(clip);
  }
  // One that is out of sight stands still.
  while (played->model && played->model->object->IsActive() && played->model->IsPlaying(clip)) {
    co_await NextFrame();
  }
}

Routine DealerCarousel::OpenCaseInFocus() {
  const auto opened = CaseInFocus();
  while (opened->isMoving) co_await NextFrame();
  // All this may have changed during the wait: the player may have gone on, or the cases may have
  // been replaced.
  if (opened->isOpen || !opened->node || opened != CaseInFocus() || isTransitioning) co_return;
  {
    const Flag moving(opened->isMoving);
    if (!opened->foam) As<DealerCases>()->LoadWeaponMesh(*opened);
    co_await Play(opened, "latch");
    if (!opened->node) co_return;  // other cases stand here now
    AudioHandler::PlayUISound(AudioHandler::aUIOpenCase);
    co_await Play(opened, "open");
    if (!opened->node) co_return;
  }
  opened->isOpen = true;
  // CloseCase did nothing if the player left while the lid was still rising, since isOpen wasn't
  // set yet. The case is closed here instead.
  if (opened != CaseInFocus()) co_await CloseCase(opened);
}

Routine DealerCarousel::CloseCase(Shared<WeaponCase> closed) {
  if (!closed->isOpen) co_return;
  closed->isOpen = false;
  const Flag moving(closed->isMoving);
  AudioHandler::PlayUISound(AudioHandler::aUICloseCase);
  co_await Play(closed, "close");
  // If the player has come back meanwhile, the weapon stays for the next opening. Otherwise the
  // pointer is emptied too, so that opening loads it again.
  if (closed != CaseInFocus()) Destroy(std::exchange(closed->foam, nullptr));
}

OPERATIONS(DealerCarousel, OpenCaseInFocus)
