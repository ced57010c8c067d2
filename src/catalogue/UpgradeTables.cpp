/*
 * Turns three constant tables into the rail mounts, the single upgrades and the lines they belong
 * to, then sets the level at which each weapon starts in every line. A table row carries a
 * reference to a static member of UpgradeTables, so walking a table fills the named handles as
 * well as the lists. Bundle numbers tie the parts together: an upgrade's bundle is a position in
 * UPGRADEBUNDLES and also a column of ATTRIBUTEUPGRADEOWNERSHIP. BuildUpgrades runs the four steps
 * in an order that suits them, and expects the weapons and attachments to be built already.
 */
#include "catalogue/UpgradeTables.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/FillItem.h"
#include "catalogue/WeaponTables.h"

using enum UpgradeType;

// One rail mount as BuildMounts reads it. Its name, shortName, productID, price, coinPrice and
// description are spelled as in UpgradeRow and CoinRow, and all three kinds of row go through
// FillItem, so a renamed field has to be checked against that function.
struct UpgradeTables::MountRow {
  // The table is const, yet BuildMounts can assign through this: const fixes which static member
  // the reference names, not the handle stored there.
  Row<UpgradeAttachment>& field;
  const char *name, *shortName;
  int productID;
  int price, coinPrice;
  // Points into an array that lives as long as the static table, because brace initialisation of
  // the row extends its life. A row built in a function would lose its names when that function
  // returns.
  std::initializer_list<const char*> railNames;
  const char* description;
};

// One level of one line. BuildAttributeUpgrades makes the object from it, and BuildBundles reads
// the table again to put that object into its line.
struct UpgradeTables::UpgradeRow {
  Row<AttributeUpgrade>& field;
  const char *name, *shortName;
  int productID, listIndex;
  UpgradeType type;
  // Counts from 1 within the line, in step with the ownership table, where 0 means that nothing is
  // owned. Level n is found at upgrades[n - 1] of its bundle, so ExtCapacity2 with level 2 is at
  // index 1.
  int level;
  // The unit depends on the type. For reload speed it is a factor, 1.25 for the 25% in the text;
  // for accuracy it is a number of points, 7 for level 2. The mastery texts quote half of the
  // gain: 1.5 goes with 25%.
  float amount;
  // Position of the line in bundleRows, from 0 to 13. BuildBundles uses it as an index into
  // UPGRADEBUNDLES, so it must name an existing row there.
  int bundle;
  int price, coinPrice;
  // The attribute doesn't identify a line: the action speed and the sighting speed rows both carry
  // "HANDLING SPEED". Use the type or the bundle to tell them apart.
  const char *attribute, *description;
};

// One line of upgrades, without its levels: those come from the upgradeRows whose bundle equals
// the position of this row. The references name two statics, the bundle itself and the group array
// that its upgrades start from.
struct UpgradeTables::BundleRow {
  Row<UpgradeBundle>& field;
  Array<Row<AttributeUpgrade>>& upgrades;
  const char *name, *shortName;
  ModMode mode;
};

