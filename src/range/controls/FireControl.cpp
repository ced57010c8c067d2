/*
 * Tells the weapon once a frame that the trigger is pulled or released. Locked or disabled
 * controls and playbacks count as a release, even under a pressed finger.
 */
#include "range/controls/FireControl.h"

#include "engine/input/Input.h"
#include "range/controls/Joystick.h"
#include "range/replays/Recording.h"
#include "range/weapon/Firing.h"
#include "state/RangeRunState.h"

void FireControl::FirstFrame() { pad_ = Joystick::Named("RightTouchPad"); }

void FireControl::EveryFrame() {
  const Ref<Firing> weapon = RangeGun<Firing>();
  if (!weapon) return;
  const bool isPulled = IsPressed() && RangeRunState::CONTROLSENABLED && !RangeRunState::CONTROLSLOCK &&
                        !Recording::PLAYBACK_isPlayback;
  isPulled ? weapon->Fire() : weapon->HandleRelease();
}

bool FireControl::IsPressed() const {
  // Without the pad, key and mouse still fire. A free mouse doesn't, as its clicks are for
  // buttons.
  return (pad_ && pad_->IsFingerDown()) || Input::KeyHeld("space") ||
         (Input::IsMouseCaptured() && Input::MouseHeld(0));
}
