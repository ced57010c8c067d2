/*
 * Resolves stored names to catalogue rows by a linear search on the short name, where the first
 * match wins. What a failed search gives differs by kind: some lookups return null and others a
 * default row, so callers must know which they use. The ammunition lookup also records its result
 * as shared state.
 */
#include "catalogue/CatalogueLookups.h"

#include <algorithm>

#include "catalogue/AttachmentTables.h"
#include "catalogue/EjectionProperty.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "engine/Text.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"

namespace {

// Gives null when no row matches. The lists must hold no null rows, since the search reads the
// name of each row it passes.
template <typename T>
Row<T> FindByShortName(const Array<Row<T>>& rows, std::string_view name) {
  const auto found =
      std::ranges::find(rows, name, [](const Row<T>& row) { return std::string_view(row->shortNameOfItem); });
  return found == rows.end() ? nullptr : *found;
}

// By AmmoTypes. Some cartridges borrow the model of another.
constexpr const char* cartridgeModels[] = {
    "Ammo_9x19",   "Ammo_22LR",        "Ammo_30-06",  "Ammo_38SW",   "Ammo_38SW_Magnum",
    "Ammo_45ACP",  "Ammo_45ACP_Super", "Ammo_50Cal",  "Ammo_57x28",  "Ammo_556x45",
    "Ammo_762x25", "Ammo_762x33",      "Ammo_762x51", "Ammo_765x17", "Ammo_12G_RED",
    nullptr,       "Ammo_30-06",       "Ammo_556x45", "Ammo_762x51", "Ammo_30-06",
};

}  // namespace

bool CatalogueLookups::DoesAttachmentContainType(Row<Attachment> attachment, AttachmentType typeToCompare) {
  if (attachment->attachmentType == typeToCompare) return true;
  // additionalTypes may be null, so it is tested before the search.
  return attachment->additionalTypes && std::ranges::count(attachment->additionalTypes, typeToCompare) > 0;
}

std::string CatalogueLookups::CleanItemName(std::string itemName) {
  // Removes the marks wherever they stand, not just in front: "!A_AWSM_STOCK" becomes
  // "A_AWSM_STOCK".
  std::erase_if(itemName, [](char mark) { return mark == '!' || mark == '#'; });
  return itemName;
}

Row<Attachment> CatalogueLookups::FetchAttachment(std::string_view attachmentName) {
  // Magazine and barrel levels have lists of their own and are told by a part of the name. They
  // return straight away, so a miss gives null and doesn't reach the default below.
  if (Contains(attachmentName, "NativeMag")) {
    return FindByShortName(AttachmentTables::NATIVEMAGAZINES, attachmentName);
  }
  if (Contains(attachmentName, "BarrelLevel")) {
    return FindByShortName(AttachmentTables::BARRELEXTENSIONS, attachmentName);
  }
  if (const auto found = FindByShortName(AttachmentTables::AVAILABLEATTACHMENTS, attachmentName))
    return found;
  DebugLog("Couldn't find the attachmnent called {}", attachmentName);
  return AttachmentTables::AVAILABLEATTACHMENTS[0];
}

Row<UpgradeAttachment> CatalogueLookups::FetchUpgrade(std::string_view upgradeName) {
  // There is no default here, so callers must be ready for null.
  return FindByShortName(UpgradeTables::UPGRADEATTACHMENTS, upgradeName);
}

Row<AttributeUpgrade> CatalogueLookups::GetAmmoTypeByName(std::string_view ammoName) {
  const auto known = FindByShortName(UpgradeTables::upgradeGroup_Ammunition, ammoName);
  ACTIVEAMMO = known ? known : UpgradeTables::attributeUpgrade_StandardAmmo;
  DebugLog(" Ammo set is {}", ACTIVEAMMO->nameOfItem);
  return ACTIVEAMMO;
}

int CatalogueLookups::GetActiveWeaponID() { return ActiveEquipment::ACTIVEWEAPON->OwnerID(); }

std::optional<std::string> CatalogueLookups::GetShellToUse(Row<EjectionProperty> ejection) {
  // The type is used as an index without a check, so the table needs an entry for each type, in
  // the order of the enum. The null entry at index 15 stands for a cartridge without a model and
  // gives nullopt.
  const char* model = cartridgeModels[static_cast<size_t>(ejection->ammoToUse)];
  return model ? std::optional<std::string>(model) : std::nullopt;
}
