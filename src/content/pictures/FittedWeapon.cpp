/*
 * Puts a weapon's still model together for display, and lists models that can be built ahead for
 * it. Show builds the bare gun, then has Assembly work below its Z_Weapon node: own parts first,
 * then material or camouflage, then mounts and attachments. The order matters, as the barrel
 * chosen among the own parts gives the muzzle's place, and the mounts bring rails on which
 * attachments hang.
 */
#include "content/pictures/FittedWeapon.h"

#include "attachments/items/Attachment_SubstituteMesh.h"
#include "attachments/mounting/WeaponPoints.h"
#include "attachments/paint/CamoItem.h"
#include "attachments/paint/WeaponCamouflage.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/UpgradeAttachment.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponConfig.h"
#include "content/armoury/GunModel.h"
#include "content/items/Items.h"
#include "content/weapons/Weapons.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/render/Light.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "simulator/weapon/WeaponModels.h"
#include "state/ActiveEquipment.h"

namespace {

using L = CatalogueLookups;

// A missing list, an index past its end and an entry without a value all give an empty string. The
// index must not be negative.
std::string At(const WeaponConfig::Texts& names, int index) {
  return names && index < names.Length() ? names[index].value_or("") : "";
}

// As it is made for this weapon; empty for what has no model of its own.
std::string ModelOf(const std::string& stored, bool isMount, const Weapon& weapon) {
  // Only what follows the first slash is handed to ModelFor: of "A/B" the "A/" stays and "B" is
  // looked up. Without a slash, npos + 1 wraps to 0 and the whole path counts as the name.
  const std::string path = Items::ModelOf(L::CleanItemName(stored), isMount);
  const size_t name = path.find('/') + 1;
  return path.empty() ? ""
                      : path.substr(0, name) + Attachment_SubstituteMesh::ModelFor(path.substr(name), weapon);
}

class Assembly {
 public:
  Assembly(Row<Weapon> weapon, const WeaponConfig& config, const Ref<SceneObject>& model)
      : weapon_(weapon), config_(config), model_(model), whole_(model->Find("Z_Weapon")) {}

  // A component such as BarrelLevel2 picks a barrel by its last character; the others are models
  // to add. The native stock comes only if none is attached, or both would be shown at once.
  void AddOwnParts() {
    for (int i = 0; config_.customComponents && i < config_.customComponents.Length(); ++i) {
      const std::string part = At(config_.customComponents, i);
      part.starts_with("BarrelLevel") ? ShowBarrel(part.back()) : AddOwnPart(part);
    }
    if (At(config_.railAttachmentNames, WeaponPoints::Stock).empty())
      AddOwnPart(L::CleanItemName(config_.nativeStock.value_or("")));
  }

  // Mounts go first: AddMount moves their rails to the weapon's node, where PointAt then finds
  // them. Names and rails are parallel lists, matched by index.
  void AddItems() {
    for (int i = 0; config_.upgradeNames && i < config_.upgradeNames.Length(); ++i) {
      const std::string stored = At(config_.upgradeNames, i);
      const auto point = whole_->Find(At(config_.upgradeRails, i));
      if (!stored.empty() && point) AddMount(stored, point);
    }
    for (int i = 0; config_.railAttachmentNames && i < config_.railAttachmentNames.Length(); ++i) {
      const std::string stored = At(config_.railAttachmentNames, i);
      const auto point = PointAt(At(config_.railNames, i));
      if (!stored.empty() && point) AddAttachment(stored, i, point);
    }
  }

 private:
  // Items are modelled as the weapon lies.
  Ref<SceneObject> Add(const std::string& path) const {
    const auto found = Resources::LoadTemplate(path);
    return found ? Instantiate(found, whole_) : nullptr;
  }

  // The first letter gives way to an M, so AStock becomes MStock. An empty name has to be stopped
  // here, as substr(1) would throw on it.
  void AddOwnPart(const std::string& name) const {
    if (!name.empty()) Add("Guns/" + weapon_->packPath + "/M" + name.substr(1));
  }

  void ShowBarrel(char level) {
    const auto barrels = whole_->Find("A_BarrelExtensions");
    if (!barrels) return;
    // Level '2' leaves on the children whose names end in 2, and takes A_Barrel2/Z_BarrelEnd2 as
    // the muzzle. Without barrel extensions muzzle_ stays null, and what belongs there keeps to
    // its rail's point.
    for (const auto& barrel : barrels->Children()) barrel->SetActive(barrel->Name().back() == level);
    muzzle_ = barrels->Find(fmt::format("A_Barrel{0}/Z_BarrelEnd{0}", level));
  }

  // Some hang on the magazine's root.
  Ref<SceneObject> PointAt(const std::string& path) const {
    if (path.empty()) return nullptr;
    const auto point = whole_->Find(path);
    return point ? point : whole_->Find("Z_MagazineRoot/" + path);
  }

  Ref<SceneObject> AddItem(const std::string& stored, bool isMount) const {
    const std::string path = ModelOf(stored, isMount, *weapon_);
    if (path.empty()) return nullptr;
    auto item = Add(path);
    // Where no variant for this weapon can be loaded, the common model of the item will do.
    if (!item) item = Add(Items::ModelOf(L::CleanItemName(stored), isMount));
    if (item && stored.ends_with('#')) Paint(item);
    return item;
  }

