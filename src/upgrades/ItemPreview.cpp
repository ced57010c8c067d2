/*
 * Shows what the selected item would do to the weapon, and the button that fits. CreatePanel finds
 * the parts and wires the buttons, mostly to ItemChoice; the other methods use those parts without
 * a check, so it has to run first. HandleStatDiff hides everything, reads the item from
 * selectedItem and passes it to the method for its kind, which fills the bars and picks a button.
 * For attachments and mounts that method also sets or clears the preview on the weapon. As each
 * call starts from nothing shown, it can be repeated whenever ownership or mounting has changed.
 */
#include "upgrades/ItemPreview.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/AttributeUpgrade.h"
#include "catalogue/Camouflage.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "economy/Equipping.h"
#include "economy/ItemOwnership.h"
#include "economy/ShopNews.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Look.h"
#include "profile/Player.h"
#include "state/ActiveEquipment.h"
#include "upgrades/ItemChoice.h"
#include "upgrades/ItemIcon.h"
#include "upgrades/RatingPreviews.h"

using Kind = AttachmentConnectionType;

void ItemPreview::CreatePanel() {
  panel_ = Instantiate(Resources::LoadTemplate("UI-Prefabs/AttachmentDiffer"), object);
  panel_->SetLocalPosition({0, 0.55f, 0.3f});
  const auto part = [&](std::string_view path) {
    return panel_->Find(fmt::format("ScreenBottomAlign/ATD_{}", path));
  };
  attach_ = part("Attach"), deliver_ = part("Deliver"), detach_ = part("Detach"),
  purchase_ = part("Purchase");
  camouflage_ = part("CamoBkg"), paint_ = part("CamoBkg/ATD_CamoEnable"),
  strip_ = part("CamoBkg/ATD_CamoDisable");
  attachText_ = part("Attach/maintext")->Get<SpriteText>();
  // Kept before ShowButton can first recolour the text, as it is the only record of the template's
  // colour.
  ink_ = attachText_->GetColour();
  bar_ = part("StatisticDiffer")->Get<StatisticDiffer>();
  name_ = part("StatisticDiffer/TextAlign/AttachmentName")->Get<SpriteText>();
  description_ = part("StatisticDiffer/TextAlign/DescriptionText")->Get<SpriteText>();

  const auto choice = As<ItemChoice>();
  // Both buttons send the selected entry to ItemChosen, just as a tap on that entry does. Whether
  // it is applied or offered for sale is decided there.
  attach_->Get<Control>()->changed.Set({choice, &ItemChoice::AttachSelectedItem});
  purchase_->Get<Control>()->changed.Set({choice, &ItemChoice::AttachSelectedItem});
  detach_->Get<Control>()->changed.Set({choice, &ItemChoice::RemoveAttachment});
  deliver_->Get<Control>()->changed.Set({this, &ItemPreview::EarlyDelivery});
  paint_->Get<Control>()->changed.Set({choice, &ItemChoice::PaintAttachment});
  strip_->Get<Control>()->changed.Set({choice, &ItemChoice::StripAttachment});
  ResetStatDiff();
}

void ItemPreview::ResetStatDiff() {
  // The parts are switched off one by one as well as the panel: HandleStatDiff switches the panel
  // on again and then adds only the buttons that fit, so an old one would come back with it.
  for (const auto& part : {camouflage_, paint_, strip_, panel_, attach_, detach_, deliver_, purchase_}) {
    part->SetActive(false);
  }
  description_->SetText("");
}