// clang-format off
const UpgradeTables::MountRow UpgradeTables::mountRows[] = {
    {upgradeAttachment_RailLong, "Long Rail", "RailLong", 1458,
     1250, 1, {"A_UPRail1"}, "Long Picatinny Rail"},
    {upgradeAttachment_RailShort, "Short Rail", "RailShort", 1459,
     1000, 0, {"A_UPRail1"}, "Short Picatinny Rail"},
    {upgradeAttachment_RailMicro, "Micro Rail", "RailMicro", 1460,
      750, 0, {"A_UPRail1"}, "Extra Small Picatinny Rail"},
    {upgradeAttachment_MP5Mount, "MP5 ScopeMount", "MP5Mount", 1461,
     1750, 1, {"A_UPRail1"}, "Top Scope Mount Rail Originally Designed for the MP5 & G3"},
    {upgradeAttachment_MP5Trimount, "MP5 Trimount", "MP5Trimount", 1462,
     2250, 2, {"A_UPRail1", "A_UPRail002", "A_UPRail003"}, "Top Scope Mount Rail With Side Rails"},
    {upgradeAttachment_TacticalQuad, "Tactical Quad Rail", "TacticalQuad", 1463,
     2600, 2, {"A_UPRail1", "A_UPRail002", "A_UPRail003", "A_UPRail004"}, "Tactical Rail with Quad Rails"},
    {upgradeAttachment_PistolMount, "Pistol Mount", "PistolMount", 1464,
     1000, 0, {"A_UPRail1", "A_UPRail02"}, "Pistol Mount With Top & Bottom Rails"},
    {upgradeAttachment_SideHalf, "Side Mounted Tactical Rail", "SideHalf", 1465,
     2250, 2, {"A_UPRail1", "A_UPRail002"}, "Side Mounted Fixture with 2 Rails"},
    {upgradeAttachment_TriGrooved, "Triple Rail", "TriGrooved", 1468,
     2750, 2, {"A_UPRail1", "A_UPRail002", "A_UPRail003"}, "Tactical Foregrip with 3 Rails"},
    {upgradeAttachment_SideGarand, "M1 Garand Side Mount", "SideGarand", 1466,
     1850, 1, {"A_UPRail1"}, "M1 Garand Side Mounted Scope Rail"},
    {upgradeAttachment_SideSmooth, "Side Mounted Top Rail", "SideSmooth", 1467,
     2200, 2, {"A_UPRail1"}, "Smooth Side Mounted Scope Rail"},
    {upgradeAttachment_HighMount_Long, "High Mount Attach point", "HighMount_Long", 3011,
     5700, 4, {"A_UPRail1"}, "Long Rail That Raises Scopes"},
    {upgradeAttachment_HighMount_Short, "High Mount Attach point", "HighMount_Short", 3012,
     5700, 4, {"A_UPRail1"}, "Short Rail That Raises Scopes"},
    {upgradeAttachment_TacticalForegrip, "Tactical Foregrip", "TacticalForegrip", 1525,
     2200, 2, {"A_UPRail1", "A_UPRail002", "A_UPRail003"}, "Tactical Foregrip"},
    {upgradeAttachment_FreePistolMount, "Pistol Mount", "PistolMount", 1522,
        0, 0, {"A_UPRail1", "A_UPRail02"}, "Pistol Mount With Top & Bottom Rails"},
    {upgradeAttachment_ShotgunFlashlightMount, "Shotgun Flashlight Mount", "ShotgunFlashlightMount", 1543,
     5700, 4, {"A_UPRail1"}, "Side rail with integrated flashlight upgrade for M870"},
    {upgradeAttachment_WARSAW_PSO1, "PSO-1 Warsaw Pact Rail Sniper Scope", "PSO1", 1539,
     9250, 8, {}, "PSO-1 Warsaw Rail Scope"},
    {upgradeAttachment_WARSAW_SidewinderRDS, "Sidewinder Warsaw Pact Rail RDS", "SidewinderRDS", 1541,
     3250, 3, {}, "Sidewinder Red Dot Sight for the Warsaw Pact Side Rail"},
    {upgradeAttachment_WARSAW_ScromeJ8, "ScromeJ8 Sniper Scope", "ScromeJ8", 1590,
     3250, 3, {}, "ScromeJ8 Sniper Scope for the Warsaw Pact Side Rail"},
};

