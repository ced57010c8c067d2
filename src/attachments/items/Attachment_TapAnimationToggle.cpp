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

void Attachment_TapAnimationToggle::HandleDown() {
  if (!IsLedTo(toggleAnimation, FinishIf(!baseLogic->isDeployed))) return;
  isDone_ = true;
  simManager->LockInputUntilRelease();
  Start(ToggleDeployment(toggleAnimation, toggleSound));
}

void Attachment_TapAnimationToggle::HandleRelease() {
  const bool isTap = !std::exchange(isDone_, false) && simManager->GetTapCount() == 1;
  if (isTap) Start(ToggleDeployment(toggleAnimation, toggleSound));
}

OPERATIONS(Attachment_TapAnimationToggle, InitAttachment, HandleDown, HandleRelease)