  void Paint(const Ref<SceneObject>& item) const {
    const auto setting = WeaponCamouflage::SettingOf(*weapon_);
    if (!setting) return;
    CamoItem painted = CamoItem::Of(item);
    painted.UpdateCamouflageTexture(WeaponCamouflage::Pattern(config_.camouflageTexture.value_or("")),
                                    setting->camoBlend[0]);
    painted.UpdateCamouflageTiling(
        WeaponCamouflage::OnItems(WeaponCamouflage::OnSlider(setting->camoBlend[1])));
  }

  void AddMount(const std::string& stored, const Ref<SceneObject>& point) const {
    const auto mount = L::FetchUpgrade(L::CleanItemName(stored));
    const auto item = mount ? AddItem(stored, true) : nullptr;
    if (!item) return;
    // What hangs on the side takes only the position of its place and keeps the rotation that it
    // has from Add.
    const bool hangsOnSide = mount->upgradeType == UpgradeType::WarsawAttachment;
    const auto marker = point->Find(hangsOnSide ? "A_WarsawMount" : "A_" + mount->shortNameOfItem);
    const auto& place = marker ? marker : point;
    item->SetPosition(place->Position());
    if (!hangsOnSide) item->SetRotation(place->Rotation());
    for (const std::string& name : mount->railNames) {
      const auto rail = item->Find(name);
      if (!rail) continue;
      // Mounts at different points may bring rails of the same name, so the point's name is
      // appended: rail R at point P becomes RP, and railNames has to refer to it so.
      rail->Rename(name + point->Name());
      rail->SetParent(whole_);
    }
  }

  // The index tells the kind of place. From FirstRail on the item takes over the rotation too;
  // what is neither rail, magazine nor stock moves to the muzzle, if a barrel was chosen.
  void AddAttachment(const std::string& stored, int index, const Ref<SceneObject>& point) const {
    const auto item = AddItem(stored, false);
    if (!item) return;  // such as more rounds in the weapon's own magazine
    item->SetPosition(point->Position());
    if (index >= WeaponPoints::FirstRail) {
      item->SetRotation(point->Rotation());
    } else if (index == WeaponPoints::Magazine) {
      if (const auto lean = whole_->Find("Z_RotationOverride")) item->SetRotation(lean->Rotation());
      for (const auto& part : whole_->AllBelow()) {
        if (part->Name() == "M_Magazine") part->SetActive(false);
      }
    } else if (index == WeaponPoints::Stock) {
      if (const auto marker = point->Find("A_" + L::CleanItemName(stored)))
        item->SetPosition(marker->Position());
    } else if (muzzle_) {
      item->SetPosition(muzzle_->Position());
    }
  }

  Row<Weapon> weapon_;
  const WeaponConfig& config_;
  Ref<SceneObject> model_, whole_, muzzle_;
};

}  // namespace

// Entries can be empty, for names without a model, and can repeat. What AddOwnPart loads is not
// looked up here.
std::vector<std::string> FittedWeapon::ModelsOf(const Weapon& weapon, const WeaponConfig& config) {
  std::vector<std::string> models = {Weapons::PathOf(weapon.Original().shortNameOfItem)};
  for (const bool areMounts : {true, false}) {
    const WeaponConfig::Texts& names = areMounts ? config.upgradeNames : config.railAttachmentNames;
    for (int i = 0; names && i < names.Length(); ++i)
      models.push_back(ModelOf(At(names, i), areMounts, weapon));
  }
  return models;
}

Ref<SceneObject> FittedWeapon::Show(Row<Weapon> weapon, const WeaponConfig& config,
                                    const Ref<SceneObject>& parent) {
  // An alternate weapon is built from its source's model, but fitted by the configuration given
  // and dressed in its own material.
  const Row<Weapon> source = weapon->isAlternate ? weapon->sourceWeapon : weapon;
  const Model::Built* const built = Weapons::Find(source->shortNameOfItem);
  if (!built) return nullptr;
  const auto model = GunModel(source, *built).BuildStill();
  model->SetParent(parent, false);
  Assembly assembly(weapon, config, model);
  assembly.AddOwnParts();
  if (weapon->isAlternate) {
    WeaponModels::SubstituteWeaponMaterial(model, weapon->MaterialPath(weapon->altMaterialname));
  } else if (weapon != ActiveEquipment::ACTIVEWEAPON) {  // which wears it already
    WeaponCamouflage::Wear(*weapon, config.camouflageTexture.value_or(""));
  }
  // Only now, so that the items aren't yet below the model when its material is substituted.
  assembly.AddItems();
  for (const auto& part : model->AllBelow()) {
    if (part->Name() == "M_Lens_Range") part->SetActive(false);  // which is only a hole
  }
  // The studio's lamp does: another one takes programs of its own, and the player waits for them.
  for (const auto& torch : model->GetAllBelow<Light>()) torch->SetEnabled(false);
  return model;
}
