/*
 * Toggles two independent clips of one model, the first by a single tap and the second by a swipe.
 * HandleDown looks for the swipe and notes it, so that HandleRelease does not take the same touch
 * for a tap as well.
 */
#include "attachments/items/Attachment_BipodForegrip.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/object/Operations.h"
#include "simulator/SimManager.h"

void Attachment_BipodForegrip::InitAttachment() {
  if (LinkToItem()) RideOn(PartOfModel("Z_Hinge"));
}

Direction Attachment_BipodForegrip::GetSwipeDirection() const {
  // On a rail below, the folded part wants a swipe down and the deployed one a swipe up.
  switch (baseLogic->GetRailDirection()) {
    case Direction::Up:
    case Direction::Down:
      return deployedB_ ? Direction::Up : Direction::Down;
    case Direction::Left:
    case Direction::Right:
      return deployedB_ ? Direction::Left : Direction::Right;
    default:
      return Direction::Up;
  }
}

void Attachment_BipodForegrip::HandleDown() {
  if (!simManager->TestForSwipe(swipeResistance, GetSwipeDirection())) return;
  didSwipe_ = true;
  Start(HandleSwipe());
}

void Attachment_BipodForegrip::HandleRelease() {
  // The exchange comes first in the condition, so the flag is cleared whatever the tap count, and
  // the next touch starts fresh.
  if (!std::exchange(didSwipe_, false) && simManager->GetTapCount() == 1) Start(HandleTap());
  baseLogic->OnDeploy();
}

Routine Attachment_BipodForegrip::HandleTap() {
  deployedA_ = !deployedA_;
  return PlayWhileLocked(tapAnimation, FinishIf(deployedA_));
}

Routine Attachment_BipodForegrip::HandleSwipe() {
  deployedB_ = !deployedB_;
  return PlayWhileLocked(swipeAnimation, FinishIf(deployedB_));
}

OPERATIONS(Attachment_BipodForegrip, InitAttachment, HandleDown, HandleRelease)
