/*
 * Turns taps on list entries into changes to the weapon. The first tap on an entry selects it and
 * previews its effect; the next applies it if it is owned, shows its delivery if that is under
 * way, or else opens the purchase prompt. Apply sorts items by type and hands each to its own
 * method. Changes are marked in didChangeConfig, and SaveChanges writes the configuration only
 * when it finds that mark.
 */
#include "upgrades/ItemChoice.h"

#include "attachments/mounting/Fit.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/AttributeUpgrade.h"
#include "catalogue/Camouflage.h"
#include "device/AudioHandler.h"
#include "economy/Equipping.h"
#include "economy/ItemOwnership.h"
#include "economy/ShopNews.h"
#include "profile/Achievements.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "state/ActiveEquipment.h"
#include "upgrades/CategoryRibbon.h"
#include "upgrades/ItemPreview.h"
#include "upgrades/ItemPurchase.h"
#include "upgrades/WorkshopOrders.h"

namespace {

using Kind = AttachmentConnectionType;

}  // namespace

// ---- Taps

void ItemChoice::ItemChosen(Ref<Control> entry) {
  Click();
  if (!entry) return;
  if (entry != selectedItem) return HandleActiveSelection(entry);
  const Row<StoreItem> item = ItemOf(entry);
  if (!item) return;
  if (ItemOwnership::CheckOwnership(item)) return Apply(item);
  if (IsUnderWay(item)) {
    Menu<ShopNews>()->BringInTimeGate(item, true);
  } else {
    As<ItemPurchase>()->BringInPurchasePrompt(item);
  }
  // An owned paint has returned above, so this hides the slider only for one that has yet to be
  // bought or delivered.
  if (activeModMode == ModMode::Skin) SetCamoSliderVisibility(false);
}

// The native part is applied at the first tap, with no second one needed. The stat difference is
// reset after Apply, because applying may itself put one on display.
void ItemChoice::HandleActiveSelection(const Ref<Control>& entry) {
  SetItemSelected(selectedItem, false);
  selectedItem = entry;
  SetItemSelected(selectedItem, true);
  if (ItemOf(entry) != AttachmentTables::attachment_Native) return As<ItemPreview>()->HandleStatDiff();
  Apply(AttachmentTables::attachment_Native);
  As<ItemPreview>()->ResetStatDiff();
}

void ItemChoice::SetItemSelected(const Ref<Control>& entry, bool isSelected) const {
  // The entry may be null, as it is when nothing was selected before.
  const auto overlay = entry ? entry->object->Find("Selected_Overlay") : nullptr;
  if (!overlay) return;
  overlay->SetActive(isSelected);
  const auto hint = overlay->Find("NextTap");  // only paints have it
  if (!hint) return;
  const std::string_view text = NextTapOn(ItemOf(entry));
  hint->SetActive(!text.empty());
  hint->Get<Control>()->SetText(std::string(text));
}

// An empty result hides the hint, because the paint is already on. With no paint stored, the worn
// one counts as "None": the entry with texture "None" then gets no hint, and another owned paint
// gets "TAP TO APPLY". An owned row must be a Camouflage, since it is read without a test.
std::string_view ItemChoice::NextTapOn(Row<StoreItem> paint) const {
  if (!ItemOwnership::CheckOwnership(paint)) return "TAP TO BUY";
  const std::string worn = PaintOfWeapon();
  return paint.As<Camouflage>()->camoTexture == (worn.empty() ? "None" : worn) ? "" : "TAP TO APPLY";
}

// ---- Applying

void ItemChoice::Apply(Row<StoreItem> item) {
  WorkshopOrders::ForgetWhatGivesWayTo(item);
  attachManager->didChangeConfig = true;
  if (const auto attachment = item.As<Attachment>()) return AttachmentChosen(attachment);
  if (const auto mount = item.As<UpgradeAttachment>()) return UpgradeChosen(mount);
  if (const auto camouflage = item.As<Camouflage>()) return CamouflageSelected(*camouflage);
  if (const auto ammunition = item.As<AttributeUpgrade>()) return AmmoSelected(ammunition);
}

void ItemChoice::AttachmentChosen(Row<Attachment> attachment) {
  if (attachment == attachManager->GetAttachmentOnRail()) return;  // which keeps its paint
  AudioHandler::PlayUISound(AudioHandler::aUISimAttach);
  // The preview is cleared before the real part goes on, and the indicator is placed last, when
  // the weapon has its new shape.
  attachManager->CleanupAttachmentPreview();
  attachManager->AttachmentChosen(attachment);
  As<ItemPreview>()->HandleStatDiff();
  attachManager->PlaceIndicator();
}

void ItemChoice::UpgradeChosen(Row<UpgradeAttachment> upgrade) {
  // Fitted anew, it would lose what hangs on its rails.
  if (upgrade == attachManager->GetUpgradeOnRail()) return OfferFollowUp();
  AudioHandler::PlayUISound(AudioHandler::aUIAddUpgradePoint);
  attachManager->CleanupAttachmentPreview();
  attachManager->UpgradeChosen(upgrade);
  As<ItemPreview>()->HandleStatDiff();
  attachManager->PlaceIndicator();
  OfferFollowUp();
}

