/*
 * Moves an offset between two limits and turns or shifts the part by it. EveryFrame advances the
 * offset, Meet decides at a limit whether to hold, turn round, stop or run on, and Resume sets off
 * again after a hold. SetUp has to come before all this, so Go calls it too.
 */
#include "range/targets/SideshowMechanismMotor.h"

#include <cmath>
#include <glm/gtc/constants.hpp>
#include <utility>

#include "engine/Log.h"
#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"

void SideshowMechanismMotor::FirstFrame() {
  SetUp();
  if (startOnSpawn) Go();
}

// Also for whoever starts it before its first frame.
void SideshowMechanismMotor::SetUp() {
  // A second run would take the place that the part has got to for its start.
  if (std::exchange(isSetUp_, true)) return;
  startingCoordinates_ = translateInsteadOfRotate ? object->LocalPosition() : object->LocalAngles();
  currentOffset_ = startingOffset;
  if (speed < 0) {  // the same way along the opposite axis
    speed = -speed;
    motionAxis = -motionAxis;
    // Speed -25 with limits 30 and -10 becomes speed 25 with limits 10 and -30. The old positive
    // limit is read before it is overwritten.
    motionLimit_positive = -std::exchange(motionLimit_negative, -motionLimit_positive);
    std::swap(delayAtPositiveLimit, delayAtNegativeLimit);
  }
  currentMotionLimit_positive_ = motionLimit_positive;
  currentMotionLimit_negative_ = motionLimit_negative;
  delayCountdown_ = startingDelay;
  holdsAtStart_ = startingDelay > 0;
  Place();
}

// ---- What others ask for

void SideshowMechanismMotor::Go() {
  SetUp();
  isGoing_ = hasRunOnce_ = true;
  currentSpeed_ = speed;
}

void SideshowMechanismMotor::GoAgain() {
  if (!hasRunOnce_) return Go();
  if (speed != 0) {
    // From a starting offset of 0 with limits 30 and -30 the window is 30, and the limits become
    // 60 and 0.
    const float window = (speed > 0 ? motionLimit_positive : motionLimit_negative) - startingOffset;
    currentMotionLimit_positive_ += window;
    currentMotionLimit_negative_ += window;
  }
  isGoing_ = true;
  currentSpeed_ = speed;
}

// ---- Motion

void SideshowMechanismMotor::EveryFrame() {
  if (!isGoing_) return;
  const float seconds = delayCountdown_ > 0 ? Hold() : Time::frame;
  // Hold may just have set a new speed, so this has to come after it.
  currentOffset_ += seconds * currentSpeed_;
  if (currentSpeed_ > 0 && currentOffset_ > currentMotionLimit_positive_) {
    Meet(currentMotionLimit_positive_, delayAtPositiveLimit);
  } else if (currentSpeed_ < 0 && currentOffset_ < currentMotionLimit_negative_) {
    Meet(currentMotionLimit_negative_, delayAtNegativeLimit);
  }
  Place();
}

float SideshowMechanismMotor::Hold() {
  currentSpeed_ = 0;
  delayCountdown_ -= Time::frame;
  if (delayCountdown_ > 0) return 0;
  // The time by which the frame outlasted the hold: with 0.01 seconds to go, a frame of 0.016
  // leaves 0.006 to move in.
  const float left = -std::exchange(delayCountdown_, 0.0f);
  Resume();
  return left;
}

void SideshowMechanismMotor::Resume() {
  if (std::exchange(holdsAtStart_, false)) {
    currentSpeed_ = speed;
  } else if (pingPong) {
    // An exact comparison works because Meet put the offset on the limit itself.
    const bool isAtEnd = currentOffset_ == currentMotionLimit_positive_;
    currentSpeed_ = isAtEnd ? -std::abs(speed) : std::abs(speed);
  } else if (repeat) {
    GoAgain();
  }
}

void SideshowMechanismMotor::Meet(float limit, float delay) {
  const float hold = delay > 0 ? delay : reversalDelay;
  const bool isOut = speed * currentSpeed_ >= 0;  // on the way on which it began
  // Without endless it turns once, at the first limit, and stops at the other on its way back.
  const bool turnsRound = pingPong && (endless || isOut);
  const bool pauses = hold > 0 && (turnsRound || (!pingPong && endless && repeat));
  if (pauses) {
    currentOffset_ = limit;
    currentSpeed_ = 0;
    delayCountdown_ = hold;
  } else if (turnsRound) {
    // The overshoot is reflected: 30.4 at a limit of 30 becomes 29.6.
    currentOffset_ = 2 * limit - currentOffset_;
    currentSpeed_ = std::copysign(speed, -currentSpeed_);
  } else if (!endless) {
    currentOffset_ = limit;
    currentSpeed_ = 0;
  }
}

void SideshowMechanismMotor::Place() {
  const Vector3 way = motionAxis * (pingPong && smoothReversal ? Smoothed(currentOffset_) : currentOffset_);
  if (translateInsteadOfRotate) {
    object->SetLocalPosition(startingCoordinates_ + object->LocalRotation() * way);
  } else {
    object->SetLocalAngles(startingCoordinates_ + way);
  }
}

// Slow near the limits. It runs the other way about: at one limit the part stands at the other.
float SideshowMechanismMotor::Smoothed(float offset) const {
  const float from = currentMotionLimit_negative_, length = currentMotionLimit_positive_ - from;
  if (length == 0) return offset;
  const float part = (offset - from) / length;
  // Between -30 and 30 an offset of -15 is a quarter of the way and gives 21.2.
  const float smoothed = from + (std::cos(glm::pi<float>() * part) + 1) / 2 * length;
  if (enableDebugLogging) Log::Info("   normalisedOffset: {}   smoothedOffset: {}", part, smoothed);
  return smoothed;
}
