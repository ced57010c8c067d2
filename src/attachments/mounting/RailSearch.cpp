/*
 * Answers what a weapon's points take and moves the selection to a fitting one. The searches walk
 * attachIndicators or upgradeIndicators, judge a point by its index, its name or the way it faces,
 * and pass its attachPoint to PointSelection, which does the selecting. Stock, barrel and magazine
 * have fixed indices, and rails follow from FirstRail on. Entries may be null where the model has
 * no such point, so the loops skip them. SetRailOwnership fills the pointUnlocked flags that
 * SetDefaultRail and IsActiveRailOwned read.
 */
#include "attachments/mounting/RailSearch.h"

#include <algorithm>

#include "attachments/mounting/PointSelection.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "engine/Text.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"

namespace {

// The word must be in lower case, since only the name is lowered.
bool IsCalled(const SceneObject& point, std::string_view word) {
  return Contains(ToLower(point.Name()), word);
}

// The first point that faces up, else the first.
template <typename Point>
Point FirstFacingUp(const std::vector<Point>& points) {
  // The points must not be null; callers filter them beforehand.
  for (const Point& point : points) {
    if (PointSelection::GetRailDirection(point->attachPoint) == Direction::Up) return point;
  }
  return points.empty() ? nullptr : points.front();
}

}  // namespace

// Looks at all attach points but goes by the name, so a point without "rail" in it is passed over
// even when it faces the right way.
WeaponPoints::AttachPoint RailSearch::RailFacing(Direction side) const {
  for (const AttachPoint& point : attachIndicators) {
    if (!point || !IsCalled(*point->attachPoint, "rail")) continue;
    if (PointSelection::GetRailDirection(point->attachPoint) == side) return point;
  }
  return nullptr;
}

// Magazine, stock and barrel are directions with a fixed place; any other is looked up among the
// rails. Without setOnFind it only answers and leaves the selection alone.
bool RailSearch::SearchForRailDirection(Direction dir, bool setOnFind) {
  const auto find = [&]() -> AttachPoint {
    if (dir == Direction::Magazine) return AttachPointAt(Magazine);
    if (dir == Direction::Stock) return AttachPointAt(Stock);
    if (dir == Direction::Barrel) return AttachPointAt(Barrel);
    return RailFacing(dir);
  };
  const AttachPoint found = find();
  if (found && setOnFind) As<PointSelection>()->SetAttachmentIndex(found->attachPoint);
  return found != nullptr;
}

void RailSearch::SetFirstRailOfType(AttachmentConnectionType type) {
  using Kind = AttachmentConnectionType;
  if (type == Kind::Upgrade) {
    // A selection of -1 is raised to 0, so that the first upgrade point is taken; a later one
    // stays selected.
    activeUpgradePointIndex = std::max(activeUpgradePointIndex, 0);
    const auto point = SelectedUpgradePoint();
    if (point) As<PointSelection>()->SetUpgradeAttachmentIndex(point->attachPoint);
    return;
  }
  // Types without a place of their own fall to the first rail, at index 3. With just the three
  // fixed places, 3 is past the end and nothing is selected.
  const int index = type == Kind::Stock      ? Stock
                    : type == Kind::Barrel   ? Barrel
                    : type == Kind::Magazine ? Magazine
                                             : FirstRail;
  if (index >= std::ssize(attachIndicators)) return DebugLog("No attach points available!");
  if (const auto point = AttachPointAt(index)) As<PointSelection>()->SetAttachmentIndex(point->attachPoint);
}

// Starts at FirstRail, so an empty stock, barrel or magazine place doesn't count as a rail.
bool RailSearch::FindFirstAvailableRail() {
  for (int i = FirstRail; i < std::ssize(attachIndicators); ++i) {
    const AttachPoint rail = AttachPointAt(i);
    if (!rail || rail->attachedObject) continue;
    As<PointSelection>()->SetAttachmentIndex(rail->attachPoint);
    return true;
  }
  return false;
}

void RailSearch::ForceSelectWarsawPoint() {
  if (warsawRailPoint) As<PointSelection>()->SetUpgradeAttachmentIndex(warsawRailPoint->attachPoint);
}

// Tries in turn a rail facing up, the first rail, an unlocked upgrade point facing up and the
// first unlocked one. If there is none of these, the selection stays as it was.
void RailSearch::SetDefaultRail() {
  std::vector<AttachPoint> rails;
  std::ranges::copy_if(attachIndicators, std::back_inserter(rails), [](const AttachPoint& point) {
    return point && IsCalled(*point->attachPoint, "rail");
  });
  if (const auto rail = FirstFacingUp(rails)) {
    return As<PointSelection>()->SetAttachmentIndex(rail->attachPoint);
  }
  std::vector<UpgradePoint> mounts;
  std::ranges::copy_if(upgradeIndicators, std::back_inserter(mounts),
                       [](const UpgradePoint& point) { return point && point->pointUnlocked; });
  if (const auto mount = FirstFacingUp(mounts)) {
    As<PointSelection>()->SetUpgradeAttachmentIndex(mount->attachPoint);
  }
}

