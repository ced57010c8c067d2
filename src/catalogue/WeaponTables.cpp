/*
 * Builds the weapons of the catalogue from two constant tables, one of base weapons and one of
 * alternate finishes. BuildWeapons makes the base weapons first, because a finish starts as a copy
 * of its source, and draws up the lists last, because they take the handles made before. Each
 * weapon is one object, reached both by its id in WEAPONS and through its own named field.
 * Physical data, ejections and assemblies come from WeaponData by short name, so
 * WeaponData::BuildWeaponData has to run beforehand.
 */
#include "catalogue/WeaponTables.h"

#include "catalogue/FillItem.h"
#include "catalogue/WeaponData.h"

using enum WeaponType;

namespace {

// Looks a short name up in one of WeaponData's maps and throws if it is absent, with a message
// that at() could not give: a TMP without its row would read "WeaponData has no ejection for TMP".
// The result refers to the value inside the map and lasts until that entry is erased; the callers
// here copy it at once.
const auto& Find(const auto& table, std::string_view what, std::string_view weapon) {
  const auto row = table.find(weapon);
  if (row == table.end()) throw std::out_of_range(fmt::format("WeaponData has no {} for {}", what, weapon));
  return row->second;
}

}  // namespace

// The table is const, yet BuildBase can assign through field, because a reference does not pass
// constness on to what it refers to.
struct WeaponTables::BaseRow {
  Row<Weapon>& field;
  // Has to be unique across both tables, as it is the slot in WEAPONS; a repeated id would replace
  // the weapon stored before. The order of the rows does not matter: the G17 is tenth and has id
  // 26.
  int weaponID;
  const char *name, *shortName;
  WeaponType type;
  CaseType caseType;
  int price, coinPrice, productID;
  WeaponPack pack;
  const char *packPath, *description;
  // Rows that leave this out get 0, which BuildBase takes to mean that nothing is included.
  int includedProduct = 0;  // the sight or barrel of its default assembly
};

// There are no columns for type, case or pack, because a finish copies them from its source.
// Giving one finish a different pack would take a new column and an assignment after the copy.
struct WeaponTables::AlternateRow {
  Row<Weapon>& field;
  int weaponID;
  const char *name, *shortName;
  int price, coinPrice, productID;
  float statMultiplier;
  // A reference, since the table is set up before the weapons exist; the handle is read only when
  // BuildAlternate runs. It should name a base weapon, as Original() and OwnerID() go back one
  // step and no further.
  Row<Weapon>& source;
  // The material becomes altMaterialname. With the packPath copied from the AWSM, MaterialPath
  // turns AI_AWSM_Flame into "Guns/00_Free/Materials/AI_AWSM_Flame".
  const char *material, *description;
};