// Within a bundle the rows must stand in rising order of level, because BuildBundles appends them
// as it meets them and doesn't sort. The barrel line shows it: HeavyBarrel with level 1 comes
// before BarrelMount with level 2, though other rows lie between them. The order of the bundles
// among themselves is free, and ammunition, bundle 0, comes after mastery, bundle 13.
const UpgradeTables::UpgradeRow UpgradeTables::upgradeRows[] = {
    {attributeUpgrade_ReloadSpeed1,      "Reload Training Level 1",          "Reload1",           1470,  0,
     ReloadSpeed,         1,  1.1,  1,   250, 0, "RELOAD SPEED",
     "Magazine Maintenance:\nProper care and maintenance of your magazines will increase reload speeds "
     "by 10%"},
    {attributeUpgrade_ReloadSpeed2,      "Reload Training Level 2",          "Reload2",           1471,  1,
     ReloadSpeed,         2, 1.25,  1,   850, 0, "RELOAD SPEED",
     "Magazine Removal Training. Quick Removal of the magazine will increase Reload Speed by 25%"},
    {attributeUpgrade_ReloadSpeed3,      "Reload Training Level 3",          "Reload3",           1472,  2,
     ReloadSpeed,         3,  1.4,  1,  1750, 0, "RELOAD SPEED",
     "Magazine Handling Training. Special Techniques for swapping out magazines will increase Reload "
     "Speed by 40%"},
    {attributeUpgrade_ReloadSpeed4,      "Reload Training Level 4",          "Reload4",           1473,  3,
     ReloadSpeed,         4,  1.7,  1,  3500, 0, "RELOAD SPEED",
     "Advanced Magazine Removal Training. Advanced Techniques of magazine removal will increase Reload "
     "Speed by 70%"},
    {attributeUpgrade_ReloadSpeed5,      "Reload Training Level 5",          "Reload5",           1474,  4,
     ReloadSpeed,         5,    2,  1,  7500, 0, "RELOAD SPEED",
     "Advanced Magazine Handling Training. Advanced Techniques for swapping out magazines will increase "
     "Reload Speed by 100%"},
    {attributeUpgrade_ActionSpeed1,      "Charging Action Training Level 1", "ActionSpeed1",      4005,  5,
     ActionSpeed,         1,  1.1,  2,   250, 0, "HANDLING SPEED", "Charging Action Training Level 1"},
    {attributeUpgrade_ActionSpeed2,      "Charging Action Training Level 2", "ActionSpeed2",      4006,  6,
     ActionSpeed,         2, 1.25,  2,   850, 0, "HANDLING SPEED", "Charging Action Training Level 2"},
    {attributeUpgrade_ActionSpeed3,      "Charging Action Training Level 3", "ActionSpeed3",      4007,  7,
     ActionSpeed,         3,  1.4,  2,  1750, 0, "HANDLING SPEED", "Charging Action Training Level 3"},
    {attributeUpgrade_ActionSpeed4,      "Charging Action Training Level 4", "ActionSpeed4",      4008,  8,
     ActionSpeed,         4,  1.7,  2,  3500, 0, "HANDLING SPEED", "Charging Action Training Level 4"},
    {attributeUpgrade_ActionSpeed5,      "Charging Action Training Level 5", "ActionSpeed5",      4009,  9,
     ActionSpeed,         5,    2,  2,  7500, 0, "HANDLING SPEED", "Charging Action Training Level 5"},
    {attributeUpgrade_SightSpeed1,       "Weapon Handling Training Level 1", "Sighting1",         1479, 10,
     SightingSpeed,       1,  1.1,  3,   250, 0, "HANDLING SPEED",
     "Charging Weapon Training. Basic charging and handling skills will increase by 10%"},
    {attributeUpgrade_SightSpeed2,       "Weapon Handling Training Level 2", "Sighting2",         1480, 11,
     SightingSpeed,       2,  1.3,  3,   850, 0, "HANDLING SPEED",
     "Reflex Sighting Training. A series of reaction-oriented drills that will improve your sighting "
     "speed by 30%"},
    {attributeUpgrade_SightSpeed3,       "Weapon Handling Training Level 3", "Sighting3",         1481, 12,
     SightingSpeed,       3,  1.5,  3,  1750, 0, "HANDLING SPEED",
     "Sight Placement Training. Techniques that improve reticule placement on targets that will improve "
     "sighting by 50%"},
    {attributeUpgrade_SightSpeed4,       "Weapon Handling Training Level 4", "Sighting4",         1507, 13,
     SightingSpeed,       4, 1.75,  3,  3500, 0, "HANDLING SPEED",
     "Advanced Charging Weapon Training. Advanced charging and handling skills will increase by 75%"},
    {attributeUpgrade_SightSpeed5,       "Weapon Handling Training Level 5", "Sighting5",         1508, 14,
     SightingSpeed,       5,    2,  3,  7500, 0, "HANDLING SPEED",
     "Advanced Reflex Sighting Training. Advanced reaction-oriented drills that will improve your "
     "sighting speed by 100%"},
    {attributeUpgrade_Accuracy1,         "Accuracy Training Level 1",        "Accuracy1",         1511, 34,
     Accuracy,            1,    3,  4,   250, 0, "ACCURACY",
     "Shooting Stance Training. Posture training that will increase accuracy by 3 points"},
    {attributeUpgrade_Accuracy2,         "Accuracy Training Level 2",        "Accuracy2",         1512, 35,
     Accuracy,            2,    7,  4,   850, 0, "ACCURACY",
     "Counter Recoil Training. Anticipating and managing weapon recoil training will increase accuracy "
     "by 7 points."},
    {attributeUpgrade_Accuracy3,         "Accuracy Training Level 3",        "Accuracy3",         1513, 36,
     Accuracy,            3,   12,  4,  1750, 0, "ACCURACY",
     "Weapon Grip Training. Increasing the strength of your grip will increase accuracy by 12 points"},
    {attributeUpgrade_Accuracy4,         "Accuracy Training Level 4",        "Accuracy3",         1514, 37,
     Accuracy,            4,   16,  4,  3500, 0, "ACCURACY",
     "Advanced Shooting Stance Training. Advanced posture training that will increase accuracy by 16 points"},
    {attributeUpgrade_Accuracy5,         "Accuracy Training Level 5",        "Accuracy3",         1515, 38,
     Accuracy,            5,   20,  4,  7500, 0, "ACCURACY",
     "Advanced Counter Recoil Training. Advanced weapon recoil management training will increase "
     "accuracy by 20 points."},
    {attributeUpgrade_Mastery1,          "Mastery Training Level 1",         "Mastery1",          1516, 40,
     Mastery,             1,  1.1, 13,  1000, 0, "",
     "Rookie Training Completion. Beginner level skills training to increase overall performance by 5%"},
    {attributeUpgrade_Mastery2,          "Mastery Training Level 2",         "Mastery2",          1517, 41,
     Mastery,             2,  1.3, 13,  2000, 0, "",
     "Amateur Training Completion. Intermediate drills designed to increase overall performance by 15%"},
    {attributeUpgrade_Mastery3,          "Mastery Training Level 3",         "Mastery3",          1518, 42,
     Mastery,             3,  1.5, 13,  4000, 0, "",
     "Professional Training Completion. Professional training that increases your overall performance by "
     "25%"},
    {attributeUpgrade_Mastery4,          "Mastery Training Level 4",         "Mastery4",          1519, 43,
     Mastery,             4, 1.75, 13,  8000, 0, "",
     "Veteran Training Completion. Learn rare skills from veteran gunslingers to increase your overall "
     "performance by 38%"},
    {attributeUpgrade_Mastery5,          "Mastery Training Level 5",         "Mastery5",          1520, 44,
     Mastery,             5,    2, 13, 16000, 0, "",
     "Mastery Training Completion. Master all skills to increase your overall performance by 50%"},
    {attributeUpgrade_StandardAmmo,      "Standard",                         "Standard",          1489, 39,
     AmmunitionType,      1,    1,  0,     0, 0, "AMMUNITION", "Standard Ammunition Rounds"},
    {attributeUpgrade_Overpressure,      "Overpressure",                     "Overpressure",      1482, 19,
     AmmunitionType,      2, 1.16,  0,   125, 0, "AMMUNITION", "Over Pressure Round Adaptation Kit"},
    {attributeUpgrade_FullMetalJacket,   "Full Metal Jacket",                "FullMetalJacket",   1483, 19,
     AmmunitionType,      3, 1.26,  0,   850, 1, "AMMUNITION", "Full Metal Jacket Round Adaptation Kit"},
    {attributeUpgrade_HollowPoint,       "Hollow Point",                     "HollowPoint",       1510, 13,
     AmmunitionType,      4, 1.48,  0,  1250, 1, "AMMUNITION", "Hollow Point Round Adaptation Kit"},
    {attributeUpgrade_Incendiary,        "Incendiary",                       "Incendiary",        1485, 17,
     AmmunitionType,      5, 1.85,  0,  2635, 2, "AMMUNITION", "Incendiary Round Adaptation Kit"},
    {attributeUpgrade_Explosive,         "Explosive",                        "Explosive",         1486, 16,
     AmmunitionType,      6, 2.25,  0,  3850, 3, "AMMUNITION", "Explosive Round Adaptation Kit"},
    {attributeUpgrade_ArmorPiercing,     "Armor Piercing",                   "ArmorPiercing",     1484, 14,
     AmmunitionType,      7, 3.05,  0,  4100, 4, "AMMUNITION", "Armor Piercing Round Adaptation Kit"},
    {attributeUpgrade_ArmorPiercing_Exp, "Explosive + AP",                   "ArmorPiercing_Exp", 1487, 17,
     AmmunitionType,      8, 3.55,  0,  6250, 6, "AMMUNITION",
     "Armor Piercing Explosive Round Adaptation Kit"},
    {attributeUpgrade_ArmorPiercing_Inc, "Incendiary + AP",                  "ArmorPiercing_Inc", 1488, 17,
     AmmunitionType,      9,  4.4,  0,  7800, 7, "AMMUNITION",
     "Armor Piercing Incendiary Round Adaptation Kit"},
    {attributeUpgrade_Zombie,            "Zombie",                           "Zombie",            1509, 17,
     AmmunitionType,     10,  5.5,  0,  9950, 9, "AMMUNITION", "Anti-Zombie Round Adaptation Kit"},
    {attributeUpgrade_ExtCapacity1,      "Extended Capacity Magazine",       "ExtCapacity1",      4020, 20,
     AmmoCapacity,        1,    1,  8,   250, 0, "", "Extended Capacity Magazine Level 1"},
    {attributeUpgrade_ExtCapacity2,      "Extended Capacity Magazine",       "ExtCapacity2",      4021, 21,
     AmmoCapacity,        2,    1,  8,   500, 0, "", "Extended Capacity Magazine Level 2"},
    {attributeUpgrade_AutoLicence,       "Full Automatic Weapon Licence",    "FullAuto",          4022, 22,
     Licence,             1,    0,  6,   100, 0, "", "Full Automatic Weapon Licence"},
    {attributeUpgrade_HeavyBarrel,       "Heavy Barrel Modification",        "HeavyBarrel",       4023, 23,
     HeavyBarrel,         1,    2,  9,  1500, 2, "", "Heavy Barrel Modification"},
    {attributeUpgrade_SideScopeMount,    "Side Mounting Point for Scopes",   "SideScopePoint",    4024, 24,
     ScopeMountPoint,     1,    0, 10,  1000, 1, "", "Side Mounting Point for Scope Rail"},
    {attributeUpgrade_ForegripMount,     "Foregrip mounting points",         "ForegripPoint",     4025, 25,
     ForegripMountPoint,  1,    0, 11,  1000, 1, "", "Foregrip Mounting points"},
    {attributeUpgrade_TopMount,          "Top Scope Mount Point",            "TopScopeMount",     4026, 26,
     ScopeMountPoint,     1,    0, 10,  1000, 1, "", "Top Scope Mount Point"},
    {attributeUpgrade_BarrelMount,       "Barrel Mounting Modification",     "BarrelPoint",       4027, 27,
     BarrelMountPoint,    2,    0,  9,  1000, 1, "", "Barrel Mounting Modification"},
    {attributeUpgrade_StockMount,        "Stock Mounting Modification",      "StockPoint",        4028, 28,
     StockMountPoint,     1,    0,  7,  1000, 1, "", "Stock Mounting Modification"},
    {attributeUpgrade_HoldBreath1,       "Breathing Training Level 1",       "HoldBreath1",       4029, 29,
     HoldBreath,          1,  1.3,  5,   500, 1, "", "Breathing Training Level 1"},
    {attributeUpgrade_HoldBreath2,       "Breathing Training Level 2",       "HoldBreath2",       4030, 30,
     HoldBreath,          2,  1.6,  5,  1000, 2, "", "Breathing Training Level 2"},
    {attributeUpgrade_HoldBreath3,       "Breathing Training Level 3",       "HoldBreath3",       4031, 31,
     HoldBreath,          3,    2,  5,  1500, 3, "", "Breathing Training Level 3"},
    {attributeUpgrade_SideMount1,        "Side Rail Modification Level 1",   "SideRailMount1",    4032, 32,
     SideMountPoint,      1,    0, 12,  1000, 1, "", "Side Rail Mounting Modification Left"},
    {attributeUpgrade_SideMount2,        "Side Rail Modification Level 2",   "SideRailMount2",    4033, 33,
     SideMountPoint,      2,    0, 12,  1000, 1, "", "Side Rail Mounting Modification Right"},
};