// Also selects the point it finds. Every direction but Up searches for "grip", so Left gives the
// same result as Down.
std::vector<Row<UpgradeAttachment>> RailSearch::GetCompatibleUpgradesForDirection(Direction searchDirection) {
  const std::string_view word = searchDirection == Direction::Up ? "scope" : "grip";
  for (const UpgradePoint& point : upgradeIndicators) {
    if (!point || !IsCalled(*point->attachPoint, word)) continue;
    As<PointSelection>()->SetUpgradeAttachmentIndex(point->attachPoint);
    return point->compatibleUpgrades;
  }
  // Nothing matched, and the selection is unchanged.
  return {};
}

std::vector<Row<UpgradeAttachment>> RailSearch::GetUpgradesForCurrentPoint() const {
  const auto point = SelectedUpgradePoint();
  return point ? point->compatibleUpgrades : std::vector<Row<UpgradeAttachment>>();
}

// Attach points are judged by their index, upgrade points by the way they face.
void RailSearch::SetRailOwnership() {
  for (int i = 0; i < std::ssize(attachIndicators); ++i) {
    if (const auto point = AttachPointAt(i)) point->pointUnlocked = CheckBasicOwnership(i);
  }
  for (const UpgradePoint& point : upgradeIndicators) {
    if (!point) continue;
    point->pointUnlocked = CheckUpgradeOwnership(PointSelection::GetRailDirection(point->attachPoint));
  }
}

// Every attach point counts as owned, whatever its index.
bool RailSearch::CheckBasicOwnership(int) const { return true; }

bool RailSearch::CheckUpgradeOwnership(Direction) const { return true; }

// With nothing selected the answer is false.
bool RailSearch::IsActiveRailOwned() const {
  const auto point = SelectedPoint();
  return point && point->pointUnlocked;
}

// An upgrade point is told by its direction, an attach point by its fixed index. Rails and an
// index of -1 have no attribute and give null.
Row<AttributeUpgrade> RailSearch::GetActiveUpgradeAttribute() const {
  if (activeAttachmentConnectionType == AttachmentConnectionType::Upgrade) {
    const auto point = SelectedUpgradePoint();
    if (!point) return nullptr;
    switch (PointSelection::GetRailDirection(point->attachPoint)) {
      case Direction::Up:
        return UpgradeTables::attributeUpgrade_TopMount;
      case Direction::Down:
        return UpgradeTables::attributeUpgrade_ForegripMount;
      case Direction::Left:
        return UpgradeTables::attributeUpgrade_SideMount1;
      case Direction::Right:
        return UpgradeTables::attributeUpgrade_SideMount2;
      default:
        return nullptr;
    }
  }
  switch (activeAttachPointIndex) {
    case Magazine:
      return UpgradeTables::attributeUpgrade_ExtCapacity2;
    case Barrel:
      return UpgradeTables::attributeUpgrade_BarrelMount;
    case Stock:
      return UpgradeTables::attributeUpgrade_StockMount;
    default:
      return nullptr;
  }
}

// Keeps the order of the table. A weapon with just a barrel point, no compatible stocks and
// isAlternate unset gives Upgrades, Ammo, Barrel, Camo. ACTIVEWEAPON must be set.
std::vector<std::string> RailSearch::GenerateCategoryArray() const {
  // Upgrade points count for accessories as well, since a mount fitted there can bring rails.
  const bool takesMounts = HasUpgradePoints(), takesAccessories = HasRails() || takesMounts;
  const std::pair<const char*, bool> categories[] = {
      {"Upgrades", true},
      {"Ammo", true},
      {"Magazines", AttachPointAt(Magazine) != nullptr},
      {"Accessories", takesAccessories},
      {"Scopes", takesAccessories},
      {"Warsaw", warsawRailPoint != nullptr},
      {"Barrel", AttachPointAt(Barrel) != nullptr},
      {"Stocks", !compatibleStocks.empty()},
      {"Modpoint", takesMounts},
      {"Camo", !ActiveEquipment::ACTIVEWEAPON->isAlternate},
  };
  std::vector<std::string> present;
  for (const auto& [category, isPresent] : categories) {
    if (isPresent) present.emplace_back(category);
  }
  return present;
}

bool RailSearch::TestForRailPoint() const { return HasRails(); }

bool RailSearch::CanWeaponAttachRail() const { return HasUpgradePoints(); }

// False for every type, so Takes refuses native parts at barrel and stock.
bool RailSearch::CheckForNative(AttachmentConnectionType) const { return false; }

bool RailSearch::Takes(AttachmentConnectionType point, AttachmentType type) const {
  using Kind = AttachmentConnectionType;
  using enum AttachmentType;
  switch (point) {
    case Kind::Picatinny:
      return type != Suppressor && type != Stock && type != Magazine && type != Native;
    case Kind::Barrel:
      return type == Suppressor || type == Barrel || (type == Native && CheckForNative(point));
    case Kind::Stock:
      return type == Stock || (type == Native && CheckForNative(point));
    case Kind::Magazine:
      // Native magazines are accepted without asking CheckForNative.
      return type == Magazine || type == Native;
    default:
      // With no point chosen everything fits; the remaining kinds, such as Upgrade, take nothing.
      return point == Kind::None;
  }
}