// clang-format off
const WeaponTables::BaseRow WeaponTables::baseRows[] = {
    {weapon_AWSM,         0, "AWSM",             "AWSM",        Rifle,   CaseType::Sniper, 29000, 24, 1374,
     WeaponPack::Standard, "00_Free",        "British High caliber Bolt-Action Sniper Rifle", 1411},
    {weapon_MP5A3,        1, "MP5-A3",           "MP5A3",       SMG,     CaseType::SMG,    38000, 34, 1375,
     WeaponPack::Standard, "00_Free",        "German 9x19mm Submachine Gun with Sliding Stock "},
    {weapon_TMP,          2, "TMP",              "TMP",         SMG,     CaseType::SMG,    27000, 24, 1376,
     WeaponPack::Standard, "00_Free",        "Austrian 9x19mm Rapid-Fire Machine-Pistol"},
    {weapon_M870,         3, "M-870",            "M870",        Shotgun, CaseType::Rifle,  32500, 30, 1377,
     WeaponPack::Standard, "00_Free",        "U.S. Tactical 12-Gauge Pump-Action Shotgun"},
    {weapon_G36K,         4, "G36-K",            "G36K",        Assault, CaseType::Rifle,  46000, 38, 1378,
     WeaponPack::Standard, "00_Free",        "German 5.56x45mm Carbine Assault Rifle"},
    {weapon_P90,          5, "P90",              "P90",         SMG,     CaseType::SMG,    58000, 45, 1379,
     WeaponPack::Standard, "00_Free",        "Belgian 5.7x28mm Rapid-Fire Personal Defence Weapon"},
    {weapon_DESERTEAGLE,  6, "Eagle AE",         "DESERTEAGLE", Pistol,  CaseType::Pistol, 26500, 22, 1380,
     WeaponPack::Standard, "00_Free",        "High Caliber Israeli Semi-Automatic Pistol"},
    {weapon_G18,          7, "G18",              "G18",         Pistol,  CaseType::Pistol, 18000, 15, 1438,
     WeaponPack::Standard, "00_Free",        "Austrian Fully Automatic 9x19mm Pistol"},
    {weapon_M9,           8, "M9",               "M9",          Pistol,  CaseType::Pistol, 15000, 13, 1439,
     WeaponPack::Standard, "00_Free",        "US Military Side-Arm, Double Action 9x19mm Pistol"},
    {weapon_G17,         26, "G17",              "G17",         Pistol,  CaseType::Pistol, 15000, 13, 1457,
     WeaponPack::Standard, "00_Free",        "Austrian Semi-Automatic 9x19mm Pistol"},
    {weapon_Vintorez,    16, "Vintorez",         "Vintorez",    Rifle,   CaseType::Rifle,  38500, 36, 1528,
     WeaponPack::Standard, "01_Pre_Allied",  "Russian Special Forces Suppressed Sniper Rifle", 1539},
    {weapon_Striker,     17, "Striker",          "Striker",     Shotgun, CaseType::SMG,    36000, 34, 1441,
     WeaponPack::Standard, "01_Pre_Allied",  "12-Gauge Revolver Shotgun"},
    {weapon_FAMASG2,     27, "FAMAS G2",         "FAMASG2",     Assault, CaseType::Rifle,  39000, 36, 1527,
     WeaponPack::Standard, "01_Pre_Allied",  "French 5.56×45mm bullpup-styled Assault Rifle"},
    {weapon_MP7A1,       28, "MP7-A1",           "MP7A1",       SMG,     CaseType::SMG,    26000, 29, 1526,
     WeaponPack::Standard, "01_Pre_Allied",  "German 4.6x30mm Submachine Personal Defence Weapon", 1538},
    {weapon_AK47,        29, "AK-47",            "AK47",        Assault, CaseType::Rifle,  34000, 32, 1529,
     WeaponPack::Standard, "01_Pre_Allied",  "Legendary Russian Assault Rifle"},
    {weapon_PP19,        30, "PP-19 Bizon",      "PP19",        SMG,     CaseType::SMG,    32000, 30, 1530,
     WeaponPack::Standard, "01_Pre_Allied",  "Close-range counter-terrorist SMG"},
    {weapon_M1GARAND,     9, "M1 Garand",        "M1GARAND",    Rifle,   CaseType::Rifle,  36000, 34, 1381,
     WeaponPack::Allied,   "02_Allied",      "U.S WW2 Service Rifle"},
    {weapon_M1911,       11, "M1911",            "M1911",       Pistol,  CaseType::Pistol,     0,  0, 1383,
     WeaponPack::Allied,   "02_Allied",      "U.S. Semi-Automatic .45ACP Pistol"},
    {weapon_M3,          12, "M3 Grease Gun",    "M3",          SMG,     CaseType::SMG,    31500, 30, 1384,
     WeaponPack::Allied,   "02_Allied",      "U.S. Heavy .45ACP Submachine Gun"},
    {weapon_PPSH41,      14, "PPSh-41",          "PPSH41",      SMG,     CaseType::Rifle,  36000, 34, 1386,
     WeaponPack::Allied,   "02_Allied",      "Soviet High-Capacity 7.62x25mm Submachine Gun"},
    {weapon_M1891,       15, "M1891/30",         "M1891",       Rifle,   CaseType::Sniper, 27500, 26, 1387,
     WeaponPack::Allied,   "02_Allied",      "Soviet 7.62x54mm Bolt-Action Rifle"},
    {weapon_M1918A2,     35, "M1918-A2",         "M1918A2",     Assault, CaseType::Sniper, 42000, 38, 1548,
     WeaponPack::Allied,   "02_Allied",      "U.S WW2 Automatic Rifle"},
    {weapon_M1897,       36, "M1897 Trench Gun", "M1897",       Shotgun, CaseType::Rifle,  34000, 30, 1549,
     WeaponPack::Allied,   "02_Allied",      "U.S. Tactical 12-Gauge Pump-Action Shotgun"},
    {weapon_BrenMkII,    37, "Bren MkII",        "BrenMkII",    Assault, CaseType::Sniper, 56000, 52, 1555,
     WeaponPack::Allied,   "03_Post_Allied", "British WW2 Light Machine Gun with Top Mounted Magazine"},
    {weapon_M1928A1,     10, "M1928-A1",         "M1928A1",     SMG,     CaseType::Rifle,  33000, 32, 1382,
     WeaponPack::Allied,   "03_Post_Allied", "U.S. Iconic .45ACP Submachine Gun  "},
    {weapon_STENMKIIS,   13, "Sten Mk IIS",      "STENMKIIS",   SMG,     CaseType::Rifle,  32000, 30, 1385,
     WeaponPack::Allied,   "03_Post_Allied", "British 9mm side-loading Submachine Gun"},
    {weapon_Delisle,     39, "Delisle",          "Delisle",     Rifle,   CaseType::Rifle,  34000, 32, 1556,
     WeaponPack::Allied,   "03_Post_Allied", "British carbine designed with an integral suppressor"},
    {weapon_KSG,         40, "KSG",              "KSG",         Shotgun, CaseType::SMG,    33500, 30, 1559,
     WeaponPack::Allied,   "03_Post_Allied", "U.S. Tactical 12-Gauge Pump-Action Shotgun"},
    {weapon_GalilAce,    41, "Ace 23",           "GalilAce",    Assault, CaseType::Rifle,  32000, 29, 1569,
     WeaponPack::Allied,   "03_Post_Allied", "Israeli 5.56x45mm Assault Rifle", 91446},
    {weapon_P556,        42, "Pistol 556",       "P556",        Pistol,  CaseType::SMG,    22000, 20, 1570,
     WeaponPack::Allied,   "03_Post_Allied", "Swiss 5.56x45mm Assault Pistol"},
    {weapon_FRF2,        43, "FRF2",             "FRF2",        Rifle,   CaseType::Sniper, 26500, 22, 1589,
     WeaponPack::Allied,   "03_Post_Allied", "French 7.62x54mm Standard Sniper Rifle", 1590},
    {weapon_M249,        44, "M249 LMG",         "M249",        Assault, CaseType::Rifle,  58000, 48, 1591,
     WeaponPack::Allied,   "03_Post_Allied", "U.S. 5.56x45mm Light machine Gun"},
    {weapon_Vector,      31, "Vector SMG",       "Vector",      SMG,     CaseType::SMG,    62000, 56, 1544,
     WeaponPack::Swat,     "03_Pre_Swat",    "PEW PEW IT SHOOTS DA BULLITS FAST"},
    {weapon_SCARH,       32, "SCAR-H",           "SCARH",       Assault, CaseType::Rifle,  52000, 48, 1545,
     WeaponPack::Swat,     "03_Pre_Swat",    "PEW PEW IT SHOOTS DA BULLITS FAST"},
    {weapon_460XVR,      33, "460 XVR",          "460XVR",      Pistol,  CaseType::Pistol, 28000, 24, 1546,
     WeaponPack::Swat,     "03_Pre_Swat",    "PEW PEW IT SHOOTS DA BULLITS FAST"},
    {weapon_PP2000,      34, "PP-2000",          "PP2000",      SMG,     CaseType::SMG,    28000, 24, 1547,
     WeaponPack::Swat,     "03_Pre_Swat",    "PEW PEW IT SHOOTS DA BULLITS FAST"},
};

