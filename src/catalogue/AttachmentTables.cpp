/*
 * Builds the attachment catalogue from two constant tables, one for sights and one for the rest,
 * and derives lists and weapon exclusions from it. BuildAttachments makes an object for each row,
 * puts it in the static field that the row refers to and lets Fill set what both kinds have in
 * common. BuildLists then gathers those fields into arrays, and BuildIncompatibilities turns names
 * into positions in ATTACHMENTS, so each step needs the one before. WeaponTables::WEAPONS has to
 * be filled earlier still: its length sizes the arrays kept per weapon.
 */
#include "catalogue/AttachmentTables.h"

#include "catalogue/FillItem.h"
#include "catalogue/WeaponTables.h"

using enum AttachmentType;

// What sets a few of them apart.
namespace {
// Bits for the exceptions: a row without traits can't be switched, goes in front only and, if it
// isn't a sight, gets the single level 1. They are joined with |, so the laser carries 1 + 4 = 5
// and the folding foregrip 1 + 2 + 4 = 7. A further trait would need a bit of its own, 8 being the
// next.
enum Trait : unsigned {
  Toggles = 1,      // can be switched
  AlsoBehind = 2,   // isn't in front only
  // Tested for an AttachmentRow alone; on a sight it would change nothing, since a sight's levels
  // come from its own column.
  HasNoLevels = 4,  // of magnification, where others that aren't sights have a single one
};
}  // namespace

// One line of the table for all that isn't a sight. The braces fill the members by position, so
// their order here has to match the columns of the table. Members that Fill reads must have the
// same names in SightRow.
struct AttachmentTables::AttachmentRow {
  // Refers to the catalogue's static field itself, so assigning through it sets that field
  // although the table is const. Two rows with the same field would leave it with the later row's
  // object.
  Row<Attachment>& field;
  const char *name, *shortName;
  int productID, attachmentID;
  int price, coinPrice;
  // For a magazine the rounds it holds, 100 for "Drum556"; for a native magazine level the rounds
  // it adds, 4 for "NativeMag4"; 1 in the other rows.
  float magnification;
  // The first is the main type, the others go to additionalTypes. Places that a row leaves out are
  // zero, and three types, as on the bipod foregrip, are the most that fit.
  AttachmentType types[3];
  const char* description;
  unsigned traits = 0;
};

// The counterpart for sights, which become Sight objects with a reticle and up to five
// magnifications. It has no column for a single magnification, because the first level serves as
// that.
struct AttachmentTables::SightRow {
  Row<Sight>& field;
  const char *name, *shortName;
  int productID, attachmentID;
  int price, coinPrice;
  // Highest first, because BuildAttachments takes the first as the sight's magnification. Places
  // that a row leaves out are 0 and end the list, so 0 can't be a level itself.
  float magnificationLevels[5];
  int reticleIndex;
  AttachmentType types[3];
  const char* description;
  unsigned traits = 0;
};

