/*
 * Polls the aiming pad and calls the weapon's Sight after a double tap, once the finger is up.
 */
#include "range/controls/SightControl.h"

#include "range/controls/Joystick.h"
#include "range/weapon/Sighting.h"
#include "state/RangeRunState.h"

void SightControl::FirstFrame() { pad_ = Joystick::Named("LeftTouchPad"); }

void SightControl::EveryFrame() {
  if (!pad_ || pad_->IsFingerDown() || pad_->tapCount < 2) return;
  if (!RangeRunState::CONTROLSENABLED || RangeRunState::CONTROLSLOCK) return;
  // Cleared first, so that one pair of taps counts once.
  pad_->tapCount = 0;
  if (const auto weapon = RangeGun<Sighting>()) weapon->Sight();
}
