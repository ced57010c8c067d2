/*
 * Hands out, replaces and repairs the active weapon, which is held in ActiveEquipment and not
 * here; CheckActiveWeapon asks for a repair only when there is none, and the component's object
 * survives scene loads.
 */
#include "economy/ActiveWeaponHandler.h"

#include "catalogue/ProductTable.h"
#include "catalogue/WeaponTables.h"
#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "engine/object/SceneObject.h"
#include "profile/Player.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"

void ActiveWeaponHandler::FirstFrame() { object->SurviveSceneLoads(); }

void ActiveWeaponHandler::ClearActiveWeapon() {
  Log::Warning(
      "ClearActiveWeapon() : ActiveWeapon is now null. Call ResetActiveWeapon or SetActiveWeapon to avoid "
      "issues.");
  ActiveEquipment::TakeWeapon(nullptr);
}

Row<Weapon> ActiveWeaponHandler::GetActiveWeapon() { return ActiveEquipment::ACTIVEWEAPON; }
void ActiveWeaponHandler::SetActiveWeapon(Row<Weapon> newWeapon) { ActiveEquipment::TakeWeapon(newWeapon); }

bool ActiveWeaponHandler::CheckActiveWeapon() {
  if (!ActiveEquipment::ACTIVEWEAPON) ResetActiveWeapon();
  return false;
}

void ActiveWeaponHandler::ResetActiveWeapon() {
  // Takes the first purchase that is a weapon and also records its ID in the player.
  for (const auto& record : Player::Instance()->PurchasedProducts()) {
    const Row<StoreItem> row = ProductTable::FindProduct(record->ProductId);
    const auto weapon = row.As<Weapon>();
    if (!weapon) continue;
    Player::Instance()->SetActiveWeaponID(weapon->weaponID);
    ActiveEquipment::TakeWeapon(weapon);
    return;
  }
  DebugLog("ResetActiveWeapon() : Id not found as weapon :{}", Player::Instance()->FirstPurchasedWeaponID());
  const int stored = Player::Instance()->ActiveWeaponID();
  // With no weapon bought, the stored ID serves as an index. One below 0 or past the table's end
  // gives null, so there may still be no active weapon afterwards.
  const bool isWeapon = stored >= 0 && stored < WeaponTables::WEAPONS.Length();
  ActiveEquipment::TakeWeapon(isWeapon ? WeaponTables::WEAPONS[stored] : nullptr);
}

OPERATIONS(ActiveWeaponHandler, ClearActiveWeapon)
