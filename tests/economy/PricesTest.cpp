/*
 * Checks how prices follow from what a weapon already has. For ammunition, training and magazines,
 * a level costs the sum of the levels from the first one lacking up to it, since the lower ones
 * come with it. Recalculating works on the shared catalogue rows, so the prices have to be reset
 * before they are worked out for another weapon. Sales are checked separately.
 */
#include "catalogue/AttachmentTables.h"
#include "catalogue/Catalogue.h"
#include "catalogue/StoreTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponTables.h"
#include "economy/Prices.h"
#include "economy/TimegateController.h"
#include "support/SceneTest.h"

namespace {

using Amounts = std::vector<int>;

class PricesTest : public SceneTest {
 protected:
  PricesTest() {
    BuildCatalogue();
    Prices::InitBaseItemPrices();
    NewObject("Deliveries")->Add<TimegateController>();
  }

  static Amounts Money(const auto& levels) {
    Amounts prices;
    for (const auto& level : levels) prices.push_back(level->priceOfItem);
    return prices;
  }
  static Amounts Coins(const auto& levels) {
    Amounts prices;
    for (const auto& level : levels) prices.push_back(level->coinPriceOfItem);
    return prices;
  }
};

TEST_F(PricesTest, AnAmmunitionCostsAllThatTheWeaponLacksUpToIt) {
  const auto& line = UpgradeTables::upgradeGroup_Ammunition;
  const Amounts listed = Money(line);
  // One level is owned, so the sums start at the second: 125, then 125 + 850 = 975, then 975 +
  // 1250 = 2225. Without the reset, the second round would add up sums instead of listed prices.
  for (int weapon = 0; weapon < 2; ++weapon) {  // the second finds the first one's prices gone
    Prices::ResetAmmoPrices();
    Prices::RecalculateAmmoPrices(1);
    EXPECT_EQ(Money(line), Amounts({0, 125, 975, 2225, 4860, 8710, 12810, 19060, 26860, 36810}));
    EXPECT_EQ(Coins(line), Amounts({0, 0, 1, 2, 4, 7, 11, 17, 24, 33}));
  }
  Prices::ResetAmmoPrices();
  // With all levels owned there is nothing to add up, and the listed prices stay.
  Prices::RecalculateAmmoPrices(line.Length());
  EXPECT_EQ(Money(line), listed);
}

TEST_F(PricesTest, TrainingIsPricedLineByLine) {
  const int weapon = WeaponTables::weapon_M9->weaponID;
  auto& levels = UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[weapon];
  // Two levels of reload speed are owned, so the third costs its own 1750 and the fourth 1750 +
  // 3500 = 5250. Sight speed has none and is summed from its first level, and accuracy is complete
  // and keeps its prices.
  levels[UpgradeTables::upgradeBundle_ReloadSpeed->indexReference] = 2;
  levels[UpgradeTables::upgradeBundle_Accuracy->indexReference] = 5;
  const Amounts action = Money(UpgradeTables::upgradeGroup_ActionSpeed);
  Prices::RecalculateTrainingPrices(weapon);
  EXPECT_EQ(Money(UpgradeTables::upgradeGroup_ReloadSpeed), Amounts({250, 850, 1750, 5250, 12750}));
  EXPECT_EQ(Money(UpgradeTables::upgradeGroup_SightSpeed), Amounts({250, 1100, 2850, 6350, 13850}));
  EXPECT_EQ(Money(UpgradeTables::upgradeGroup_Accuracy), Amounts({250, 850, 1750, 3500, 7500}));
  EXPECT_EQ(Money(UpgradeTables::upgradeGroup_Mastery), Amounts({1000, 3000, 7000, 15000, 31000}));
  EXPECT_EQ(Money(UpgradeTables::upgradeGroup_ActionSpeed), action);
  Prices::ResetTrainingPrices();
  EXPECT_EQ(Money(UpgradeTables::upgradeGroup_SightSpeed), Amounts({250, 850, 1750, 3500, 7500}));
  EXPECT_EQ(Money(UpgradeTables::upgradeGroup_Mastery), Amounts({1000, 2000, 4000, 8000, 16000}));
}

TEST_F(PricesTest, MagazineLevelsCountFromTheFirstThatTheWeaponLacks) {
  const int weapon = WeaponTables::weapon_M9->weaponID;
  const auto& line = AttachmentTables::NATIVEMAGAZINES;
  line[0]->itemPurchaseStatus[weapon] = line[1]->itemPurchaseStatus[weapon] = 1;
  // The sums start here: 970, then 970 + 1210 = 2180, then 2180 + 1690 = 3870. Coins are added up
  // in the same way.
  line[2]->itemPurchaseStatus[weapon] = -9;  // doesn't fit, so it isn't owned
  Prices::RecalculateNativeMagazinePrices(line, weapon);
  EXPECT_EQ(Money(line), Amounts({250, 620, 970, 2180, 3870, 6000, 8750}));
  EXPECT_EQ(Coins(line), Amounts({0, 0, 1, 2, 3, 5, 7}));
  Prices::ResetNativeMagazinePrices();
  EXPECT_EQ(Money(line), Amounts({250, 620, 970, 1210, 1690, 2130, 2750}));
  EXPECT_EQ(Coins(line), Amounts({0, 0, 1, 1, 1, 2, 2}));
}

TEST_F(PricesTest, ASaleHalvesAPriceOnce) {
  StoreTables::SALEITEMS = {UpgradeTables::attributeUpgrade_Incendiary,
                            UpgradeTables::attributeUpgrade_Overpressure, AttachmentTables::attachment_Laser};
  // A second pass must find the items already reduced, or 2635 would go from 1317 to 658. Halves
  // are rounded down, as in 125 to 62.
  for (int start = 0; start < 2; ++start) Prices::ProcessSaleItems();
  EXPECT_EQ(Money(StoreTables::SALEITEMS), Amounts({1317, 62, 625}));
  EXPECT_EQ(Coins(StoreTables::SALEITEMS), Amounts({1, 0, 0}));
}

}  // namespace
