/*
 * Turns the view by the device's acceleration, measured from the rest position that is taken
 * shortly after the controls come on. A SliderControl on the same object scales the turn.
 */
#include "range/controls/TiltControl.h"

#include "engine/input/Input.h"
#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"
#include "range/controls/ClampCameraRotation.h"
#include "range/controls/SliderControl.h"
#include "range/controls/TiltCalibration.h"
#include "state/RangeRunState.h"

namespace {

constexpr Vector2 Speed{40, 30};  // degrees a second for each g
constexpr int CalibratedIn = 3;   // frames

}  // namespace

void TiltControl::EveryFrame() {
  const Ref<TiltCalibration> range = Range<TiltCalibration>();
  if (!RangeRunState::CONTROLSENABLED || !range) return;
  if (framesSeen_ < CalibratedIn && ++framesSeen_ == CalibratedIn) range->SniperCalibrate();
  // A calibrated x of 0.5 turns 0.5 * 40 = 20 degrees a second, before the breath's factors.
  Vector2 turn = Vector2(range->CalibrateAccel(Input::Acceleration())) * Speed * Time::frame;
  if (const auto breath = object->Get<SliderControl>()) {
    turn *= breath->tiltSensitivity * breath->tiltBreathModifier;
  }
  ClampCameraRotation::TurnView(object, turn.x, -turn.y);
}
