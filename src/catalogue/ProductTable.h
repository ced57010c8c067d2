// Finds what a product id or a weapon's name stands for.
#pragma once

#include <string>
#include <unordered_map>

#include "catalogue/CamouflageSetting.h"
#include "catalogue/StoreItem.h"

class ProductTable {
 public:
  static inline std::unordered_map<int, Row<StoreItem>> productList;
  static inline std::unordered_map<std::string, Row<CamouflageSetting>> camouflagesettingsTable;

  static void BuildProductTable();
  static void BuildCamoTable();

  static Row<StoreItem> FindProduct(int productID);   // none for an unknown id
  static int GetWeaponIdForProductId(int productID);  // the M9's for whatever is no weapon
  static int GetProductIdForWeaponId(int weaponId);

 private:
  static void Register(int productID, Row<StoreItem> item);
};
