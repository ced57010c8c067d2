#include "catalogue/Catalogue.h"
#include "economy/TimegateController.h"
#include "game/GlobalControl.h"
#include "support/SceneTest.h"

namespace {

using G = GlobalControl;
using Amounts = std::vector<int>;

class PricesTest : public SceneTest {
 protected:
  PricesTest() {
    BuildCatalogue();
    G::InitBaseItemPrices();
    TimegateController::present = NewObject("Deliveries")->Add<TimegateController>();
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
  const auto& line = G::upgradeGroup_Ammunition;
  const Amounts listed = Money(line);
  for (int weapon = 0; weapon < 2; ++weapon) {  // the second finds the first one's prices gone
    G::ResetAmmoPrices();
    G::RecalculateAmmoPrices(1);
    EXPECT_EQ(Money(line), Amounts({0, 125, 975, 2225, 4860, 8710, 12810, 19060, 26860, 36810}));
    EXPECT_EQ(Coins(line), Amounts({0, 0, 1, 2, 4, 7, 11, 17, 24, 33}));
  }
  G::ResetAmmoPrices();
  G::RecalculateAmmoPrices(line.Length());
  EXPECT_EQ(Money(line), listed);
}

TEST_F(PricesTest, TrainingIsPricedLineByLine) {
  const int weapon = G::weapon_M9->weaponID;
  auto& levels = G::ATTRIBUTEUPGRADEOWNERSHIP[weapon];
  levels[G::upgradeBundle_ReloadSpeed->indexReference] = 2;
  levels[G::upgradeBundle_Accuracy->indexReference] = 5;
  const Amounts action = Money(G::upgradeGroup_ActionSpeed);
  G::RecalculateTrainingPrices(weapon);
  EXPECT_EQ(Money(G::upgradeGroup_ReloadSpeed), Amounts({250, 850, 1750, 5250, 12750}));
  EXPECT_EQ(Money(G::upgradeGroup_SightSpeed), Amounts({250, 1100, 2850, 6350, 13850}));
  EXPECT_EQ(Money(G::upgradeGroup_Accuracy), Amounts({250, 850, 1750, 3500, 7500}));
  EXPECT_EQ(Money(G::upgradeGroup_Mastery), Amounts({1000, 3000, 7000, 15000, 31000}));
  EXPECT_EQ(Money(G::upgradeGroup_ActionSpeed), action);
  G::ResetTrainingPrices();
  EXPECT_EQ(Money(G::upgradeGroup_SightSpeed), Amounts({250, 850, 1750, 3500, 7500}));
  EXPECT_EQ(Money(G::upgradeGroup_Mastery), Amounts({1000, 2000, 4000, 8000, 16000}));
}

TEST_F(PricesTest, MagazineLevelsCountFromTheFirstThatTheWeaponLacks) {
  const int weapon = G::weapon_M9->weaponID;
  const auto& line = G::NATIVEMAGAZINES;
  line[0]->itemPurchaseStatus[weapon] = line[1]->itemPurchaseStatus[weapon] = 1;
  line[2]->itemPurchaseStatus[weapon] = -9;  // doesn't fit, so it isn't owned
  G::RecalculateNativeMagazinePrices(line, weapon);
  EXPECT_EQ(Money(line), Amounts({250, 620, 970, 2180, 3870, 6000, 8750}));
  EXPECT_EQ(Coins(line), Amounts({0, 0, 1, 2, 3, 5, 7}));
  G::ResetNativeMagazinePrices();
  EXPECT_EQ(Money(line), Amounts({250, 620, 970, 1210, 1690, 2130, 2750}));
  EXPECT_EQ(Coins(line), Amounts({0, 0, 1, 1, 1, 2, 2}));
}

TEST_F(PricesTest, ASaleHalvesAPriceOnce) {
  G::SALEITEMS = {G::attributeUpgrade_Incendiary, G::attributeUpgrade_Overpressure, G::attachment_Laser};
  for (int start = 0; start < 2; ++start) G::ProcessSaleItems();
  EXPECT_EQ(Money(G::SALEITEMS), Amounts({1317, 62, 625}));
  EXPECT_EQ(Coins(G::SALEITEMS), Amounts({1, 0, 0}));
}

}  // namespace
