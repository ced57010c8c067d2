/*
 * Finds the light once at mounting and switches it off, then flips it at each touch.
 */
#include "attachments/items/Attachment_TorchControl.h"

#include "engine/object/Operations.h"
#include "simulator/SimManager.h"

void Attachment_TorchControl::InitAttachment() {
  TakeName();
  if (!LinkToItem()) return;
  // A light set on the item takes precedence; the name is looked up only without one.
  if (const auto model = Model(); model && !torchLight) torchLight = model->Find(torchLightName);
  if (torchLight) torchLight->SetActive(false);
}

void Attachment_TorchControl::HandleDown() {
  simManager->LockInputUntilRelease();
  simManager->PlaySound(toggleSound);
  // The sound plays even if no light was found.
  if (torchLight) torchLight->SetActive(!torchLight->IsSwitchedOn());
}

OPERATIONS(Attachment_TorchControl, InitAttachment, HandleDown)
