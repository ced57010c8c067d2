// Tries again what the disk has refused to take, and tells the player.
#pragma once

#include "engine/object/Routine.h"

class SaveWatch {
 public:
  static Routine WatchSaves();
};
