// What the present run on a range has counted, and what the player may do in it.
#pragma once

// Starts anew with each run.
struct RangeCounters {
  int RANGETARGETSHIT = 0;        // shot down
  int RANGETARGETSDROPPED = 0;    // gone down, shot or timed out
  int RANGEDESTRUCTIBLESHIT = 0;  // things that break
};

class RangeRunState {
  static inline RangeCounters counters_;
  static inline bool canAim_ = false, isTriggerLocked_ = false;

 public:
  static inline const RangeCounters& counters = counters_;
  static inline const bool& CONTROLSENABLED = canAim_;
  static inline const bool& CONTROLSLOCK = isTriggerLocked_;

  static void BeginCounting() { counters_ = {}; }
  static void CountTarget() { ++counters_.RANGETARGETSHIT; }
  static void CountDrop(bool byPlayer);  // of a target that went down
  static void CountDestructible() { ++counters_.RANGEDESTRUCTIBLESHIT; }

  static void AllowControls(bool aiming, bool firing);
  static void LockControls() { AllowControls(false, false); }
  static void AllowAiming(bool aiming) { canAim_ = aiming; }  // and leave the trigger as it is
};