// clang-format off
const AttachmentTables::AttachmentRow AttachmentTables::attachmentRows[] = {
    {attachment_None,               "None",                                "None",                 1442,  0,
         0,  0,   1, {notApplicable}, "Remove Current Attachment", AlsoBehind | HasNoLevels},
    {attachment_Native,             "Native",                              "Native",               1443,  1,
         0,  0,   1, {Native}, "Restore native attachment", AlsoBehind | HasNoLevels},
    {attachment_Drum556,            "100 Round Drum Mag",                  "Drum556",              1409, 24,
         0, 50, 100, {Magazine}, "100 Round Drum Mag"},
    {attachment_SMGDrum,            "SMG Drum Magazine",                   "SMGDrum",              1427, 42,
         0, 55, 100, {Magazine}, "SMG Drum Mag"},
    {attachment_PistolDrum,         "Pistol Drum Magazine",                "PistolDrum",           1428, 43,
         0, 50, 100, {Magazine}, "Pistol Drum Magazine"},
    {attachment_Extended9mm,        "Extended 9mm Magazine",               "Extended9mm",          1429, 44,
     13510, 10,  33, {Magazine}, "Extended 9mm magazine"},
    {attachment_Pistol50Drum,       "Pistol 50 round drum magazine",       "Pistol50Drum",         1430, 45,
     27570, 25,  50, {Magazine}, "Pistol 50 Drum Magazine"},
    {attachment_SMG50Drum,          "SMG 50 round drum magazine",          "SMG50Drum",            1431, 46,
     30520, 28,  50, {Magazine}, "SMG 50 round drum magazine"},
    {attachment_Quad100,            "100 round quad stack magazine",       "Quad100",              1432, 47,
         0, 55, 100, {Magazine}, "100 round quad stack magazine"},
    {attachment_Quad60,             "60 round quad stack magazine",        "Quad60",               1433, 48,
     38510, 35,  60, {Magazine}, "60 round quad stack magazine"},
    {attachment_XMag,               "Shotgun Max Capacity Magazine",       "XMag",                 1435, 50,
         0, 50,  23, {Magazine}, "Shotgun Max Capacity Magazine"},
    {attachment_XMagCompact,        "Shotgun High Capacity Magazine",      "XMagCompact",          1436, 51,
     38510, 35,  15, {Magazine}, "Shotgun High Capacity Magazine"},
    {attachment_NativeMag1,         "1 round magazine capacity increase",  "NativeMag1",           1445, 52,
       250,  0,   1, {Magazine, Native}, "1 round magazine capacity increase"},
    {attachment_NativeMag2,         "2 round magazine capacity increase",  "NativeMag2",           1446, 53,
       620,  0,   2, {Magazine, Native}, "2 round magazine capacity increase"},
    {attachment_NativeMag4,         "4 round magazine capacity increase",  "NativeMag4",           1447, 54,
       970,  1,   4, {Magazine, Native}, "4 round magazine capacity increase"},
    {attachment_NativeMag6,         "6 round magazine capacity increase",  "NativeMag6",           1448, 55,
      1210,  1,   6, {Magazine, Native}, "6 round magazine capacity increase"},
    {attachment_NativeMag8,         "8 round magazine capacity increase",  "NativeMag8",           1503, 56,
      1690,  1,   8, {Magazine, Native}, "8 round magazine capacity increase"},
    {attachment_NativeMag10,        "10 round magazine capacity increase", "NativeMag10",          1504, 57,
      2130,  2,  10, {Magazine, Native}, "10 round magazine capacity increase"},
    {attachment_NativeMag14,        "14 round magazine capacity increase", "NativeMag14",          1505, 58,
      2750,  2,  14, {Magazine, Native}, "14 round magazine capacity increase"},
    {attachment_AdvancedFolding,    "Advanced Folding Stock",              "AdvancedFolding",      1426, 41,
     10520,  9,   1, {Stock}, "Advanced Folding Stock"},
    {attachment_PistolStock,        "Tactical Pistol Stock",               "PistolStock",          1469, 56,
      9250,  8,   1, {Stock}, "Pistol Stock"},
    {attachment_ARStock,            "AR Stock",                            "ARStock",              1540, 56,
      8750,  7,   1, {Stock}, "AR Stock"},
    {attachment_BRStock,            "Battle Rifle Stock",                  "BRStock",              1412, 27,
     11540, 10,   1, {Stock}, "Battle Rifle Stock"},
    {attachment_SL8Stock,           "SL8 Stock",                           "SL8Stock",             1418, 33,
     10520,  9,   1, {Stock}, "Stock"},
    {attachment_M870StockMount,     "M870 Stock Mount",                    "M870StockMount",       1534, 56,
      2200,  2,   1, {Stock}, "M870 Stock Mount"},
    {attachment_PRO_SOCOM_Stock,    "PRO SOCOM Stock",                     "PRO_SOCOM_Stock",      1535, 56,
      9250,  8,   1, {Stock}, "PRO SOCOM Sliding Stock"},
    {attachment_PRO_Hammer_Stock,   "PRO Hammer Stock",                    "PRO_Hammer_Stock",     1536, 56,
      9500,  8,   1, {Stock}, "PRO SOCOM Heavy Sliding Stock"},
    {attachment_PRO_Skeleton_Stock, "PRO Skeleton Stock",                  "PRO_Skeleton_Stock",   1537, 56,
      9750,  8,   1, {Stock}, "PRO SOCOM Skeleton Stock"},
    {attachment_StenStockMount,     "Pistol Grip Stock Mount",             "StenStockMount",       1564, 63,
      2200,  2,   1, {Stock}, "Pistol Grip & Stock Mount"},
    {attachment_BarrelExtension1,   "Level 1 Barrel Extension",            "BarrelLevel1",        91445, 52,
       550,  2,   1, {Barrel, Native}, "Slightly Longer Barrel for Tighter Groups"},
    {attachment_BarrelExtension2,   "Level 2 Barrel Extension",            "BarrelLevel2",        91446, 52,
       550,  2,   1, {Barrel, Native}, "Long Barrel for Mid-Range Accuracy"},
    {attachment_BarrelExtension3,   "Level 3 Barrel Extension",            "BarrelLevel3",        91447, 52,
       550,  2,   1, {Barrel, Native}, "Full Length Barrel for Long-Range Accuracy"},
    {attachment_SMGSuppressor,      "Medium Suppressor",                   "SMGSuppressor",        1405, 19,
      4800,  4,   1, {Suppressor}, "Small size Suppressor", HasNoLevels},
    {attachment_ARSuppressor,       "Large Suppressor",                    "ARSuppressor",         1444, 20,
      4800,  4,   1, {Suppressor}, "Medium size Suppressor", HasNoLevels},
    {attachment_OspreySuppressor,   "Condor Pistol Suppressor",            "OspreySuppressor",     1506, 20,
      4800,  4,   1, {Suppressor}, "Modern Medium size Suppressor", HasNoLevels},
    {attachment_SOCOMSuppressor,    "SOCOM Pistol Suppressor",             "SOCOMSuppressor",      1524, 20,
      4800,  4,   1, {Suppressor}, "Modern Medium size Suppressor", HasNoLevels},
    {attachment_Bayonet,            "Bayonet",                             "Bayonet",              1389,  2,
      2000,  2,   1, {Bayonet}, "Long blade Bayonet", HasNoLevels},
    {attachment_Laser,              "Laser",                               "Laser",                1396,  9,
      1250,  1,   1, {Laser}, "Red Laser Unit", Toggles | HasNoLevels},
    {attachment_M203,               "M203 Grenade Launcher",               "M203",                 1404, 18,
     21000, 18,   1, {Launcher}, "40mm Grenade Launcher", Toggles | HasNoLevels},
    {attachment_Flashlight,         "Ergonomic Flashlight",                "FlashlightErgonomic",  1392,  5,
      8800,  8,   1, {Grip, Flashlight}, "Bright LED Flashlight", Toggles | HasNoLevels},
    {attachment_FlashlightGrip,     "Flashlight & Grip",                   "FlashlightGrip",       1393,  6,
      8800,  8,   1, {Grip, Flashlight}, "Foregrip with integrated Flashlight", Toggles | HasNoLevels},
    {attachment_FlashlightPistol,   "Pistol Flashlight",                   "FlashlightPistol",     1401, 15,
      1000,  1,   1, {Flashlight}, "Pistol Mounted LED Flashlight", HasNoLevels},
    {attachment_TacticalFlashlight, "Tactical Flashlight and Laser",       "TacticalFlashlight",   1532, 20,
      2700,  2,   1, {Flashlight, Laser}, "Tactical Flashlight with Integrated Laser", HasNoLevels},
    {attachment_FoldingGrip,        "Folding Foregrip",                    "FoldingGrip",          1394,  7,
      4800,  4,   1, {Grip}, "Folding ForeGrip", Toggles | AlsoBehind | HasNoLevels},
    {attachment_AFG,                "Angled Foregrip",                     "AFG",                  1410, 25,
      4800,  4,   1, {Grip}, "Angled Foregrip"},
    {attachment_Bipod,              "Bipod",                               "Bipod",                1390,  3,
      4800,  4,   1, {Bipod}, "Folding Bipod", Toggles | HasNoLevels},
    {attachment_BipodForegrip,      "Bipod Foregrip",                      "BipodForegrip",        1419, 34,
      8800,  8,   1, {Bipod, Grip, Flashlight}, "Bipod Foregrip"},
    {attachment_TacticalBipod,      "Tactical Bipod",                      "TacticalBipod",        1420, 35,
      4800,  4,   1, {Bipod}, "Tactical Bipod"},
    {attachment_HeavyBipod,         "Heavy Bipod",                         "HeavyBipod",           1423, 38,
      4800,  4,   1, {Bipod}, "Heavy Bipod"},
    {attachment_ShotgunFlashlight,  "Shotgun Flashlight Mount",            "ShotgunFlashlight",    1543,  5,
      8800,  8,   1, {Flashlight}, "Bright LED Flashlight", Toggles | HasNoLevels},
};