// The order is part of the data. Row 0 is ammunition and row 13 mastery, and the same numbers are
// used by the bundle values in upgradeRows, by indexReference and by the columns written in
// BuildOwnership. A row put in the middle shifts all later lines, so those places have to change
// with it; a new line at the end needs a further column in BuildOwnership.
const UpgradeTables::BundleRow UpgradeTables::bundleRows[] = {
    {upgradeBundle_Ammuntion,   upgradeGroup_Ammunition,  "Ammunition",   "Ammo",     ModMode::Ammo},
    {upgradeBundle_ReloadSpeed, upgradeGroup_ReloadSpeed, "Reload Speed", "Reload",   ModMode::Special},
    {upgradeBundle_ActionSpeed, upgradeGroup_ActionSpeed, "Action Speed", "Action",   ModMode::Special},
    {upgradeBundle_SightSpeed,  upgradeGroup_SightSpeed,  "Sight Speed",  "Sight",    ModMode::Special},
    {upgradeBundle_Accuracy,    upgradeGroup_Accuracy,    "Accuracy",     "Accuracy", ModMode::Special},
    {upgradeBundle_HoldBreath,  upgradeGroup_HoldBreath,  "Hold Breath",  "Breath",   ModMode::Special},
    {upgradeBundle_FireRate,    upgradeGroup_FireRate,    "Fire Rate",    "FireRate", ModMode::Special},
    {upgradeBundle_Stock,       upgradeGroup_Stock,       "Stock",        "Stock",    ModMode::Custom},
    {upgradeBundle_Magazine,    upgradeGroup_Magazine,    "Magazine",     "Magazine", ModMode::Custom},
    {upgradeBundle_Barrel,      upgradeGroup_Barrel,      "Barrel",       "Barrel",   ModMode::Custom},
    {upgradeBundle_Scope,       upgradeGroup_Scope,       "Scope",        "Scope",    ModMode::Custom},
    {upgradeBundle_Foregrip,    upgradeGroup_Foregrip,    "Foregrip",     "Foregrip", ModMode::Custom},
    {upgradeBundle_Sides,       upgradeGroup_Sides,       "Side Mount",   "Sides",    ModMode::Custom},
    {upgradeBundle_Mastery,     upgradeGroup_Mastery,     "Mastery",      "Mastery",  ModMode::Special},
};
// clang-format on

