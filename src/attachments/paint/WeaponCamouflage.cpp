#include "attachments/paint/WeaponCamouflage.h"

#include <algorithm>

#include "catalogue/CamouflageTables.h"
#include "engine/platform/StoredSettings.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"

namespace {

constexpr int Tiling = 1;  // in the setting's numbers

std::string KeyOf(const CamouflageSetting& setting) { return "CamoBlend" + setting.camoGunName; }

}  // namespace

Shared<Texture> WeaponCamouflage::Pattern(const std::string& name) {
  const auto isNamed = [&](const Row<Camouflage>& each) { return each->camoTexture == name; };
  if (!std::ranges::any_of(CamouflageTables::CAMOUFLAGES, isNamed)) return nullptr;
  return Resources::Load<Texture>("CamouflageTextures/" + name);
}

bool WeaponCamouflage::RecallTiling(const CamouflageSetting& setting) {
  if (StoredSettings::GetInt("FirstBlendCreate") == 0 || !StoredSettings::Has(KeyOf(setting))) return false;
  setting.camoBlend[Tiling] = StoredSettings::GetFloat(KeyOf(setting), setting.camoBlend[Tiling]);
  return true;
}

void WeaponCamouflage::KeepTiling(const CamouflageSetting& setting, float tiling) {
  setting.camoBlend[Tiling] = tiling;
  StoredSettings::SetFloat(KeyOf(setting), tiling);
  StoredSettings::SetInt("FirstBlendCreate", 1);
}
