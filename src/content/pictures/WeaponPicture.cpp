/*
 * Tells the model picture which weapon to show and which text stands for its present state.
 * Fittings decides whether the player's own configuration counts, and State, Model and Models all
 * ask it first, so that they agree. Where it gives null, the plain model is shown, or for a finish
 * its source weapon with another material.
 */
#include "content/pictures/WeaponPicture.h"

#include "catalogue/FindWeapon.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponConfig.h"
#include "content/pictures/FittedWeapon.h"
#include "content/weapons/Weapons.h"
#include "engine/Text.h"
#include "profile/WeaponConfigFiles.h"
#include "simulator/weapon/WeaponModels.h"

namespace {

// Missing names still leave their comma, so the place of a name counts: one in the second slot
// gives ",a,", in the first "a,,". A null list gives an empty text.
std::string Joined(const WeaponConfig::Texts& names) {
  std::string all;
  for (int i = 0; names && i < names.Length(); ++i) all += names[i].value_or("") + ",";
  return all;
}

bool IsBare(const WeaponConfig::Texts& places) {
  return Joined(places).find_first_not_of(',') == std::string::npos;
}

bool IsPainted(const WeaponConfig& config) {
  const std::string paint = ToLower(config.camouflageTexture.value_or(""));
  return !paint.empty() && paint != "none";
}

bool IsAsSold(const Weapon& weapon, const WeaponConfig& config) {
  return IsBare(config.railAttachmentNames) && IsBare(config.upgradeNames) && !IsPainted(config) &&
         Joined(config.customComponents) == Joined(weapon.defaultConfig->customComponents);
}

}  // namespace

// Null stands for a weapon that isn't the player's, isn't known, isn't bought or is as sold. A
// saved configuration goes before the default one.
Shared<WeaponConfig> WeaponPicture::Fittings() const {
  const Row<Weapon> known = isPlayers ? FindWeapon(weapon) : nullptr;
  if (!known || !known->itemPurchased) return nullptr;
  const auto saved = WeaponConfigFiles::FindSavedConfig(known);
  const auto config = saved ? saved : known->defaultConfig;
  return IsAsSold(*known, *config) ? nullptr : config;
}

// The bars keep the lists apart, and even bare fittings yield four of them, so no fitted weapon
// can be taken for the empty text of a plain one.
std::string WeaponPicture::State() const {
  const auto fittings = Fittings();
  if (!fittings) return "";
  return fmt::format("{}|{}|{}|{}|{}", Joined(fittings->railNames), Joined(fittings->railAttachmentNames),
                     Joined(fittings->upgradeNames), Joined(fittings->customComponents),
                     fittings->camouflageTexture.value_or(""));
}

// A finish is its source weapon in another coat.
Ref<SceneObject> WeaponPicture::Model(const Ref<SceneObject>& studio) const {
  // Fittings are null for an unknown weapon, so the row that is looked up again here exists.
  if (const auto fittings = Fittings()) return FittedWeapon::Show(FindWeapon(weapon), *fittings, studio);
  if (Weapons::Find(weapon)) return Weapons::Show(weapon, studio);
  const Row<Weapon> finish = FindWeapon(weapon);
  if (!finish || !finish->isAlternate) return nullptr;
  const auto model = Weapons::Show(finish->sourceWeapon->shortNameOfItem, studio);
  if (model) {
    WeaponModels::SubstituteWeaponMaterial(model, finish->MaterialPath(finish->altMaterialname));
  }
  return model;
}

std::vector<std::string> WeaponPicture::Models() const {
  const Row<Weapon> known = FindWeapon(weapon);
  if (const auto fittings = Fittings()) return FittedWeapon::ModelsOf(*known, *fittings);
  // A finish has no model path of its own, so its original's is given. A name without a row is
  // used as it stands.
  return {Weapons::PathOf(known ? known->Original().shortNameOfItem : weapon)};
}