namespace {

// What each weapon starts with in the lines that differ between weapons.
const struct {
  // Compared with shortNameOfItem in full and by case, so "AK47" matches but "ak47" would not. A
  // name that fits no weapon is passed over without a message. Each name stands in one row only;
  // if it stood in two, the later row would win.
  std::initializer_list<std::string_view> weapons;
  // -1 closes the line to the weapon, 0 leaves it open with nothing owned, and 1 grants the first
  // level from the start. The MP5A3 row has scope 1, so that weapon begins with the top scope
  // mount, while its stock of -1 can't be changed.
  int holdBreath, fireRate, stock, scope, foregrip, sides;
} startingLevels[] = {
    {{"AWSM", "Delisle", "Vintorez", "FRF2", "M249"}, 0, -1, -1, -1, -1, 0},
    {{"MP5A3", "MP7A1", "PP19", "Vector", "SCARH", "460XVR", "PP2000"}, -1, 0, -1, 1, 0, -1},
    {{"TMP"}, -1, 0, 0, -1, -1, 0},
    {{"M870", "Striker", "M1897", "KSG"}, -1, -1, -1, -1, 0, 0},
    {{"G36K", "FAMASG2", "AK47", "M1918A2", "BrenMkII", "GalilAce", "P556"}, -1, -1, 0, -1, -1, 0},
    {{"P90"}, -1, -1, -1, -1, -1, -1},
    {{"DESERTEAGLE", "G18", "M9", "M1911", "M3", "PPSH41", "M1891", "G17"}, -1, -1, -1, 1, -1, -1},
    {{"M1GARAND", "M1928A1", "STENMKIIS"}, -1, -1, -1, 1, 0, -1},
};

}  // namespace

