/*
 * Reads, sets and clears the active weapon, and finds a replacement when there is none.
 * ResetActiveWeapon tries the player's purchases first and falls back on the weapon ID stored in
 * the player record.
 */
#include "state/ActiveWeaponHandler.h"

#include "engine/Log.h"
#include "engine/object/SceneObject.h"
#include "profile/Player.h"
#include "state/GlobalControl.h"

void ActiveWeaponHandler::FirstFrame() { object->SurviveSceneLoads(); }

void ActiveWeaponHandler::ClearActiveWeapon() {
  Log::Warning(
      "ClearActiveWeapon() : ActiveWeapon is now null. Call ResetActiveWeapon or SetActiveWeapon to avoid "
      "issues.");
  GlobalControl::ACTIVEWEAPON = nullptr;
}

Row<Weapon> ActiveWeaponHandler::GetActiveWeapon() { return GlobalControl::ACTIVEWEAPON; }
void ActiveWeaponHandler::SetActiveWeapon(Row<Weapon> newWeapon) { GlobalControl::ACTIVEWEAPON = newWeapon; }

bool ActiveWeaponHandler::CheckActiveWeapon() {
  if (!GlobalControl::ACTIVEWEAPON) ResetActiveWeapon();
  return false;
}

void ActiveWeaponHandler::ResetActiveWeapon() {
  // The first purchase that is a weapon wins, and its ID replaces the stored one. Products of
  // other kinds are skipped, because As yields nothing for them.
  for (const auto& record : Player::Instance()->PurchasedProducts()) {
    const Row<StoreItem> row = GlobalControl::FindProduct(record->ProductId);
    const auto weapon = row.As<Weapon>();
    if (!weapon) continue;
    Player::Instance()->SetActiveWeaponID(weapon->weaponID);
    GlobalControl::ACTIVEWEAPON = weapon;
    return;
  }
  if (GlobalControl::debugDisplay) {
    Log::Info("ResetActiveWeapon() : Id not found as weapon :{}",
              Player::Instance()->FirstPurchasedWeaponID());
  }
  const int stored = Player::Instance()->ActiveWeaponID();
  // Reached when no purchase is a weapon. The stored ID is an index into WEAPONS and may be -1,
  // which Equipping stores for empty hands; that leaves no active weapon.
  const bool isWeapon = stored >= 0 && stored < GlobalControl::WEAPONS.Length();
  GlobalControl::ACTIVEWEAPON = isWeapon ? GlobalControl::WEAPONS[stored] : nullptr;
}
