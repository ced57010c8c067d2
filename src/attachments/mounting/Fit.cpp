#include "attachments/mounting/Fit.h"

#include <algorithm>

#include "attachments/mounting/ConfigPoints.h"
#include "attachments/mounting/WeaponPoints.h"
#include "catalogue/AttachmentTables.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "simulator/weapon/WeaponModels.h"

namespace {

// What lies on the side takes only sights that are made for it.
bool CanHaveRails(const WeaponConfig& config) {
  const auto isThere = [](const WeaponConfig::Text& point) {
    return !point.value_or("").empty() && !Contains(*point, "Warsaw");
  };
  const auto& points = config.railNames;
  const bool hasRails =
      points &&
      std::any_of(points.begin() + std::min(WeaponPoints::FirstRail, points.Length()), points.end(), isThere);
  return hasRails || (config.upgradeRails && std::ranges::any_of(config.upgradeRails, isThere));
}

// The model names them below its point.
bool TakesStock(const Weapon& weapon, const std::string& point, const Attachment& stock) {
  const auto model = Resources::LoadTemplate(WeaponModels::PathOf(weapon));
  const auto place = model ? model->Find("Z_Weapon/" + point) : nullptr;
  return place && std::ranges::any_of(place->Children(), [&](const Ref<SceneObject>& marker) {
           return Contains(marker->Name(), "A_") && Fit::ItemOf(marker->Name()) == stock.shortNameOfItem;
         });
}

}  // namespace

bool Fit::HasPlaceFor(Row<Attachment> item, Row<Weapon> weapon) {
  const auto& known = AttachmentTables::AVAILABLEATTACHMENTS;  // others are in no list from which one mounts
  if (item->itemPurchaseStatus[weapon->OwnerID()] < 0 || std::ranges::find(known, item) == known.end())
    return false;
  const WeaponConfig& config = *weapon->defaultConfig;
  const auto nameOf = [&](int point) { return ConfigPoints::At(config.railNames, point); };
  switch (item->attachmentType) {
    case AttachmentType::Stock:
      return !nameOf(WeaponPoints::Stock).empty() && TakesStock(*weapon, nameOf(WeaponPoints::Stock), *item);
    case AttachmentType::Suppressor:
    case AttachmentType::Barrel:
      return !nameOf(WeaponPoints::Barrel).empty();
    case AttachmentType::Magazine:
      return !nameOf(WeaponPoints::Magazine).empty();
    default:
      return CanHaveRails(config);
  }
}

std::string Fit::ItemOf(std::string marker) {
  marker.erase(marker.find("A_"), 2);
  return marker.substr(0, marker.find(' '));
}
