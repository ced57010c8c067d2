/*
 * Answers whether the player owns an item for the weapon in use, and which attachments,
 * ammunition, weapons and licences meet the demands of a ladder. SetRequiredAttachmentArrays has
 * to run once the catalogue tables are filled and before the attachment and ammunition queries,
 * which search the lists it builds. A successful query also leaves the row it found in a static
 * field, so the matching getter tells of the last success, not of the last call.
 */
#include "economy/ItemOwnership.h"

#include <algorithm>

#include "catalogue/AttachmentTables.h"
#include "catalogue/Camouflage.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/Ladder.h"
#include "catalogue/ProductTable.h"
#include "catalogue/RangePacks.h"
#include "catalogue/StoreTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "engine/Log.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"

namespace {

constexpr float LongRange = 5;  // magnification of a scope that counts

bool IsOwnedForWeapon(const StoreItem& item, int weaponID) {
  // With an alternate finish in use, an item that reaches this test counts as owned whatever its
  // own status says.
  return item.itemPurchaseStatus[weaponID] > 0 || ActiveEquipment::ACTIVEWEAPON->isAlternate;
}

// Index of the licence within its pack's row of LICENCES. Pistols share position 0 with the types
// that have no case.
int LicencePosition(WeaponType type) {
  switch (type) {
    case WeaponType::SMG:
      return 1;
    case WeaponType::Shotgun:
      return 2;
    case WeaponType::Assault:
      return 3;
    case WeaponType::Rifle:
      return 4;
    default:
      return 0;
  }
}

}  // namespace

bool ItemOwnership::CheckOwnership(int productID) {
  return CheckOwnership(ProductTable::FindProduct(productID));
}

bool ItemOwnership::CheckOwnership(Row<StoreItem> storeItem) {
  // Weapons are answered before the active weapon matters, since they are owned for themselves and
  // not for another weapon.
  if (const auto weapon = storeItem.As<Weapon>()) return weapon->itemPurchased;
  const int weaponID = CatalogueLookups::GetActiveWeaponID();
  switch (storeItem->typeOfItem) {
    case TypeOfItem::Attachment:
      return storeItem.As<Attachment>()->attachmentType == AttachmentType::Native ||
             IsOwnedForWeapon(*storeItem, weaponID);
    case TypeOfItem::Camouflage: {
      const auto camouflage = storeItem.As<Camouflage>();  // none for the row that the store sells it as
      // Number 0 is owned with whatever weapon is in use. A row that isn't a Camouflage goes by
      // its purchase status alone.
      return (camouflage && camouflage->camoNumber == 0) || IsOwnedForWeapon(*storeItem, weaponID);
    }
    case TypeOfItem::UpgradeAttachment:
      return IsOwnedForWeapon(*storeItem, weaponID);
    case TypeOfItem::AttributeUpgrade: {
      const auto upgrade = storeItem.As<AttributeUpgrade>();
      // The table holds one level for each weapon and bundle, so with 3 stored, level 3 is owned
      // and level 4 is not.
      return UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[weaponID][upgrade->bundleID] >= upgrade->upgradeLevel;
    }
    default:
      return false;
  }
}

void ItemOwnership::SetRequiredAttachmentArrays() {
  std::vector<Row<Attachment>> scopes, launchers, flashlights;
  for (const Row<Attachment>& row : AttachmentTables::ATTACHMENTS) {
    const AttachmentType type = row->attachmentType;
    if (IsSight(type) && row->magnification >= LongRange) scopes.push_back(row);
    if (type == AttachmentType::Launcher) launchers.push_back(row);
    // A grip that contains a light meets the demand for a flashlight as well as a plain one does.
    const bool isGripWithLight = type == AttachmentType::Grip &&
                                 CatalogueLookups::DoesAttachmentContainType(row, AttachmentType::Flashlight);
    if (type == AttachmentType::Flashlight || isGripWithLight) flashlights.push_back(row);
  }
  std::vector<Row<AttributeUpgrade>> ammunition;
  // The result follows the order of the catalogue's group, not that of requiredItem_ammoTypes. A
  // name outside that list, such as HollowPoint, is left out.
  std::ranges::copy_if(UpgradeTables::upgradeGroup_Ammunition, std::back_inserter(ammunition),
                       [](const auto& row) {
                         return std::ranges::find(requiredItem_ammoTypes, row->shortNameOfItem) !=
                                requiredItem_ammoTypes.end();
                       });
  requiredScopes = Array(std::move(scopes));
  requiredLaunchers = Array(std::move(launchers));
  requiredFlashlight = Array(std::move(flashlights));
  requiredAmmo = Array(std::move(ammunition));
}

