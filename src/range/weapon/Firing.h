// From the trigger to the shot.
#pragma once

#include <limits>

#include "simulator/RangeGunState.h"

class Firing : public virtual RangeGunState {
 public:
  void Fire();           // in every frame in which the player holds the trigger
  void HandleRelease();  // ... and doesn't
  bool TestIfCanFire() const;
  void ChangeFireMode();

 private:
  void AdviseReload();
  void HoldTrigger();  // after a shot that needs a new pull before the next one
  void SpendRound();
  void Shoot();
  Routine ReloadBehindShot();  // once it has been seen

  float timeLastFired_ = -std::numeric_limits<float>::infinity();  // game time
  bool lockUntilRelease_ = false;
  bool released_ = false;  // since the last wish to fire
  int burstCount_ = 0;     // shots of this pull
  Running lastRound_;      // still on its way out
};