// Each short name here needs an assembly in WeaponData, either a row of its own or a pair in
// sharedAssemblies, as DESERTEAGLE_Plat and M1911SP have.
const WeaponTables::AlternateRow WeaponTables::alternateRows[] = {
    {weapon_DESERTEAGLE_Gold, 18, "Golden Eagle AE",      "DESERTEAGLE_Gold", 189000,  147, 1449,   1.1,
     weapon_DESERTEAGLE, "DesertEagle_Gold", "Gold Plated High Caliber Israeli Semi-Automatic Pistol"},
    {weapon_AWSM_Flame,       19, "Flaming AWSM",         "AWSM_Flame",            0,  262, 1450, 1.125,
     weapon_AWSM,        "AI_AWSM_Flame",    "Flame Detailed British High caliber Bolt-Action Sniper Rifle"},
    {weapon_P90_Plat,         20, "Platinum P90",         "P90_Plat",              0,  348, 1451,   1.2,
     weapon_P90,         "FNP90_Plat",       "Platinum finish P90 PDW"},
    {weapon_P90_Gold,         21, "Gold P90",             "P90_Gold",              0,  298, 1452,  1.18,
     weapon_P90,         "FNP90_Gold",       "Gold P90"},
    {weapon_P90_Reap,         22, "Reaper P90",           "P90_Reap",              0, 1650, 1453,  1.25,
     weapon_P90,         "FNP90_Reap",       "Reaper P90"},
    {weapon_DESERTEAGLE_Plat, 23, "Platinum Eagle AE",    "DESERTEAGLE_Plat",      0,  224, 1454,  1.15,
     weapon_DESERTEAGLE, "DesertEagle_Plat", "Platinum Plated High Caliber Israeli Semi-Automatic Pistol"},
    {weapon_MP5A3_Plat,       24, "Platinum MP5-A3",      "MP5A3_Plat",            0,  281, 1455,  1.18,
     weapon_MP5A3,       "MP5A3_Plat",       "Platinum MP5A3"},
    {weapon_MP5A3_Gold,       25, "Gold MP5-A3",          "MP5A3_Gold",            0,  233, 1456,  1.15,
     weapon_MP5A3,       "MP5A3_Gold",       "Golden MP5A3"},
    {weapon_M1911SP,          38, "1911 Special Edition", "M1911SP",          125000,  100, 1558,   1.2,
     weapon_M1911,       "M1911_SP",         "1911 100th Anniversary Special Edition"},
};
// clang-format on