// The carry handle alone sets a trait here: AlsoBehind lifts the limit to the front. Its second
// type, Handle, becomes its one additional type, just as NightVisionScope does for "DigiSight".
const AttachmentTables::SightRow AttachmentTables::sightRows[] = {
    {attachment_FlipUpSights,        "Flip Up Sights",             "FlipUpSights",        1434, 49,
      1250,  1, {1},                 0, {IronSights}, "Front and Rear Sights"},
    {attachment_RifleSights,         "Rifle Sights",               "RifleSights",         1425, 40,
      1250,  1, {1},                 0, {IronSights}, "Front and Rear Sights"},
    {attachment_MP7_Sights,          "MP7 Sights",                 "MP7_Sights",          1538, 40,
      1250,  1, {1},                 0, {IronSights}, "Front and Rear Sights"},
    {attachment_CarryHandle,         "Carry Handle",               "CarryHandle",         1391,  4,
      1250,  1, {1},                 1, {IronSights, Handle}, "AR15 Carry Handle", AlsoBehind},
    {attachment_Holographic,         "Holographic Sights",         "Holographic",         1395,  8,
      2750,  2, {1},                 1, {ReflexScope}, "Holographic Sighting Unit"},
    {attachment_AimReflex,           "Reflex Sight",               "AimReflex",           1398, 12,
      4800,  4, {3},                 6, {ReflexScope}, "Illuminated Reflex Sight"},
    {attachment_RailwayRDS,          "Railway RDS",                "RailwayRDS",          1399, 13,
      2750,  2, {1},                 1, {ReflexScope}, "Illuminated Red-Dot Sight"},
    {attachment_ViperRDS,            "Viper RDS",                  "ViperRDS",            1400, 14,
      2750,  2, {1},                 3, {ReflexScope}, "Russian Illuminated Red-Dot Sight"},
    {attachment_Magnifier325x,       "3.25x Magnifier Sight",      "Magnifier325x",       1406, 42,
      4800,  4, {3.25},              8, {ReflexScope}, "3.25x Sight"},
    {attachment_HoloCompact,         "Compact Holographic Sights", "HoloCompact",         1407, 22,
      2750,  2, {1},                 1, {ReflexScope}, "Compact Holographic Sighting Unit"},
    {attachment_RedCompact,          "Compact RDS",                "RedCompact",          1408, 23,
      2750,  2, {1},                 4, {ReflexScope}, "Compact Red-Dot Sighting Unit"},
    {attachment_MiniRDS,             "Mini RDS",                   "MiniRDS",             1424, 39,
      2750,  2, {1},                 3, {ReflexScope}, "Mini Red Dot Sight"},
    {attachment_RDS3x,               "3x RDS",                     "RDS3x",               1413, 28,
      4800,  4, {3},                 1, {ReflexScope}, "3x Red Dot Sight"},
    {attachment_RDS15x,              "1.5x RDS",                   "RDS15x",              1414, 29,
      2750,  2, {1.5},               1, {ReflexScope}, "1.5x Red Dot Sight"},
    {attachment_2xHuntingRDS,        "2x Hunting RDS",             "2xHuntingRDS",        1415, 30,
      3500,  3, {2},                 9, {ReflexScope}, "2x Sight"},
    {attachment_5xTactical,          "5x Tactical RDS",            "5xTactical",          1416, 31,
      7700,  6, {5},                10, {ReflexScope}, "5x Sight"},
    {attachment_ACOG,                "ACOG Optical Sights",        "ACOG",                1388,  1,
      6250,  5, {4},                 8, {Scope}, "Optical Sight 4x Magnification"},
    {attachment_C79,                 "C79 Optical Sights",         "C79",                 1397, 10,
      4800,  4, {3.4},               2, {Scope}, "Optical Sight 3.4x Magnification"},
    {attachment_CompactVariable,     "Compact Variable",           "CompactVariable",     1417, 32,
      7700,  6, {9, 7, 5, 3},        5, {Scope}, "Compact Variable"},
    {attachment_4xSpecter,           "4x Specter Sight",           "4xSpecter",           1421, 36,
      6250,  5, {4},                 5, {Scope}, "4x Specter Sight"},
    {attachment_AimRangefinder,      "Aim Rangefinder",            "AimRangefinder",      1422, 37,
      4800,  4, {9, 7, 5, 3},        2, {Scope}, "Aim Rangefinder"},
    {attachment_TacticalRedDotSight, "Tactical Red Dot Sight",     "TacticalRedDotSight", 1531, 26,
      7250,  6, {4},                 8, {Scope, Flashlight}, "4x Tactical Scope"},
    {attachment_NXS_RifleScope,      "NXS 22x RifleScope",         "NXS_RifleScope",      1402, 16,
     17000, 15, {22, 16, 12, 8, 5},  9, {SniperScope}, "Illuminated 5-22x56mm Variable Scope"},
    {attachment_PST_RifleScope,      "PST 16x RifleScope",         "PST_RifleScope",      1403, 17,
     11800, 10, {16, 12, 8, 5},      8, {SniperScope}, "Illuminated 5.5-16x Variable Scope"},
    {attachment_UTGScope,            "UTG 12x Scope",              "UTGScope",            1411, 26,
      9600,  8, {12, 8, 5},          8, {SniperScope}, "12x Scope"},
    {attachment_DigiSight,           "DigiSight",                  "DigiSight",           1542, 26,
      9600,  8, {6.75, 4.5},         8, {SniperScope, NightVisionScope}, "Digital Night Vision Scope"},
    {attachment_PST4x,               "4x PST Scope",               "PST4x",               1533, 17,
      6250,  5, {4},                 8, {SniperScope}, "Tactical 4x PST Scope"},
    {attachment_PSO1,                "PSO-1 Sniper Scope",         "PSO1",                1539, 56,
      9250,  8, {12, 8, 5},          8, {SniperScope}, "PSO-1 Sniper Scope"},
    {attachment_SidewinderRDS,       "Sidewinder RDS",             "SidewinderRDS",       1541, 56,
      4250,  8, {1},                 8, {ReflexScope}, "Sidewinder Red Dot Sights"},
    {attachment_ScromeJ8,            "ScromeJ8",                   "ScromeJ8",            1590, 56,
      4250,  8, {8, 6},              8, {SniperScope}, "ScromeJ8 Sniper Scope"},
};
// clang-format on

