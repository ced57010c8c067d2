/*
 * Moves the dealer's camera between the view of the shop and the close-up, and tilts it in the
 * close-up. LinkCamera has to run first: it finds the nodes and records the resting pose.
 * ToggleFullscreen takes the present pose as a Seat, works out the one to reach and blends between
 * them frame by frame, with input and gestures locked until it arrives.
 */
#include "store/dealer/DealerView.h"

#include "engine/time/Time.h"
#include "store/DealerScreen.h"
#include "store/dealer/DealerLists.h"

namespace {

// The flattest tilt is the larger number, so clamps run from Steepest up to Flattest.
constexpr float Flattest = 14, Steepest = -8;  // degrees of the close-up's tilt, which begins flat
constexpr float Nearer = 0.4f;                 // the way of what the camera turns around

// 352 degrees become -8, so that clamping and blending don't take the long way round.
float Signed(float degrees) { return degrees > 180 ? degrees - 360 : degrees; }

}  // namespace

void DealerView::LinkCamera() {
  cameraPivot = object->Find("CameraPivot");
  cameraTarget = cameraPivot->Find("CameraTarget");
  dealerCamera = cameraTarget->Find("DealerCamera")->Get<Camera>();
  cameraReset_ = dealerCamera->object->LocalPosition();
  targetReset_ = cameraTarget->LocalAngles();
}

float DealerView::GetNewFOV() const {
  // Indexed by the case's type, which must be 0 to 3. On a wide screen 30 becomes 25 and 45
  // becomes 40, while 25 stops at 22.5.
  constexpr float Usual[] = {25, 30, 35, 45}, Wide = 1.34f;
  const float usual = Usual[static_cast<size_t>(CaseInFocus()->weapon->caseType)];
  return dealerCamera->Aspect() > Wide ? std::clamp(usual - 5, 22.5f, usual) : usual;
}

float DealerView::Pitch() const { return Signed(cameraTarget->LocalAngles().x); }

// From above the weapon is seen larger.
void DealerView::Tilt(float degrees) {
  // From a pitch of 14, tilting by 10 gives 4, and tilting by 30 stops at -8.
  const float pitch = std::clamp(Pitch() - degrees, Steepest, Flattest);
  cameraTarget->SetLocalAngles({pitch, targetReset_.y, targetReset_.z});
  // With a flat view of 30 degrees the steep one is 23; a pitch of 3, half way, gives 26.5.
  const float flat = GetNewFOV(), steep = std::clamp(flat - 7, 15.0f, flat);
  dealerCamera->fieldOfView = Lerp(steep, flat, InverseLerp(Steepest, Flattest, pitch));
}

void DealerView::LevelTilt(float from, float part) {
  cameraTarget->SetLocalAngles({Lerp(from, Flattest, part), targetReset_.y, targetReset_.z});
}

// ---- The close-up

void DealerView::HandleTap() {
  if (CaseInFocus() && CaseInFocus()->isOpen) Start(ToggleFullscreen());
}

DealerView::Seat DealerView::Present() const {
  const SceneObject& eye = *dealerCamera->object;
  return {eye.LocalPosition(), eye.LocalAngles(), cameraTarget->LocalPosition().z, Pitch(),
          dealerCamera->fieldOfView};
}

void DealerView::Take(const Seat& seat) const {
  dealerCamera->object->SetLocalPosition(seat.place);
  dealerCamera->object->SetLocalAngles(seat.angles);
  cameraTarget->SetLocalPosition(WithZ(cameraTarget->LocalPosition(), seat.away));
  cameraTarget->SetLocalAngles({seat.pitch, targetReset_.y, targetReset_.z});
  dealerCamera->fieldOfView = seat.view;
}

Routine DealerView::ToggleFullscreen() {
  constexpr float Speed = 8;  // an eighth of a second
  inputManager->LockInputUntilRelease();
  inputManager->LockInput(true);
  inputManager->LockGestures(true);
  isFullscreen = !isFullscreen;
  isFullscreen ? Menu<DealerScreen>()->HideDealerPanels() : As<DealerLists>()->ShowPanels();

  const Seat from = Present();
  const float sign = isFullscreen ? 1.0f : -1.0f;
  // The way out returns to the recorded place and pitch instead of undoing the offset, so whatever
  // tilt the player made in the close-up is gone afterwards.
  const Seat to{isFullscreen ? from.place + cameraOffset : cameraReset_, from.angles + sign * rotationOffset,
                from.away + sign * Nearer, isFullscreen ? Flattest : Signed(targetReset_.x), GetNewFOV()};
  for (float part = 0; part < 1;) {
    part += Speed * Time::frame;
    Take({Lerp(from.place, to.place, part), Lerp(from.angles, to.angles, part),
          Lerp(from.away, to.away, part), Lerp(from.pitch, to.pitch, part), Lerp(from.view, to.view, part)});
    co_await NextFrame();
  }
  inputManager->LockGestures(false);
  inputManager->LockInput(false);
}