void WeaponTables::BuildWeapons() {
  // 36 base weapons and 9 finishes make 45 slots, for ids 0 to 44; the finishes take 18 to 25 and
  // 38. A new row should get id 45, since skipping a number would leave one slot unfilled and put
  // the highest id past the end.
  WEAPONS = Array<Row<Weapon>>::OfLength(static_cast<int>(std::size(baseRows) + std::size(alternateRows)));
  for (const BaseRow& row : baseRows) BuildBase(row);
  // The M1911 has 0 for both prices in the table, and its currency marks it as a gift. The loop
  // above must have filled weapon_M1911 by now.
  weapon_M1911->transactionCurrency = CurrencyType::Gift;
  for (const AlternateRow& row : alternateRows) BuildAlternate(row);
  BuildWeaponLists();
}

// Stores the new weapon in WEAPONS and in its named field before filling it in. The handles lead
// to one object, so what is set afterwards shows through each of them. If a lookup throws midway,
// the half-filled weapon stays in both places.
void WeaponTables::BuildBase(const BaseRow& row) {
  const auto weapon = row.field = WEAPONS[row.weaponID] = Row<Weapon>::Make();
  FillItem(*weapon, row);
  weapon->weaponID = row.weaponID;
  weapon->weaponType = row.type;
  weapon->caseType = row.caseType;
  weapon->weaponPack = row.pack;
  weapon->packPath = row.packPath;
  // With a product the list gets that single entry, {1538} for the MP7A1; without one the field
  // keeps its default.
  if (row.includedProduct) weapon->includedProducts = {row.includedProduct};
  // Finishes copy this handle and refer to the same row, so the baseWeaponStats kept in it serve
  // source and finish alike. What sets a finish's ratings apart is the statMultiplier on the
  // weapon itself.
  weapon->characteristics = Find(WeaponData::characteristics, "physical data", row.shortName);
  weapon->ejectionProperty = Find(WeaponData::ejectionProperties, "ejection", row.shortName);
  weapon->defaultConfig = Find(WeaponData::defaultConfigs, "assembly", row.shortName);
  weapon->camouflageIndex = WeaponData::CamouflagesFor(row.shortName);
}

