/*
 * Ties the touch box to the model's hinge, then lets baseLogic->isDeployed decide which swipe
 * direction counts for the next toggle.
 */
#include "attachments/items/Attachment_SwipeAnimationToggle.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/object/Operations.h"
#include "simulator/SimManager.h"

void Attachment_SwipeAnimationToggle::InitAttachment() {
  // The exchange returns the old value, so a second call ends here without linking again.
  if (std::exchange(isInitialised_, true)) return;
  if (LinkToItem()) RideOn(PartOfModel("Z_Hinge"));
  TakeName();
}

Routine Attachment_SwipeAnimationToggle::HandleDown() {
  const Direction way = baseLogic->isDeployed ? resetDirection : deployDirection;
  if (simManager->TestForSwipe(swipeResistance, way)) {
    co_await ToggleDeployment(myAnimation->DefaultName(), toggleSound);
  }
}

OPERATIONS(Attachment_SwipeAnimationToggle, InitAttachment, HandleDown)
