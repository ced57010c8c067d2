// Turns or slides a part of a fairground's mechanism: forth and back between two limits, once, step by step,
// or on and on. Offsets are degrees or metres from where the part stood at first.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"

struct MechanismMotion {
  bool translateInsteadOfRotate = false;
  bool startOnSpawn = false;
  bool endless = true;          // past the limits, or for ever forth and back
  bool pingPong = true;         // turns round at the limits
  bool smoothReversal = false;  // ... slowly
  bool repeat = false;          // without turning round: goes on by one window after each hold
  Vector3 motionAxis{0, 0, 1};  // the part's own
  float speed = 25;             // a second; its sign is the first direction
  float motionLimit_positive = 30, motionLimit_negative = -30;
  float reversalDelay = 0;  // seconds at a limit that has no delay of its own
  float delayAtPositiveLimit = 0, delayAtNegativeLimit = 0;
  float startingDelay = 0;
  float startingOffset = 0;
  bool enableDebugLogging = false;
};

class SideshowMechanismMotor final : public Component, public MechanismMotion {
 public:
  void Go();
  void Stop() { isGoing_ = false; }
  void Reverse() { currentSpeed_ = -currentSpeed_; }
  void SetSpeed(float newSpeed) { speed = newSpeed; }
  void GoAgain();  // on by one window

  void FirstFrame() override;
  void EveryFrame() override;

 private:
  void SetUp();
  float Hold();  // the part of this frame in which it moves
  void Resume();
  void Meet(float limit, float delay);  // in the direction in which it goes
  void Place();
  float Smoothed(float offset) const;

  bool isSetUp_ = false, isGoing_ = false, hasRunOnce_ = false;
  float currentSpeed_ = 0;  // 0 while it holds
  float currentOffset_ = 0;
  float currentMotionLimit_positive_ = 0, currentMotionLimit_negative_ = 0;
  float delayCountdown_ = 0;
  bool holdsAtStart_ = false;
  Vector3 startingCoordinates_{0, 0, 0};  // a local position, or local angles
};
