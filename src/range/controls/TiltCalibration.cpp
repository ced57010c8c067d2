#include "range/controls/TiltCalibration.h"

#include "engine/input/Input.h"

void TiltCalibration::SniperCalibrate() {
  constexpr Vector3 Level{0, 0, -1};  // what a device reports that lies on its back
  calibrationRotation_ = FromTo(Input::Acceleration(), Level);
}
