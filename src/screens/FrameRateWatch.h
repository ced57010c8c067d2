// Warns the player of a slow device.
#pragma once

#include "engine/object/Routine.h"

class FrameRateWatch {
 public:
  static Routine MonitorFrameRate();  // once, when five seconds in the showcase were slow
};
