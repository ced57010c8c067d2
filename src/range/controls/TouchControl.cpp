#include "range/controls/TouchControl.h"

#include <algorithm>

#include "engine/render/Screen.h"
#include "engine/time/Time.h"
#include "range/controls/ClampCameraRotation.h"
#include "range/controls/Joystick.h"
#include "range/controls/WeaponSway.h"
#include "range/display/RangeDisplay.h"
#include "range/replays/Recording.h"
#include "range/weapon/Sighting.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"

namespace {

constexpr Vector2 StickSpeed{50, 25};  // degrees a second
constexpr float SwipeTurn = 100;       // degrees for a swipe over the picture's height
constexpr float RightEdge = 0.8f;      // of the picture's width; what begins beyond it is no swipe
constexpr float LongestSwipe = 0.15f;  // of the picture in one frame; a finger doesn't jump

}  // namespace

void TouchControl::FirstFrame() {
  aimPad_ = Joystick::Named("LeftTouchPad");
  firePad_ = Joystick::Named("RightTouchPad");
  WeaponSway::Amplify(1);
  if (aimPad_ && PlayerSettings::CONTROLSTYLE == 0) aimPad_->SetEnabled(false);
}

void TouchControl::EveryFrame() {
  if (Recording::PLAYBACK_isPlayback) return;
  PlayerSettings::CONTROLSTYLE == 0 ? FollowSwipe() : FollowStick();
  ShowTrigger(firePad_ && firePad_->IsFingerDown());
}

void TouchControl::Disabled() { ShowTrigger(false); }

// The pad under the thumb is no control, so its picture on the display hears of the finger from here.
void TouchControl::ShowTrigger(bool isPressed) {
  if (isPressed == std::exchange(wasPressed_, isPressed)) return;
  const auto display = Menu<RangeDisplay>();
  for (const auto& trigger : {display->normalFireButton->object, Ref<SceneObject>(display->sniperTrigger)}) {
    trigger->Get<Control>()->ShowUse(isPressed ? Control::Use::Press : Control::Use::None);
  }
}

void TouchControl::FollowStick() {
  if (!aimPad_) return;
  const Vector2 stick = aimPad_->position;
  // Who moves the view has no steady hands.
  if (GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange) {
    const float movement = 1 + (std::abs(stick.x) + std::abs(stick.y)) / 2;
    WeaponSway::Amplify(movement == 1 ? 1 : 5 * movement);
  }
  const float speed = PlayerSettings::JOYSTICK_SENSITIVITY + 0.5f;
  const Vector2 turn = stick * StickSpeed * speed * Time::frame;
  Turn(turn.x, PlayerSettings::INVERTY ? turn.y : -turn.y);
}

// The finger is followed while the controls are off too, so that the view doesn't jump when they come on.
void TouchControl::FollowSwipe() {
  const Vector2 picture(Screen::width, Screen::height);
  Vector2 way{0, 0};
  for (const Touch& touch : Input::Touches()) {
    const Vector2 place = touch.position / picture;
    if (finger_ == NoFinger && MayAim(touch)) {
      finger_ = touch.finger;
      last_ = place;
    }
    if (touch.finger != finger_) continue;
    way = place - std::exchange(last_, place);
    const bool jumps = std::max(std::abs(way.x), std::abs(way.y)) > LongestSwipe;
    if (jumps) way = {0, 0};
    if (jumps || !touch.IsDown()) finger_ = NoFinger;
  }
  way *= SwipeTurn * (PlayerSettings::JOYSTICK_SENSITIVITY + 0.4f);
  Turn(way.x * picture.x / picture.y, -way.y);
}

bool TouchControl::MayAim(const Touch& touch) const {
  return touch.phase == Touch::Phase::Began && !(firePad_ && firePad_->touchZone.Contains(touch.position)) &&
         touch.position.x < RightEdge * static_cast<float>(Screen::width);
}

void TouchControl::Turn(float right, float down) {
  if (!RangeRunState::CONTROLSENABLED) return;
  const float slower = Sighting::CONTROLMULTIPLIER;  // through a scope
  ClampCameraRotation::TurnView(object, right * slower, down * slower);
}
