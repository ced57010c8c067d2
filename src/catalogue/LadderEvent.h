// One playable range run. Ladders share these records, so a record may stand in many places.
#pragma once

#include <string>

#include "engine/math/Math.h"
#include "state/ScreenEnums.h"

struct LadderEvent {
  std::string eventName;
  std::string eventRange;                      // names its layout within a pack
  GameMode rangeMode = GameMode::SimpleRange;  // Action and competition ladders change it as they are played
  float eventTimeLimit = 0;                    // seconds of a sideshow event
  Vector2 eventCameraBounds{0, 0};             // degrees that the camera may turn to the left and right
  float eventListIndex = 0;                    // its position in the list being played
};
