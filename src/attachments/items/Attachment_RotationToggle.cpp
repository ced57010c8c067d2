/*
 * Swings a hinge between its modelled rotation and that of a marker beside it, one swipe for each
 * way. InitAttachment picks the swipe directions and reads both rotations. HandleDown settles at
 * the start of a touch which swipe to look for, and RotateHinge then turns the hinge with input
 * locked.
 */
#include "attachments/items/Attachment_RotationToggle.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/object/Operations.h"
#include "simulator/SimManager.h"

void Attachment_RotationToggle::InitAttachment() {
  Log::Warning("AttachmentRotationToggle InitAttachment called on {}", object->Name());
  // A second run could read the resting rotation from a hinge that has already swung out.
  if (std::exchange(isInitialised_, true)) return Log::Warning(" Already Initialized once, returning");
  if (LinkToItem()) {
    if (getSwipeFromRailDirection) ChooseSwipes();
    FindHinge();
  }
  TakeName();
}

void Attachment_RotationToggle::ChooseSwipes() {
  const Direction rail = baseLogic->GetRailDirection();
  const bool isAside = rail == Direction::Left || rail == Direction::Right;
  if (!isAside && rail != Direction::Up && rail != Direction::Down) return;
  // A rail below gives Down for out and Right for back; a rail on either side gives Left and
  // Right.
  upSwipeDirection = isAside ? Direction::Left : rail;
  downSwipeDirection = Direction::Right;
}

void Attachment_RotationToggle::FindHinge() {
  const auto part = PartOfItem(rotationObjectname);
  if (!part) return;
  // The marker lends only its rotation. Of several children without "Rot" in their names, the last
  // becomes the hinge.
  for (const auto& child : part->Children()) {
    if (Contains(child->Name(), "Rot")) {
      toggleRotation_ = child->LocalRotation();
    } else {
      hinge_ = child;
    }
  }
  if (hinge_) resetRotation_ = hinge_->LocalRotation();
  RideOn(hinge_);
}

Routine Attachment_RotationToggle::HandleDown() {
  constexpr float SameWithin = 0.2f;  // degrees
  if (TakesHold()) {
    // Judged by the hinge itself: 0.1 degrees off its rest still counts as folded, 0.3 does not.
    const bool isReset = AngleBetween(hinge_->LocalRotation(), resetRotation_) < SameWithin;
    swipeDirectionToTest_ = isReset ? upSwipeDirection : downSwipeDirection;
  }
  if (simManager->TestForSwipe(swipeResistance, swipeDirectionToTest_)) co_await RotateHinge();
}

Routine Attachment_RotationToggle::RotateHinge() {
  simManager->LockInputUntilRelease();  // or the rest of a long swipe would undo it
  baseLogic->OnDeploy();
  // Flipped before the swing, since the target below is chosen by the new state.
  isAttachmentCollapsed_ = !isAttachmentCollapsed_;
  simManager->PlaySound(foldSound);
  co_await SwingWhileLocked(hinge_, isAttachmentCollapsed_ ? resetRotation_ : toggleRotation_, rotateRate);
}

void Attachment_RotationToggle::Destroyed() { Log::Warning(" Why am i being destroyed?"); }

OPERATIONS(Attachment_RotationToggle, InitAttachment, HandleDown)
