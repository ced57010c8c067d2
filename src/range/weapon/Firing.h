// From the trigger to the shot.
#pragma once

#include "simulator/weapon/RangeGunState.h"

class Firing : public virtual RangeGunState {
 public:
  void Fire();           // in every frame in which the player holds the trigger
  void HandleRelease();  // ... and doesn't
  bool TestIfCanFire() const;
  void ChangeFireMode();

 private:
  bool IsSafe() const;  // and the trigger blocked
  void AdviseReload();
  void HoldTrigger();  // after a shot that needs a new pull before the next one
  void SpendRound();
  void Shoot();
  Routine ReloadBehindShot();  // once it has been seen

  double nextShot_ = 0;  // the game time at which it is ready again
  bool lockUntilRelease_ = false;
  bool released_ = false;  // since the last wish to fire
  int burstCount_ = 0;     // shots of this pull
  Running lastRound_;      // still on its way out
};
