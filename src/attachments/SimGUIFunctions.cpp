/*
 * Collects the tagged points of a loaded weapon model and turns them into the indicator lists that
 * the other families work on. Wake measures the model, then gathers attachment points and upgrade
 * points by tag, so the tags have to be set before this component is added. The lists are kept
 * parallel to the names in the configuration: a place without an object still takes an entry,
 * which is null. The remaining methods register a native stock and drive the tutorial text.
 */
#include "attachments/SimGUIFunctions.h"

#include "attachments/mounting/Fit.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/Weapon.h"
#include "engine/Text.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "simulator/SimulatorModes.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"

namespace {

using Objects = std::vector<Ref<SceneObject>>;

struct Look {
  std::string_view indicator;
  Vector3 centre;
};

// Picks the mark and the centre of its touch sphere by name. The three special kinds bring their
// own centre; just the fallback "Rail" uses the one passed in.
Look LookOf(const SceneObject& point, Vector3 usual) {
  const std::string name = ToLower(point.Name());
  if (Contains(name, "magazine")) return {"Magazine", {0, -0.1f, 0}};
  if (Contains(name, "barrel")) return {"Barrel", {-0.1f, 0, 0}};
  if (Contains(name, "stock")) return {"Stock", {0.07f, 0, 0}};
  return {"Rail", usual};
}

// Rails that came with a mount return with it.
bool BelongsToMount(std::string_view rail) { return Contains(rail, "UPRail"); }

}  // namespace

void SimGUIFunctions::Wake() {
  rotationOverride = Find("Z_RotationOverride");
  // Both this flag and the radius set by MeasureModel are read while the points are gathered, so
  // they have to be settled first.
  useSimControls = IsInSimulator();
  MeasureModel();
  FindAttachPoints();
  FindUpgradePoints();
  SetRailOwnership();
}

// The marks hang under UI-Master and not under the weapon, so they would outlive it if they were
// not destroyed here.
void SimGUIFunctions::Destroyed() {
  for (const auto& point : attachIndicators) {
    if (point) Destroy(point->indRoot);
  }
  for (const auto& point : upgradeIndicators) {
    if (point) Destroy(point->indRoot);
  }
}

void SimGUIFunctions::MeasureModel() {
  constexpr float Enlarged = 2.54f;
  weaponModel = Find("Z_Weapon");
  const float scale = weaponModel->LocalScale().x;
  const auto parent = weaponModel->Parent();
  const Vector3 above = parent ? parent->LocalScale() : One;
  // The radius stays as it is just when the model has a scale of at least 1 and its parent is
  // clearly enlarged. A parent of scale 1 gives a dot product of 3, which is not above 3, so the
  // radius grows; a parent of scale 1.2 gives 4.32, floored to 4, and the method returns.
  if (scale >= 1 && Floor(glm::dot(above, above)) > 3) return;
  colliderRadius *= Enlarged;
  initialColliderObjectScale = scale;
}

void SimGUIFunctions::FindAttachPoints() {
  // The slots below FirstRail are reserved for stock, barrel and magazine and stay null when the
  // model lacks them, so that rails start at the same index on every weapon. If several objects
  // claim one slot, the last one found keeps it.
  Objects places(FirstRail), rails;
  for (const auto& place : FindAllTagged("PRail")) {
    const std::string name = ToLower(place->Name());
    if (name == "a_stock") {
      places[Stock] = place;
    } else if (name == "a_barrel") {
      places[Barrel] = place;
    } else if (name == "z_magazine" || name == "z_magazinetop" || name == "z_sidemagazine") {
      places[Magazine] = place;
    } else {
      rails.push_back(place);
    }
  }
  if (places[Stock]) ListStocks(places[Stock]);
  barrelAttachmentTransform = places[Barrel];
  if (places[Barrel]) FindBarrels();
  if (places[Magazine]) FindMagazines(places[Magazine]);
  std::ranges::copy(InOrder(rails), std::back_inserter(places));

  for (const auto& place : places) {
    // A null place still pushes a null entry. Leaving it out would shift later points away from
    // their names in the configuration.
    const auto point = place ? std::make_shared<AttachmentIndicator>() : nullptr;
    attachIndicators.push_back(point);
    if (!place) continue;
    point->attachPoint = place;
    const Look look = LookOf(*place, colliderOffset);
    if (useSimControls) AddIndicator(*point, look.indicator, colliderRadius, look.centre);
  }
  ConfigPoints config = Config();
  // InOrder has already matched the rails to the configuration, so this fills up one that is
  // shorter than the reserved slots. A place without an object is added under an empty name to
  // hold its index.
  for (size_t i = static_cast<size_t>(config.Count()); i < places.size(); ++i) {
    config.AddPoint(places[i] ? places[i]->Name() : "");
  }
}

void SimGUIFunctions::ListStocks(const Ref<SceneObject>& stock) {
  for (const auto& marker : stock->Children()) {
    if (!Contains(marker->Name(), "A_")) continue;
    const std::string item = Fit::ItemOf(marker->Name());
    // The marker is renamed even when the catalogue has no such item; compatibleStocks takes just
    // those that were found.
    marker->Rename("A_" + item);
    if (const auto fitting = CatalogueLookups::FetchAttachment(item)) compatibleStocks.push_back(fitting);
  }
}