// Continues with the attachment for which the mount was needed, if there is one, it isn't under
// way and a rail is there. An owned one is applied at once. For another, its list opens first and
// the prompt after it. CategorySelected is used because a tap through the ribbon would search for
// a rail again and forget the required item.
void ItemChoice::OfferFollowUp() {
  const auto attachment = ActiveEquipment::SIMFOLLOWUPPURCHASE.As<Attachment>();
  if (!attachment || IsUnderWay(attachment) || !attachManager->TestForRailPoint()) return;
  if (!Fit::SelectPointFor(attachment->attachmentType, *attachManager)) return;  // it waits for a rail on top
  if (!ItemOwnership::CheckOwnership(attachment)) {
    As<CategoryRibbon>()->CategorySelected(IsSight(attachment->attachmentType) ? "Scopes" : "Accessories");
    return As<ItemPurchase>()->BringInPurchasePrompt(attachment);
  }
  ActiveEquipment::ForgetRequiredItem();
  Apply(attachment);
}

void ItemChoice::AmmoSelected(Row<AttributeUpgrade> ammunition) {
  // Ammunition already in use isn't equipped again, but the stat display is still refreshed.
  if (Equipping::GetAmmoTypeInUse() != ammunition) Equipping::EquipAmmo(ammunition);
  As<ItemPreview>()->HandleStatDiff();
}

// ---- Removing

void ItemChoice::RemoveAttachment() {
  AudioHandler::PlayUISound(AudioHandler::aUISimDetach);
  const Kind point = attachManager->GetActiveConnectionType();
  // Mounts are tested first, whatever kind of point is active. A magazine, or a stock on a weapon
  // with a native one, is replaced by the native part, so the weapon isn't left without it. Other
  // attachments are simply taken off.
  if (activeModMode == ModMode::Custom) {
    attachManager->RemoveUpgrade();
  } else if (point == Kind::Magazine || (point == Kind::Stock && attachManager->hasNativeStock)) {
    attachManager->AttachmentChosen(AttachmentTables::attachment_Native);
  } else if (activeModMode == ModMode::Attach) {
    attachManager->RemoveAttachment();
  }
  attachManager->didChangeConfig = true;
  SetItemSelected(selectedItem, false);
  selectedItem = nullptr;
  As<ItemPreview>()->ResetStatDiff();
  attachManager->PlaceIndicator();
}

// ---- Paint

void ItemChoice::CamouflageSelected(const Camouflage& camouflage) {
  AudioHandler::PlayUISound(AudioHandler::aUIAddCamouflague);
  // Number 0 stands for no paint: it brings in no slider and unlocks nothing, but its texture is
  // still applied like the others.
  const bool isNone = camouflage.camoNumber == 0;
  if (!isNone) SetCamoSliderVisibility(true);
  Start(Paint(camouflage.camoTexture));
  // Selects the entry again to renew its hint, which depends on the paint under way and so has to
  // follow the start of Paint.
  SetItemSelected(selectedItem, true);
  attachManager->UpdateAttachmentCamouflage(camouflage.camoTexture);
  if (!isNone) Achievements::ForceUnlock("force_camoequip");
}

// The texture is taken by value because the routine outlives its caller's arguments while it
// waits. Until the update is done, paintUnderWay_ lets PaintOfWeapon answer with the new paint.
// The change is marked again after the wait, since a save in between would have cleared the mark.
Routine ItemChoice::Paint(std::string texture) {
  paintUnderWay_ = texture;
  co_await camouflageController->UpdateCamouflage(texture);
  paintUnderWay_.clear();
  attachManager->didChangeConfig = true;
  SaveChanges();
}

std::string ItemChoice::PaintOfWeapon() const {
  return paintUnderWay_.empty() ? StorageManager::weaponConfig->camouflageTexture.value_or("")
                                : paintUnderWay_;
}

void ItemChoice::SetAttachCamo(bool apply) {
  AudioHandler::PlayUISound(apply ? AudioHandler::aUIAddCamouflague : AudioHandler::aUIButton);
  attachManager->SetAttachmentCamouflage(apply);
  attachManager->didChangeConfig = true;
  As<ItemPreview>()->ShowCamouflageButtons(apply);
}

void ItemChoice::SetCamoSliderVisibility(bool show) {
  show ? camouflageSlider->BringIn() : camouflageSlider->Dismiss();
}

// The exchange reads the mark and clears it in one step, so a second call with no change in
// between writes nothing. Without an attachManager there is nothing to save.
void ItemChoice::SaveChanges() {
  if (!attachManager || !std::exchange(attachManager->didChangeConfig, false)) return;
  StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*ActiveEquipment::ACTIVEWEAPON));
}
