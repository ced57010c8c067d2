/*
 * Turns objects by a rate times the length of the frame, so their speed doesn't hang on the frame
 * rate.
 */
#include "menu/Rotators.h"

#include <cmath>

#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"

void AutoRotater::EveryFrame() { object->Turn(rotationMultiplier * Time::frame); }

void LimitedAutoRotater::Init(Vector3 suppliedDirection, float suppliedFrequency) {
  directionVector = suppliedDirection;
  frequency = suppliedFrequency;
}

void LimitedAutoRotater::EveryFrame() {
  // At a frequency of 0.6 one swing to and fro takes 2 * pi / 0.6, about 10.5 seconds.
  object->Turn(directionVector * std::sin(Time::now * frequency) * Time::frame);
}