namespace {

using Names = std::initializer_list<std::string_view>;

// Each entry pairs weapons with the attachments ruled out for them, both by shortNameOfItem.
// Nothing ties these strings to the catalogue: a misspelt one matches no item and is passed over
// without a message. A weapon belongs in one entry only, since a later entry would replace the
// list from an earlier one instead of adding to it.
const struct {
  // An initializer_list owns nothing. The arrays behind these live as long as the table because
  // they are written within its own braces; a Names made inside a function and kept beyond it
  // would point at dead memory.
  Names weapons, attachments;
} incompatibilities[] = {
    {{"AWSM", "Vintorez", "GalilAce", "FRF2"},
     {"SMGDrum", "PistolDrum", "Extended9mm", "Pistol50Drum", "SMG50Drum", "XMag", "XMagCompact"}},
    {{"MP5A3"},
     {"Drum556", "PistolDrum", "Extended9mm", "Pistol50Drum", "Quad100", "Quad60", "XMag", "XMagCompact"}},
    {{"TMP", "MP7A1"}, {"Drum556", "SMGDrum", "SMG50Drum", "Quad100", "Quad60", "XMag", "XMagCompact"}},
    {{"M870", "KSG"},
     {"Drum556", "SMGDrum", "PistolDrum", "Extended9mm", "Pistol50Drum", "SMG50Drum", "Quad100", "Quad60"}},
    {{"G36K", "M1918A2", "FAMASG2", "AK47", "BrenMkII", "P556"},
     {"BRStock", "SMGDrum", "PistolDrum", "Extended9mm", "Pistol50Drum", "SMG50Drum", "XMag", "XMagCompact"}},
    {{"P90", "M1GARAND", "M1928A1", "M3", "PPSH41", "M1891", "Striker", "PP19", "M1897"},
     {"Drum556", "SMGDrum", "PistolDrum", "Extended9mm", "Pistol50Drum", "SMG50Drum", "Quad100", "Quad60",
      "XMag", "XMagCompact"}},
    {{"DESERTEAGLE"},
     {"Drum556", "SMGDrum", "PistolDrum", "Extended9mm", "Pistol50Drum", "SMG50Drum", "Quad100", "Quad60",
      "XMag", "XMagCompact", "RifleSights", "NXS_RifleScope", "PST_RifleScope", "UTGScope", "FlipUpSights"}},
    {{"G18", "M9", "M1911", "G17", "Vector", "SCARH", "460XVR", "PP2000", "Delisle"},
     {"Drum556", "SMGDrum", "SMG50Drum", "Quad100", "Quad60", "XMag", "XMagCompact", "RifleSights",
      "NXS_RifleScope", "PST_RifleScope", "UTGScope", "FlipUpSights"}},
    {{"STENMKIIS"}, {"Drum556", "Extended9mm", "Quad100", "Quad60", "XMag", "XMagCompact"}},
    {{"M249"},
     {"SMGDrum", "PistolDrum", "Extended9mm", "Pistol50Drum", "SMG50Drum", "XMag", "XMagCompact", "Quad60",
      "Quad100", "Drum556"}},
};

// Compares whole names, and case counts: "M1" doesn't find "M1911". An empty list contains
// nothing.
bool Contains(Names names, std::string_view name) { return std::ranges::find(names, name) != names.end(); }

// Turns short names into positions in ATTACHMENTS, counted from 0, so that array has to be filled
// by then. The loop runs over the catalogue and not over the names, so the positions rise and none
// comes twice, whatever order the names are in. The entry of "AWSM" gives 40, 41, 42, 43, 44, 48
// and 49.
Array<int> PositionsOf(Names attachments) {
  Array<int> positions = Array<int>::Empty();
  // A position tells attachments apart where attachmentID can't: 56 belongs to "NativeMag8",
  // "PistolStock" and others. The two numbers don't agree either, as "Drum556" has the ID 24 and
  // the position 22. Since positions are worked out anew in each build, reordering ATTACHMENTS
  // needs no change to the names above.
  for (int i = 0; i < AttachmentTables::ATTACHMENTS.Length(); ++i)
    if (Contains(attachments, AttachmentTables::ATTACHMENTS[i]->shortNameOfItem)) positions.Append(i);
  return positions;
}

// What stands before the first zero.
template <typename T>
Array<T> UpToZero(std::span<const T> values) {
  // With no zero among them, find returns the end and all values are taken. A row's {9, 7, 5, 3}
  // stands in five places as 9, 7, 5, 3, 0 and gives four values, while {22, 16, 12, 8, 5} gives
  // all five. A zero in first place gives an empty array.
  return Array<T>(std::vector<T>(values.begin(), std::ranges::find(values, T())));
}

}  // namespace

