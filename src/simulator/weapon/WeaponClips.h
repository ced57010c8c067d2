// Plays the model's clips by what they show.
#pragma once

#include "simulator/weapon/WeaponState.h"

// Shares the weapon's state with its sibling families through the virtual base, so a shot can ask
// WeaponAmmunition for the fire mode. Clip names come from that state, and a name that the model
// lacks is logged and skipped.
class WeaponClips : public virtual WeaponState {
 public:
  void PlayFireAnimation(FireAnimation kind);
  Routine ResetMovingBarrel();
  // Position 0 is closed and 1 is fully back, in both directions.
  void PlaySlideAnimationAtPosition(float position, bool slidingLeft);  // 0 to 1, without playing it
  void AnimateLerpSlideReturn(float position);
  void StopAnimation();
  void PlayFeedAnimation(SlidePosition destination);
  void PlayStripReload();
  void PlayReloadAnimation();
  void RequestReloadAnimation(int index);
  void PlayMagEjectAnimation();
  void PlayMagTiltAnimation(bool playForward);
  void ResetEjectAnimation();
  void PlayMagDetachAnimation(bool playForward);
  Routine PlayLidOpenAnimation();
  Routine PlayLidCloseAnimation();

 private:
  void Kick();
  Routine PlayLid(std::string clip, bool isOpen);
};
