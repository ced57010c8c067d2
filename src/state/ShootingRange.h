/*
 * Describes one range as an item of the shop, along with its mode, pack and place in the list.
 */
#pragma once

#include <string>

#include "state/ScreenEnums.h"

// A range as a product.
struct ShootingRange {
  std::string nameOfItem, shortNameOfItem;
  GameMode rangeType = GameMode::Init;
  int priceOfItem = 0;
  bool itemPurchased = false;
  std::string descriptionOfItem;
  int packID = 0;
  std::string packPath;
  int rangeID = 0;
  int listIndex = 0;
};
