/*
 * Turns touch, keyboard and mouse input into trigger pulls on the present weapon, once a frame.
 */
#include "range_controls/FireControl.h"

#include "engine/input/Input.h"
#include "range_controls/Joystick.h"
#include "range_modes/PlaybackHandler.h"
#include "range_weapon/Firing.h"

void FireControl::FirstFrame() { pad_ = Joystick::Named("RightTouchPad"); }

void FireControl::EveryFrame() {
  const Ref<Firing> weapon = RangeGun<Firing>();
  if (!weapon) return;
  const bool isPulled = IsPressed() && RangeRunState::CONTROLSENABLED && !RangeRunState::CONTROLSLOCK &&
                        !PlaybackHandler::PLAYBACK_isPlayback;
  // Fire is called on each frame of a held trigger, and HandleRelease on each of the others, so
  // locking the controls also lets go.
  isPulled ? weapon->Fire() : weapon->HandleRelease();
}

bool FireControl::IsPressed() const {
  return (pad_ && pad_->IsFingerDown()) || Input::KeyHeld("space") ||
         (Input::IsMouseCaptured() && Input::MouseHeld(0));
}