void SimGUIFunctions::FindBarrels() {
  const auto barrels = Find("A_BarrelExtensions");
  if (!barrels) return;
  const auto suppressor = barrels->Find("A_SuppressorOffset");
  // With the extensions at z 0.5 and the suppressor marker at z 0.3 the offset is 0.2. Without a
  // marker it is 0.
  const float offset = suppressor ? barrels->Position().z - suppressor->Position().z : 0;
  for (const auto& barrel : barrels->Children()) {
    if (!Contains(barrel->Name(), "A_Barrel")) continue;
    barrelExtensions.emplace_back(barrel, offset);
    // FindAttachPoints has already taken its list of PRail objects, so barrels tagged here do not
    // turn up among the rails of this pass.
    barrel->Retag("PRail");
    barrel->SetActive(false);
  }
  configBarrelRef = Config().BarrelPart();
}

void SimGUIFunctions::FindMagazines(const Ref<SceneObject>& magazine) {
  hasNativeMagazine = nativeMagazineActive = true;
  for (const auto& child : magazine->Children()) {
    if (Contains(child->Name(), "M_Magazine")) nativeMagazineLevels.push_back(child);
  }
  // Without an M_Magazine child there are no levels to switch between, and the override is set.
  // The list has to be complete before level 0 is shown.
  magazineOverride = nativeMagazineLevels.empty();
  ShowNativeMagazine(0);
}

// As the configuration names them, so that each stands at the same index in both.
Objects SimGUIFunctions::InOrder(const Objects& rails) {
  Objects ordered;
  ConfigPoints config = Config();
  for (int i = FirstRail; i < config.Count();) {
    const std::string name = config.NameOf(i);
    const auto found =
        std::ranges::find_if(rails, [&](const Ref<SceneObject>& rail) { return rail->Name() == name; });
    if (found == rails.end() && BelongsToMount(name)) {
      // The index stays where it is, because the next name moves down into the freed place;
      // raising it would skip that name. Count is read anew on each pass for the same reason.
      // Other names without a rail keep their index through a null entry, and a rail the
      // configuration does not name is left out.
      config.RemovePoint(i);
    } else {
      ordered.push_back(found == rails.end() ? nullptr : *found);
      ++i;
    }
  }
  return ordered;
}

void SimGUIFunctions::FindUpgradePoints() {
  Objects found = FindAllTagged("UpgradePoint"), places;
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  const auto order = weapon ? weapon->defaultConfig->upgradeRails : WeaponConfig::Texts();
  for (int i = 0; order && i < order.Length(); ++i) {
    const std::string name = ConfigPoints::LastPart(ConfigPoints::At(order, i));
    const auto place =
        std::ranges::find_if(found, [&](const Ref<SceneObject>& each) { return each->Name() == name; });
    places.push_back(place == found.end() ? nullptr : *place);
    // Taking the object out keeps it from matching a second entry and from being appended again
    // with the leftovers below. It is pushed first, since erase invalidates the iterator.
    if (place != found.end()) found.erase(place);
  }
  std::ranges::copy(found, std::back_inserter(places));

  for (const auto& place : places) {
    const auto point = place ? std::make_shared<UpgradeIndicator>() : nullptr;
    upgradeIndicators.push_back(point);
    if (!place) continue;
    point->attachPoint = place;
    // The sphere sits on the point and is subject to its scale, so the radius is divided by it:
    // 0.1 on a point of scale 2 becomes 0.05.
    if (useSimControls) AddIndicator(*point, "Mount", colliderRadius / place->LocalScale().x, colliderOffset);
    point->isWarsaw = Contains(place->Name(), "Warsaw");
    if (point->isWarsaw) warsawRailPoint = point;
    ListMounts(*point);
  }
}

void SimGUIFunctions::ListMounts(UpgradeIndicator& point) {
  for (const auto& marker : point.attachPoint->Children()) {
    std::string name = marker->Name();
    // Tested before "A_", so a name that contains both is kept as the Warsaw mount and is not
    // looked up as an item.
    if (Contains(name, "WarsawMount")) {
      point.warsawMount = marker;
    } else if (Contains(name, "A_")) {
      // An exclamation mark in the marker's name means that the upgrade replaces the mesh.
      // std::erase strips it and returns how many it removed, so "A_Item!" goes on as "A_Item"
      // with the flag set.
      const bool replacesMesh = std::erase(name, '!') > 0;
      const std::string item = Fit::ItemOf(name);
      marker->Rename("A_" + item);
      const auto fitting = CatalogueLookups::FetchUpgrade(item);
      if (!fitting) continue;
      point.compatibleUpgrades.push_back(fitting);
      if (replacesMesh) point.meshSwapUpgrades.push_back(fitting);
    } else if (Contains(name, "M_")) {
      point.attachedMesh = marker;
    }
  }
}

void SimGUIFunctions::RegisterNativeStock(Ref<SceneObject> nativeStock) {
  nativeStockRoot = nativeStock;
  hasNativeStock = nativeStockActive = true;
  DebugLog("Native stock registered");
}

void SimGUIFunctions::ToggleSimTriggers(bool turnOn) { object->Broadcast("EnableSimTriggers", turnOn); }

Ref<SpriteText> SimGUIFunctions::TutorialText() {
  if (tutorialDisplay_) return tutorialDisplay_;
  const auto display = Find("TutorialTextDisplay");
  // A found text is kept for later calls. A failed search leaves the member null, so the next call
  // looks again.
  return tutorialDisplay_ = display ? display->Get<SpriteText>() : nullptr;
}

void SimGUIFunctions::ShowTutorialText(bool textEnabled) {
  if (const auto text = TutorialText()) text->Hide(!textEnabled);
}

void SimGUIFunctions::SetTutorialText(const std::string& newText) {
  if (const auto text = TutorialText()) text->SetText(newText);
}
