// Small services that many screens call.
#pragma once

#include <string>

#include "engine/math/Math.h"

class UtilsHandler {
 public:
  // Minutes, seconds and hundredths, such as " 1:15.50".
  static std::string ReturnTimeFloatAsFormattedString(float timeAsFloat);

  // Degrees from one direction to the other, negative when the way round points up.
  static float GetSignedXZAngle(Vector3 vec0, Vector3 vec1);

  static void ToggleScreenTimeOut(bool prevent);  // else the desktop decides when the display sleeps
};
