/*
 * Checks that the tables of the built catalogue agree with one another about weapons, products,
 * upgrades, camouflages, models and dealers. The fixture builds the catalogue and then the product
 * and camouflage tables for each test. Many checks loop over WeaponTables::WEAPONS and print the
 * weapon's name, often with the table to look in, so a weapon entered in one table but forgotten
 * in another is named by the failure. Alternate finishes are treated apart: they lean on their
 * source weapon and have no refusals, levels or camouflage settings of their own. The enumeration
 * tests at the end need no catalogue.
 */
#include "catalogue/Catalogue.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/ProductTable.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponConfig.h"
#include "catalogue/WeaponTables.h"
#include "content/armoury/Mechanics.h"
#include "content/weapons/Weapons.h"
#include "engine/resources/Resources.h"
#include "profile/DataHandler.h"
#include "screens/popups/Popups.h"
#include "simulator/view/WeaponPlacement.h"
#include "state/ActiveEquipment.h"
#include "state/BrassmoorEnums.h"
#include "state/RangeEnums.h"
#include "state/ScreenLists.h"
#include "store/dealer/DealerAbout.h"
#include "support/Given.h"
#include "support/SceneTest.h"

namespace {

class CatalogueTest : public SceneTest {
 protected:
  CatalogueTest() {
    BuildCatalogue();
    ProductTable::BuildProductTable();
    ProductTable::BuildCamoTable();
  }
};

std::vector<int> Elements(const Array<int>& array) { return {array.begin(), array.end()}; }

TEST_F(CatalogueTest, EveryWeaponStandsAtItsId) {
  for (int id = 0; id < WeaponTables::WEAPONS.Length(); ++id) {
    // Other tables are indexed by weaponID, so a weapon out of its place would read the row of
    // another.
    EXPECT_EQ(WeaponTables::WEAPONS[id]->weaponID, id);
  }
}

TEST_F(CatalogueTest, EveryProductIdLeadsToOneItem) {
  // A product id entered twice is reported in the log while the fixture builds the table, so the
  // log is checked before any lookup.
  EXPECT_FALSE(Logged("twice"));
  for (const int id : ScreenLists::NEWPACKWEAPONS) EXPECT_TRUE(ProductTable::FindProduct(id).As<Weapon>());
  for (const auto weapon : WeaponTables::WEAPONS) {
    if (!weapon->includedProducts) continue;
    const auto attachment = ProductTable::FindProduct(weapon->includedProducts[0]);
    // Stops here on a missing product, because the lambda below reads its name.
    ASSERT_TRUE(attachment);
    const auto& config = *weapon->defaultConfig;
    const auto mounted = [&](const auto& names) {
      // Slots in railAttachmentNames may hold no value; such a slot compares unequal to any name,
      // so it needs no check of its own.
      return std::ranges::find(names, attachment->shortNameOfItem) != names.end();
    };
    // What is sold with a weapon must also be fitted to it by default, and it may sit on a rail,
    // among the upgrades or among the custom components.
    EXPECT_TRUE(mounted(config.railAttachmentNames) || mounted(config.upgradeNames) ||
                mounted(config.customComponents))
        << weapon->nameOfItem;
  }
}

TEST_F(CatalogueTest, WeaponIdsAndProductIdsLeadToEachOther) {
  EXPECT_EQ(ProductTable::GetProductIdForWeaponId(18), 1449);
  EXPECT_EQ(ProductTable::GetWeaponIdForProductId(1449), 18);  // the finish, not its source
  EXPECT_FALSE(Logged("returning M9"));
  // Product 1522 exists but is an upgrade, so asking for its weapon logs a message and falls back
  // to id 8, the M9. An unknown product such as 9999 gives the same 8, so the number alone doesn't
  // tell a real M9 from a failed lookup.
  EXPECT_EQ(ProductTable::FindProduct(1522), UpgradeTables::upgradeAttachment_PistolMount);
  EXPECT_EQ(ProductTable::GetWeaponIdForProductId(1522), 8);
  EXPECT_TRUE(Logged(" No Product found for 1522returning M9"));
  EXPECT_EQ(ProductTable::GetWeaponIdForProductId(9999), 8);
}

TEST_F(CatalogueTest, AnAlternateFinishIsItsSourceWithAPriceOfItsOwn) {
  const auto source = WeaponTables::weapon_AWSM, flame = WeaponTables::weapon_AWSM_Flame;
  EXPECT_EQ(flame->sourceWeapon, source);
  EXPECT_EQ(flame->characteristics, source->characteristics);
  EXPECT_EQ(flame->camouflageIndex, source->camouflageIndex);
  // The finish shares the characteristics of its source but has a configuration object of its own,
  // so the two can be fitted differently.
  EXPECT_NE(flame->defaultConfig, source->defaultConfig);
  EXPECT_FALSE(flame->includedProducts);
  EXPECT_EQ(flame->priceOfItem, 0);
  EXPECT_EQ(flame->transactionCurrency, CurrencyType::PrizeMoney);
  EXPECT_EQ(WeaponTables::weapon_M1911SP->transactionCurrency,
            CurrencyType::PrizeMoney);  // the source is a gift

  // Copying drops the link to the source and the alternate flag but keeps plain values such as
  // statMultiplier, so the copy counts as a weapon in its own right.
  const Weapon copy = *flame;
  EXPECT_FALSE(copy.isAlternate || copy.sourceWeapon);
  EXPECT_EQ(copy.statMultiplier, 1.125f);
}

TEST_F(CatalogueTest, WeaponsRefuseWhatDoesNotFit) {
  const auto refused = [](Row<Weapon> weapon) {
    return AttachmentTables::WEAPONINATTACHMENTCOMPATIBILITY[weapon->weaponID];
  };
  EXPECT_EQ(Elements(refused(WeaponTables::weapon_DESERTEAGLE)),
            (std::vector{14, 15, 22, 24, 38, 40, 41, 42, 43, 44, 45, 46, 47, 48, 49}));
  EXPECT_EQ(Elements(refused(WeaponTables::weapon_FRF2)), (std::vector{40, 41, 42, 43, 44, 48, 49}));
  // Holds in both directions: an original without a list fails, and so does an alternate finish
  // that has one.
  for (const auto weapon : WeaponTables::WEAPONS)
    EXPECT_EQ(!refused(weapon), weapon->isAlternate) << weapon->nameOfItem << " in AttachmentTables";
}

TEST_F(CatalogueTest, UpgradeLinesCountUpFromOne) {
  int levels = 0;
  for (const auto bundle : UpgradeTables::UPGRADEBUNDLES) {
    for (int i = 0; i < bundle->upgrades.Length(); ++i, ++levels) {
      // Levels count from 1 while the array counts from 0, so the upgrade at index 0 must have
      // level 1.
      EXPECT_EQ(bundle->upgrades[i]->upgradeLevel, i + 1) << bundle->nameOfItem;
      EXPECT_EQ(bundle->upgrades[i]->bundleID, bundle->indexReference);
    }
  }
  // The total also keeps the loops from passing on tables that are empty or too short.
  EXPECT_EQ(levels, 48);
}

TEST_F(CatalogueTest, WeaponsStartWithTheirOwnLevels) {
  const auto& levels = UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP;
  const auto of = [&](Row<Weapon> weapon) { return levels[weapon->weaponID]; };
  EXPECT_EQ(Elements(of(WeaponTables::weapon_MP5A3)),
            (std::vector{1, 0, 0, 0, 0, -1, 0, -1, 2, 0, 1, 0, -1, 0}));
  for (const auto weapon : WeaponTables::WEAPONS)
    EXPECT_EQ(of(weapon) == UpgradeTables::upgradeOwnership_None, weapon->isAlternate)
        << weapon->nameOfItem << " in UpgradeTables";
}

TEST_F(CatalogueTest, ACamouflageIsOwnedByWeaponAndTogetherWithItsStoreRow) {
  // Camouflage i is marked as owned for weapon i alone. Reading the mark back through the store
  // row shows that both use one array. The count shows that camouflages don't share theirs: if
  // they did, the second round would find two marks, at 0 and 1.
  for (int i = 0; i < 13; ++i) {
    const auto camouflage = CamouflageTables::CAMOUFLAGES[i];
    camouflage->itemPurchaseStatus[i] = 1;
    EXPECT_EQ(CamouflageTables::STOREITEMS[i]->itemPurchaseStatus[i], 1);
    EXPECT_EQ(std::ranges::count(camouflage->itemPurchaseStatus, 1), 1);
  }
  for (const auto weapon : WeaponTables::WEAPONS)
    EXPECT_EQ(ProductTable::camouflagesettingsTable.contains(weapon->shortNameOfItem), !weapon->isAlternate)
        << weapon->nameOfItem << " in CamouflageTables";
}

TEST_F(CatalogueTest, WeaponsAreModelledAndOperated) {
  // Models are registered by this call, so the lookups in the loop depend on it.
  Weapons::Register();
  for (const auto weapon : WeaponTables::WEAPONS) {
    // An alternate finish has no model of its own name, so the name is taken from its source.
    const std::string& name = weapon->Original().shortNameOfItem;
    EXPECT_TRUE(Resources::Has<Model::Built>("Guns/Models/" + name)) << name << " in content/weapons/Weapons";
    EXPECT_NO_THROW(Mechanics::Of(*weapon));
    // GetGunModeOffset takes no weapon and works from the active one, so each weapon has to be
    // made active first. A zero offset counts as a missing entry.
    Given(ActiveEquipment::ACTIVEWEAPON) = weapon;
    EXPECT_NE(WeaponPlacement::GetGunModeOffset(), Zero) << name << " in simulator/view/WeaponPlacement";
  }
}

TEST_F(CatalogueTest, WeaponsOnOfferAreDescribedByOneDealer) {
  for (const auto weapon : WeaponTables::AVAILABLEWEAPONS) {
    // Counting over both lists catches a weapon that no dealer sells as well as one that is listed
    // twice.
    const auto sells = [&](const Array<Row<Weapon>>& list) { return std::ranges::count(list, weapon); };
    EXPECT_EQ(sells(WeaponTables::WEAPONS_STANDARD) + sells(WeaponTables::WEAPONS_ALLIED), 1)
        << weapon->nameOfItem << " in the dealers' lists of WeaponTables";
    const std::string& name = weapon->Original().shortNameOfItem;
    // The text for an empty name is the fallback, so a weapon that gets the same text has no
    // description.
    EXPECT_NE(DealerAbout::GetWeaponDesc(name), DealerAbout::GetWeaponDesc("")) << name << " in DealerAbout";
  }
}

TEST_F(CatalogueTest, EmptySlotsOfAnAssemblyAreNoneOrBlankAsTheyWere) {
  const auto& rifle = WeaponTables::weapon_AWSM->defaultConfig->railAttachmentNames;
  // An empty slot has two forms that don't compare equal: the rifle holds an empty string here,
  // the pistol no value at all.
  EXPECT_EQ(rifle[0], "");
  EXPECT_EQ(rifle[3], "UTGScope");
  const auto& pistol = *WeaponTables::weapon_M9->defaultConfig;
  EXPECT_EQ(pistol.railAttachmentNames.Length(), 3);
  EXPECT_EQ(pistol.railAttachmentNames[0], std::nullopt);
  EXPECT_EQ(pistol.customComponents.Length(), 0);
}

// A member put between others would shift those behind it.
TEST(Enumerations, MembersKeepTheirNumbers) {
  // A member inserted before one of these raises its number and fails here, while one appended
  // behind it leaves the number as it is.
  const std::pair<int, int> last[] = {
      {static_cast<int>(GameMode::SideshowBalloon), 28},
      {static_cast<int>(TypeOfItem::Licence), 14},
      {static_cast<int>(WeaponType::Standard), 12},
      {static_cast<int>(AttachmentType::Barrel), 19},
      {static_cast<int>(UpgradeType::WarsawAttachment), 19},
      {static_cast<int>(AmmoTypes::Ammo_303British), 19},
      {static_cast<int>(PanelType::DialoguePurchase), 29},
      {static_cast<int>(ListType::FriendsList), 20},
      {static_cast<int>(TargetType::Circle), 13},
      {static_cast<int>(DataHandler::ArrayType::Color), 7},
  };
  for (const auto& [number, expected] : last) EXPECT_EQ(number, expected);
}

TEST(Enumerations, CategoriesAreNamedAsTheirTemplates) {
  // The names are joined in the order of the list, so a changed order fails as well as a changed
  // name.
  std::string names;
  for (const auto type : BrassmoorEnums::GetCurrentlyUsedWeaponTypes())
    names += std::string(NameOf(type)) + " ";
  EXPECT_EQ(names, "Standard Allied SMG Pistol Shotgun Assault Rifle ");
}

}  // namespace
