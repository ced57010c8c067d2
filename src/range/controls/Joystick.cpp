/*
 * Turns the touches in one zone of the screen into a stick position, a finger state and a tap
 * count. Wake finds the stick's pictures and FirstFrame works out zone and centre in pixels. Each
 * frame then drops fingers that left, takes new ones, follows the oldest, and finally applies the
 * dead zone and moves the pictures. Touches are in pixels, the pictures in units of half the
 * screen's height.
 */
#include "range/controls/Joystick.h"

#include "engine/object/World.h"
#include "engine/render/Screen.h"
#include "engine/time/Time.h"
#include "engine/ui/Control.h"
#include "engine/ui/InputManager.h"
#include "range/RangeStage.h"
#include "range/RangeState.h"
#include "state/GameFlow.h"

namespace {

constexpr float TapWindow = 0.3f;  // seconds

float HalfHeight() { return static_cast<float>(Screen::height) / 2; }

}  // namespace

Ref<Joystick> Joystick::Named(std::string_view pad) {
  const Ref<SceneObject> found = Find(pad);
  return found ? found->Get<Joystick>() : nullptr;
}

void Joystick::Wake() {
  const Ref<SceneObject> interface = Find("UI-Master");
  // A button leaves without pictures, and UpdateHudElements does nothing for it.
  if (!interface || !isStick) return;
  screen_ = interface->Find("RangeUI-Started");
  base_ = screen_ ? screen_->Find("JoyBackgroundParent/Background_Joystick") : nullptr;
  knob_ = base_ ? base_->Find("Left_Joystick_Indicator") : nullptr;
}

void Joystick::FirstFrame() {
  const Vector2 picture(Screen::width, Screen::height);
  const TouchZone& zone = touchZoneInCameraSpace;
  const float scale = HalfHeight();
  // On a picture 1080 high the scale is 540, so a width of 0.5 becomes 270 pixels.
  touchZone = {zone.x * scale, zone.y * scale, zone.width * scale, zone.height * scale};
  if (isStick && (zone.width == 0 || zone.height == 0)) {
    touchZone = {0, 0, 0.4f * picture.x, 0.6f * picture.y};
  }
  // In a picture 1920 wide, x = 100 and width = 200 put the left edge at 1620.
  if (anchoredToRight) touchZone.x = picture.x - touchZone.x - touchZone.width;
  // From where the screen stands, which may be on its way in.
  if (base_) defaultCentre_ = picture / 2.0f + Vector2(base_->Position() - screen_->Position()) * scale;
  centre_ = defaultCentre_;
  const bool isTilted = GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange &&
                        RangeStage::CURRENTCONTROLTYPE == ControlType::Tilt;
  if (isStick && isTilted) Destroy(Ref<Component>(this));
}

void Joystick::EveryFrame() {
  if (tapTimeWindow_ > 0) {
    tapTimeWindow_ -= Time::frame;
  } else {
    tapCount = 0;
  }
  if (const auto range = Range(); range && !Input::Touches().empty()) range->SetTutCounting(true);
  // Before the new touches are taken: a finger that lifted and landed again is dropped here and
  // added afresh, so it isn't listed twice.
  std::erase_if(fingers_, [this](int finger) { return !IsStillOn(finger); });
  for (const Touch& touch : Input::Touches()) {
    if (touchZone.Contains(touch.position)) Take(touch);
  }
  if (!IsFingerDown()) LetGo();
  if (!isStick) return;
  const float length = glm::length(push_);
  // The knob rests in the middle too, as it is drawn from push_.
  if (length < deadZone) push_ = {0, 0};
  // With a dead zone of 0.05, a push of 0.525 is scaled by 0.475 / 0.95 and gives 0.2625; a full
  // push stays 1.
  position = normalizeAfterDeadzone ? push_ * (length - deadZone) / (1 - deadZone) : push_;
  UpdateHudElements();
}

// A touch that has only begun is another one, even of the same finger.
bool Joystick::IsStillOn(int finger) const {
  return std::ranges::any_of(Input::Touches(), [&](const Touch& touch) {
    return touch.finger == finger && touch.IsDown() && touch.phase != Touch::Phase::Began &&
           touchZone.Contains(touch.position);
  });
}

void Joystick::Take(const Touch& touch) {
  // Buttons matter only where a touch begins; a finger that slides onto one later keeps the stick.
  if (touch.phase == Touch::Phase::Began && !IsForButton(touch)) {
    if (!IsFingerDown()) CountTap();
    fingers_.push_back(touch.finger);
  }
  if (IsFingerDown() && touch.finger == fingers_.front()) Follow(touch);
}

void Joystick::CountTap() {
  if (tapTimeWindow_ <= 0) {
    tapCount = 0;
    tapTimeWindow_ = TapWindow;
  }
  ++tapCount;
}

void Joystick::Follow(const Touch& touch) {
  const bool isNew = std::exchange(followed_, touch.finger) != touch.finger;
  // Also for a finger that takes over from another, so the stick starts from rest under it.
  if (isNew && recentreJoystickOnTouchStart) centre_ = touch.position;
  tapCount = std::max(tapCount, touch.tapCount);
  if (!isStick) return;
  // A radius of 0.2 on a picture 1080 high is 108 pixels to the full turn.
  push_ = (touch.position - centre_) / (joystickOuterRadius * HalfHeight());
  if (glm::length(push_) > 1) push_ = glm::normalize(push_);
}

// Buttons of the display that stand within the stick's zone.
bool Joystick::IsForButton(const Touch& touch) {
  const auto interface = FindOnce<InputManager>();
  const auto control = interface ? interface->ControlAt(touch.position) : nullptr;
  const std::string name = control ? control->object->Name() : "";
  return name == "Button_SightRing" || name == "Button_SightZoom";
}

// Leaves the tap count alone, since the finger lifts between two taps.
void Joystick::LetGo() {
  fingers_.clear();
  followed_ = NoFinger;
  centre_ = defaultCentre_;
  push_ = {0, 0};
}

void Joystick::UpdateHudElements() {
  if (!base_) return;
  const Vector2 picture(Screen::width, Screen::height);
  // From pixels to units around the middle: (420, 270) in a 1920 by 1080 picture becomes (-1,
  // -0.5).
  const Vector2 middle = (centre_ - picture / 2.0f) / HalfHeight();
  const Vector3 place = screen_->Position() + Vector3(middle, 0);
  base_->SetPosition(WithZ(place, base_->Position().z));
  if (knob_) knob_->SetPosition({Vector2(place) + push_ * joystickOuterRadius, knob_->Position().z});
}

// Puts the knob back, which would otherwise stay where the last push left it.
void Joystick::Destroyed() {
  LetGo();
  UpdateHudElements();
}
