/*
 * Stateless helpers for time texts, signed angles and the display's sleep.
 */
#include "screens/UtilsHandler.h"

#include <fmt/format.h>

#include <limits>

#include "engine/math/Numbers.h"
#include "engine/render/Screen.h"

std::string UtilsHandler::ReturnTimeFloatAsFormattedString(float timeAsFloat) {
  const int hundredths = Floor(timeAsFloat * 100) % 100;
  const int seconds = Floor(timeAsFloat) % 60;
  // Minutes are cut, not rounded, and don't wrap at 60: 75.5 seconds give 1, 15 and 50, while 4500
  // seconds read 75:00.00.
  const int minutes = Truncate(timeAsFloat * 0.016666668f);
  return fmt::format("{:2}:{:02}.{:02}", minutes, seconds, hundredths);
}

float UtilsHandler::GetSignedXZAngle(Vector3 vec0, Vector3 vec1) {
  const float angle = AngleBetween(vec0, vec1);
  return glm::cross(vec0, vec1).y > 0 ? -angle : angle;
}

void UtilsHandler::SetScreenTimeOut(bool prevent, float delay) {
  Screen::staysOnFor = prevent ? std::numeric_limits<float>::infinity() : delay;
}
