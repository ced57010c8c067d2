/*
 * Moves a named part through its default clip, one step for each swipe, once InitAttachment has
 * found the part's animation and put the touch box on its carrier.
 */
#include "attachments/items/Attachment_AnimationScrub.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"

void Attachment_AnimationScrub::InitAttachment() {
  if (!LinkToItem()) return;
  const auto own = baseLogic->object->Find(animatedObjectName);
  // Replaces the animation that LinkToItem took from the model, so it must come after that call.
  myAnimation = (own ? own : Find(animatedObjectName))->Get<Animation>();
  RideOn(colliderParent);
  TakeName();
}

void Attachment_AnimationScrub::HandleDown() {
  StepBySwipes({.clip = myAnimation->DefaultName(),
                .count = frameCount,
                .on = forwardDirection,
                .back = backwardsDirection,
                .resistance = swipeResistance,
                .click = clickSound},
               currentIndex_);
}

OPERATIONS(Attachment_AnimationScrub, InitAttachment, HandleDown)
