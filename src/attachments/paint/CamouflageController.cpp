/*
 * Repaints the materials of the weapon in hand: shader, blend, pattern and tiling. InHand pairs
 * each matching camouflage setting with a material path, and both the painting routine and the
 * slider's handler walk that list. FirstFrame wires the close button and, for the camouflage
 * slider type, sets up the slider, whose reports go through CamouflageTiling to the weapon first
 * and then to simGUI. The painted choice is written into StorageManager's weaponConfig, a tiling
 * from the slider through WeaponCamouflage::KeepTiling.
 */
#include "attachments/paint/CamouflageController.h"

#include "attachments/paint/WeaponCamouflage.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/platform/StoredSettings.h"
#include "engine/resources/Resources.h"
#include "profile/StorageManager.h"
#include "state/ActiveEquipment.h"
#include "state/MenuDriver.h"
#include "state/PlayerSettings.h"

namespace {

constexpr const char* BuiltValue = "CurrentBlend";

struct Paintable {
  Row<CamouflageSetting> setting;
  std::string materialPath;
};

// Other finishes of a weapon have its name with a suffix, and are painted as it is.
std::vector<Paintable> InHand() {
  std::vector<Paintable> found;
  const std::string& held = ActiveEquipment::ACTIVEWEAPON->shortNameOfItem;
  for (const Row<Weapon> weapon : WeaponTables::WEAPONS) {
    // The catalogue name only has to occur within the held name, so "AK47" followed by a suffix
    // still finds the "AK47" row.
    if (!weapon || !Contains(held, weapon->shortNameOfItem)) continue;
    for (const Row<CamouflageSetting> setting : CamouflageTables::CAMOUFLAGESETTINGS) {
      if (setting->camoGunName != weapon->shortNameOfItem) continue;
      found.push_back({setting, weapon->MaterialPath(setting->camoMaterial)});
    }
  }
  return found;
}

}  // namespace

void CamouflageController::FirstFrame() {
  if (const auto weapon = FindTagged("LocalControl")) simGUI = weapon->Get<SimGUIFunctions>();
  if (!closeButton) {
    if (const auto child = object->Find("Button_DestroyRibbon")) closeButton = child->Get<Button>();
  }
  if (closeButton) closeButton->target = MenuDriver::present;
  if (sliderType == SliderType::Camouflage) CreateCamouflageSlider();
}

// ---- Painting

Routine CamouflageController::UpdateCamouflage(std::string camouflageSelected) {
  Log::Warning(" Updating Camouflage to {}", camouflageSelected);
  const bool isNone = camouflageSelected == "None";
  for (const auto& [setting, path] : InHand()) {
    const auto material = Resources::Load<Material>(path);
    if (!material) continue;
    const auto pattern = WeaponCamouflage::Pattern(camouflageSelected);
    // Reflections come before all else: index 0 with them on, even for "None"; without them 1 for
    // bare and 2 for painted.
    const std::string& shader = setting->camoShader[PlayerSettings::USEREFLECTIONSHADERS ? 0
                                                    : isNone                             ? 1
                                                                                         : 2];
    Log::Warning(" Setting Camouflage to {}", shader);
    material->shader = shader;
    material->Set("_Blend", isNone ? 0 : setting->camoBlend[0]);
    // Waits a frame between the shader and the pattern, once for each material, so a second
    // material is reached a frame after the first. The routine's parameter is taken by value and
    // so outlives this wait.
    co_await NextFrame();
    const float tiling = setting->camoBlend[1];
    material->Set("_CamoTex", pattern);
    material->SetTextureScale("_CamoTex", Vector2(tiling));
    WeaponConfig& config = *StorageManager::weaponConfig;
    config.camouflageTexture = pattern ? camouflageSelected : "";
    config.camouflageTiling = pattern ? tiling : 0;
  }
  if (isNone) ClearAttachmentCamoInConfig();
}

void CamouflageController::ClearAttachmentCamoInConfig() {
  const WeaponConfig& config = *StorageManager::weaponConfig;
  // Strips every '#' from the stored names and leaves the rest of them; null arrays and null
  // entries are passed over.
  for (const auto& names : {config.railAttachmentNames, config.upgradeNames}) {
    if (!names) continue;
    for (auto& name : names) {
      if (name) std::erase(*name, '#');
    }
  }
}

// ---- The slider

// Its panel may be away, and then it is switched off.
Ref<Slider> CamouflageController::FindSlider() const {
  return object->Find("USP_ScreenBottomAlign_Slider/CamouflageSlider")->Get<Slider>();
}

void CamouflageController::CreateCamouflageSlider() {
  const auto slider = FindSlider();
  if (const auto setting = WeaponCamouflage::SettingOf(*ActiveEquipment::ACTIVEWEAPON)) {
    // A stored tiling is taken over into the setting. Without one, the setting's present tiling is
    // stored, so that the next recall finds it.
    if (!WeaponCamouflage::RecallTiling(*setting)) {
      WeaponCamouflage::KeepTiling(*setting, setting->camoBlend[1]);
    }
    // A tiling of 2 puts the slider at (2 - 1) * 0.5 = 0.5, which OnWeapon later turns back into 2
    // * 0.5 + 1 = 2.
    slider->SetValue(WeaponCamouflage::OnSlider(setting->camoBlend[1]));
    StoredSettings::SetFloat(BuiltValue, slider->GetValue());
    sliderCreated = true;
  }
  slider->changed.Set({this, &CamouflageController::CamouflageTiling});
}

void CamouflageController::CamouflageTiling(Ref<Control>) {
  const auto slider = FindSlider();
  // The first report after the slider was created is overruled by the stored position; later ones
  // count as they come. The flag is cleared before SetValue, so a report raised from within it
  // would not reset the slider again.
  if (std::exchange(sliderCreated, false)) slider->SetValue(StoredSettings::GetFloat(BuiltValue));
  UpdateCamouflageTiling(slider->GetValue());
  simGUI->UpdateAttachmentCamouflageTiling(slider->GetValue());
}

void CamouflageController::UpdateCamouflageTiling(float tilingAmount) {
  for (const auto& [setting, path] : InHand()) {
    const auto material = Resources::Load<Material>(path);
    if (!material) {
      Log::Warning(" Didn't find weaponMaterial {}", path);
      continue;
    }
    const float tiling = WeaponCamouflage::OnWeapon(tilingAmount);
    material->SetTextureScale("_CamoTex", Vector2(tiling));
    // Reached only with a material loaded, so a missing one leaves the stored tiling as it was.
    WeaponCamouflage::KeepTiling(*setting, tiling);
  }
}
