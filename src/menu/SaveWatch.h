// Tries again what the disk has refused to take, and tells the player. So it does of damaged saves, which the
// game goes on without.
#pragma once

#include "engine/object/Routine.h"

class SaveWatch {
 public:
  static Routine WatchSaves();
  static Routine TellOfDamage();
};