// BuildBundles must follow BuildAttributeUpgrades, since it appends the handles made there and
// would otherwise collect unfilled ones. BuildOwnership must follow BuildBundles, since the number
// of bundles gives the width of its rows. BuildMounts depends on neither, only on the weapon and
// attachment tables.
void UpgradeTables::BuildUpgrades() {
  BuildMounts();
  BuildAttributeUpgrades();
  BuildBundles();
  BuildOwnership();
}

// Makes the mounts in two stages: the loop gives each one the values of a plain rail, then the
// code after it corrects the few that differ. Every run makes new objects and a new list, so
// handles copied elsewhere from an earlier run keep referring to the old mounts.
void UpgradeTables::BuildMounts() {
  UPGRADEATTACHMENTS = Array<Row<UpgradeAttachment>>::Empty();
  // Counts rows of mountRows, the free pistol mount included. That mount takes 14 but is left out
  // of UPGRADEATTACHMENTS, so the shotgun flashlight mount has upgradeID 15 at list position 14.
  // Up to the tactical foregrip, 13, the two numbers agree.
  int id = 0;
  for (const MountRow& row : mountRows) {
    const auto mount = row.field = Row<UpgradeAttachment>::Make();
    FillItem(*mount, row);
    // One entry for each weapon, and a separate array for each mount. WEAPONS must already have
    // its final length here, because the array isn't resized later in this build.
    mount->itemPurchaseStatus = Array<int>::OfLength(WeaponTables::WEAPONS.Length());
    // Holds for the plain rails; the three Warsaw mounts get their own type after the loop.
    mount->upgradeType = RailMount;
    mount->railNames =
        Array<std::string>(std::vector<std::string>(row.railNames.begin(), row.railNames.end()));
    // Derived from the names, so the two can't disagree: the MP5 Trimount lists three names and
    // gets 3, and the Warsaw scopes with an empty list get 0.
    mount->numberOfRails = mount->railNames.Length();
    mount->packPath = "pRail";
    mount->upgradeID = id++;
    // The default for mounts with nothing built in, so that the field refers to a real attachment.
    // Four mounts have it replaced below.
    mount->embeddedAttachment = AttachmentTables::attachment_None;
    // Compares handles and not names, because the free mount and the one on sale are both called
    // "PistolMount". The comparison works because row.field was assigned at the top of the loop
    // body, before this line.
    if (mount != upgradeAttachment_FreePistolMount) UPGRADEATTACHMENTS.Append(mount);
  }
  // Has to come after the loop, which gives these three statics their objects. The handles are the
  // ones already appended to UPGRADEATTACHMENTS, so the mounts are in both lists.
  WARSAWATTACHMENTS = {upgradeAttachment_WARSAW_PSO1, upgradeAttachment_WARSAW_SidewinderRDS,
                       upgradeAttachment_WARSAW_ScromeJ8};
  // Copying the handle is enough: the change reaches the mount itself and is seen through the
  // named static and both lists.
  for (const auto mount : WARSAWATTACHMENTS) mount->upgradeType = WarsawAttachment;

  // The pairs copy the handles as they are at this moment, so the mounts must have been made and
  // the attachment tables filled. The array is an ordinary local for the same reason: a static one
  // would keep the mounts of the first run when the tables are built again.
  const std::pair<Row<UpgradeAttachment>, Row<Attachment>> builtIn[] = {
      {upgradeAttachment_ShotgunFlashlightMount, AttachmentTables::attachment_ShotgunFlashlight},
      {upgradeAttachment_WARSAW_PSO1, AttachmentTables::attachment_PSO1},
      {upgradeAttachment_WARSAW_SidewinderRDS, AttachmentTables::attachment_SidewinderRDS},
      {upgradeAttachment_WARSAW_ScromeJ8, AttachmentTables::attachment_ScromeJ8},
  };
  for (const auto& [mount, attachment] : builtIn) mount->embeddedAttachment = attachment;
}

