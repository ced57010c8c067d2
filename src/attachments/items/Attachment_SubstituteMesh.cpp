/*
 * Picks the variant of an item's model that suits the weapon in hand and loads it. The table ties
 * base model names to suffixes, ModelFor builds the full name from it without loading anything,
 * and SubstituteMesh adds that model through the item's base logic. If the variant can't be added,
 * the base model is tried instead. Afterwards one boundary part is registered with the base logic.
 */
#include "attachments/items/Attachment_SubstituteMesh.h"

#include <algorithm>
#include <map>

#include "attachments/items/Attachment_BaseLogic.h"
#include "catalogue/Ammunition.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/Log.h"
#include "engine/resources/Resources.h"
#include "state/ActiveEquipment.h"

namespace {

using Names = std::vector<std::string_view>;

const struct Substitution {
  Names models;
  std::map<std::string_view, std::string_view> suffixes = {};  // by weapon
  // A large cartridge comes before the suffix by weapon.
  bool growsWithCartridge = false;
} Substitutions[] = {
    {{"U_PistolMount"}, {{"DESERTEAGLE", "Large"}}},
    {{"U_ShotgunFlashlightMount"}, {{"M1897", "Large"}}},
    {{"S_PistolStock"}, {{"M1911", "Small"}}},
    {{"S_PRO_Skeleton_Stock", "S_PRO_Hammer_Stock", "S_PRO_SOCOM_Stock", "S_ARStock", "S_BRStock"},
     {{"PP19", "_AK47"}, {"AK47", "_AK47"}, {"M870", "_M870"}, {"STENMKIIS", "_Sten"}},
     true},
    {{"M_Quad60", "M_Quad100", "M_Drum556"}, {}, true},
    {{"M_PistolDrum", "M_Pistol50Drum", "M_Extended9mm"}, {{"Delisle", "Small"}}},
};

bool FiresLargeCartridge(const Weapon& weapon) {
  const AmmoTypes type = weapon.characteristics->ammunition->ammoType;
  return type == AmmoTypes::Ammo_30_06 || type == AmmoTypes::Ammo_338LM || type == AmmoTypes::Ammo_762x54;
}

}  // namespace

// A model in no row keeps its name. S_ARStock becomes S_ARStock_AK47 on a PP19, but S_ARStockLarge
// on any weapon that fires .338 LM, as that test returns first.
std::string Attachment_SubstituteMesh::ModelFor(const std::string& model, const Weapon& weapon) {
  const auto found = std::ranges::find_if(Substitutions, [&](const Substitution& substitution) {
    return std::ranges::find(substitution.models, model) != substitution.models.end();
  });
  if (found == std::end(Substitutions)) return model;
  if (found->growsWithCartridge) {
    Log::Info(" Substitution commencing");
    if (FiresLargeCartridge(weapon)) return model + "Large";
  }
  const auto suffix = found->suffixes.find(weapon.Original().shortNameOfItem);
  return suffix == found->suffixes.end() ? model : model + std::string(suffix->second);
}

Ref<SceneObject> Attachment_SubstituteMesh::SubstituteMesh() {
  const auto item = object->Get<Attachment_BaseLogic>();
  const std::string& model = item->attachmentToLoad;
  Log::Info(" Searching for substitution with {}", model);
  const std::string substitute = ModelFor(model, *ActiveEquipment::ACTIVEWEAPON);
  auto mesh = item->AddMesh("pRail/" + substitute);
  // A second try makes sense only under another name. It can fail too, so the caller may get null.
  if (!mesh && substitute != model) {
    Log::Error("Mesh substitution error, {} does not exist!", substitute);
    mesh = item->AddMesh("pRail/" + model);
  }
  // Only the first part with either name is registered, in the order of AllBelow.
  for (const auto& part : object->AllBelow()) {
    if (part->Name() != "Z_AttachEnd" && part->Name() != "Z_AttachStart") continue;
    item->RegisterBoundary(part);
    break;
  }
  return mesh;
}
