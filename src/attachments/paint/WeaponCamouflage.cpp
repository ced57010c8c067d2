/*
 * Paints a weapon's material from its camouflage setting and remembers the tiling chosen for it.
 * Wear finds the setting by the weapon's exact short name, recalls a stored tiling into it,
 * resolves the pattern and then sets shader, blend, pattern and tiling. The tiling is kept in the
 * setting's camoBlend as well as in the stored settings, so Wear reads it from the setting once it
 * has been recalled.
 */
#include "attachments/paint/WeaponCamouflage.h"

#include <algorithm>

#include "catalogue/CamouflageTables.h"
#include "catalogue/Weapon.h"
#include "engine/platform/StoredSettings.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "state/DebugMode.h"
#include "state/PlayerSettings.h"

namespace {

constexpr int Tiling = 1;  // in the setting's numbers

std::string KeyOf(const CamouflageSetting& setting) { return "CamoBlend" + setting.camoGunName; }

}  // namespace

Shared<Texture> WeaponCamouflage::Pattern(const std::string& name) {
  const auto isNamed = [&](const Row<Camouflage>& each) { return each->camoTexture == name; };
  if (!std::ranges::any_of(CamouflageTables::CAMOUFLAGES, isNamed)) return nullptr;
  return Resources::Load<Texture>("CamouflageTextures/" + name);
}

Row<CamouflageSetting> WeaponCamouflage::SettingOf(const Weapon& weapon) {
  const auto& settings = CamouflageTables::CAMOUFLAGESETTINGS;
  const auto found = std::ranges::find_if(settings, [&](const Row<CamouflageSetting>& each) {
    return each->camoGunName == weapon.shortNameOfItem;
  });
  return found == settings.end() ? nullptr : *found;
}

void WeaponCamouflage::Wear(const Weapon& weapon, const std::string& camouflage) {
  const Row<CamouflageSetting> setting = SettingOf(weapon);
  if (!setting) return;
  // Has to come before camoBlend is read below; when nothing is stored, the setting's own tiling
  // stays in use.
  RecallTiling(*setting);
  const auto material = Resources::Load<Material>(weapon.MaterialPath(setting->camoMaterial));
  const auto pattern = Pattern(camouflage);
  // Without a pattern there is work to do only if the material still carries one from an earlier
  // painting, which is then taken off.
  if (!material || (!pattern && !material->NamedTexture("_CamoTex"))) return;
  if (pattern) DebugLog("Restoring weapon camouflage!");
  const bool reflects = PlayerSettings::USEREFLECTIONSHADERS;
  Log::Warning(" Here we are setting the shader to {}", reflects ? "GunShader" : "ExtSpec");
  material->shader = setting->camoShader[reflects ? 0 : pattern ? 2 : 1];
  material->Set("_Blend", pattern ? setting->camoBlend[0] : 0);
  material->Set("_CamoTex", pattern);
  material->SetTextureScale("_CamoTex", Vector2(setting->camoBlend[Tiling]));
}

bool WeaponCamouflage::RecallTiling(const CamouflageSetting& setting) {
  // "FirstBlendCreate" is a single mark for all weapons, while the key belongs to one camoGunName;
  // a tiling is recalled only if both are there.
  if (StoredSettings::GetInt("FirstBlendCreate") == 0 || !StoredSettings::Has(KeyOf(setting))) return false;
  setting.camoBlend[Tiling] = StoredSettings::GetFloat(KeyOf(setting), setting.camoBlend[Tiling]);
  return true;
}

void WeaponCamouflage::KeepTiling(const CamouflageSetting& setting, float tiling) {
  setting.camoBlend[Tiling] = tiling;
  StoredSettings::SetFloat(KeyOf(setting), tiling);
  StoredSettings::SetInt("FirstBlendCreate", 1);
}
