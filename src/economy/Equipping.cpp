/*
 * Switches the weapon in use or its ammunition and keeps the places that hold the choice in step.
 * A weapon goes to ActiveEquipment and, as an id, to the player. Ammunition goes by name into the
 * weapon's configuration, and its bonus is added for the active weapon, so EquipAmmo needs a
 * weapon in use while EquipWeapon also takes none.
 */
#include "economy/Equipping.h"

#include "catalogue/AttributeUpgrade.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/WeaponTables.h"
#include "device/AudioHandler.h"
#include "economy/WeaponRatings.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "state/ActiveEquipment.h"

namespace {

constexpr struct {
  std::string_view ammunition, achievement;
} achievementTags[] = {
    {"Overpressure", "force_ammoop"},  {"HollowPoint", "force_ammohp"},
    {"Incendiary", "force_ammoinc"},   {"Explosive", "force_ammoexp"},
    {"ArmorPiercing", "force_ammoap"}, {"ArmorPiercing_Exp", "force_ammosub"},
    {"Zombie", "force_ammotra"},
};

}  // namespace

void Equipping::EquipWeapon(int weaponID) {
  EquipWeapon(weaponID < 0 ? nullptr : WeaponTables::WEAPONS[weaponID]);
}

void Equipping::EquipWeapon(Row<Weapon> newWeapon) {
  ActiveEquipment::TakeWeapon(newWeapon);
  // The -1 stands for no weapon, and the overload above turns it back into none.
  Player::Instance()->SetActiveWeaponID(newWeapon ? newWeapon->weaponID : -1);
}

Row<AttributeUpgrade> Equipping::GetAmmoTypeInUse() {
  return CatalogueLookups::GetAmmoTypeByName(StorageManager::weaponConfig->ammunitionUpgrade.value_or(""));
}

void Equipping::EquipAmmo(Row<AttributeUpgrade> ammoToEquip) {
  AudioHandler::PlayUISound(AudioHandler::aUIFillAmmo);
  StorageManager::weaponConfig->ammunitionUpgrade = ammoToEquip->shortNameOfItem;
  WeaponRatings::AddAttributeBonus(ammoToEquip, ActiveEquipment::ACTIVEWEAPON->weaponID);
  // A name that has no entry in the table, such as ArmorPiercing_Inc, unlocks nothing here.
  for (const auto& tag : achievementTags) {
    if (tag.ammunition == ammoToEquip->shortNameOfItem)
      Achievements::ForceUnlock(std::string(tag.achievement));
  }
}