// Starts from a copy of the source and then overrides what a finish has of its own. Weapon's copy
// constructor clears the purchase status and the link to a source; whatever is neither cleared
// there nor set below stays the source's. A field added to Weapon is therefore inherited unless
// one of the two places handles it.
void WeaponTables::BuildAlternate(const AlternateRow& row) {
  // Class, case, pack, resources, characteristics, ejection and camouflages are the source's.
  const auto weapon = row.field = WEAPONS[row.weaponID] = Row<Weapon>::Make(*row.source);
  FillItem(*weapon, row);
  weapon->weaponID = row.weaponID;
  // The copy brings the source's list along: without this line AWSM_Flame would include product
  // 1411, as the AWSM does.
  weapon->includedProducts = nullptr;
  weapon->defaultConfig = Find(WeaponData::defaultConfigs, "assembly", row.shortName);
  // Original() dereferences sourceWeapon as soon as this is true, so the flag and the link belong
  // together.
  weapon->isAlternate = true;
  weapon->sourceWeapon = row.source;
  // OwnerID() returns this for a finish: P90_Gold has weaponID 21 but answers 5, the id of the
  // P90.
  weapon->sourceID = row.source->weaponID;
  weapon->altMaterialname = row.material;
  weapon->statMultiplier = row.statMultiplier;
}

// AVAILABLEWEAPONS names 39 of the 45 weapons. The four of WeaponPack::Swat, P90_Gold and
// MP5A3_Gold are left out, yet they are built and keep their ids, so arrays by weapon need room
// for them. The standard and allied lists divide the same 39 into 27 and 12, so a weapon added to
// the first list needs a place in one of these as well.
void WeaponTables::BuildWeaponLists() {
  EXCLUSIVEWEAPONSIOS = Array<Row<Weapon>>::Empty();
  // clang-format off
  AVAILABLEWEAPONS = {
      weapon_AWSM, weapon_MP5A3, weapon_TMP, weapon_M870, weapon_G36K, weapon_P90, weapon_DESERTEAGLE,
      weapon_M9, weapon_G17, weapon_DESERTEAGLE_Gold, weapon_DESERTEAGLE_Plat, weapon_AWSM_Flame,
      weapon_MP5A3_Plat, weapon_P90_Plat, weapon_P90_Reap, weapon_G18, weapon_Striker, weapon_Vintorez,
      weapon_PP19, weapon_FAMASG2, weapon_MP7A1, weapon_AK47, weapon_M1GARAND, weapon_PPSH41,
      weapon_M1911, weapon_M3, weapon_M1891, weapon_M1918A2, weapon_M1897, weapon_BrenMkII,
      weapon_STENMKIIS, weapon_Delisle, weapon_M1928A1, weapon_M1911SP, weapon_KSG, weapon_GalilAce,
      weapon_FRF2, weapon_M249, weapon_P556};
  // Membership is written out by hand and does not follow weaponPack: KSG, GalilAce, FRF2, M249
  // and P556 are WeaponPack::Allied in the table but stand here.
  WEAPONS_STANDARD = {
      weapon_M9, weapon_G17, weapon_G18, weapon_TMP, weapon_DESERTEAGLE, weapon_MP5A3, weapon_PP19,
      weapon_MP7A1, weapon_P90, weapon_M870, weapon_Striker, weapon_G36K, weapon_FAMASG2, weapon_AK47,
      weapon_Vintorez, weapon_AWSM, weapon_KSG, weapon_GalilAce, weapon_FRF2, weapon_M249, weapon_P556,
      weapon_DESERTEAGLE_Gold, weapon_DESERTEAGLE_Plat, weapon_AWSM_Flame, weapon_MP5A3_Plat,
      weapon_P90_Plat, weapon_P90_Reap};
  WEAPONS_ALLIED = {
      weapon_M1911, weapon_M3, weapon_PPSH41, weapon_M1891, weapon_M1GARAND, weapon_M1918A2, weapon_M1897,
      weapon_STENMKIIS, weapon_M1928A1, weapon_BrenMkII, weapon_M1911SP, weapon_Delisle};
  // clang-format on
}
