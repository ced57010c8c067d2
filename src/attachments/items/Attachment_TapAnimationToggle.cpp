/*
 * Plays a named clip there or back on a single tap, with the name taken from the model's default
 * clip if findAnimation asks for it.
 */
#include "attachments/items/Attachment_TapAnimationToggle.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/object/Operations.h"
#include "simulator/SimManager.h"

void Attachment_TapAnimationToggle::InitAttachment() {
  if (LinkToItem()) {
    if (findAnimation && myAnimation) toggleAnimation = myAnimation->DefaultName();
    if (parentObject) RideOn(PartOfModel("Z_Hinge"));
  }
  TakeName();
}

void Attachment_TapAnimationToggle::HandleRelease() {
  // Only a count of exactly one toggles, so a release that ends a double tap does nothing.
  if (simManager->GetTapCount() == 1) Start(ToggleDeployment(toggleAnimation, toggleSound));
}

OPERATIONS(Attachment_TapAnimationToggle, InitAttachment, HandleRelease)
