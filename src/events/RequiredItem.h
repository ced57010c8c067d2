// What a range event asks the weapon in use to carry: whether the player owns such an item, and fitting it.
#pragma once

#include <string_view>
#include <vector>

#include "economy/ItemOwnership.h"
#include "engine/object/Row.h"
#include "engine/object/Shared.h"

struct Attachment;
struct LadderEvent;
struct StoreItem;
struct UpgradeAttachment;
struct WeaponConfig;

class RequiredItem {
  static inline bool startsRange_ = false;

 public:
  static constexpr const auto& requiredItem_ammoTypes = ItemOwnership::requiredItem_ammoTypes;
  static constexpr float LongRange = 5;  // magnification of a scope for marksmen

  static inline const bool& startRange = startsRange_;  // the event begins once the item is fitted
  static void StartRangeOnceFitted(bool isWanted) { startsRange_ = isWanted; }

  // "Scope", "Launcher", "Flashlight", "PackWeapon" or a type of ammunition. Remembers what was found, and
  // what to offer to whoever lacks it.
  static bool GetItemOwnership(std::string_view item);
  static Row<StoreItem> GetRequiredItem() { return requiredItem_ToUpgrade; }

  static bool HasRailFor(const WeaponConfig& config, const Attachment& item);  // with something on it or not
  static void EquipRequiredItem();  // the one that was found, into the weapon's saved configuration

  // The indices of the configuration's rails that carry something, or nothing.
  static std::vector<int> GetRailIDs(const WeaponConfig& currentConfig, bool usedRails);

 private:
  static void FitMount(const Shared<WeaponConfig>& config, Row<UpgradeAttachment> mount);
  static bool FitAttachment(WeaponConfig& config);  // false when the weapon has no rails

  static inline std::string_view requiredItem_lastChecked;
  static inline Row<StoreItem> requiredItem_ToUpgrade;
};
