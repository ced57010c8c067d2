/*
 * Turns finger movements into changes of the pivots and of the field of view, and shortens the
 * camera's distance where walls are in the way. Orbiting only stores a speed in pivotInertia,
 * which RotatePivot applies and SlowPivotRotation wears down. Zoom and pan share one rule,
 * UpdateCameraForPan, which keeps the pivot within a range that depends on the field of view, so
 * it has to run after that has changed. The extent of the weapon and the wanted distance come from
 * WeaponFraming, reached through As.
 */
#include "simulator/view/CameraGestures.h"

#include <algorithm>

#include "engine/physics/Physics.h"
#include "engine/render/Screen.h"
#include "engine/time/Time.h"
#include "simulator/SimManager.h"
#include "simulator/parts/WeaponPart.h"
#include "simulator/view/WeaponFraming.h"
#include "state/Tuning.h"

namespace {

constexpr float MostTilted = 140, LeastTilted = 40;  // degrees

// A finger that moves less in a frame only trembles.
constexpr float TiltTremble = 1.5f, PanTremble = 2.5f;  // pixels

}  // namespace

void CameraGestures::OrbitView(Vector2 touchDelta) {
  const float gain = static_cast<float>(Screen::width) * 0.5f * (Tuning::CAMERATOUCHRATIO * 0.01f);
  // Time::frame shrinks in slow motion, and dividing by the scale undoes that, so the turn follows
  // the finger at the same pace. A scale of 0 gives 0 instead of a division by zero.
  const float realFrame = Time::scale > 0 ? Time::frame / Time::scale : 0;
  // Assigned, not added: a finger that rests on the screen stops the turn.
  pivotInertia = touchDelta.x * gain * realFrame;
  if (std::abs(touchDelta.y) <= TiltTremble) return;
  const Vector3 angles = tiltPivot->LocalAngles();
  const float tilt = angles.z + touchDelta.y * gain * Time::frame;
  tiltPivot->SetLocalAngles(WithZ(angles, std::clamp(tilt, LeastTilted, MostTilted)));
}

void CameraGestures::RotatePivot() {
  centrePivot->Turn({0, pivotInertia, 0});
  const float yaw = centrePivot->Angles().y;
  // Yaw 0 shows the right side, and the sides change at a quarter turn either way: 80 and 280 are
  // Right, 100 is Left.
  activeSide = yaw <= 90 || yaw >= 270 ? Direction::Right : Direction::Left;
}

void CameraGestures::SlowPivotRotation() {
  constexpr int Gently = 0, Evenly = 1;
  constexpr float Fastest = 15;
  // A share of the speed for Lerp, but degrees for MoveTowards. At 60 frames a second and 2.5 it
  // is about 0.042: a speed of 6 falls to 5.75 the first way, and to 5.96 the second way, which
  // does reach 0.
  const float slowed = Time::frame * simCoastDimish;
  if (coastMethod == Gently) {
    pivotInertia = Lerp(pivotInertia, 0, slowed);
  } else if (coastMethod == Evenly) {
    pivotInertia = MoveTowards(pivotInertia, 0, slowed);
  } else {
    pivotInertia = SmoothStep(pivotInertia, 0, slowed);
  }
  pivotInertia = std::clamp(pivotInertia, -Fastest, Fastest);
}

bool CameraGestures::CheckForPinch(float touchDelta) const {
  constexpr float Tremble = 10;
  return std::abs(touchDelta) > Tremble;
}

void CameraGestures::PinchZoom(float touchDelta) {
  constexpr float DegreesPerPixel = 0.05f;
  const float now = mainCamera->fieldOfView;
  // Fingers that part by 100 pixels ask for a view 5 degrees narrower, such as 45 after 50.
  const float target = std::clamp(now - DegreesPerPixel * touchDelta, static_cast<float>(zoomMin),
                                  static_cast<float>(zoomMax));
  SetFieldOfView(Lerp(now, target, Time::now));
  // A wider view allows less distance from the middle, so the pivot is drawn back in the same
  // frame.
  UpdateCameraForPan(true);
}

Routine CameraGestures::TapZoom() {
  KillInertia();
  const float narrowest = static_cast<float>(zoomMin), widest = static_cast<float>(zoomMax);
  // Past the middle of the range counts as wide: between 30 and 50, a view of 41 goes to 30, and
  // one of 40 goes to 50.
  const bool isWide = mainCamera->fieldOfView - narrowest > (widest - narrowest) * 0.5f;
  co_await LerpCameraFOV(isWide ? narrowest : widest, false);
}

Routine CameraGestures::LerpCameraFOV(float target, bool updateCenter) {
  const float from = mainCamera->fieldOfView;
  co_await WeaponPart::Gradually(static_cast<float>(zoomRate), [=, this](float part) {
    SetFieldOfView(Lerp(from, target, part));
    if (updateCenter) UpdateCameraForPan(true);
  });
}

