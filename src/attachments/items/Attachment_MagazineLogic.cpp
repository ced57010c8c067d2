/*
 * Changes the weapon's magazine capacity while the item is attached, and moves the weapon's own
 * next round to where this magazine shows one. The simulator's weapon manager or the range's
 * Reloading gets the new number. KillAttachment puts the round back from the pose saved at the
 * start.
 */
#include "attachments/items/Attachment_MagazineLogic.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "range/weapon/Reloading.h"
#include "simulator/weapon/SimWeaponManager.h"

void Attachment_MagazineLogic::InitAttachment() {
  const auto item = object->Get<Attachment_BaseLogic>();
  if (item->previewOnly) return;
  TakeNextRound();
  if (item->useSimControls) {
    const auto weapon = item->weaponManager;
    // With myMagazineCapacity at 10 and a native 30, isNativeMag gives 40; without it the result
    // is 10.
    return weapon->AlterMagazineCapacity(CapacityBeside(weapon->GetNativeMagazineCapacity()));
  }
  const auto gun = FindTagged("Gun");
  if (const auto weapon = gun ? gun->Get<Reloading>() : nullptr) {
    weapon->AlterMagazineCapacity(CapacityBeside(weapon->maxMagCapacity));
  }
}

// It lies where the model shows one that would never go.
void Attachment_MagazineLogic::TakeNextRound() {
  const auto shown = object->Find(object->Get<Attachment_BaseLogic>()->attachmentToLoad + "/NextRound");
  const auto feed = Find("Z_AmmoFeed");
  if (!shown || !feed) return;
  shown->SetActive(false);
  nextRound_ = feed;
  // The local pose is saved before the world pose below overwrites it, as KillAttachment restores
  // from it.
  ownPlace_ = feed->LocalPosition();
  ownTurn_ = feed->LocalRotation();
  feed->SetPosition(shown->Position());
  feed->SetRotation(shown->Rotation());
}

void Attachment_MagazineLogic::KillAttachment() {
  if (nextRound_) {
    nextRound_->SetLocalPosition(ownPlace_);
    nextRound_->SetLocalRotation(ownTurn_);
  }
  const auto item = object->Get<Attachment_BaseLogic>();
  // Only the simulator's weapon is told of the removal, by a capacity of 0.
  if (item->useSimControls && !item->previewOnly) item->weaponManager->AlterMagazineCapacity(0);
}

OPERATIONS(Attachment_MagazineLogic, InitAttachment, KillAttachment)
