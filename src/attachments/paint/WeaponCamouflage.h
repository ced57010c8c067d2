// How a camouflage gets onto the one material of a weapon that takes it. Several weapons may share a
// material.
#pragma once

#include <string>

#include "catalogue/CamouflageSetting.h"
#include "engine/object/Row.h"
#include "engine/render/Material.h"

struct Weapon;

namespace WeaponCamouflage {

// None for "None", and for whatever else isn't in the catalogue: the name may come from a replay.
Shared<Texture> Pattern(const std::string& name);

// How the weapon's model takes one; none for a finish, which has a coat of its own.
Row<CamouflageSetting> SettingOf(const Weapon& weapon);
// Paints it, or takes the paint off that another weapon may have left on the material.
void Wear(const Weapon& weapon, const std::string& camouflage);

// Where it stood on the slider says how often a pattern repeats: once to three times on a weapon, once to
// twice on what is mounted.
constexpr float OnWeapon(float slider) { return 2 * slider + 1; }
constexpr float OnItems(float slider) { return slider + 1; }
constexpr float OnSlider(float weaponTiling) { return (weaponTiling - 1) * 0.5f; }

// What the player chose for a weapon in place of the catalogue's tiling. False when nothing was chosen yet.
bool RecallTiling(const CamouflageSetting& setting);
void KeepTiling(const CamouflageSetting& setting, float tiling);

}  // namespace WeaponCamouflage
