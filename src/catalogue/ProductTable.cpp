/*
 * Builds one lookup table by product id and one by weapon name from the catalogue's rows, then
 * answers id questions. The catalogue arrays must be filled before the builds run, and FindProduct
 * finds nothing until BuildProductTable has run. Each build clears its table first, so it can be
 * repeated.
 */
#include "catalogue/ProductTable.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/StoreTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponTables.h"
#include "engine/Log.h"

namespace {

constexpr int NotSoldAlone = 9999;  // shared by attachments that come only with something else

}  // namespace

void ProductTable::BuildProductTable() {
  productList.clear();
  const auto registerAll = [](const auto& items) {
    for (const auto item : items)
      if (item->productID != NotSoldAlone) Register(item->productID, item);
  };
  registerAll(WeaponTables::WEAPONS);
  registerAll(AttachmentTables::ATTACHMENTS);
  registerAll(AttachmentTables::NATIVEMAGAZINES);
  registerAll(AttachmentTables::BARRELEXTENSIONS);
  registerAll(UpgradeTables::UPGRADEATTACHMENTS);
  registerAll(UpgradeTables::ATTRIBUTEUPGRADES);
  registerAll(CamouflageTables::CAMOUFLAGES);
  for (const auto& licences : StoreTables::LICENCES) registerAll(licences);
  // Single rows are wrapped in an array so that they pass the same NotSoldAlone filter.
  registerAll(Array{StoreTables::RefillAmmuntionProduct, StoreTables::FixDailyRewardsProduct});
  registerAll(Array{UpgradeTables::attributeUpgrade_StandardAmmo});
  // The free pistol mount makes the ordinary one owned.
  Register(UpgradeTables::upgradeAttachment_FreePistolMount->productID,
           UpgradeTables::upgradeAttachment_PistolMount);
}

void ProductTable::Register(int productID, Row<StoreItem> item) {
  // emplace keeps the entry already there, so for a duplicate id the first row registered stays
  // and the later one is only logged.
  if (!productList.emplace(productID, item).second)
    Log::Error("Product {} stands in the catalogue twice: {}", productID, item->nameOfItem);
}

void ProductTable::BuildCamoTable() {
  camouflagesettingsTable.clear();
  for (const auto setting : CamouflageTables::CAMOUFLAGESETTINGS)
    camouflagesettingsTable.emplace(setting->camoGunName, setting);
}

Row<StoreItem> ProductTable::FindProduct(int productID) {
  const auto found = productList.find(productID);
  return found == productList.end() ? nullptr : found->second;
}

int ProductTable::GetWeaponIdForProductId(int productID) {
  if (const auto weapon = FindProduct(productID).As<Weapon>()) return weapon->weaponID;
  // The caller still gets a weapon id, so only this log line tells the fallback from a real M9.
  Log::Warning(" No Product found for {}returning M9", productID);
  return WeaponTables::weapon_M9->weaponID;
}

// The weapon id is the position in WEAPONS and is not checked here.
int ProductTable::GetProductIdForWeaponId(int weaponId) { return WeaponTables::WEAPONS[weaponId]->productID; }