// Makes new objects at each call and puts them in the fields, so a row copied out of a field
// before a further call would not be the one that the catalogue then holds.
void AttachmentTables::BuildAttachments() {
  for (const AttachmentRow& row : attachmentRows) {
    // The object has to exist before Fill and the lines after it write through the field.
    row.field = Row<Attachment>::Make();
    Fill(*row.field, row);
    row.field->magnification = row.magnification;
    // Rows with the bit keep the magnificationLevels that a new Attachment starts with, so code
    // that reads the levels has to allow for an attachment that was never given one.
    if (!(row.traits & HasNoLevels)) row.field->magnificationLevels = {1};
  }
  for (const SightRow& row : sightRows) {
    row.field = Row<Sight>::Make();
    // Fill takes the Sight as the Attachment that it also is. What only a sight has, its reticle,
    // is set here, as are the levels, which the two tables hold in different forms.
    Fill(*row.field, row);
    // For "CompactVariable" this is 9, and the levels after it become 9, 7, 5 and 3. For a sight
    // with a single level, such as "RDS15x", both come to 1.5.
    row.field->magnification = row.magnificationLevels[0];
    row.field->magnificationLevels = UpToZero<float>(row.magnificationLevels);
    row.field->reticleIndex = row.reticleIndex;
  }
  // Only now do all the fields hold their new objects. The lists take the rows as they stand at
  // this moment, so built any sooner they would miss the new ones.
  BuildLists();
  // Comes last, because it searches ATTACHMENTS, which BuildLists has just filled.
  BuildIncompatibilities();
}

