/*
 * Carries out changes to the display that touch several widgets or need some arithmetic. Drag and
 * touch settings go to the input manager on UIMan and are dropped if that object is absent.
 */
#include "range/display/RangeDisplay.h"

#include "catalogue/Attachment.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "state/ActiveEquipment.h"

void RangeDisplay::ShowHPBar(bool isShown) {
  rangeHPBar->object->Get<Control>()->Hide(!isShown);
  hpGroup->Hide(!isShown);
}

void RangeDisplay::SetNewDragThreshold(float newH) {
  // On a screen 1080 pixels high, 0.1 gives 1080 * 0.5 * 0.1 = 54 pixels.
  if (UIMan) UIMan->Get<InputManager>()->dragThreshold = static_cast<float>(Screen::height) * 0.5f * newH;
}

void RangeDisplay::DebugDragToMin() {
  if (UIMan) UIMan->Get<InputManager>()->dragThreshold = 1;
}

void RangeDisplay::DebugDragToMax() {
  if (UIMan) UIMan->Get<InputManager>()->dragThreshold = 999999;
}

void RangeDisplay::EnableMultitouch(bool isEnabled) {
  if (UIMan) UIMan->Get<InputManager>()->trackedFingers = isEnabled ? maxTouchy : 1;
}

// The stick follows the finger, but no farther than its radius.
void RangeDisplay::DragRestriction(const Pointer& pointer) {
  const Vector2 way = pointer.position - pointer.pressedAt;
  const auto radius = static_cast<float>(offsetRangeX);
  DebugLog("Stick dragged by {}, {}", way.x, way.y);
  if (glm::length(way) <= radius) return leftJoystick->FollowFinger(pointer);
  // With a radius of 100, a drag by (300, 400) is 500 long, so the stick stops at (60, 80) from
  // where the finger went down. A drag of no length has returned above and is never normalized.
  const Vector2 pixel = pointer.pressedAt + glm::normalize(way) * radius;
  const Vector3 place = pointer.camera->ScreenToWorld({pixel, 0});
  // The stick keeps its own depth; only its place across the screen follows the pointer.
  leftJoystick->object->SetPosition(WithZ(place, leftJoystick->object->Position().z));
}

void RangeDisplay::HideSuperIndicator() {
  if (superIndicator) superIndicator->SetEnabled(false);
}

void RangeDisplay::ToggleStatDisplay(bool show) {
  scoreTitle->SetActive(show);
  scoreCountGUI->object->SetActive(show);
  statTextGroup->SetActive(show);
}

void RangeDisplay::ShowRangeGrenadeButton(bool newBtnState) {
  rangeGrenadeButton->Hide(!newBtnState);
  rangeGrenadeIcon->Hide(!newBtnState);
  rangeGrenadeText->Hide(!newBtnState);
}

void RangeDisplay::SetRangeFireModeText(const std::string& newText) {
  if (!newText.empty()) rangeFireModeBtn->SetText(newText);
}

void RangeDisplay::InitialiseZoomText() {
  const Row<Attachment> scope = ActiveEquipment::ACTIVESCOPE;
  SetZoomText(scope ? fmt::format("{}", scope->magnificationLevels[0]) : "");
}

void RangeDisplay::SetZoomText(const std::string& magnification) {
  // A magnification of 4 reads "X 4"; nothing at all is shown for an empty one.
  zoomText->SetText(magnification.empty() ? "" : "X " + magnification);
}

OPERATIONS(RangeDisplay, DebugDragToMin, DebugDragToMax)
