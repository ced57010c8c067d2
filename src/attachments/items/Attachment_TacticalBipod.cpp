/*
 * Turns a swipe into folding or extending by comparing it with directions derived from the rail
 * and the present pose. InitAttachment must have read the rail's direction first. HandleDown then
 * starts one of two routines, which flips its flag, plays its clip and reports the new position to
 * the base logic. The next swipe's directions depend on those same flags.
 */
#include "attachments/items/Attachment_TacticalBipod.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/object/Operations.h"
#include "simulator/SimManager.h"

namespace {

// Down and every value that isn't a side end in the default and give Up.
Direction ReverseSwipeDirection(Direction result) {
  switch (result) {
    case Direction::Up:
      return Direction::Down;
    case Direction::Left:
      return Direction::Right;
    case Direction::Right:
      return Direction::Left;
    default:
      return Direction::Up;
  }
}

}  // namespace

void Attachment_TacticalBipod::InitAttachment() {
  if (std::exchange(isInitialised_, true)) return;
  if (LinkToItem()) {
    railDirection_ = baseLogic->GetRailDirection();
    if (reverseSwipeDirection) railDirection_ = ReverseSwipeDirection(railDirection_);
    if (parentObj.empty()) parentObj = "Z_LHinge";
    if (const auto model = Model()) RideOn(model->Find(parentObj));
  }
  TakeName();
}

bool Attachment_TacticalBipod::IsUpright() const {
  return railDirection_ == Direction::Up || railDirection_ == Direction::Down;
}

// With foldsTowardsWeapon set, a rail on top gives Right and one below gives Left; without it, the
// reverse.
Direction Attachment_TacticalBipod::AlongWeapon() const {
  return (railDirection_ == Direction::Up) == foldsTowardsWeapon ? Direction::Right : Direction::Left;
}

Direction Attachment_TacticalBipod::GetSwipeDirectionA() const {
  if (IsUpright()) return deployedA_ ? AlongWeapon() : railDirection_;
  // Relies on the order of the enum: what comes after Right has no left or right of its own here.
  if (railDirection_ > Direction::Right) return Direction::Up;
  return deployedA_ ? Direction::Left : Direction::Right;
}

// Always away from the hinge, wherever the legs point, and back.
Direction Attachment_TacticalBipod::GetSwipeDirectionB() const {
  if (railDirection_ > Direction::Right) return Direction::Up;
  // On a rail below, with foldsTowardsWeapon off, folded legs extend by Right and shorten by Left;
  // once folded out, they extend by Down and shorten by Up.
  const Direction longer = !IsUpright() ? Direction::Right : deployedA_ ? railDirection_ : AlongWeapon();
  return deployedB_ ? ReverseSwipeDirection(longer) : longer;
}

void Attachment_TacticalBipod::HandleDown() {
  const auto swiped = [this](float way, Direction towards) { return simManager->TestForSwipe(way, towards); };
  // The order matters: on a Right rail, legs that are neither folded out nor extended have Right
  // for both, and folding wins.
  const bool folds = swiped(swipeResistance, GetSwipeDirectionA()),
             extends = !folds && swiped(swipeResistance, GetSwipeDirectionB());
  if (!folds && !extends) return;
  simManager->LockInputUntilRelease();
  Start(extends ? HandleExtend() : HandleFold());
}

Routine Attachment_TacticalBipod::HandleFold() {
  deployedA_ = !deployedA_;
  co_await PlayWhileLocked(foldAnimation, FinishIf(deployedA_));
  baseLogic->OnPositionChange();
}

Routine Attachment_TacticalBipod::HandleExtend() {
  deployedB_ = !deployedB_;
  co_await PlayWhileLocked(extendAnimation, FinishIf(deployedB_));
  baseLogic->OnPositionChange();
}

OPERATIONS(Attachment_TacticalBipod, InitAttachment, HandleDown)
