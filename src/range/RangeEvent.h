// How the modes of a run are tuned, the same for all events.
#pragma once

#include <array>

// What a fairground's targets ask for.
enum class sideshowTargetMode { standard, yes_no, designated };

struct RangeEvent {
  // Seconds of a run.
  static constexpr float modeTime_MultiTarget = 30, modeTime_Destruction = 30, modeTime_FlyingFruit = 30;
  static constexpr std::array<int, 3> rangeTarget_HealthLevels{40, 80, 130};  // of ever heavier armour
  static constexpr float zombieRunnerSpeed = 3;                               // metres a second
  static constexpr int resetPlayerHealth = 100;
  static constexpr int zombieDamage = 5;  // to the player, for each blow
  static constexpr int enemyDamage = 25;  // ... and each shot
};
