/*
 * Keeps its own deployed flag, which selects the swipe to wait for and the end to which the clip
 * plays.
 */
#include "attachments/items/Attachment_SwipeSwipe.h"

#include "engine/object/Operations.h"
#include "simulator/SimManager.h"

void Attachment_SwipeSwipe::InitAttachment() {
  if (!LinkToItem()) return;
  if (!animatedObject) animatedObject = Model();
  myAnimation = animatedObject->Get<Animation>();
  RideOn(colliderParent ? colliderParent : animatedObject);
  // Without this pose, a part that starts deployed would look stowed until its first swipe.
  if (deployed) PoseAt(myAnimation->DefaultName(), End::Finish);
  TakeName();
}

Routine Attachment_SwipeSwipe::HandleDown() {
  if (!simManager->TestForSwipe(swipeResistance, deployed ? resetDirection : deployDirection)) co_return;
  // Flipped before playing, so the clip runs towards the new state.
  deployed = !deployed;
  co_await PlayWhileLocked(myAnimation->DefaultName(), FinishIf(deployed), toggleSound);
  object->Send("OnAttachmentStateChange", deployed);
}

OPERATIONS(Attachment_SwipeSwipe, InitAttachment, HandleDown)
