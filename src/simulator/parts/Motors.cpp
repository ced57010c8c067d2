/*
 * Turns or slides objects a little in each frame, scaled by the frame's time so that speeds hold
 * per second. The simple ones just keep turning, while the other two track their own angle or
 * distance, place the object relative to its starting pose, and stop, wait or turn back at their
 * limits.
 */
#include "simulator/parts/Motors.h"

#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"

void Motor_Rotator::EveryFrame() { object->Turn(rotationAxis * speed * Time::frame); }

void SimpleMovementHandler::EveryFrame() {
  if (movementType == SimpleMovement::Rotate) object->Turn({0, 0, Time::frame * rotateSpeed});
}

void Motor_RotateSpecial::FirstFrame() {
  startingLocalEulerAngles_ = object->LocalAngles();
  currentSpeed_ = speed;
}

void Motor_RotateSpecial::EveryFrame() {
  if (delayCountdown_ > 0) {
    delayCountdown_ -= Time::frame;
    // The exact comparison works because Stop stores the limit itself before a wait begins.
    if (delayCountdown_ < 0) currentSpeed_ = currentAngle_ == rotationLimit_positive ? -speed : speed;
  }
  currentAngle_ += currentSpeed_ * Time::frame;
  if (currentAngle_ > rotationLimit_positive) ReachLimit(rotationLimit_positive);
  if (currentAngle_ < rotationLimit_negative) ReachLimit(rotationLimit_negative);
  object->SetLocalAngles(startingLocalEulerAngles_ + rotationAxis * currentAngle_);
}

// One that isn't endless goes out and back once, and rests at the limit away from which it started.
void Motor_RotateSpecial::ReachLimit(float limit) {
  // An endless motor that doesn't swing back simply runs on past its limits.
  if (!pingPong && endless) return;
  if (!pingPong) return Stop(limit);
  const bool isLast = limit == rotationLimit_positive ? speed < 0 : speed > 0;
  if (!endless && isLast) Stop(limit);
  if (endless || !isLast || limit == rotationLimit_negative) Reverse(limit);
}

void Motor_RotateSpecial::Stop(float limit) {
  currentAngle_ = limit;
  currentSpeed_ = 0;
}

void Motor_RotateSpecial::Reverse(float limit) {
  if (reversalDelay > 0) {
    Stop(limit);
    delayCountdown_ = reversalDelay;
    return;
  }
  // Mirrors the overshoot so that no travel is lost: with a limit of 90, an angle of 93 becomes
  // 87.
  currentAngle_ = limit - (currentAngle_ - limit);
  currentSpeed_ = -currentSpeed_;
}

void Motor_Slider::FirstFrame() {
  startPos_ = object->LocalPosition();
  currentDistance_ = startingDistance;
  currentSpeed_ = maxSpeed;
}

void Motor_Slider::EveryFrame() {
  if (delayCountdown_ > 0) {
    delayCountdown_ -= Time::frame;
    if (delayCountdown_ < 0) currentSpeed_ = currentDistance_ == 0 ? maxSpeed : -maxSpeed;
  }
  currentDistance_ += currentSpeed_ * Time::frame;
  if (currentDistance_ > maxDistance) TurnBack(maxDistance, -maxSpeed);
  if (currentDistance_ < 0) TurnBack(0, maxSpeed);
  // The axis is turned by the object's current rotation, so the direction of travel follows it.
  object->SetLocalPosition(startPos_ + object->LocalRotation() * slideAxis * currentDistance_);
}

void Motor_Slider::TurnBack(float end, float speed) {
  const bool waits = reversalDelay > 0;
  // Waiting needs the exact end, since EveryFrame compares with 0 to choose the way back. Without
  // a wait the overshoot is mirrored, so -0.5 becomes 0.5.
  currentDistance_ = waits ? end : end - (currentDistance_ - end);
  currentSpeed_ = waits ? 0 : speed;
  if (waits) delayCountdown_ = reversalDelay;
}