// Sets what both kinds of row provide. It is a template because AttachmentRow and SightRow have no
// common base; it works with any row type that has the members read here and in FillItem. A column
// added for both kinds belongs here, one for a single kind in that kind's loop in
// BuildAttachments.
template <typename SourceRow>
void AttachmentTables::Fill(Attachment& attachment, const SourceRow& row) {
  FillItem(attachment, row);
  attachment.attachmentID = row.attachmentID;
  // One number for each weapon. The length is read at this moment, so weapons added to the table
  // later would have no place in it.
  attachment.itemPurchaseStatus = Array<int>::OfLength(WeaponTables::WEAPONS.Length());
  attachment.attachmentType = row.types[0];
  // Without a second type the array holds one notApplicable instead of being empty. Otherwise the
  // span starts behind the main type: {Bipod, Grip, Flashlight} gives Grip and Flashlight,
  // {Magazine, Native} gives Native alone. IsNativeLevel looks for Native in first place there, so
  // a native level has to name it second in its row. The "Native" attachment itself has it as its
  // main type and so doesn't count as a level.
  attachment.additionalTypes = row.types[1] == notApplicable ? Array<AttachmentType>{notApplicable}
                                                             : UpToZero(std::span(row.types).subspan(1));
  attachment.packPath = "pRail";
  attachment.canToggleOperation = row.traits & Toggles;
  // The trait is the reverse of the field: a row that says nothing is limited to the front.
  attachment.infrontOnly = !(row.traits & AlsoBehind);
}

