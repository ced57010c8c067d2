// What the workshop can sell for the weapon in use, sorted by what it improves. Nothing that is bought leaves
// its list before the next visit.
#pragma once

#include <array>

#include "catalogue/StoreItem.h"
#include "engine/object/Array.h"
#include "engine/object/Row.h"
#include "events/AroundEvents.h"
#include "state/WeaponEnums.h"

class SimGUIFunctions;
struct UpgradeAttachment;
struct UpgradeBundle;

enum class UpgradeList { Accuracy, Capacity, DPS, OperationSpeed, Stability, Essential };

class UpgradeLists : public virtual AroundEvents {
 public:
  using Items = Array<Row<StoreItem>>;
  static constexpr std::array AllUpgradeLists = {UpgradeList::Accuracy,  UpgradeList::Capacity,
                                                 UpgradeList::DPS,       UpgradeList::OperationSpeed,
                                                 UpgradeList::Stability, UpgradeList::Essential};

  bool canAttachScope = false, canAttachFore = false;  // there is a rail on top, or below
  Row<UpgradeAttachment> scopeUpgrade, foreUpgrade;    // the mounts that are offered in its place

  void GenerateUpgradeList();
  void FindRails();                 // after a mount was fitted, too
  static void RecalculatePrices();  // for the levels that the weapon has now
  const Items& UpgradesIn(UpgradeList list) const { return upgrades_[static_cast<size_t>(list)]; }

  // Also while the weapon isn't on the table. Mounts, grips and stocks alone are no reason to call the
  // player.
  bool HasUpgradesLeft() const override;

  // Nothing of its kind fits before a mount is bought or other training is complete.
  bool IsLocked(UpgradeList list, Row<StoreItem> item) const;

  static Ref<SimGUIFunctions> WeaponPoints();  // of the weapon on the table

 private:
  Items& In(UpgradeList list) { return upgrades_[static_cast<size_t>(list)]; }
  void ListLevels(UpgradeList list, const UpgradeBundle& line);
  void ListMagazines();
  void ListAccessories();

  std::array<Items, AllUpgradeLists.size()> upgrades_;
};
