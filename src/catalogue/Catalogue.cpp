#include "catalogue/Catalogue.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/Ratings.h"
#include "catalogue/StoreTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponData.h"
#include "catalogue/WeaponTables.h"
#include "range_catalogue/Ladders.h"
#include "range_catalogue/LoanedWeapon.h"
#include "state/RangeRecords.h"

void BuildCatalogue() {
  Ladders::BuildLadders();
  WeaponData::BuildWeaponData();
  WeaponTables::BuildWeapons();
  AttachmentTables::BuildAttachments();
  UpgradeTables::BuildUpgrades();
  StoreTables::BuildStoreItems();
  CamouflageTables::BuildCamouflages();
  Ratings::BuildRatings();
  RangeRecords::BuildRangeResults();
  LoanedWeapon::BuildLoans();
}
