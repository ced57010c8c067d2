/*
 * Moves all clocks on together, once per frame, from the real time that the frame took.
 */
#include "engine/time/Time.h"

#include <algorithm>
#include <chrono>

namespace {
constexpr double LongestFrame = 0.3;  // seconds of game time
}

double Time::CalendarOfTheSystem() {
  return std::chrono::duration<double>(std::chrono::system_clock::now().time_since_epoch()).count();
}

void Time::Advance(double realSeconds) {
  // With scale 1, a frame of 0.5 s moves the game by 0.3, but the real clocks and the calendar by
  // 0.5.
  const double step = std::clamp(realSeconds * scale, 0.0, LongestFrame);
  exactNow += step;
  exactReal += realSeconds;
  calendar += realSeconds;
  now = static_cast<float>(exactNow);
  frame = static_cast<float>(step);
  // Subtracted as doubles, then rounded, so it stays fine in a long session.
  sinceScene = static_cast<float>(exactNow - sceneLoaded);
  real = static_cast<float>(exactReal);
  realFrame = static_cast<float>(realSeconds);
  ++frameCount;
}

void Time::SceneLoaded() {
  sceneLoaded = exactNow;
  sinceScene = 0;
}