// Makes one object for each row and then lists them by hand. The list has an order of its own,
// with HollowPoint straight after SightSpeed3 and FullMetalJacket last, and isn't derived from
// upgradeRows. A new row therefore reaches its bundle without further work, but appears in
// ATTRIBUTEUPGRADES only when it is added there too.
void UpgradeTables::BuildAttributeUpgrades() {
  for (const UpgradeRow& row : upgradeRows) {
    // Assigns from right to left: the new object goes into the named static first, then the local
    // takes the same handle. BuildBundles later reads it back through row.field.
    const auto upgrade = row.field = Row<AttributeUpgrade>::Make();
    FillItem(*upgrade, row);
    upgrade->listIndex = row.listIndex;
    upgrade->upgradeType = row.type;
    upgrade->upgradeLevel = row.level;
    upgrade->adjustmentAmount = row.amount;
    // The same number that BuildBundles uses to choose the line, so an upgrade can find its own
    // bundle and its ownership column.
    upgrade->bundleID = row.bundle;
    upgrade->attributeType = row.attribute;
  }
  // clang-format off
  ATTRIBUTEUPGRADES = {
      attributeUpgrade_ReloadSpeed1, attributeUpgrade_ReloadSpeed2, attributeUpgrade_ReloadSpeed3,
      attributeUpgrade_ReloadSpeed4, attributeUpgrade_ReloadSpeed5, attributeUpgrade_ActionSpeed1,
      attributeUpgrade_ActionSpeed2, attributeUpgrade_ActionSpeed3, attributeUpgrade_ActionSpeed4,
      attributeUpgrade_ActionSpeed5, attributeUpgrade_SightSpeed1, attributeUpgrade_SightSpeed2,
      attributeUpgrade_SightSpeed3, attributeUpgrade_HollowPoint, attributeUpgrade_ArmorPiercing,
      attributeUpgrade_Explosive, attributeUpgrade_Incendiary, attributeUpgrade_Overpressure,
      attributeUpgrade_ExtCapacity1, attributeUpgrade_ExtCapacity2, attributeUpgrade_AutoLicence,
      attributeUpgrade_HeavyBarrel, attributeUpgrade_SideScopeMount, attributeUpgrade_ForegripMount,
      attributeUpgrade_TopMount, attributeUpgrade_BarrelMount, attributeUpgrade_StockMount,
      attributeUpgrade_HoldBreath1, attributeUpgrade_HoldBreath2, attributeUpgrade_HoldBreath3,
      attributeUpgrade_SideMount1, attributeUpgrade_SideMount2, attributeUpgrade_Accuracy1,
      attributeUpgrade_Accuracy2, attributeUpgrade_Accuracy3, attributeUpgrade_ArmorPiercing_Exp,
      attributeUpgrade_ArmorPiercing_Inc, attributeUpgrade_Zombie, attributeUpgrade_Accuracy4,
      attributeUpgrade_Accuracy5, attributeUpgrade_Mastery1, attributeUpgrade_Mastery2,
      attributeUpgrade_Mastery3, attributeUpgrade_Mastery4, attributeUpgrade_Mastery5,
      attributeUpgrade_SightSpeed4, attributeUpgrade_SightSpeed5, attributeUpgrade_FullMetalJacket};
  // clang-format on
}

