/*
 * Moves an animation forward or back one step at a time as the player swipes over the attachment.
 */
#include "attachments/Attachment_AnimationScrub.h"

#include "attachments/Attachment_BaseLogic.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"

void Attachment_AnimationScrub::InitAttachment() {
  if (!LinkToItem()) return;
  // The attachment's own object is searched first, and the whole world only if that finds nothing.
  const auto own = baseLogic->object->Find(animatedObjectName);
  myAnimation = (own ? own : Find(animatedObjectName))->Get<Animation>();
  RideOn(colliderParent);
  TakeName();
}

void Attachment_AnimationScrub::HandleDown() {
  const auto swiped = [this](Direction way) { return simManager->TestForSwipe(swipeResistance, way); };
  // Forward is tested first and wins; without a swipe the step is 0 and nothing moves.
  const int step = swiped(forwardDirection) ? 1 : swiped(backwardsDirection) ? -1 : 0;
  if (step != 0) StepThrough(myAnimation->DefaultName(), frameCount, currentIndex_, step, clickSound);
}

OPERATIONS(Attachment_AnimationScrub, InitAttachment, HandleDown)
