/*
 * Builds a weapon's model from its template: checks the quality of its camouflage materials,
 * exchanges its clips, adds the handler for clip requests, and applies an alternate material where
 * the weapon has one. Last it hides the slide that the present mode does not use. Materials are
 * handled before the template is tested, so they are checked even when no model comes of it and
 * the result is null.
 */
#include "simulator/weapon/WeaponModels.h"

#include "catalogue/CamouflageSetting.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/Weapon.h"
#include "device/QualityHandler.h"
#include "engine/animation/Animation.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "simulator/SimulatorModes.h"
#include "simulator/weapon/SimWeaponEventHandler.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"

namespace {

void CheckQuality(const std::string& materialPath) {
  const auto material = Resources::Load<Material>(materialPath);
  const auto quality = QualityHandler::GetInstance();
  if (!material || !quality) return;
  quality->QualityCheck(material);
}

void ReplaceClips(Animation& animation, const std::string& folder) {
  // Clips are exchanged by name: "Fire" goes, and "Fire_copy" from the folder takes its place
  // under that longer name, by which it must be played. A clip without such a copy is simply gone.
  for (const std::string& name : animation.Names()) {
    const std::string copy = name + "_copy";
    animation.Remove(name);
    if (const auto clip = Resources::Load<Clip>(folder + copy)) animation.Add(clip, copy);
  }
}

}  // namespace

std::string WeaponModels::PathOf(const Weapon& weapon) {
  // The folder is the weapon's own, the file name that of its original: pack "A" and original "B"
  // give "Guns/A/B".
  return "Guns/" + weapon.packPath + "/" + weapon.Original().shortNameOfItem;
}

Ref<SceneObject> WeaponModels::LoadGunMesh(Row<Weapon> weaponToLoad) {
  const std::string path = PathOf(*weaponToLoad);
  Log::Info("DataPath: {}", path);
  const auto loaded = Resources::LoadTemplate(path);
  Log::Info("Object: {}", loaded ? loaded->Name() : "");
  // A weapon may have several settings, so the loop goes on after a match and checks the material
  // of each.
  for (const Row<CamouflageSetting>& setting : CamouflageTables::CAMOUFLAGESETTINGS) {
    if (setting->camoGunName != weaponToLoad->shortNameOfItem) continue;
    const std::string material = weaponToLoad->MaterialPath(setting->camoMaterial);
    if (const auto loadedMaterial = Resources::Load<Material>(material))
      DebugLog("materialToLowRes = {}", loadedMaterial->name);
    CheckQuality(material);
  }
  if (!loaded) return nullptr;

  const auto model = Instantiate(loaded);
  model->Rename(ActiveEquipment::ACTIVEWEAPON->shortNameOfItem);
  if (const auto animation = model->Get<Animation>()) {
    // Stopped and kept from starting by itself before its clips are taken away.
    animation->Stop();
    animation->playsByItself = false;
    ReplaceClips(*animation, path + "_Animations/");
  }
  Log::Info(" Adding event Handler ");
  model->Add<SimWeaponEventHandler>();
  if (weaponToLoad->isAlternate) {
    const std::string material = weaponToLoad->MaterialPath(weaponToLoad->altMaterialname);
    // Comes after the model exists, as it works on the model's renderers; if the material is
    // missing, the model keeps its own.
    SubstituteWeaponMaterial(model, material);
    CheckQuality(material);
  }
  if (const auto quality = QualityHandler::GetInstance()) quality->UpdateSpecificCubemap(model);
  InitWeaponSlide(model);
  return model;
}

void WeaponModels::SubstituteWeaponMaterial(Ref<SceneObject> weaponObject, const std::string& materialPath) {
  const auto material = Resources::Load<Material>(materialPath);
  if (!material) return DebugLog("Alternate material does not exist");
  for (const Ref<MeshRenderer>& renderer : weaponObject->GetAllBelow<MeshRenderer>()) {
    // All renderers get the same material object, so a later change to it shows on every part.
    renderer->SetSharedMaterial(material);
  }
}

void WeaponModels::InitWeaponSlide(Ref<SceneObject> loadedWeapon) {
  const auto root = loadedWeapon->Find("Z_Weapon/Z_SlideRoot");
  if (!root) return;
  // In the simulator the range's slide stays active and only its renderers go dark; elsewhere the
  // slide to handle is switched off as a whole object. A model without Z_SlideRoot is left as it
  // is.
  if (IsInSimulator()) {
    const auto rangeSlide = root->Find("Z_Slide_Range");
    if (!rangeSlide) return;
    for (const Ref<MeshRenderer>& renderer : rangeSlide->GetAllBelow<MeshRenderer>())
      renderer->SetEnabled(false);
  } else if (const auto slide = root->Find("Z_Slide")) {
    slide->SetActive(false);
  }
}
