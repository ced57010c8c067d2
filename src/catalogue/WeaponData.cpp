/*
 * Turns constant tables about the weapons into the static maps of WeaponData, keyed by short name
 * or by cartridge type. BuildWeaponData does it in one pass: assemblies first, through
 * BuildAssemblies, then ejections, cartridges and physical data. Physical data must follow the
 * cartridges, because it looks its cartridge up in their map, and an entry shared with another
 * weapon must follow that weapon's own. The pass has to run before WeaponTables builds the
 * weapons, which fetch their entries here. CamouflagesFor stands apart: it reads no map.
 */
#include "catalogue/WeaponData.h"

using enum AmmoTypes;
using ReloadStyle::Individual;
using enum StabilizeMethod;
using ReceiverType::BoltActionRifle;
using ReceiverType::ClosedBolt;
using ReceiverType::OpenBolt;
using ReceiverType::Pistol;

namespace {

// clang-format off

// Pressure, projectile weight, diameter, charge, cost
const Ammunition cartridges[] = {
    {Ammo_9x19,       235,  7.45, 9.01, 0.45,  0.2},
    {Ammo_556x45,     430,     4,  5.7, 0.96, 0.34},
    {Ammo_50Cal,      248,    15, 12.7, 1.75, 1.14},
    {Ammo_57x28,      345,     4,  5.7, 0.48, 0.89},
    {Ammo_12G_Red,     80,    28,   18,  1.3, 0.22},
    {Ammo_338LM,      420, 12.96, 8.58, 3.93,    6},
    {Ammo_30_06,      415,    11,  7.8, 2.34, 0.67},
    {Ammo_45ACP,      140,    14, 11.5, 0.86,  0.3},
    {Ammo_762x54,     360,  11.3, 7.92, 2.21, 0.55},
    {Ammo_762x25,     238,   5.5, 7.87, 0.55, 0.29},
    {Ammo_9x39,       383,  16.8, 9.25, 1.32,  3.5},
    {Ammo_762x39,     310,   7.9, 7.92, 1.21, 0.48},
    {Ammo_303British, 340,    10,  7.9, 1.92, 0.58},
};

// Barrel, rounds a minute, weight, muzzle velocity, capacity, reload time, range, support, action
const struct {
  // Becomes the key in WeaponData::characteristics. The map keeps only a view of the name, which
  // works because a string literal lives as long as the program.
  const char* weapon;
  // Must occur in the cartridges table: BuildWeaponData finds it with at(), which throws
  // std::out_of_range for a type without a row.
  AmmoTypes ammunition;
  float barrelLength;
  // SecondsBetweenShots turns this into a pause: the AWSM's 80 gives 60 / 80 = 0.75 seconds, the
  // MP5A3's 800 gives 0.075.
  int rpm;
  float weight, muzzleVelocity, capacity, reloadTime;
  float effectiveRange;
  StabilizeMethod stabilizeMethod;
  ReceiverType action;
  // Stands last because it has a default, so rows name it only to differ: M870, Striker, M1897 and
  // KSG are Individual, the others Magazine.
  ReloadStyle reloadStyle = ReloadStyle::Magazine;
} physicalData[] = {
    {"AWSM",        Ammo_338LM,   68.6,   80,   6.9,  1019,  5,   1, 600, Stock,    BoltActionRifle},
    {"MP5A3",       Ammo_9x19,    22.5,  800,     3,   400, 30,   1, 200, Stock,    ClosedBolt},
    {"TMP",         Ammo_9x19,      13,  850,  1.75,   400, 20,   1, 100, Foregrip, ClosedBolt},
    {"G36K",        Ammo_556x45,  31.8,  750,  3.63,   850, 30,   1, 400, Stock,    ClosedBolt},
    {"DESERTEAGLE", Ammo_50Cal,   15.2,  180,  2.21,   398,  7,   1,  50, None,     Pistol},
    {"M870",        Ammo_12G_Red,   70,  150,  3.85,   365,  8,   4, 100, Stock,    ClosedBolt, Individual},
    {"P90",         Ammo_57x28,   26.3,  900,  2.54,   715, 50,   2, 200, Stock,    ClosedBolt},
    {"G17",         Ammo_9x19,    11.4,  180,   0.9,   375, 17,   1,  50, None,     Pistol},
    {"G18",         Ammo_9x19,    11.4, 1000,   0.9,   375, 17,   1,  50, None,     Pistol},
    {"M9",          Ammo_9x19,    12.4,  180,  1.25,   381, 15,   1,  50, None,     Pistol},
    {"Vintorez",    Ammo_9x39,      20,  800,   2.6,   290, 10,   1, 600, None,     Pistol},
    {"Striker",     Ammo_12G_Red,   41,  300,   4.2,   365, 12,   1, 100, Stock,    ClosedBolt, Individual},
    {"FAMASG2",     Ammo_556x45,  40.5, 1050,   3.8,   925, 30,   1, 450, Stock,    ClosedBolt},
    {"MP7A1",       Ammo_57x28,     18,  950,   1.9,   735, 30,   1, 200, Stock,    ClosedBolt},
    {"AK47",        Ammo_762x39,  41.5,  600,   4.3,   715, 30,   1, 350, Stock,    ClosedBolt},
    {"PP19",        Ammo_9x19,    19.5,  650,   2.1,   360, 53, 1.3, 200, Stock,    ClosedBolt},
    {"M1GARAND",    Ammo_30_06,   60.9,  180,   5.4,   850,  8,   1, 450, Stock,    ClosedBolt},
    {"M1928A1",     Ammo_45ACP,     27,  700,   4.9,   285, 30,   1, 100, Stock,    OpenBolt},
    {"M1911",       Ammo_45ACP,   12.7,  180,  1.25,   251,  7,   1,  50, None,     Pistol},
    {"M3",          Ammo_45ACP,   20.3,  450,   3.7,   280, 30,   1, 100, Stock,    OpenBolt},
    {"STENMKIIS",   Ammo_9x19,    19.6,  500,   3.2,   305, 32,   1, 100, Stock,    OpenBolt},
    {"PPSH41",      Ammo_762x25,  26.9, 1000,  3.93,   488, 72,   1, 150, Stock,    OpenBolt},
    {"M1891",       Ammo_762x54,    73,   80,     4,   865,  5,   1, 500, Stock,    BoltActionRifle},
    {"M1918A2",     Ammo_30_06,     61,  550,   8.8,   860, 20,   1, 600, Stock,    OpenBolt},
    {"M1897",       Ammo_12G_Red,   51,  150,   3.6,   365,  5,   4,  20, Stock,    ClosedBolt, Individual},
    {"BrenMkII",    Ammo_762x54,  63.5,  520, 10.35, 743.7, 30,   1, 550, Stock,    OpenBolt},
    {"Delisle",     Ammo_45ACP,   68.6,   80,  3.74,   250,  7,   1, 185, Stock,    BoltActionRifle},
    {"Vector",      Ammo_45ACP,     14, 1200,   2.7,   274, 25,   1,  45, Stock,    ClosedBolt},
    {"SCARH",       Ammo_762x54,    40,  625,  3.58,   714, 20,   1, 600, Stock,    ClosedBolt},
    {"460XVR",      Ammo_45ACP,    6.9,  180,     2,   398,  5,   1,  50, Stock,    ClosedBolt},
    {"PP2000",      Ammo_9x19,    18.2,  700,   1.4,   400, 20,   1, 100, Stock,    ClosedBolt},
    {"KSG",         Ammo_12G_Red,   47,  150,   3.1,   365, 12,   4, 100, Stock,    ClosedBolt, Individual},
    {"GalilAce",    Ammo_556x45,    66,  700,   3.3,   850, 30,   1, 400, Stock,    ClosedBolt},
    {"P556",        Ammo_556x45,  22.7,  700,   3.2,   850, 20,   1, 350, None,     ClosedBolt},
    {"FRF2",        Ammo_762x54,    65,    5,   5.8,   820, 10,   1, 600, Stock,    BoltActionRifle},
    {"M249",        Ammo_556x45,  46.5,  800,    10,   915, 60,   1, 400, Stock,    ClosedBolt},
};

// Case, velocity, deviation of empty cases, deviation of the velocity, spin
const struct {
  const char* weapon;
  // The case thrown out is set apart from the cartridge fired: the DESERTEAGLE has Ammo_50Cal in
  // physicalData but Ammo_38SW_Magnum here. Nothing looks this type up in the cartridge map, so it
  // may be one that has no row in cartridges.
  EjectionProperty ejection;
} ejections[] = {
    {"AWSM",        {Ammo_30_06,       {150, 350, 260},   5,  70, {350, 250, 365}}},
    {"MP5A3",       {Ammo_9x19,        {150, 50, 450},   10,  10, {350, 350, 350}}},
    {"TMP",         {Ammo_9x19,        {-70, 80, 180},    0,  70, {210, 300, 300}}},
    {"G36K",        {Ammo_556x45,      {150, 50, 450},   10,  10, {350, 350, 350}}},
    {"P90",         {Ammo_57x28,       {10, -350, 10},   10,  10, {350, 350, 350}}},
    {"DESERTEAGLE", {Ammo_38SW_Magnum, {-70, 80, 180},    5,  70, {210, 300, 300}}},
    {"M870",        {Ammo_12G_Red,     {-70, 80, 180},    0,  70, {210, 300, 300}}},
    {"G18",         {Ammo_9x19,        {-70, 80, 180},    5,  70, {210, 300, 300}}},
    {"M9",          {Ammo_9x19,        {-70, 80, 180},    5,  70, {210, 300, 300}}},
    {"Vintorez",    {Ammo_9x39,        {-70, 80, 180},    5,  70, {210, 300, 300}}},
    {"Striker",     {Ammo_12G_Red,     {400, 0, 0},       0,   0, {0, 0, 0}}},
    {"FAMASG2",     {Ammo_556x45,      {150, 150, 450},  50,  10, {350, 350, 350}}},
    {"M1928A1",     {Ammo_45ACP,       {250, 250, 180},   0,  70, {210, 300, 300}}},
    {"M1911",       {Ammo_45ACP,       {-70, 80, 180},    0,  70, {210, 300, 300}}},
    {"M3",          {Ammo_45ACP,       {100, 150, 200},   0,  70, {150, 150, 150}}},
    {"STENMKIIS",   {Ammo_9x19,        {-70, 80, 180},    0,  70, {210, 300, 300}}},
    {"PPSH41",      {Ammo_762x25,      {-400, 200, 150},  0,  70, {210, 300, 300}}},
    {"M1891",       {Ammo_762x51,      {100, 150, 200},   0,  70, {150, 150, 150}}},
    {"M1GARAND",    {Ammo_30_06,       {0, 450, 0},       0,  70, {210, 300, 210}}},
    {"M1918A2",     {Ammo_30_06,       {100, 150, 450},   0,  70, {210, 300, 300}}},
    {"M1897",       {Ammo_12G_Red,     {-70, 80, 180},    0,  70, {210, 300, 300}}},
    {"BrenMkII",    {Ammo_303British,  {0, -400, 0},      0,  70, {210, 300, 300}}},
    {"Delisle",     {Ammo_45ACP,       {150, 350, 260},   5,  70, {350, 250, 365}}},
    {"KSG",         {Ammo_12G_Red,     {0, -400, 0},      0,  70, {210, 300, 300}}},
    {"GalilAce",    {Ammo_556x45,      {150, 50, 450},   15, 110, {350, 350, 350}}},
    {"P556",        {Ammo_556x45,      {150, 50, 450},   10,  10, {350, 350, 350}}},
    {"FRF2",        {Ammo_30_06,       {150, 350, 260},   5,  70, {350, 250, 365}}},
    {"M249",        {Ammo_556x45,      {150, 50, 450},   10,  10, {350, 350, 350}}},
    {"460XVR",      {Ammo_38SW_Magnum, {250, 250, 180},   0,  70, {210, 300, 300}}},
};

// clang-format on

using Names = std::initializer_list<const char*>;

// Without a list of what is fitted, nothing is, on any point.
const struct {
  // Finishes such as P90_Gold have rows here too, because a finish looks its assembly up by its
  // own short name. The tables of physical data and ejections hold base weapons only.
  const char* weapon;
  // Points pair with attachments, and upgradePoints with upgrades, by position. In the AWSM's row
  // UTGScope is the fourth attachment and so sits on the fourth point, A_PRail_Up; in the
  // Vintorez's row PSO1 is the first upgrade and sits on Up_1WarsawScope.
  Names points, upgradePoints = {};
  const char* nativeStock = "";
  // A list of attachments or upgrades, where given, needs as many entries as its list of points,
  // because Fitted takes it as it stands and compares no lengths. The components have no such
  // partner.
  Names components = {}, attachments = {}, upgrades = {};
} assemblies[] = {
    {"AWSM",
     {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up", "A_PRail_Down"},
     {},
     "!A_AWSM_STOCK",
     {},
     {"", "", "", "UTGScope", ""}},
    {"MP5A3", {"A_Stock", "A_Barrel", "Z_Magazine"}, {"Up_1Scope", "Up_2Grip"}, "A_MP5A3_STOCK"},
    {"TMP", {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up"}, {"Up_1RSide", "Up_2LSide"}},
    {"G36K",
     {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up", "A_PRail_Down"},
     {"Up_1RSide", "Up_2LSide"},
     "!A_G36K_STOCK"},
    {"P90", {"", "A_Barrel", "Z_Magazine", "A_PRail_Up", "A_PRail_Left", "A_PRail_Right"}},
    {"DESERTEAGLE", {"A_Stock", "A_Barrel", "Z_Magazine"}, {"Up_Scope"}},
    {"M870",
     {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up"},
     {"Up_1RSide", "Up_2LSide", "Up_3RSide"},
     "A_M870_STOCK"},
    {"G18", {"A_Stock", "A_Barrel", "Z_Magazine"}, {"Up_Scope"}},
    {"G17", {"A_Stock", "A_Barrel", "Z_Magazine"}, {"Up_Scope"}},
    {"M9", {"A_Stock", "A_Barrel", "Z_Magazine"}, {"Up_Scope"}},
    {"Striker",
     {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up"},
     {"Up_1Grip", "Up_2RSide", "Up_3LSide"},
     "A_Striker_Stock"},
    {"Vintorez",
     {"", "", "Z_Magazine"},
     {"Up_1WarsawScope", "Up_2Grip", "Up_3RSide", "Up_4LSide"},
     "",
     {},
     {},
     {"PSO1", "", "", ""}},
    {"FAMASG2",
     {"", "A_Barrel", "Z_Magazine"},
     {"Up_1Scope", "Up_2Grip", "Up_3RSide", "Up_4LSide"},
     "",
     {"A_FAMASG2_Bipod"}},
    {"MP7A1",
     {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up", "A_PRail_Left", "A_PRail_Right"},
     {},
     "A_MP7A1_STOCK",
     {"A_MP7A1_Foregrip"},
     {"", "", "", "MP7_Sights", "", ""}},
    {"AK47", {"A_Stock", "A_Barrel", "Z_Magazine"}, {"Up_1WarsawScope", "Up_2Grip"}, "A_AK47_STOCK"},
    {"PP19",
     {"A_Stock", "A_Barrel", "Z_Magazine"},
     {"Up_1WarsawScope", "Up_2LSide", "Up_3RSide"},
     "!A_PP19_Stock"},
    {"M1911", {"A_Stock", "A_Barrel", "Z_Magazine"}, {"Up_Scope"}},
    {"M3", {"A_Stock", "A_Barrel", "Z_Magazine"}, {"Up_Scope"}, "A_M3_STOCK"},
    {"PPSH41", {"", "A_Barrel", "Z_Magazine"}, {"Up_1Scope", "Up_2RSide", "Up_3Grip"}},
    {"M1891", {"", "A_Barrel", "Z_Magazine"}, {"Up_1Scope", "Up_2Grip", "Up_3RSide"}},
    {"M1GARAND", {"", "A_Barrel", ""}, {"Up_1Scope", "Up_2Grip"}},
    {"M1918A2",
     {"", "A_Barrel", "Z_Magazine"},
     {"Up_1Scope", "Up_2Grip", "Up_3RSide", "Up_4LSide"},
     "",
     {"A_M1918A2_Bipod"}},
    {"M1897", {"", "A_Barrel", "Z_Magazine"}, {"Up_1Scope", "Up_2RSide", "Up_4RSide"}},
    {"M1928A1",
     {"A_Stock", "A_Barrel", "Z_Magazine"},
     {"Up_1Scope", "Up_2RSide", "Up_3Grip"},
     "A_M1928A1_Stock"},
    {"BrenMkII",
     {"", "A_Barrel", "Z_MagazineTop"},
     {"Up_1Scope", "Up_2Grip", "Up_3RSide", "Up_4LSide"},
     "",
     {"A_BrenMkII_Bipod"}},
    {"STENMKIIS", {"A_Stock", "", "Z_SideMagazine"}, {"Up_1Scope", "Up_2Grip"}, "A_STENMKIIS_STOCK"},
    {"Delisle", {"", "A_Barrel", "Z_Magazine"}, {"Up_2RSide", "Up_3LSide", "Up_4Grip"}},
    {"KSG", {"", "A_Barrel", "", "A_PRail_Up", "Z_SlideRoot/Z_Slide/A_PRail_Down"}},
    {"GalilAce",
     {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up"},
     {},
     "A_GalilSlide_STOCK",
     {"BarrelLevel2"}},
    {"P556", {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up"}, {"Up_2Grip", "Up_3RSide", "Up_4LSide"}},
    {"FRF2",
     {"", "A_Barrel", "Z_Magazine"},
     {"Up_1WarsawScope", "Up_2Grip"},
     "",
     {"A_FRF2_Bipod"},
     {"", "", ""},
     {"ScromeJ8", ""}},
    {"M249",
     {"A_Stock", "A_Barrel", "Z_Magazine", "Z_TopLidRoot/Z_TopLid/A_PRail_Up", "A_PRail_Down", "A_PRail_Left",
      "A_PRail_Right"},
     {},
     "A_M249_Stock",
     {"A_M249_Bipod"}},
    {"Vector",
     {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up", "A_PRail_Down"},
     {"Up_1RSide", "Up_2LSide"},
     "!A_Vector_Stock",
     {"A_Vector_Flashlight"}},
    {"SCARH",
     {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up", "A_PRail_Down"},
     {"Up_1RSide", "Up_2LSide"}},
    {"460XVR", {"", "A_Barrel", ""}, {}, "", {"BarrelLevel1"}},
    {"PP2000", {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up"}, {}, "!A_PP2000_Stock"},
    {"DESERTEAGLE_Gold", {"A_Stock", "A_Barrel", "Z_Magazine"}, {"Up_Scope"}},
    {"P90_Plat", {"", "A_Barrel", "", "A_PRail_Up", "A_PRail_Left", "A_PRail_Right"}},
    {"P90_Gold", {"", "A_Barrel", "", "A_PRail_Up", "A_PRail_Left", "A_PRail_Right"}},
    {"P90_Reap", {"", "A_Barrel", "", "A_PRail_Up", "A_PRail_Left", "A_PRail_Right"}},
    {"MP5A3_Plat", {"A_Stock", "A_Barrel", "Z_Magazine"}, {"Up_1Scope", "Up_2Grip"}, "A_MP5A3_STOCK"},
    {"MP5A3_Gold", {"A_Stock", "A_Barrel", "Z_Magazine"}, {"Up_1Scope", "Up_2Grip"}, "A_MP5A3_STOCK"},
    {"AWSM_Flame",
     {"A_Stock", "A_Barrel", "Z_Magazine", "A_PRail_Up", "A_PRail_Down"},
     {},
     "!A_AWSM_STOCK",
     {},
     {"", "", "", "UTGScope", ""}},
};

// Weapons that throw their cases like another.
const struct {
  // The weapon on the right must have a row in ejections or stand on the left of an earlier pair,
  // since the pairs are worked through in order. The whole row is shared, case type included, so a
  // change to the MP5A3's row also reaches the MP7A1 and the PP19.
  const char *weapon, *like;
} sharedEjections[] = {{"G17", "G18"},      {"MP7A1", "MP5A3"}, {"PP19", "MP5A3"},  {"AK47", "G36K"},
                       {"Vector", "M1911"}, {"SCARH", "M1911"}, {"PP2000", "M1911"}};

// Finishes that are assembled like another.
const struct {
  // Both names end up with one WeaponConfig object, not two equal ones, so a change to the
  // assembly of M1911SP is a change to that of M1911 as well.
  const char *weapon, *like;
} sharedAssemblies[] = {{"DESERTEAGLE_Plat", "DESERTEAGLE_Gold"}, {"M1911SP", "M1911"}};

// The detour through a vector does the conversion: its range constructor makes a
// std::optional<std::string> from each literal. The strings are copies, so a configuration can
// change its texts without touching the table.
WeaponConfig::Texts Texts(Names names) {
  return WeaponConfig::Texts(std::vector<WeaponConfig::Text>(names.begin(), names.end()));
}

// Gives the list of what is fitted, with an entry for each point. If no names are given, the array
// is made as long as the points, so that one index still serves both lists: the MP5A3 names
// nothing, and its 3 points and 2 upgrade points give lists of length 3 and 2. With neither names
// nor points, as for the AWSM's upgrades, the length is 0.
WeaponConfig::Texts Fitted(Names names, Names points) {
  return names.size() ? Texts(names) : WeaponConfig::Texts::OfLength(static_cast<int>(points.size()));
}

}  // namespace

// Each step stores by key, so a second call replaces entries instead of adding more. Weapons built
// before it would still hold the earlier rows and need building again.
void WeaponData::BuildWeaponData() {
  BuildAssemblies();
  for (const auto& row : ejections)
    ejectionProperties[row.weapon] = Row<EjectionProperty>::Make(row.ejection);
  // Needs the loop above, as at() throws if the source has no entry yet. The right side of the
  // assignment is evaluated first, so a failed lookup leaves no empty entry behind under the new
  // name.
  for (const auto& [weapon, like] : sharedEjections) ejectionProperties[weapon] = ejectionProperties.at(like);
  // One row is made for each cartridge type and then shared by the weapons that fire it, so a
  // change to the 9x19 row reaches the MP5A3 and the M9 alike.
  for (const Ammunition& row : cartridges) ammunition[row.ammoType] = Row<Ammunition>::Make(row);
  for (const auto& row : physicalData) {
    // Fields not named here keep their defaults: ammunitionUpgrade is null, and baseWeaponStats is
    // none until the ratings are first computed. The times for sighting and action have no column
    // and are the same for every weapon.
    characteristics[row.weapon] = Row<WeaponCharacteristics>::Make(WeaponCharacteristics{
        .barrelLength = row.barrelLength,
        .ammunition = ammunition.at(row.ammunition),
        .rpm = row.rpm,
        .weight = row.weight,
        .muzzleVelocity = row.muzzleVelocity,
        .capacity = row.capacity,
        .reloadTime = row.reloadTime,
        .reloadStyle = row.reloadStyle,
        .stabilizeMethod = row.stabilizeMethod,
        .action = row.action,
        .sightingTime = 0.25f,
        .actionTime = 0.5f,
        .effectiveRange = row.effectiveRange,
    });
  }
}

void WeaponData::BuildAssemblies() {
  for (const auto& row : assemblies) {
    // The fields must be named in the order in which WeaponConfig declares them, or this does not
    // compile. Left out, isNew and weaponIndex stay false and 0, whatever the weapon's id. The two
    // pairs of lists are named the opposite way round: railNames holds points and
    // railAttachmentNames what is fitted, but upgradeNames holds what is fitted and upgradeRails
    // the points.
    defaultConfigs[row.weapon] = Shared<WeaponConfig>::Make(WeaponConfig{
        .versionReference = VERSIONREFERENCE,
        .railNames = Texts(row.points),
        .railAttachmentNames = Fitted(row.attachments, row.points),
        .upgradeNames = Fitted(row.upgrades, row.upgradePoints),
        .upgradeRails = Texts(row.upgradePoints),
        .upgradeRailAttachmentNames = emptyStringArray,
        .customComponents = Texts(row.components),
        .nativeStock = row.nativeStock,
        .ammunitionUpgrade = "",
        .camouflageTexture = "",
        .camouflageTiling = 1,
        .reloadSpeedMultiplier = 1,
        .sightingSpeedMultiplier = 1,
        .actionSpeedMultiplier = 1,
        .accuracyMultiplier = 0,
        .holdBreathMultiplier = 1,
    });
  }
  // These adjustments follow the loop because the objects must exist: operator[] would add an
  // empty entry for a missing key. They reach the P90 alone; P90_Plat, P90_Gold and P90_Reap have
  // configurations of their own and keep a tiling of 1 and an accuracy multiplier of 0.
  defaultConfigs["P90"]->camouflageTiling = 0;
  defaultConfigs["P90"]->accuracyMultiplier = 1;
  defaultConfigs["M870"]->reloadSpeedMultiplier = 2;
  // Comes after the loop so that the sources exist. The object itself is passed on, so an
  // adjustment to M1911 would show in M1911SP whether it was made before or after this line.
  for (const auto& [weapon, like] : sharedAssemblies) defaultConfigs[weapon] = defaultConfigs.at(like);
}

// Goes by the exact short name, and a name without a rule gets the full set. Asked for MP5A3_Gold,
// it would return 13 ones and lose the limit of the MP5A3, so BuildAlternate does not call it: a
// finish keeps the camouflageIndex copied from its source.
Array<int> WeaponData::CamouflagesFor(std::string_view weapon) {
  if (weapon == "AWSM" || weapon == "Delisle" || weapon == "FRF2")
    return {1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0, 1, 0};  // neither Digital Marsh nor Digital Red Tiger
  if (weapon == "MP5A3") return {1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0, 1};  // no Digital Woodland
  // Each of the three results has 13 entries, so a camouflage added to CAMOUFLAGES needs one more
  // in all of them, or its index lies past the end.
  return Array<int>::OfLength(13, 1);
}
