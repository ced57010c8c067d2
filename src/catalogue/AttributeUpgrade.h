// One level of training, a type of ammunition or a modification. Owned by weapon, up to a level of its
// bundle.
#pragma once

#include "catalogue/StoreItem.h"

struct AttributeUpgrade : StoreItem {
  UpgradeType upgradeType = UpgradeType::notApplicable;
  int upgradeLevel = 0;        // within its bundle, from 1
  float adjustmentAmount = 0;  // a factor on speed or damage, or points of accuracy
  int bundleID = 0;            // index in UPGRADEBUNDLES
  std::string attributeType;

  AttributeUpgrade() : StoreItem(TypeOfItem::AttributeUpgrade) {}

  // What the player learns, not what is done to the weapon.
  static bool IsTraining(const StoreItem& item) {
    using enum UpgradeType;
    const auto* level = dynamic_cast<const AttributeUpgrade*>(&item);
    return level && (level->upgradeType == ReloadSpeed || level->upgradeType == SightingSpeed ||
                     level->upgradeType == Accuracy || level->upgradeType == Mastery);
  }
};