// Works in two passes: the first makes the bundles with no levels, the second hands out the
// upgrades by number. All bundles must exist before the second pass, as ammunition rows with
// bundle 0 follow rows with bundle 13. ReloadSpeed3 has bundle 1 and is the third such row, so it
// becomes upgrades[2] of the Reload Speed line. The scope line ends up with the top mount as its
// single level.
void UpgradeTables::BuildBundles() {
  UPGRADEBUNDLES = Array<Row<UpgradeBundle>>::Empty();
  for (const BundleRow& row : bundleRows) {
    // A new array on each run, so that building again doesn't add the levels a second time. The
    // bundle below takes its upgrades from it.
    row.upgrades = Array<Row<AttributeUpgrade>>::Empty();
    // The length is read before the append further down, so it equals the position the bundle is
    // about to take: 0 for ammunition, 13 for mastery. The listIndex isn't named and keeps its
    // default of 0.
    row.field = Row<UpgradeBundle>::Make(UpgradeBundle{.nameOfItem = row.name,
                                                       .shortNameOfItem = row.shortName,
                                                       .upgrades = row.upgrades,
                                                       .indexReference = UPGRADEBUNDLES.Length(),
                                                       .upgradeType = row.mode});
    UPGRADEBUNDLES.Append(row.field);
  }
  // The side mount for scopes is another first level of the scope line, bought on its own.
  for (const UpgradeRow& row : upgradeRows)
    if (row.field != attributeUpgrade_SideScopeMount) UPGRADEBUNDLES[row.bundle]->upgrades.Append(row.field);
}

// Starts every weapon on a common row, then gives the weapons named in startingLevels a row of
// their own. It replaces the whole table, so levels gained since the last call are dropped.
void UpgradeTables::BuildOwnership() {
  // One column for each bundle, so UPGRADEBUNDLES must be complete.
  upgradeOwnership_None = Array<int>::OfLength(UPGRADEBUNDLES.Length());
  // Rows are found by weaponID, which must therefore lie between 0 and WEAPONS.Length() - 1.
  // Weapons without a match below keep the common row.
  ATTRIBUTEUPGRADEOWNERSHIP =
      Array<Array<int>>::OfLength(WeaponTables::WEAPONS.Length(), upgradeOwnership_None);
  for (const Row<Weapon> weapon : WeaponTables::WEAPONS) {
    for (const auto& row : startingLevels) {
      // Skips the rows that don't name this weapon. There is no break after a match, so the
      // remaining rows are still searched.
      if (std::ranges::find(row.weapons, weapon->shortNameOfItem) == row.weapons.end()) continue;
      // Assigns a whole new array instead of changing entries, which would alter the common row
      // for other weapons. The columns follow bundleRows. For the MP5A3 the result is 1, 0, 0, 0,
      // 0, -1, 0, -1, 2, 0, 1, 0, -1, 0: standard ammunition owned, hold breath closed, fire rate
      // open, stock closed, both magazine levels owned, barrel open, the scope mount owned,
      // foregrip open, sides closed and mastery open.
      ATTRIBUTEUPGRADEOWNERSHIP[weapon->weaponID] = {
          1,         0, 0, 0, 0, row.holdBreath, row.fireRate, row.stock, 2, 0, row.scope, row.foregrip,
          row.sides, 0};
    }
  }
}
