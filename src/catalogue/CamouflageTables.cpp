/*
 * Turns two constant tables into the rows the game uses for camouflages. Each paint becomes a
 * pair, a plain store row and a Camouflage, filled from the same table line and appended to two
 * lists in step, so one index fits both. The pair shares its ownership record, which has one entry
 * per weapon, so the weapons must be built first. The settings that say how a model takes the
 * paint are independent of the paints and refer to weapons by short name.
 */
#include "catalogue/CamouflageTables.h"

#include "catalogue/FillItem.h"
#include "catalogue/WeaponTables.h"

namespace {

// clang-format off
const struct {
  // shortName has two uses: it is the item's short name and also, unchanged, the camouflage's
  // texture, so renaming an item here also changes which texture is asked for.
  const char *name, *shortName;
  int productID, price;
  const char* camoName;
  // No row below gives the last two values, so all of them take these defaults. A row that needs
  // its own description must state a coinPrice as well, because the values are filled in order.
  int coinPrice = 0;
  const char* description = "Some really super duper Camouflage bro";
} camouflages[] = {
    {"Arctic",            "Camouflage_1",          1490, 1000, "camoArctic1"},
    {"Forest",            "Camouflage_2",          1491,  500, "camoForest1"},
    {"Woodland",          "Camouflage_6",          1492,  500, "camoWoodland1"},
    {"Jungle",            "Camouflage_20",         1493,  500, "camoJungle1"},
    {"Desert 1",          "Camouflage_3",          1494,  250, "camoDesert1"},
    {"Desert 2",          "Camouflage_11",         1495,  250, "camoDesert2"},
    {"Desert 3",          "Camouflage_12",         1496,  250, "camoDesert3"},
    {"Marsh",             "Camouflage_15",         1497,  250, "camoMarsh1"},
    {"Digital Arctic",    "Digital_Camouflage_1",  1498, 1000, "camoDigArctic1"},
    {"Digital Urban",     "Digital_Camouflage_3",  1499, 1000, "camoDigUrban1"},
    {"Digital Marsh",     "Digital_Camouflage_12", 1500,  500, "camoDigMarsh1"},
    {"Digital Woodland",  "Digital_Camouflage_18", 1501, 1000, "camoDigWoodland1"},
    {"Digital Red Tiger", "Digital_Camouflage_19", 1502, 1000, "camoDigRedTiger1"},
};

// A weapon without a row here gets no setting. In the AWSM row the blend strength is 0.35 and the
// tiling 2.
const struct {
  const char* weapon;
  float blend[3];
  const char* material;
} settings[] = {
    {"AWSM",        {0.35, 2, 0},    "AI_AWSM_Diff"},
    {"MP5A3",       {0.4, 1.3, 0.2}, "HK_MP5"},
    {"TMP",         {0.225, 1, 0},   "styer_tmp_smg_Diffuse"},
    {"G36K",        {0.3, 1, 0},     "HK_G36K_Diffuse"},
    {"P90",         {0.25, 2, 0},    "FNP90_Diffuse"},
    {"DESERTEAGLE", {0.5, 2, 0.2},   "Desert_Eagle_DIf"},
    {"G18",         {0.5, 2, 0.2},   "G18_DIFF"},
    {"M870",        {0.2, 1.5, 0},   "Remington_870"},
    {"M9",          {0.5, 2, 0.2},   "Beretta_M9"},
    {"M1GARAND",    {0.3, 1, 0},     "M1_Garand_Dif"},
    {"M1928A1",     {0.37, 2, 0},    "Thompson_SubMach_Diffuse"},
    {"M1911",       {0.2, 1.2, 0},   "M1911_DIF"},
    {"M3",          {0.2, 1, 0},     "M3_Diff"},
    {"STENMKIIS",   {0.2, 2, 0},     "Sten_Gun_Diffuse"},
    {"PPSH41",      {0.2, 2, 0},     "PPSH41_Diff"},
    {"M1891",       {0.2, 1.3, 0},   "MosinNagant_Diffuse"},
    {"G17",         {0.5, 2, 0.2},   "G17_DIFF"},
    {"FAMASG2",     {0.4, 1.3, 0.2}, "FAMASG2_DIFF"},
    {"Vintorez",    {0.5, 1.3, 0.1}, "Vintorez_Dif"},
    {"Striker",     {0.3, 1.3, 0.2}, "Striker_Shotgun_Dif"},
    {"AK47",        {0.4, 1.3, 0.2}, "Ak-47"},
    {"MP7A1",       {0.4, 1.3, 0.2}, "MP7A1_Dif"},
    {"PP19",        {0.4, 1.3, 0.2}, "PP19_Bizon"},
    {"Vector",      {0.4, 1.3, 0.2}, "Vector"},
    {"SCARH",       {0.4, 1.3, 0.2}, "Vector"},
    {"460XVR",      {0.4, 1.3, 0.2}, "460XVR_DIF"},
    {"PP2000",      {0.4, 1.3, 0.2}, "Vector"},
    {"M1918A2",     {0.3, 1.3, 0},   "M1918A2"},
    {"M1897",       {0.2, 1.5, 0},   "1897TrenchGun_DIFF"},
    {"BrenMkII",    {0.3, 1.3, 0},   "BrenMKII_DIFF"},
    {"Delisle",     {0.35, 2, 0},    "Delisle_Dif"},
    {"KSG",         {0.2, 1.5, 0},   "KSG_Texture2048"},
    {"GalilAce",    {0.3, 1, 0},     "Ace23_Diff"},
    {"P556",        {0.3, 1, 0},     "P556_DIFF"},
    {"FRF2",        {0.35, 2, 0},    "FRF2_DIFF"},
    {"M249",        {0.3, 2, 0},     "M249Para_DIFF"},
};
// clang-format on

}  // namespace

