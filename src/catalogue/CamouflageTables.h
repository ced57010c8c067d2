// The camouflages, the store's rows for them, and how each weapon's model takes one.
#pragma once

#include "catalogue/Camouflage.h"
#include "catalogue/CamouflageSetting.h"

class CamouflageTables {
 public:
  static inline Row<Camouflage> camo_None_0;       // the choice that removes a camouflage
  static inline Array<Row<StoreItem>> STOREITEMS;  // what the camouflages are sold as, in the same order
  static inline Array<Row<Camouflage>> CAMOUFLAGES;
  static inline Array<Row<CamouflageSetting>> CAMOUFLAGESETTINGS;  // found by the weapon's short name

  static void BuildCamouflages();

 private:
  static void BuildSettings();
};