void ItemPreview::HandleStatDiff() {
  ResetStatDiff();
  const Row<StoreItem> item = ItemOf(selectedItem);
  if (!item) return;
  // Leaves before the panel is switched on, so a camouflage shows neither name nor bars.
  if (item->typeOfItem == TypeOfItem::Camouflage) return ShowCamouflage(item);
  panel_->SetActive(true);
  name_->SetText(item->nameOfItem);
  // Attachments and mounts are compared with what is on the point, so without one only the name is
  // shown. Ammunition needs no point.
  const bool hasPoint = attachManager->GetActiveConnectionType() != Kind::None;
  if (const auto attachment = item.As<Attachment>(); attachment && hasPoint) ShowAttachment(attachment);
  if (const auto mount = item.As<UpgradeAttachment>(); mount && hasPoint) ShowMount(mount);
  if (const auto upgrade = item.As<AttributeUpgrade>();
      upgrade && upgrade->upgradeType == UpgradeType::AmmunitionType) {
    ShowAmmunition(upgrade);
  }
  // Has to come after the methods above, because it takes back the button that they chose. An item
  // that is paid for but on its way would otherwise still offer a purchase; its bars stay.
  if (ItemOwnership::CheckOwnership(item) || !IsUnderWay(item)) return;
  for (const auto& button : {attach_, detach_, purchase_}) button->SetActive(false);
  deliver_->SetActive(true);
}

// ---- Kinds of items

void ItemPreview::ShowBonus(Row<Attachment> attachment, const Bars& bars) const {
  // Another barrel leaves what is on its muzzle.
  const bool isBarrel = attachment->attachmentType == AttachmentType::Barrel;
  RatingPreviews::ShowSwap(attachment, isBarrel ? nullptr : attachManager->GetAttachmentOnRail(),
                           ActiveEquipment::ACTIVEWEAPON->weaponID, bars);
}

void ItemPreview::ShowBonus(Row<UpgradeAttachment> mount, const Bars& bars) const {
  const int weapon = ActiveEquipment::ACTIVEWEAPON->weaponID;
  const Row<UpgradeAttachment> mounted = attachManager->GetUpgradeOnRail();
  if (mount->upgradeType == UpgradeType::WarsawAttachment) {
    // A side mount is rated by the attachment built into it, against the one in the mounted side
    // mount, or against nothing if the point is empty.
    return RatingPreviews::ShowSwap(mount->embeddedAttachment,
                                    mounted ? mounted->embeddedAttachment : nullptr, weapon, bars);
  }
  RatingPreviews::DetermineUpgradeAttachmentBonus(mount, mount != mounted, weapon, bars);
}

// It is part of the weapon, and on no point.
bool ItemPreview::IsBarrelInUse(Row<Attachment> attachment) const {
  const int level = attachManager->activeBarrelLevel;
  // The level is an index into the table, where 0 is the first extension. A negative one means
  // that none is in use, and has to be ruled out before the lookup.
  return level >= 0 && attachment == AttachmentTables::BARRELEXTENSIONS[level];
}

void ItemPreview::ShowAttachment(Row<Attachment> attachment) {
  ShowBonus(attachment, {bar_});
  const bool isNative =
      attachment->attachmentType == AttachmentType::Native || ItemIcon::IsNativeLevel(attachment);
  // Asked before ownership, since a mounted attachment can only be taken off. The preview is
  // cleared because the real one is already in view.
  if (attachment == attachManager->GetAttachmentOnRail()) {
    ShowButton(Offer::Detach);
    if (!isNative) ShowPaint();
    return attachManager->CleanupAttachmentPreview();
  }
  const bool isOwned = ItemOwnership::CheckOwnership(attachment);
  // The barrel in use comes first: it is owned too, and would otherwise be offered for attaching
  // again.
  ShowButton(IsBarrelInUse(attachment) ? Offer::Equipped : isOwned ? Offer::Attach : Offer::Purchase);
  // Native parts aren't previewed, but the preview of the item selected before still has to go.
  isNative ? attachManager->CleanupAttachmentPreview() : attachManager->PreviewAttachment(attachment);
}

void ItemPreview::ShowMount(Row<UpgradeAttachment> mount) {
  ShowBonus(mount, {bar_});
  if (mount == attachManager->GetUpgradeOnRail()) {
    ShowButton(Offer::Detach);
    ShowPaint();
    return attachManager->CleanupAttachmentPreview();
  }
  ShowButton(ItemOwnership::CheckOwnership(mount) ? Offer::Attach : Offer::Purchase);
  attachManager->PreviewUpgrade(mount);
}

