/*
 * Toggles the simulated weapon's suppression at mounting and again at removal, and tells the gun's
 * feedback of the mounting. A preview does neither.
 */
#include "attachments/items/Attachment_Suppressor.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "range/weapon/WeaponFeedback.h"
#include "simulator/weapon/SimWeaponManager.h"

void Attachment_Suppressor::InitAttachment() {
  const auto item = object->Get<Attachment_BaseLogic>();
  if (item->previewOnly) return;
  if (item->useSimControls) item->weaponManager->ToggleWeaponSuppression();
  const auto gun = FindTagged("Gun");
  if (const auto weapon = gun ? gun->Get<WeaponFeedback>() : nullptr) weapon->AttachSuppresor();
}

// Tests the same two flags as InitAttachment. Suppression is toggled, not set, so an unpaired call
// would leave it inverted.
void Attachment_Suppressor::KillAttachment() {
  const auto item = object->Get<Attachment_BaseLogic>();
  if (item->useSimControls && !item->previewOnly) item->weaponManager->ToggleWeaponSuppression();
}

OPERATIONS(Attachment_Suppressor, InitAttachment, KillAttachment)
