// Remembers how the player holds the device, so that aiming by tilt begins from there.
#pragma once

#include "range/RangeState.h"

class TiltCalibration : public virtual RangeState {
 public:
  void SniperCalibrate();
  Vector3 CalibrateAccel(Vector3 prevAccel) const { return calibrationRotation_ * prevAccel; }

 private:
  Quaternion calibrationRotation_ = NoTurn;
};
