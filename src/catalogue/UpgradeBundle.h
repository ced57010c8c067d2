#pragma once

#include <string>

#include "catalogue/AttributeUpgrade.h"
#include "engine/object/Array.h"

// A line of upgrades that are bought one level after the other.
struct UpgradeBundle {
  std::string nameOfItem, shortNameOfItem;
  Array<Row<AttributeUpgrade>> upgrades;
  int indexReference = 0;  // its column in ATTRIBUTEUPGRADEOWNERSHIP
  int listIndex = 0;
  ModMode upgradeType = ModMode::Attach;  // the mode of the modification screen that shows it
};
