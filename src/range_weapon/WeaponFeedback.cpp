/*
 * The methods pass RangeGunHandler labels to NotBuilt and touch neither of the two sound sources.
 * The requests return nothing, so an animation clip that calls one can't learn from it whether a
 * sound or flash followed.
 */
#include "range_weapon/WeaponFeedback.h"

#include "engine/Log.h"

Routine WeaponFeedback::HandleFireAnimation() {
  NotBuilt("RangeGunHandler::HandleFireAnimation");
  // Ends the routine at once, so code that waits for it is not held up by the length of a clip.
  co_return;
}

Routine WeaponFeedback::HandleChargedFire() {
  NotBuilt("RangeGunHandler::HandleChargedFire");
  co_return;
}

void WeaponFeedback::PlayFireSound() { NotBuilt("RangeGunHandler::PlayFireSound"); }

void WeaponFeedback::TriggerMagazineSound(MagazineSound) {
  NotBuilt("RangeGunHandler::TriggerMagazineSound");
}

void WeaponFeedback::RequestSlideSound(SlidePosition) { NotBuilt("RangeGunHandler::RequestSlideSound"); }

void WeaponFeedback::RequestMuzzleFlash() { NotBuilt("RangeGunHandler::RequestMuzzleFlash"); }

void WeaponFeedback::RequestShellEjection() { NotBuilt("RangeGunHandler::RequestShellEjection"); }

void WeaponFeedback::AttachSuppresor() { NotBuilt("RangeGunHandler::AttachSuppresor"); }
