// Props that move by themselves. Each works in its object's own frame; what they do is set on their
// templates.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"

// Spins evenly.
class Motor_Rotator final : public Component {
 public:
  Vector3 rotationAxis = Forward;
  float speed = 5;  // degrees a second

  void SetRotationSpeed(float newSpeed) { speed = newSpeed; }
  float GetRotationSpeed() const { return speed; }
  void SetAxisOfRotation(Vector3 axis) { rotationAxis = axis; }
  Vector3 GetRotationAxis() const { return rotationAxis; }

  void EveryFrame() override;
};

// Turns between two limits.
class Motor_RotateSpecial final : public Component {
 public:
  bool endless = true;  // goes on at the limits
  Vector3 rotationAxis = Forward;
  float speed = 25;      // degrees a second; its sign is the direction in which it starts
  bool pingPong = true;  // turns back at the limits
  float rotationLimit_positive = 30, rotationLimit_negative = -30;
  float reversalDelay = 0;      // seconds
  bool smoothReversal = false;  // without effect

  void SetRotationSpeed(float newSpeed) { speed = newSpeed; }  // from the next start on
  float GetRotationSpeed() const { return speed; }
  void SetAxisOfRotation(Vector3 axis) { rotationAxis = axis; }
  Vector3 GetRotationAxis() const { return rotationAxis; }
  void ReverseDirection() { currentSpeed_ = -currentSpeed_; }

  void FirstFrame() override;
  void EveryFrame() override;

 private:
  void Stop(float limit);
  void Reverse(float limit);
  void ReachLimit(float limit);

  float currentSpeed_ = 0, currentAngle_ = 0, delayCountdown_ = 0;
  Vector3 startingLocalEulerAngles_{0, 0, 0};
};

// Travels along an axis and back. It needs a parent.
class Motor_Slider final : public Component {
 public:
  Vector3 slideAxis = Forward;
  float maxSpeed = 1;  // units a second
  float maxDistance = 5;
  float startingDistance = 0;
  float reversalDelay = 0;      // seconds
  bool smoothReversal = false;  // without effect

  void SetSlideAxis(Vector3 axis) { slideAxis = axis; }
  Vector3 GetSlideAxis() const { return slideAxis; }
  void SetMaxSlideSpeed(float speed) { maxSpeed = speed; }
  float GetMaxSlideSpeed() const { return maxSpeed; }
  void SetMaxSlideDistance(float distance) { maxDistance = distance; }
  float GetMaxSlideDistance() const { return maxDistance; }
  void SetStartingSlideDistance(float distance) { startingDistance = distance; }
  float GetStartingSlideDistance() const { return startingDistance; }
  void SetReversal(bool smooth) { smoothReversal = smooth; }
  bool GetReversal() const { return smoothReversal; }
  void SetReversalDelay(float seconds) { reversalDelay = seconds; }
  float GetReversalDelay() const { return reversalDelay; }

  void FirstFrame() override;
  void EveryFrame() override;

 private:
  void TurnBack(float end, float speed);

  Vector3 startPos_{0, 0, 0};
  float currentDistance_ = 0, currentSpeed_ = 0, delayCountdown_ = 0;
};

enum class SimpleMovement { Rotate, Move, PingPong };

class SimpleMovementHandler final : public Component {
 public:
  SimpleMovement movementType = SimpleMovement::Rotate;  // the others stand still
  float rotateSpeed = 0;                                 // degrees a second

  void EveryFrame() override;
};
