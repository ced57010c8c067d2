// Small services that many screens call.
#pragma once

#include <string>

#include "engine/math/Math.h"

class UtilsHandler {
 public:
  // Minutes, seconds and hundredths, such as " 1:15.50".
  static std::string ReturnTimeFloatAsFormattedString(float timeAsFloat);

  // Degrees between two directions, positive when the second lies to the left of the first.
  static float GetSignedXZAngle(Vector3 vec0, Vector3 vec1);

  // Keeps the display on: always, or for the delay in seconds after each time that the player does something.
  // From then on the desktop decides when it sleeps.
  static void SetScreenTimeOut(bool prevent, float delay);
  static void ToggleScreenTimeOut(bool prevent) { SetScreenTimeOut(prevent, 120); }
};
