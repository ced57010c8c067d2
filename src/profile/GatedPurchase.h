// Something bought that is still on its way to the player.
#pragma once

#include "engine/object/Array.h"
#include "engine/object/Shared.h"
#include "engine/time/DateTime.h"

struct GatedPurchase {
  int itemID = 0;       // product id
  DateTime unlockTime;  // when it arrives
  int weapon = 0;       // id of the weapon that it belongs to
  int priceOfItem = 0;  // in prize money
  int hasUnlocked = 0;  // 0 on its way, 1 arrived, 2 shown to the player

  static constexpr std::string_view NameInFiles = "StorageManager+GatedPurchase";
  static constexpr bool IsListed = true;
  void Members(auto& member) {
    member("itemID", itemID);
    member("unlockTime", unlockTime);
    member("weapon", weapon);
    member("priceOfItem", priceOfItem);
    member("hasUnlocked", hasUnlocked);
  }
};

struct GatedPurchases {
  bool isNew = false;  // made because no file existed
  Array<Shared<GatedPurchase>> storedGatedPurchases;

  static constexpr std::string_view NameInFiles = "StorageManager+GatedPurchases";
  void Members(auto& member) {
    member("isNew", isNew);
    member("storedGatedPurchases", storedGatedPurchases);
  }
};
