/*
 * Defines the weapons that events lend, each with a ready-made configuration, and chooses the one
 * in force. BuildLoans lays the loans out by pack, with weapon and configuration at the same
 * position. When a ladder starts, InitLoanedWeapons selects by its name: position 0 for Marksman,
 * the position drawn for the day for Daily, or a weapon set elsewhere for Challenge. The choice is
 * kept in shared state, and RandomizeLoanedWeapons has to draw the daily position before a Daily
 * ladder starts.
 */
#include "catalogue/EventLoans.h"

#include "catalogue/WeaponConfig.h"
#include "catalogue/WeaponData.h"
#include "catalogue/WeaponTables.h"
#include "engine/Log.h"
#include "engine/math/Random.h"

namespace {

using Texts = WeaponConfig::Texts;

// An index into railNames and railAttachmentNames. All loans below keep their upper rail at this
// position, and those without a stock, barrel or magazine rail hold the place with an empty name.
// A new loan must do the same, or the daily sight lands on another part.
constexpr int TopRail = 3;  // where a daily loan carries its sight

// railNames and railAttachmentNames run parallel: the attachment at a position belongs on the rail
// at that position, and an empty text means that none is named. In the AWSM's loan PST_RifleScope
// stands fourth, beside A_PRail_Up.
struct Loan {
  Row<Weapon> weapon;
  Texts railNames, railAttachmentNames, upgradeNames, upgradeRails, customComponents;
  std::optional<std::string> nativeStock;
  float reloadSpeedMultiplier, accuracyMultiplier, holdBreathMultiplier;
};

// clang-format off
std::vector<Loan> DefaultLoans() {
  // Built on demand and not as a constant, because the weapon rows are filled in at run time and a
  // constant could copy them too early. The order counts: the first loan is the Marksman's, and
  // the others are for daily events.
  return {
      {WeaponTables::weapon_AWSM, {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up", "A_PRail_Down"},
       {"", "", "", "PST_RifleScope", ""},
       Texts::Empty(), Texts::Empty(), Texts::Empty(), "!A_AWSM_STOCK", 1, 0, 1},
      {WeaponTables::weapon_MP5A3, {"A_Stock", "A_Barrel", "Z_Magazine", "A_UPRail1Up_1Scope"},
       Texts::OfLength(4),
       {"MP5Mount", ""}, {"Up_1Scope", "Up_2Grip"}, Texts::Empty(), "A_MP5A3_STOCK", 1, 0, 1},
      {WeaponTables::weapon_TMP, {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up"},
       Texts::OfLength(4),
       Texts::OfLength(2), {"Up_1RSide", "Up_2LSide"}, Texts::Empty(), "", 1, 0, 1},
      {WeaponTables::weapon_G36K, {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up", "A_PRail_Down"},
       Texts::OfLength(5),
       Texts::OfLength(2), {"Up_1RSide", "Up_2LSide"}, Texts::Empty(), "!A_G36K_STOCK", 1, 0, 1},
      {WeaponTables::weapon_P90, {"", "A_Barrel", "Z_Magazine", "A_PRail_Up", "A_PRail_Left", "A_PRail_Right"},
       Texts::OfLength(6),
       Texts::Empty(), Texts::Empty(), Texts::Empty(), "", 1, 0, 1},
      {WeaponTables::weapon_M870, {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up"},
       {"", "", "XMagCompact", ""},
       Texts::OfLength(2), {"Up_1RSide", "Up_2LSide", "Up_3RSide"}, Texts::Empty(), "A_M870_STOCK", 2, 0, 1},
      {WeaponTables::weapon_Striker, {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up"},
       Texts::OfLength(4),
       Texts::OfLength(3), {"Up_1Grip", "Up_2RSide", "Up_3LSide"}, Texts::Empty(), "A_Striker_Stock", 1, 1, 0},
      {WeaponTables::weapon_Vintorez, {"", "", "Z_Magazine", "A_UPRail1Up_1WarsawScope"},
       {"", "", "NativeMag4", ""},
       {"PSO1", "", "", ""}, {"Up_1WarsawScope", "Up_2Grip", "Up_3RSide", "Up_4LSide"}, Texts::Empty(), "", 1, 0, 1},
  };
}

// Follows the rules of the default loans, with the M1891 in first place for the Marksman ladder.
std::vector<Loan> AlliedLoans() {
  return {
      {WeaponTables::weapon_M1891, {"", "A_Barrel", "Z_Magazine", "A_UPRail1Up_1Scope"},
       {"", "", "", "PST_RifleScope"},
       {"SideGarand", "", ""}, {"Up_1Scope", "Up_2Grip", "Up_3RSide"}, Texts::Empty(), "", 1, 0, 1},
      {WeaponTables::weapon_M3, {"A_Stock", "A_Barrel", "Z_Magazine", "A_UPRail1Up_Scope"},
       Texts::OfLength(4),
       {"MP5Mount"}, {"Up_Scope"}, Texts::Empty(), "A_M3_STOCK", 1, 0, 1},
      {WeaponTables::weapon_PPSH41, {"", "A_Barrel", "Z_Magazine", "A_UPRail1Up_1Scope"},
       Texts::OfLength(4),
       {"SideGarand", "", ""}, {"Up_1Scope", "Up_2RSide", "Up_3Grip"}, Texts::Empty(), "", 1, 0, 1},
      {WeaponTables::weapon_M1GARAND, {"", "A_Barrel", "", "A_UPRail1Up_1Scope"},
       Texts::OfLength(4),
       {"SideGarand", ""}, {"Up_1Scope", "Up_2Grip"}, Texts::Empty(), "", 1, 0, 1},
      {WeaponTables::weapon_M1918A2, {"", "A_Barrel", "Z_Magazine", "A_UPRail1Up_1Scope"},
       Texts::OfLength(4),
       {"MP5Mount", "", "", ""}, {"Up_1Scope", "Up_2Grip", "Up_3RSide", "Up_4LSide"}, {"A_M1918A2_Bipod"}, "", 1, 0, 1},
      {WeaponTables::weapon_M1897, {"", "A_Barrel", "Z_Magazine", "A_UPRail1Up_1Scope"},
       Texts::OfLength(4),
       {"MP5Mount", "", "", ""}, {"Up_1Scope", "Up_2RSide", "Up_4RSide"}, Texts::Empty(), "", 2, 0, 1},
  };
}
// clang-format on

Shared<WeaponConfig> ConfigOf(const Loan& loan) {
  const auto config = Shared<WeaponConfig>::Make();
  config->versionReference = WeaponData::VERSIONREFERENCE;
  config->railNames = loan.railNames;
  config->railAttachmentNames = loan.railAttachmentNames;
  config->upgradeNames = loan.upgradeNames;
  config->upgradeRails = loan.upgradeRails;
  config->upgradeRailAttachmentNames = Texts::Empty();
  config->customComponents = loan.customComponents;
  config->nativeStock = loan.nativeStock;
  config->ammunitionUpgrade = config->camouflageTexture = "";
  // Factors of 1 change nothing. These values are the same for all loans, while the three below
  // come from the loan: the M870 and the M1897 have a reload factor of 2, and the Striker alone
  // differs in accuracy and breath.
  config->camouflageTiling = config->sightingSpeedMultiplier = config->actionSpeedMultiplier = 1;
  config->reloadSpeedMultiplier = loan.reloadSpeedMultiplier;
  config->accuracyMultiplier = loan.accuracyMultiplier;
  config->holdBreathMultiplier = loan.holdBreathMultiplier;
  return config;
}

// Empties both outputs and then appends to them in pairs, which keeps a weapon and its
// configuration at one index.
void Build(const std::vector<Loan>& loans, Array<Row<Weapon>>& weapons,
           Array<Shared<WeaponConfig>>& configs) {
  weapons = Array<Row<Weapon>>::Empty();
  configs = Array<Shared<WeaponConfig>>::Empty();
  for (const Loan& loan : loans) {
    weapons.Append(loan.weapon);
    configs.Append(ConfigOf(loan));
  }
}

}  // namespace

// Short names of attachments, as a configuration stores them. A name added here can turn up on any
// daily loan, so it must suit all of their upper rails.
const Array<std::string> EventLoans::loanedSights = {
    "ACOG",       "Holographic",    "AimReflex", "RailwayRDS",   "ViperRDS",   "HoloCompact",
    "RedCompact", "RDS3x",          "RDS15x",    "2xHuntingRDS", "5xTactical", "CompactVariable",
    "4xSpecter",  "AimRangefinder", "MiniRDS",   "RifleSights"};

void EventLoans::BuildLoans() {
  Array<Row<Weapon>> defaultWeapons, alliedWeapons;
  Array<Shared<WeaponConfig>> defaultConfigs, alliedConfigs;
  Build(DefaultLoans(), defaultWeapons, defaultConfigs);
  Build(AlliedLoans(), alliedWeapons, alliedConfigs);
  // The first two packs get the same loans. Their configurations are the same shared objects, so a
  // sight written into one pack's configuration shows in the other's too.
  weapons_ = {defaultWeapons, defaultWeapons, alliedWeapons};
  configs_ = {defaultConfigs, defaultConfigs, alliedConfigs};
}

void EventLoans::InitLoanedWeapons(const std::string& ladderName, int ladderPack) {
  Log::Info("~~~ InitLoanedWeapons: - ladderName: {} ladderPack: {}", ladderName, ladderPack);
  // Assumed for all ladders and withdrawn for a challenge below, which still sets loanedWeapon. A
  // name that matches no branch leaves the previous weapon in place.
  isUsing_ = true;
  if (ladderName == "Marksman") {
    SetLoanedWeapon(0, ladderPack);
  } else if (ladderName == "Daily") {
    // Must come before RandomizeLoanedConfig, which reads the weapon and position set here.
    SetLoanedWeapon(randomLoanedWeapons[ladderPack], ladderPack);
    RandomizeLoanedConfig(ladderPack);
  } else if (ladderName == "Challenge") {
    isUsing_ = false;
    loanedWeapon = challengeLoanedWeapon;
  }
}

void EventLoans::SetLoanedWeapon(int newLoanedWeapon, int pack) {
  Log::Info("##### SetLoanedWeapon: - newLoanedWeapon: {}  pack: {}", newLoanedWeapon, pack);
  loanedWeapon = loanedWeapons[pack][newLoanedWeapon];
  // The position is kept beside the weapon because position 0 marks the loan whose sight must not
  // be redrawn.
  loanedWeaponPos = newLoanedWeapon;
}

void EventLoans::RandomizeLoanedWeapons(int day, int pack) {
  const int loans = loanedWeapons[pack].Length();
  // The seed depends on nothing but the day and the number of loans, so the same day draws the
  // same weapon again. On day 100 a pack of 8 loans is seeded with 108 and one of 6 with 106.
  Random::Seed(day + loans);
  // Starts at 1 to keep the Marksman's loan out of the daily draw.
  randomLoanedWeapons[pack] = Random::Range(1, loans);
}

void EventLoans::RandomizeLoanedConfig(int pack) {
  // Without a weapon there is nothing to fit, and the loan at position 0 keeps the rifle scope
  // from its table row.
  if (!loanedWeapon || loanedWeaponPos == 0) return;
  // Replaces whatever the upper rail carried. The generator isn't seeded here, so the sight
  // depends on the numbers drawn before.
  GetLoanedConfig(pack)->railAttachmentNames[TopRail] = loanedSights[Random::Range(0, loanedSights.Length())];
}
