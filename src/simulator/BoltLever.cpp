/*
 * Turns a finger's height into the angle of the bolt handle, between a lowered and a lifted end
 * taken from the model. A drag first has to overcome a resistance, and LetGo makes the next one
 * start anew.
 */
#include "simulator/BoltLever.h"

#include <algorithm>

#include "simulator/PartPose.h"

BoltLever::BoltLever(const Ref<SceneObject>& root) : lever_(root->Find("Z_Lever")) {
  if (!lever_) return;
  SwingTo(lever_, 359);  // just below the seam between 360 and 0
  up_ = down_ = Swing(lever_);
  // Without the lifted mark both ends are equal and the lever can't turn. The minimum keeps up_
  // from exceeding down_, as std::clamp requires.
  if (const auto lifted = root->Find("Z_LeverUpRot")) up_ = std::min(Swing(lifted), down_);
}

void BoltLever::Drag(float height, float degreesForUnit) {
  constexpr float Resistance = 0.05f;
  if (!std::exchange(isHeld_, true)) {
    isLoose_ = false;
    heldAngle_ = Swing(lever_);
    heldHeight_ = height;
  }
  const float lifted = height - heldHeight_;
  if (isLoose_) {
    // Lifting lowers the angle: held at 359 with 100 degrees for a unit, a lift of 0.3 gives 329,
    // if up_ allows it.
    SwingTo(lever_, std::clamp(heldAngle_ - degreesForUnit * lifted, up_, down_));
  } else if (std::abs(lifted) > Resistance) {
    isLoose_ = true;
    // Measures anew from here, so the lever doesn't jump by the distance spent on the resistance.
    heldHeight_ = height;
  }
}

HingeState BoltLever::State() const {
  if (AboutEqual(Swing(lever_), up_)) return HingeState::Up;
  return AboutEqual(Swing(lever_), down_) ? HingeState::Down : HingeState::Moving;
}
