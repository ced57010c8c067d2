/*
 * Hands the qualified name of the called method to NotBuilt, for the firing, slide, feed, magazine
 * and lid clips alike. Arguments are unnamed and go unread, and no clip is started here. The
 * methods that return a Routine finish without waiting for a frame.
 */
#include "simulator/WeaponClips.h"

#include <cstdlib>

#include "engine/Log.h"

void WeaponClips::PlayFireAnimation(FireAnimation) { NotBuilt("WeaponClips::PlayFireAnimation"); }

// A caller may await this like a longer routine. Without the co_return the body would be a plain
// function that ends without returning its Routine; the lid's two routines rest on the same rule.
Routine WeaponClips::ResetMovingBarrel() {
  NotBuilt("WeaponClips::ResetMovingBarrel");
  co_return;
}

void WeaponClips::PlaySlideAnimationAtPosition(float, bool) {
  NotBuilt("WeaponClips::PlaySlideAnimationAtPosition");
}

void WeaponClips::AnimateLerpSlideReturn(float) { NotBuilt("WeaponClips::AnimateLerpSlideReturn"); }

void WeaponClips::StopAnimation() { NotBuilt("WeaponClips::StopAnimation"); }

void WeaponClips::PlayFeedAnimation(SlidePosition) { NotBuilt("WeaponClips::PlayFeedAnimation"); }

void WeaponClips::PlayStripReload() { NotBuilt("WeaponClips::PlayStripReload"); }

void WeaponClips::PlayReloadAnimation() { NotBuilt("WeaponClips::PlayReloadAnimation"); }

void WeaponClips::RequestReloadAnimation(int) { NotBuilt("WeaponClips::RequestReloadAnimation"); }

void WeaponClips::PlayMagEjectAnimation() { NotBuilt("WeaponClips::PlayMagEjectAnimation"); }

void WeaponClips::PlayMagTiltAnimation(bool) { NotBuilt("WeaponClips::PlayMagTiltAnimation"); }

void WeaponClips::ResetEjectAnimation() { NotBuilt("WeaponClips::ResetEjectAnimation"); }

void WeaponClips::PlayMagDetachAnimation(bool) { NotBuilt("WeaponClips::PlayMagDetachAnimation"); }

Routine WeaponClips::PlayLidOpenAnimation() {
  NotBuilt("WeaponClips::PlayLidOpenAnimation");
  co_return;
}

Routine WeaponClips::PlayLidCloseAnimation() {
  NotBuilt("WeaponClips::PlayLidCloseAnimation");
  co_return;
}