bool CameraGestures::CheckIfZoomedOut() const {
  constexpr float Nearly = 5;
  return mainCamera->fieldOfView > static_cast<float>(zoomMax) - Nearly;
}

Routine CameraGestures::OnZoomComplete() {
  // Only the widest view brings the pivot back to the weapon's middle; at a closer one it stays
  // where panning left it.
  if (mainCamera->fieldOfView != static_cast<float>(zoomMax)) co_return;
  const auto framing = As<WeaponFraming>();
  const Vector3 from = centrePivot->Position();
  const Vector3 to(from.x, adjustWeaponHeight ? framing->RecomputePivotHeight() : from.y,
                   framing->RecomputePivotCentre());
  co_await WeaponPart::Gradually(2 * static_cast<float>(zoomRate),
                                 [=, this](float part) { centrePivot->SetPosition(Lerp(from, to, part)); });
}

void CameraGestures::HandleCameraPan(Vector2 touchPos, Vector2 touchDelta) {
  constexpr Vector2 UnitsPerPixel{0.0025f, 0.0022f};
  // Near the widest view there is nothing to pan: with 50 degrees this begins at about 45.5.
  if (mainCamera->fieldOfView >= static_cast<float>(zoomMax) / 1.1f) return;
  const Vector3 pivot = centrePivot->Position();
  // The call that takes the hold only notes where finger and pivot are. Later calls measure from
  // there and not from the last frame, so small errors don't add up.
  if (SimManager::TakeHold()) {
    initialTouchPos_ = touchPos;
    // The pivot's z is kept in x, because movement across the screen runs along the weapon.
    initialPivotPos_ = {pivot.z, pivot.y};
    return;
  }
  const Vector2 way = (touchPos - initialTouchPos_) * UnitsPerPixel;
  // From the left side z runs the other way across the screen: 100 pixels to the right are 0.25
  // along z on the right side and -0.25 on the left.
  const float along = activeSide == Direction::Left ? -way.x : way.x;
  centrePivot->SetPosition(WithZ(pivot, initialPivotPos_.x + along));
  const bool isUpright = std::abs(touchDelta.y) > PanTremble;
  // Reads the position again, since the old copy in pivot would undo the step along z just made.
  if (isUpright) centrePivot->SetPosition(WithY(centrePivot->Position(), initialPivotPos_.y - way.y));
  UpdateCameraForPan(isUpright);
}

// The closer the view, the farther it may leave the weapon's middle.
void CameraGestures::UpdateCameraForPan(bool updateYPos) {
  const float narrowest = static_cast<float>(zoomMin), widest = static_cast<float>(zoomMax);
  // 0 at the widest view and 1 at the narrowest, so zoomMin and zoomMax must differ. At 40 between
  // 30 and 50 it is 0.5, and a weapon from -4 to 3 lets the pivot go from -2 to 1.5.
  const float closeness = (mainCamera->fieldOfView - widest) / (narrowest - widest);
  const auto framing = As<WeaponFraming>();
  const float low = framing->currentEnd * closeness, high = framing->currentStart * closeness;
  Vector3 pivot = centrePivot->Position();
  pivot.z = std::clamp(pivot.z, std::min(low, high), std::max(low, high));
  if (updateYPos) pivot.y = std::clamp(pivot.y, -closeness, closeness);
  centrePivot->SetPosition(pivot);
}

void CameraGestures::CameraCollision() {
  const auto eye = mainCamera->object;
  const float farthest = As<WeaponFraming>()->GetNewDepth();
  // The local y is the distance from the pivot. It grows by a limited step each frame, so the
  // camera slides out gradually but is pushed in at once.
  const float depth = std::clamp(eye->LocalPosition().y + Time::frame * cameraSmoothTime, 0.0f, farthest);
  // The wanted depth has to be set before the walls are tested, because the lines are cast to
  // where the camera now stands.
  eye->SetLocalPosition(WithY(eye->LocalPosition(), depth));
  const float free = HandleCollisionZoom(*mainCamera, centrePivot->Position());
  eye->SetLocalPosition(WithY(eye->LocalPosition(), depth * free));
}

float CameraGestures::HandleCollisionZoom(const Camera& camera, Vector3 target, int layer) {
  constexpr Vector2 Corners[] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}};
  const Vector3 eye = camera.object->Position();
  float free = 1;
  for (const Vector2& corner : Corners) {
    const Vector3 near = camera.ViewportToWorld({corner, camera.nearPlane});
    // Moves the target by the corner's offset from the eye. Each line is then parallel to the view
    // and as long as the way from eye to target, so its free part applies to the camera's depth as
    // well.
    const Vector3 start = target + (near - eye);
    // Cast from the weapon outwards, so the hit is the wall nearest to it: 6 of 8 units free gives
    // 0.75. The smallest part of the four corners counts.
    if (const auto hit = Physics::CastLine(start, near, OnlyLayer(layer))) {
      free = std::min(free, glm::distance(start, hit->point) / glm::distance(start, near));
    }
  }
  return free;
}