// Seen on the weapon, not on bars. The slider stretches the pattern that is on it.
void ItemPreview::ShowCamouflage(Row<StoreItem> camouflage) {
  const Camouflage& paint = *camouflage.As<Camouflage>();
  // All three have to hold: a real camouflage, the one that is on the weapon, and one that the
  // player owns. One that is only being looked at gets no slider.
  As<ItemChoice>()->SetCamoSliderVisibility(paint.camoNumber != 0 &&
                                            paint.camoTexture == As<ItemChoice>()->PaintOfWeapon() &&
                                            ItemOwnership::CheckOwnership(camouflage));
}

void ItemPreview::ShowAmmunition(Row<AttributeUpgrade> ammunition) {
  const int weapon = ActiveEquipment::ACTIVEWEAPON->weaponID;
  // Compared by short name and not by row. For the ammunition in use the bars are worked out from
  // the standard kind, as a comparison with itself would show nothing.
  if (ammunition->shortNameOfItem == Equipping::GetAmmoTypeInUse()->shortNameOfItem) {
    ShowButton(Offer::Equipped);
    const auto standard = UpgradeTables::attributeUpgrade_StandardAmmo;
    return RatingPreviews::DetermineAttributeBonus(standard, weapon, {bar_}, true);
  }
  ShowButton(ItemOwnership::CheckOwnership(ammunition) ? Offer::Equip : Offer::Purchase);
  RatingPreviews::DetermineAttributeBonus(ammunition, weapon, {bar_});
}

// ---- Buttons

void ItemPreview::ShowButton(Offer offer) {
  if (offer == Offer::Detach) return detach_->SetActive(true);
  // Reads the item from selectedItem again, so this offer may be made only while an entry with an
  // item is selected.
  if (offer == Offer::Purchase) return ShowPurchase(*ItemOf(selectedItem));
  const bool isInUse = offer == Offer::Equipped;
  const auto button = attach_->Get<Control>();
  // One button serves three offers, so its state, colour and text are all set each time; whatever
  // was left out would remain from the item before.
  attach_->SetActive(true);
  button->SetState(isInUse ? Control::State::Active : Control::State::Normal);
  button->showsUse = !isInUse;  // a tap would change nothing
  attachText_->SetColour(isInUse ? Look::text : ink_);
  attachText_->SetText(isInUse ? "EQUIPPED" : offer == Offer::Equip ? "EQUIP" : "ATTACH");
}

// It leads on to both ways to pay, and shines while the player can take one of them.
void ItemPreview::ShowPurchase(const StoreItem& item) {
  // A price of 0 means not sold that way, and not free. With prices of 300 cash and 0 coins, a
  // player with 250 cash and 40 coins sees a plain button; with 300 cash it shines.
  const auto canPay = [](int price, int owned) { return price > 0 && owned >= price; };
  const bool shines = canPay(item.priceOfItem, Player::PrizeMoneyOwned()) ||
                      canPay(item.coinPriceOfItem, Player::CoinsOwned());
  purchase_->SetActive(true);
  purchase_->Get<Control>()->SetPlate(shines ? Look::lit : Look::plate);
}

void ItemPreview::ShowPaint() {
  if (!As<ItemChoice>()->PaintOfWeapon().empty())
    ShowCamouflageButtons(attachManager->CheckIfActiveItemHasCamo());
}

void ItemPreview::ShowCamouflageButtons(bool isPainted) {
  // Just one of the two buttons is shown: the one that changes the present state of the item.
  camouflage_->SetActive(true);
  paint_->SetActive(!isPainted);
  strip_->SetActive(isPainted);
}

void ItemPreview::EarlyDelivery() {
  if (const auto item = ItemOf(selectedItem)) Menu<ShopNews>()->BringInTimeGate(item, false);
}