// Starts from fresh lists, so a second call would replace the rows instead of doubling them, but
// rows handed out before would no longer be those in the lists.
void CamouflageTables::BuildCamouflages() {
  STOREITEMS = Array<Row<StoreItem>>::Empty();
  CAMOUFLAGES = Array<Row<Camouflage>>::Empty();
  // Stays out of CAMOUFLAGES and keeps the default camoNumber of 0, so a search through the list
  // doesn't find it and users must refer to it directly.
  camo_None_0 = Row<Camouflage>::Make();
  camo_None_0->camoTexture = "None";
  camo_None_0->camoName = "none";
  for (const auto& row : camouflages) {
    const auto item = Row<StoreItem>::Make(TypeOfItem::Camouflage);
    const auto camouflage = Row<Camouflage>::Make();
    FillItem(*item, row);
    FillItem(*camouflage, row);
    item->includedProducts = Array<int>::Empty();
    // One array of ownership: who marks either as owned marks both.
    item->itemPurchaseStatus = camouflage->itemPurchaseStatus =
        Array<int>::OfLength(WeaponTables::WEAPONS.Length());
    camouflage->camoTexture = row.shortName;
    camouflage->camoName = row.camoName;
    STOREITEMS.Append(item);
    CAMOUFLAGES.Append(camouflage);
    // Taken after the append, so numbers start at 1 and 0 is left for no camouflage: Arctic gets 1
    // and Digital Red Tiger, the thirteenth, gets 13. The index in CAMOUFLAGES is therefore
    // camoNumber - 1, and inserting a row in the middle of the table renumbers those after it.
    camouflage->camoNumber = CAMOUFLAGES.Length();
  }
  BuildSettings();
}

void CamouflageTables::BuildSettings() {
  // The same three for each weapon. Their order matters, since the shaders are told apart by
  // position.
  const Array<std::string> shaders = {"Custom/GunShader", "Custom/WeaponShader_Normal_ExtSpec",
                                      "Custom/WeaponShader_Camo_ExtSpec"};
  CAMOUFLAGESETTINGS = Array<Row<CamouflageSetting>>::Empty();
  for (const auto& [weapon, blend, material] : settings) {
    CAMOUFLAGESETTINGS.Append(Row<CamouflageSetting>::Make(CamouflageSetting{
        .camoGunName = weapon,
        .camoBlend = {blend[0], blend[1], blend[2]},
        .camoMaterial = material,
        .camoShader = shaders,
    }));
  }
}
