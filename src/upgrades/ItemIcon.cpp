/*
 * Finds the card template that stands for an item and puts a bare copy of it into the scene.
 * PathOf chooses the folder by the type of the item, and Show loads that path, then switches off
 * touches and the parts that only make sense in a list. The paths are put together from catalogue
 * names, so renaming an item there also changes which template is looked for.
 */
#include "upgrades/ItemIcon.h"

#include "catalogue/Attachment.h"
#include "catalogue/AttributeUpgrade.h"
#include "catalogue/Camouflage.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Control.h"
#include "upgrades/NativeMagazines.h"

namespace {

constexpr std::string_view NativeMagazine = "NativeMag";

std::string PathOfAttachment(const std::string& name, Row<Weapon> weapon) {
  const std::string folder = "Icons/AttachmentRibbon/AttachmentIcon-";
  // For a level of the weapon's own magazine the calibre goes into the path: "NativeMagX" with
  // calibre C ends in "NativePlus_C_X". Other names are used as they are, without a look at the
  // weapon.
  if (!name.starts_with(NativeMagazine)) return folder + name;
  return fmt::format("{}NativePlus_{}_{}", folder, NativeMagazines::Calibre(*weapon),
                     name.substr(NativeMagazine.size()));
}

}  // namespace

bool ItemIcon::IsNativeLevel(Row<StoreItem> item) {
  const auto attachment = item.As<Attachment>();
  // The first additional type is read below, so a missing or empty list has to be ruled out here.
  if (!attachment || !attachment->additionalTypes || attachment->additionalTypes.Length() == 0) return false;
  const AttachmentType type = attachment->attachmentType;
  return (type == AttachmentType::Magazine || type == AttachmentType::Barrel) &&
         attachment->additionalTypes[0] == AttachmentType::Native;
}

std::string ItemIcon::PathOf(Row<StoreItem> item, Row<Weapon> weapon) {
  const std::string& name = item->shortNameOfItem;
  switch (item->typeOfItem) {
    case TypeOfItem::Attachment:
      return PathOfAttachment(name, weapon);
    case TypeOfItem::Camouflage:
      return "Icons/CamouflageRibbon/CamouflageIcon-" + item.As<Camouflage>()->camoTexture;
    case TypeOfItem::UpgradeAttachment:
      return "Icons/UpgradeRibbon/UpgradeIcon-" + name;
    case TypeOfItem::AttributeUpgrade: {
      // Other attribute upgrades have no card of their own; Show puts the generic one in place of
      // the empty path.
      const bool isAmmunition = item.As<AttributeUpgrade>()->upgradeType == UpgradeType::AmmunitionType;
      return isAmmunition ? "Icons/UpgradeRibbon/UpgradeIcon-Ammo_" + name : "";
    }
    default:
      return "";
  }
}

Ref<SceneObject> ItemIcon::Show(Row<StoreItem> item, const Ref<SceneObject>& place, float scale,
                                Row<Weapon> weapon) {
  const std::string path = PathOf(item, weapon);
  const Ref<SceneObject> card = Instantiate(
      Resources::LoadTemplate(path.empty() ? "Icons/UpgradeRibbon/UpgradeIcon-Generic" : path), place);
  // The generic card stands in for an empty path only, so callers have to expect null.
  if (!card) return nullptr;
  card->SetLocalPosition(Zero);
  card->SetLocalScale(One * scale);
  if (const auto control = card->Get<Control>()) control->takesTouches = false;
  for (const char* const part :
       {"control_text", "type_text", "level_text", "Locked_Overlay", "Purchase_Overlay", "Selected_Overlay",
        "Training_Overlay/darkening", "Training_Overlay/yellow_bar", "Training_Overlay/Title_Detail",
        "Training_Overlay/Training_PercentageText"}) {
    if (const auto found = card->Find(part)) found->SetActive(false);
  }
  // Only cards with this text get the description and the sign. The title and percentage beside it
  // were switched off above.
  if (const auto description = card->Find("Training_Overlay/Training_DescriptionText")) {
    description->SetLocalPosition(WithY(description->LocalPosition(), -0.1f));
    description->Get<SpriteText>()->SetText(item->descriptionOfItem);
    card->Find("Training_Overlay/Sign")->SetActive(true);
  }
  return card;
}