// Being in a table doesn't put an attachment into ATTACHMENTS. "None", "Native", the native
// magazines, the barrel extensions, "PSO1", "SidewinderRDS", "ScromeJ8" and "ShotgunFlashlight"
// are built but not listed there, so PositionsOf would find no position for them.
void AttachmentTables::BuildLists() {
  // In each of the four magazine lists the rounds added rise from entry to entry. The first has
  // all seven steps from 1 to 14; of the others, 556 leaves out 1, 9X19 leaves out 6, and SLUG
  // stops at 4.
  NATIVEMAGAZINES = {attachment_NativeMag1, attachment_NativeMag2, attachment_NativeMag4,
                     attachment_NativeMag6, attachment_NativeMag8, attachment_NativeMag10,
                     attachment_NativeMag14};
  NATIVEMAGAZINES556 = {attachment_NativeMag2, attachment_NativeMag4,  attachment_NativeMag6,
                        attachment_NativeMag8, attachment_NativeMag10, attachment_NativeMag14};
  NATIVEMAGAZINES9X19 = {attachment_NativeMag1, attachment_NativeMag2,  attachment_NativeMag4,
                         attachment_NativeMag8, attachment_NativeMag10, attachment_NativeMag14};
  NATIVEMAGAZINESSLUG = {attachment_NativeMag1, attachment_NativeMag2, attachment_NativeMag4};
  BARRELEXTENSIONS = {attachment_BarrelExtension1, attachment_BarrelExtension2, attachment_BarrelExtension3};
  // clang-format off
  ATTACHMENTS = {
      attachment_ACOG, attachment_Bayonet, attachment_Bipod, attachment_CarryHandle,
      attachment_Flashlight, attachment_FlashlightGrip, attachment_FoldingGrip, attachment_Holographic,
      attachment_Laser, attachment_C79, attachment_AimReflex, attachment_RailwayRDS, attachment_ViperRDS,
      attachment_FlashlightPistol, attachment_NXS_RifleScope, attachment_PST_RifleScope, attachment_M203,
      attachment_SMGSuppressor, attachment_ARSuppressor, attachment_Magnifier325x, attachment_HoloCompact,
      attachment_RedCompact, attachment_Drum556, attachment_AFG, attachment_UTGScope, attachment_BRStock,
      attachment_RDS3x, attachment_RDS15x, attachment_2xHuntingRDS, attachment_5xTactical,
      attachment_CompactVariable, attachment_SL8Stock, attachment_BipodForegrip, attachment_TacticalBipod,
      attachment_4xSpecter, attachment_AimRangefinder, attachment_HeavyBipod, attachment_MiniRDS,
      attachment_RifleSights, attachment_AdvancedFolding, attachment_SMGDrum, attachment_PistolDrum,
      attachment_Extended9mm, attachment_Pistol50Drum, attachment_SMG50Drum, attachment_Quad100,
      attachment_Quad60, attachment_FlipUpSights, attachment_XMag, attachment_XMagCompact,
      attachment_PistolStock, attachment_OspreySuppressor, attachment_SOCOMSuppressor,
      attachment_DigiSight, attachment_TacticalRedDotSight, attachment_TacticalFlashlight,
      attachment_PST4x, attachment_ARStock, attachment_M870StockMount, attachment_PRO_SOCOM_Stock,
      attachment_PRO_Hammer_Stock, attachment_PRO_Skeleton_Stock, attachment_MP7_Sights,
      attachment_StenStockMount};
  // clang-format on
  AVAILABLEATTACHMENTS = Array<Row<Attachment>>::Empty();
  // Keeps the order of ATTACHMENTS but leaves out two of its 64 rows, so behind the first gap the
  // positions differ: "Drum556" is at 22 there and at 21 here. The numbers from PositionsOf
  // therefore don't fit this array.
  for (const Row<Attachment> row : ATTACHMENTS)
    if (row != attachment_Magnifier325x && row != attachment_DigiSight) AVAILABLEATTACHMENTS.Append(row);
  // Rises in magnification, 1, 3, 4, 9, 12, 16 and 22, and with it in price, from 2750 to 17000.
  SIMPLEUPGRADE_SCOPEPATH = {attachment_Holographic,     attachment_AimReflex, attachment_ACOG,
                             attachment_CompactVariable, attachment_UTGScope,  attachment_PST_RifleScope,
                             attachment_NXS_RifleScope};
  SIMPLEUPGRADE_STABPATH = {attachment_HeavyBipod, attachment_AFG, attachment_BipodForegrip};
  // The prices never fall along this path: 1000, 8800, 8800 and 21000. The same goes for the one
  // above, with 4800, 4800 and 8800.
  SIMPLEUPGRADE_ESSENTIALPATH = {attachment_FlashlightPistol, attachment_Flashlight,
                                 attachment_FlashlightGrip, attachment_M203};
}

// Gives each weapon a place, found by its weaponID, for the positions in ATTACHMENTS that are
// ruled out for it. The IDs have to lie between 0 and the number of weapons less one, or the write
// would miss the array. A weapon that no entry names keeps what OfLength put in its place.
void AttachmentTables::BuildIncompatibilities() {
  WEAPONINATTACHMENTCOMPATIBILITY = Array<Array<int>>::OfLength(WeaponTables::WEAPONS.Length());
  for (const Row<Weapon> weapon : WeaponTables::WEAPONS) {
    for (const auto& [weapons, attachments] : incompatibilities) {
      // Assigns the whole list at once. For "G18" it is 14, 15, 22, 24, 38, 40 and then 44 to 49,
      // in rising order although the entry names the drums before the scopes.
      if (Contains(weapons, weapon->shortNameOfItem))
        WEAPONINATTACHMENTCOMPATIBILITY[weapon->weaponID] = PositionsOf(attachments);
    }
  }
}
