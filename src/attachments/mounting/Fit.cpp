#include "attachments/mounting/Fit.h"

#include <algorithm>

#include "attachments/mounting/ConfigPoints.h"
#include "attachments/mounting/RailSearch.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/UpgradeAttachment.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "simulator/weapon/WeaponModels.h"

namespace {

// Which stocks or mounts the model names below a point.
std::vector<std::string> ItemsFor(const Weapon& weapon, const std::string& point) {
  std::vector<std::string> items;
  const auto model = Resources::LoadTemplate(WeaponModels::PathOf(weapon));
  const auto place = model ? model->Find("Z_Weapon/" + point) : nullptr;
  if (!place) return items;
  for (const Ref<SceneObject>& marker : place->Children()) {
    if (Contains(marker->Name(), "A_")) items.push_back(Fit::ItemOf(marker->Name()));
  }
  return items;
}

bool BringsSeveralRails(const std::string& item) {
  const auto mount = CatalogueLookups::FetchUpgrade(item);
  return mount && mount->numberOfRails > 1;
}

// What lies on the side takes only sights that are made for it. Grips and bipods need a rail that isn't on
// top, which a mount there may bring. A launcher is put on top when there is no other place.
bool CanHaveRail(const Weapon& weapon, AttachmentType type) {
  const bool isForBelow = RailSearch::HangsBelow(type) && type != AttachmentType::Launcher;
  const auto isThere = [&](const WeaponConfig::Text& point) {
    const std::string name = point.value_or("");
    if (name.empty() || Contains(name, "Warsaw")) return false;
    const bool isOnTop = name.ends_with("_Up") || Contains(name, "Scope");
    return !isForBelow || !isOnTop || std::ranges::any_of(ItemsFor(weapon, name), BringsSeveralRails);
  };
  const WeaponConfig& config = *weapon.defaultConfig;
  const auto& points = config.railNames;
  const bool hasRail =
      points &&
      std::any_of(points.begin() + std::min(WeaponPoints::FirstRail, points.Length()), points.end(), isThere);
  return hasRail || (config.upgradeRails && std::ranges::any_of(config.upgradeRails, isThere));
}

}  // namespace

bool Fit::HasPlaceFor(Row<Attachment> item, Row<Weapon> weapon) {
  const auto& known = AttachmentTables::AVAILABLEATTACHMENTS;  // others are in no list from which one mounts
  if (item->itemPurchaseStatus[weapon->OwnerID()] < 0 || std::ranges::find(known, item) == known.end())
    return false;
  const auto nameOf = [&](int point) { return ConfigPoints::At(weapon->defaultConfig->railNames, point); };
  switch (item->attachmentType) {
    case AttachmentType::Stock:
      return !nameOf(WeaponPoints::Stock).empty() &&
             std::ranges::count(ItemsFor(*weapon, nameOf(WeaponPoints::Stock)), item->shortNameOfItem) > 0;
    case AttachmentType::Suppressor:
    case AttachmentType::Barrel:
      return !nameOf(WeaponPoints::Barrel).empty();
    case AttachmentType::Magazine:
      return !nameOf(WeaponPoints::Magazine).empty();
    default:
      return CanHaveRail(*weapon, item->attachmentType);
  }
}

std::string Fit::ItemOf(std::string marker) {
  marker.erase(marker.find("A_"), 2);
  return marker.substr(0, marker.find(' '));
}
