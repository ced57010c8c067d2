/*
 * Fills the catalogue by running the builder of each group of tables in a fixed sequence. It has
 * no check for a repeated call, so running it just once is up to the caller.
 */
#include "state/Catalogue.h"

#include "range_catalogue/Ladders.h"
#include "range_catalogue/LoanedWeapon.h"
#include "state/AttachmentTables.h"
#include "state/CamouflageTables.h"
#include "state/RangeRecords.h"
#include "state/Ratings.h"
#include "state/StoreTables.h"
#include "state/UpgradeTables.h"
#include "state/WeaponData.h"
#include "state/WeaponTables.h"

void BuildCatalogue() {
  // A builder can rely only on what those above it have built, so mind the order when adding one.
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
