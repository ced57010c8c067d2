/*
 * Turns a bolt's handle between two limits as a hand moves, and tells the caller when the hand
 * wants the bolt instead. The first Drag or DragDrawn of a grip records the hand's place and the
 * handle's angle; later calls measure from there until LetGo ends the grip.
 */
#include "simulator/parts/BoltLever.h"

#include <algorithm>

#include "simulator/parts/PartPose.h"

BoltLever::BoltLever(const Ref<SceneObject>& root) : lever_(root->Find("Z_Lever")) {
  if (!lever_) return;
  SwingTo(lever_, 359);  // just below the seam between 360 and 0
  up_ = down_ = Swing(lever_);
  // Without a lifted pose both limits stay equal, so the handle can't turn and State, which tests
  // Up first, reports Up.
  if (const auto lifted = root->Find("Z_LeverUpRot")) up_ = std::min(Swing(lifted), down_);
}

namespace {

constexpr float Sure = 0.25f;  // of a hand that means the handle

}  // namespace

bool BoltLever::Drag(Vector2 hand, float degreesForUnit) {
  constexpr float Resistance = 0.05f;
  if (!std::exchange(isHeld_, true)) {
    heldAngle_ = Swing(lever_);
    heldAt_ = hand;
    mayDraw_ = State() == HingeState::Up;
  }
  const Vector2 way = hand - heldAt_;
  if (mayDraw_ && std::abs(way.x) > std::max(Resistance, std::abs(way.y))) {
    // The hand now moves mainly sideways, so a handle that was slightly lowered snaps back to
    // fully lifted before the bolt moves.
    SwingTo(lever_, up_);
    const bool pushesOn = way.x < 0;  // against the bolt's rest
    if (pushesOn) LetGo();
    return pushesOn;
  }
  if (way.y < -Sure) mayDraw_ = false;
  Turn(way.y, Resistance, degreesForUnit);
  return true;
}

bool BoltLever::DragDrawn(Vector2 hand, float degreesForUnit) {
  if (!std::exchange(isHeldDrawn_, true)) {
    heldAngle_ = Swing(lever_);
    heldAt_ = hand;
  }
  const Vector2 way = hand - heldAt_;
  if (std::abs(way.y) < std::max(Sure, std::abs(way.x))) return false;
  Turn(way.y, Sure, degreesForUnit);
  return true;
}

void BoltLever::Turn(float handRises, float resistance, float degreesForUnit) {
  // The resistance is subtracted, not just tested, so the handle starts without a jump: at 0.05, a
  // rise of 0.25 counts as 0.20 and one of 0.03 as nothing.
  const float lifted = handRises - std::clamp(handRises, -resistance, resistance);
  const float angle = heldAngle_ - degreesForUnit * lifted;
  SwingTo(lever_, std::clamp(angle, up_, down_));
  if (angle < up_) LetGo();  // it is lowered from wherever the hand turns round
}

HingeState BoltLever::State() const {
  if (AboutEqual(Swing(lever_), up_)) return HingeState::Up;
  return AboutEqual(Swing(lever_), down_) ? HingeState::Down : HingeState::Moving;
}
