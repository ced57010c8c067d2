#include "attachments/items/Attachment_MagazineLogic.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "range/weapon/Reloading.h"
#include "simulator/weapon/SimWeaponManager.h"

void Attachment_MagazineLogic::InitAttachment() {
  const auto item = object->Get<Attachment_BaseLogic>();
  if (item->previewOnly) return;
  if (item->useSimControls) {
    const auto weapon = item->weaponManager;
    return weapon->AlterMagazineCapacity(CapacityBeside(weapon->GetNativeMagazineCapacity()));
  }
  const auto gun = FindTagged("Gun");
  if (const auto weapon = gun ? gun->Get<Reloading>() : nullptr) {
    weapon->AlterMagazineCapacity(CapacityBeside(weapon->maxMagCapacity));
  }
}

void Attachment_MagazineLogic::KillAttachment() {
  const auto item = object->Get<Attachment_BaseLogic>();
  if (item->useSimControls && !item->previewOnly) item->weaponManager->AlterMagazineCapacity(0);
}

OPERATIONS(Attachment_MagazineLogic, InitAttachment, KillAttachment)
