/*
 * Runs the builders of all tables in an order that lets later ones use the rows of earlier ones.
 */
#include "catalogue/Catalogue.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/EventLoans.h"
#include "catalogue/Ladders.h"
#include "catalogue/RangeRecords.h"
#include "catalogue/Ratings.h"
#include "catalogue/StoreTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponData.h"
#include "catalogue/WeaponTables.h"

void BuildCatalogue() {
  Ladders::BuildLadders();
  WeaponData::BuildWeaponData();
  WeaponTables::BuildWeapons();
  AttachmentTables::BuildAttachments();
  UpgradeTables::BuildUpgrades();
  StoreTables::BuildStoreItems();
  // Sizes its ownership records by the number of weapons, so it must follow BuildWeapons.
  CamouflageTables::BuildCamouflages();
  Ratings::BuildRatings();
  RangeRecords::BuildRangeResults();
  // Copies weapon rows into the loans, so these must exist by now.
  EventLoans::BuildLoans();
}
