/*
 * Decides from names whether and where an item or mount goes on a weapon. HasPlaceFor, PlaceOf and
 * the rail tests work from the catalogue's default configuration and the model template, so the
 * weapon needn't be present. PlaceOfMountFor and the Select functions work on a RailSearch, and
 * the latter change its selection. Both ways share the split between rails on top, for sights, and
 * the others.
 */
#include "attachments/mounting/Fit.h"

#include <algorithm>

#include "attachments/mounting/ConfigPoints.h"
#include "attachments/mounting/RailSearch.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/UpgradeAttachment.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "simulator/weapon/WeaponModels.h"

namespace {

bool IsSideMount(std::string_view point) { return Contains(point, "Warsaw"); }  // for sights of its own

// Now, or once a mount is there.
bool CanHaveRail(const WeaponConfig& config, bool isForSight) {
  const auto isThere = [&](const WeaponConfig::Text& rail) {
    const std::string name = rail.value_or("");
    return !name.empty() && (!isForSight || Fit::IsOnTop(name));
  };
  // An upgrade point counts as a rail to come, except for side mounts. For sights, a mount there
  // must also bring its rail on top.
  const auto canBeThere = [&](const WeaponConfig::Text& point) {
    const std::string name = point.value_or("");
    return !name.empty() && !IsSideMount(name) && (!isForSight || Fit::BringsRailOnTop(name));
  };
  const auto& rails = config.railNames;
  // The entries before FirstRail aren't rails. The minimum keeps the start within a list that is
  // shorter than that.
  const int first = rails ? std::min(WeaponPoints::FirstRail, rails.Length()) : 0;
  return (rails && std::any_of(rails.begin() + first, rails.end(), isThere)) ||
         (config.upgradeRails && std::ranges::any_of(config.upgradeRails, canBeThere));
}

// The model names what fits below each point.
bool Takes(const Weapon& weapon, const std::string& point, const StoreItem& item) {
  const auto model = Resources::LoadTemplate(WeaponModels::PathOf(weapon));
  const auto place = model ? model->Find("Z_Weapon/" + point) : nullptr;
  return place && std::ranges::any_of(place->Children(), [&](const Ref<SceneObject>& marker) {
           // The test for "A_" has to come first, as ItemOf can't take a name without it.
           return Contains(marker->Name(), "A_") && Fit::ItemOf(marker->Name()) == item.shortNameOfItem;
         });
}

// Tries the rails below and beside the weapon, then the first one available, then the first
// Picatinny rail. The last two may find nothing, so the closing test gives the answer.
bool SelectRailForAccessory(RailSearch& points) {
  if (Fit::SelectRail(false, points)) return true;
  if (!points.FindFirstAvailableRail()) points.SetFirstRailOfType(AttachmentConnectionType::Picatinny);
  return points.TestForRailPoint();
}

}  // namespace

bool Fit::HasPlaceFor(Row<Attachment> item, Row<Weapon> weapon) {
  const auto& known = AttachmentTables::AVAILABLEATTACHMENTS;  // others are in no list from which one mounts
  // The status list must reach up to the weapon's OwnerID; a negative entry there rules the item
  // out.
  if (item->itemPurchaseStatus[weapon->OwnerID()] < 0 || std::ranges::find(known, item) == known.end())
    return false;
  const WeaponConfig& config = *weapon->defaultConfig;
  const auto nameOf = [&](int point) { return ConfigPoints::At(config.railNames, point); };
  switch (item->attachmentType) {
    case AttachmentType::Stock:
      // A stock must also be named on the model below its point. Barrels and magazines need only
      // the point.
      return !nameOf(WeaponPoints::Stock).empty() && Takes(*weapon, nameOf(WeaponPoints::Stock), *item);
    case AttachmentType::Suppressor:
    case AttachmentType::Barrel:
      return !nameOf(WeaponPoints::Barrel).empty();
    case AttachmentType::Magazine:
      return !nameOf(WeaponPoints::Magazine).empty();
    default:
      return CanHaveRail(config, IsSight(item->attachmentType));
  }
}

// The first point that takes the mount wins, even if later ones would too.
int Fit::PlaceOf(Row<UpgradeAttachment> mount, Row<Weapon> weapon) {
  const auto& points = weapon->defaultConfig->upgradeRails;
  for (int i = 0; points && i < points.Length(); ++i) {
    if (Takes(*weapon, ConfigPoints::At(points, i), *mount)) return i;
  }
  return -1;
}

bool Fit::IsOnTop(std::string_view rail) {
  if (!Contains(rail, "UPRail")) return rail.ends_with("_Up");
  // A_UPRail1Scope and A_UPRail002LSide are on top, but A_UPRail1LSide is not. Names without
  // UPRail need the ending "_Up".
  return rail.ends_with("Scope") ? rail.starts_with("A_UPRail1")
                                 : rail.ends_with("LSide") && rail.starts_with("A_UPRail002");
}

// Builds the names that a mount's two rails would have there. A point ending in "Scope" passes by
// the first and one ending in "LSide" by the second; others fail both.
bool Fit::BringsRailOnTop(const std::string& point) {
  return IsOnTop("A_UPRail1" + point) || IsOnTop("A_UPRail002" + point);
}

std::shared_ptr<UpgradeIndicator> Fit::PlaceOfMountFor(bool isForSight, const RailSearch& points) {
  const auto found = std::ranges::find_if(points.upgradeIndicators, [&](const auto& point) {
    // The comparison works both ways: for accessories, points that would bring a rail on top are
    // passed over. Empty entries are skipped.
    return point && !point->isWarsaw && BringsRailOnTop(point->attachPoint->Name()) == isForSight;
  });
  return found == points.upgradeIndicators.end() ? nullptr : *found;
}

bool Fit::SelectRail(bool isForSight, RailSearch& points) {
  const auto select = [&](Direction side) { return points.SearchForRailDirection(side, true); };
  if (isForSight) return select(Direction::Up);
  // The first side that is found stays selected, so the order is one of preference: below, then
  // right, then left.
  return select(Direction::Down) || select(Direction::Right) || select(Direction::Left);
}

bool Fit::SelectPointFor(AttachmentType type, RailSearch& points) {
  switch (type) {
    case AttachmentType::Suppressor:
      return points.SearchForRailDirection(Direction::Barrel, true);
    case AttachmentType::Stock:
      return points.SearchForRailDirection(Direction::Stock, true);
    case AttachmentType::Magazine:
      return points.SearchForRailDirection(Direction::Magazine, true);
    default:
      return IsSight(type) ? SelectRail(true, points) : SelectRailForAccessory(points);
  }
}

// The marker must contain "A_", or erase throws. Without a space, find gives npos and the whole
// rest is kept.
std::string Fit::ItemOf(std::string marker) {
  marker.erase(marker.find("A_"), 2);
  return marker.substr(0, marker.find(' '));
}
