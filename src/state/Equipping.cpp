/*
 * Puts a weapon in the player's hands or ammunition in the active weapon, and records the choice
 * for later. Weapons go to the player record, ammunition to the weapon's configuration.
 */
#include "state/Equipping.h"

#include "profile/Achievements.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "shell/AudioHandler.h"
#include "state/GlobalControl.h"

namespace {

// The first text has to equal the upgrade's shortNameOfItem exactly; ammunition that isn't listed
// unlocks nothing.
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
  // A negative ID means empty hands; any other has to be a valid index into WEAPONS.
  EquipWeapon(weaponID < 0 ? nullptr : GlobalControl::WEAPONS[weaponID]);
}

void Equipping::EquipWeapon(Row<Weapon> newWeapon) {
  GlobalControl::ACTIVEWEAPON = newWeapon;
  // Empty hands are stored as -1, which the overload above turns back into no weapon.
  Player::Instance()->SetActiveWeaponID(newWeapon ? newWeapon->weaponID : -1);
}

void Equipping::EquipAmmo(Row<AttributeUpgrade> ammoToEquip) {
  AudioHandler::PlayUISound(AudioHandler::aUIFillAmmo);
  StorageManager::weaponConfig->ammunitionUpgrade = ammoToEquip->shortNameOfItem;
  // Needs an active weapon, because the bonus is booked under its ID.
  GlobalControl::AddAttributeBonus(ammoToEquip, GlobalControl::ACTIVEWEAPON->weaponID);
  for (const auto& tag : achievementTags) {
    if (tag.ammunition == ammoToEquip->shortNameOfItem)
      Achievements::ForceUnlock(std::string(tag.achievement));
  }
}