Array<Row<Attachment>> ItemOwnership::GetRequiredAttachments(AttachmentType attachmentType) {
  switch (attachmentType) {
    case AttachmentType::Scope:
      return requiredScopes;
    case AttachmentType::Flashlight:
      return requiredFlashlight;
    case AttachmentType::Launcher:
      return requiredLaunchers;
    default:
      return nullptr;
  }
}

bool ItemOwnership::GetAttachmentTypeOwnership(AttachmentType attachmentType) {
  for (const Row<Attachment>& row : GetRequiredAttachments(attachmentType)) {
    // A negative status means that the attachment doesn't fit the weapon. It has to be tested
    // apart, because CheckOwnership accepts a native attachment without looking at its status, and
    // with an alternate finish in use any attachment.
    const bool fits = row->itemPurchaseStatus[CatalogueLookups::GetActiveWeaponID()] >= 0;
    if (!fits || !CheckOwnership(row)) continue;
    requiredItem_Attachment = row;
    return true;
  }
  return false;
}

bool ItemOwnership::GetAmmoTypeOwnership(std::string_view ammoName) {
  const auto row = std::ranges::find(
      requiredAmmo, ammoName, [](const auto& ammo) { return std::string_view(ammo->shortNameOfItem); });
  // On failure requiredItem_Ammo keeps the row of an earlier success.
  if (row == requiredAmmo.end() || !CheckOwnership(*row)) return false;
  requiredItem_Ammo = *row;
  return true;
}

WeaponType ItemOwnership::GetWeaponType(Row<Ladder> ladder) {
  const std::string_view name = ladder->ladderName;
  // Without a space, find returns npos and substr takes the whole name.
  const std::string_view word = name.substr(0, name.find(' '));
  if (word == "Pistol") return WeaponType::Pistol;
  if (word == "SMG") return WeaponType::SMG;
  if (word == "Assault") return WeaponType::Assault;
  if (word == "Rifle") return WeaponType::Rifle;
  if (word == "Shotgun") return WeaponType::Shotgun;
  return WeaponType::Any;
}

bool ItemOwnership::GetPackWeaponOwnership() { return GetPackWeaponOwnership(GameFlow::CURRENTACTIVELADDER); }

bool ItemOwnership::GetPackWeaponOwnership(Row<Ladder> ladder) {
  const WeaponType type = GetWeaponType(ladder);
  return std::ranges::any_of(RangePacks::GetPackWeapons(ladder->ladderPack), [&](const Row<Weapon>& weapon) {
    // A ladder named for a type needs an owned weapon of that type from the pack; otherwise one
    // owned weapon of the pack is enough.
    return weapon->itemPurchased && (type == WeaponType::Any || weapon->weaponType == type);
  });
}

Row<Licence> ItemOwnership::GetRequiredLicence(Row<Ladder> ladder) {
  // A ladder open to any type is judged by the weapon in use. For a named type null is passed, and
  // the overload takes the type from the ladder.
  return GetRequiredLicence(
      ladder, GetWeaponType(ladder) == WeaponType::Any ? ActiveEquipment::ACTIVEWEAPON : nullptr);
}

Row<Licence> ItemOwnership::GetRequiredLicence(Row<Ladder> ladder, Row<Weapon> weapon) {
  // Packs before Allied need no licence, and the subtraction below would give them a negative
  // index.
  if (ladder->ladderPack < RangePack::Allied) return nullptr;
  const WeaponType type = weapon ? weapon->weaponType : GetWeaponType(ladder);
  return StoreTables::LICENCES[ladder->ladderPack - RangePack::Allied][LicencePosition(type)];
}

bool ItemOwnership::CheckLicence(Row<Ladder> ladder) {
  if (const auto licence = GetRequiredLicence(ladder)) return licence->itemPurchased;
  Log::Info("No Licence specified, proceed");
  return true;
}
