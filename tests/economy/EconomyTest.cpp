#include "economy/ActiveWeaponHandler.h"
#include "economy/ItemOwnership.h"
#include "economy/OfferManager.h"
#include "profile/Achievements.h"
#include "profile/backend/ProductFetch.h"
#include "screens/TabBar.h"
#include "support/GameTest.h"
#include "support/Given.h"

namespace {

using G = GlobalControl;

class EconomyTest : public GameTest {
 protected:
  // By a new player, who gets a pistol and may buy another weapon to use.
  static void StartWithPistol(Row<Weapon> inUse = nullptr) {
    StartGame();
    Receive(G::weapon_M9);
    Player::PrizeMoneyOwned() = 200'000;
    Player::CoinsOwned() = 200;
    if (!inUse) return;
    Buy(inUse, CurrencyType::Coins);
    G::EquipWeapon(inUse);
  }

  static void Receive(Row<Weapon> weapon) {
    weapon->transactionCurrency = CurrencyType::Gift;
    G::RegisterPurchase(weapon);
    G::EquipWeapon(weapon);
    Player::Instance()->firstWeaponRecieved = true;
    Player::Save();
  }

  static void Buy(Row<StoreItem> item, CurrencyType currency = CurrencyType::PrizeMoney) {
    item->transactionCurrency = currency;
    ASSERT_TRUE(G::CheckFunds(item)) << item->nameOfItem;
    G::RegisterPurchase(item);
  }

  static bool Owns(Row<StoreItem> item) { return ItemOwnership::CheckOwnership(item->productID); }
  static int PurchasesOf(Row<StoreItem> item) {
    return static_cast<int>(
        std::ranges::count_if(Player::Instance()->PurchasedProducts(),
                              [&](const auto& record) { return record->ProductId == item->productID; }));
  }
  static float ReloadSpeed() { return G::RELOADSPEEDMULTIPLIER[G::GetActiveWeaponID()]; }
};

TEST_F(EconomyTest, APlayerKeepsWhatWasBoughtAndGetsADeliveryMadeMeanwhile) {
  Program([] {
    StartWithPistol(G::weapon_MP7A1);
    Buy(G::attributeUpgrade_ReloadSpeed1);
    Buy(G::attachment_PistolStock);  // for 9250, which takes 74 minutes
    Buy(G::attributeUpgrade_Overpressure);
    EXPECT_TRUE(Owns(G::attributeUpgrade_ReloadSpeed1) && Owns(G::attributeUpgrade_Overpressure));
    EXPECT_FALSE(Owns(G::attachment_PistolStock));
  });

  Program([] {
    StartGame();
    EXPECT_FALSE(Owns(G::attachment_PistolStock)) << "still on its way";
  });

  Time::calendar += 75 * 60;
  Program([] {
    StartGame();
    EXPECT_EQ(G::ACTIVEWEAPON, G::weapon_MP7A1);
    EXPECT_TRUE(Owns(G::weapon_M9) && Owns(G::weapon_MP7A1));
    EXPECT_EQ(Player::PrizeMoneyOwned(), 200'000 - 250 - 9250 - 125);
    EXPECT_TRUE(FramesUntil([] { return Owns(G::attachment_PistolStock); }, 5));
    EXPECT_TRUE(Owns(G::attributeUpgrade_ReloadSpeed1) && Owns(G::attributeUpgrade_Overpressure));
    EXPECT_EQ(ReloadSpeed(), 1.1f);
  });

  Program([] {
    StartGame();
    EXPECT_TRUE(Owns(G::attachment_PistolStock)) << "arrived, though no list has shown it yet";
    G::EquipWeapon(G::weapon_M9);
    EXPECT_FALSE(Owns(G::attachment_PistolStock) || Owns(G::attributeUpgrade_ReloadSpeed1) ||
                 Owns(G::attributeUpgrade_Overpressure))
        << "what was bought for another weapon";
    EXPECT_EQ(ReloadSpeed(), 1);
  });
}

TEST_F(EconomyTest, OnlyWhatIsDearAndPaidWithPrizeMoneyIsDelivered) {
  StartWithPistol();
  const struct {
    Row<StoreItem> item;
    int price;
    CurrencyType currency;
    bool isDelivered;
  } cases[] = {
      {G::attachment_Bayonet, 2000, CurrencyType::PrizeMoney, false},
      {G::attachment_Laser, 2001, CurrencyType::PrizeMoney, true},
      {G::attachment_ACOG, 2001, CurrencyType::Coins, false},
      {G::attributeUpgrade_Mastery5, 31000, CurrencyType::PrizeMoney, false},
      {G::attributeUpgrade_Incendiary, 2635, CurrencyType::SALE_PrizeMoney, true},  // the full price counts
      {G::weapon_TMP, 27000, CurrencyType::PrizeMoney, true},
  };
  for (const auto& bought : cases) {
    bought.item->priceOfItem = bought.price;
    Buy(bought.item, bought.currency);
    EXPECT_EQ(Owns(bought.item), !bought.isDelivered) << bought.item->nameOfItem;
    EXPECT_EQ(PurchasesOf(bought.item), 1) << bought.item->nameOfItem;
  }

  Frames();
  EXPECT_TRUE(Find("PS_Fireworks(Clone)")) << "for the weapon's last training";

  Player::Instance()->firstWeaponRecieved = false;
  Buy(G::weapon_P90);
  EXPECT_TRUE(Owns(G::weapon_P90)) << "nobody waits for a first weapon";
}

TEST_F(EconomyTest, EachCurrencyChargesItsPrice) {
  StartWithPistol();
  const struct {
    CurrencyType currency;
    int coins, money;
  } cases[] = {
      {CurrencyType::Coins, 29, 0},      {CurrencyType::PrizeMoney, 0, 2635},
      {CurrencyType::SALE_Coins, 14, 0}, {CurrencyType::SALE_PrizeMoney, 0, 1317},
      {CurrencyType::Gift, 0, 0},
  };
  StoreItem item(TypeOfItem::Consumable);
  item.coinPriceOfItem = 29;
  item.priceOfItem = 2635;
  for (const auto& charged : cases) {
    item.transactionCurrency = charged.currency;
    Player::CoinsOwned() = charged.coins;
    Player::PrizeMoneyOwned() = charged.money;
    EXPECT_EQ(G::CheckFunds(&item), charged.currency != CurrencyType::Gift);
    const int spent = Player::Instance()->coinsSpent + Player::Instance()->prizeMoneySpent;
    G::DeductCurrency(&item);
    EXPECT_EQ(Player::CoinsOwned(), 0);
    EXPECT_EQ(Player::PrizeMoneyOwned(), 0);
    EXPECT_EQ(Player::Instance()->coinsSpent + Player::Instance()->prizeMoneySpent,
              spent + charged.coins + charged.money);
    if (charged.coins + charged.money) EXPECT_FALSE(G::CheckFunds(&item));
  }
  item.transactionCurrency = CurrencyType::PrizeMoney;
  item.priceOfItem = -100;
  G::DeductCurrency(&item);
  EXPECT_EQ(Player::PrizeMoneyOwned(), 0) << "nobody is paid for buying";
}

TEST_F(EconomyTest, PurchasesEarnExperienceAndPutOffTheNextOffer) {
  StartWithPistol();
  Given(OfferManager::eventsSinceLastUpgrade) = 5;
  OfferManager::OfferWeapon(G::weapon_P90);
  Buy(G::weapon_TMP, CurrencyType::Coins);
  EXPECT_EQ(OfferManager::eventsSinceLastUpgrade, 5);
  EXPECT_FALSE(OfferManager::SALEWEAPON);
  EXPECT_EQ(StoredSettings::GetInt("PendingExperience", 0), 0);
  Buy(G::attachment_Laser);
  EXPECT_EQ(StoredSettings::GetInt("PendingExperience", 0), 125);
  Buy(G::attachment_ACOG);
  EXPECT_EQ(StoredSettings::GetInt("PendingExperience", 0), 375);
  EXPECT_EQ(OfferManager::eventsSinceLastUpgrade, 0);

  for (int i = 0; i < 2; ++i) Buy(G::RefillAmmuntionProduct, CurrencyType::Coins);
  EXPECT_EQ(Player::Instance()->extraData.Get<int>("RefillAmmoPurchased"), 2);
  EXPECT_EQ(PurchasesOf(G::RefillAmmuntionProduct), 0);
}

TEST_F(EconomyTest, NothingIsPaidTwice) {
  StartWithPistol();
  Buy(G::attachment_Laser);
  const int left = Player::PrizeMoneyOwned();
  Buy(G::attachment_Laser);
  EXPECT_EQ(Player::PrizeMoneyOwned(), left);
  EXPECT_EQ(PurchasesOf(G::attachment_Laser), 1);
  Buy(G::attachment_PistolStock);
  Buy(G::attachment_PistolStock);
  EXPECT_EQ(Player::PrizeMoneyOwned(), left - 9250);
  EXPECT_FALSE(Owns(G::attachment_PistolStock)) << "asking again makes the delivery no faster";
}

TEST_F(EconomyTest, WhoBuysALevelGetsThoseBelowItForGood) {
  Program([] {
    StartWithPistol(G::weapon_MP7A1);
    Buy(G::attributeUpgrade_ReloadSpeed1);
    Buy(G::attributeUpgrade_ReloadSpeed4);
    EXPECT_EQ(ReloadSpeed(), 1.7f);
    Buy(G::attachment_NativeMag1);
    G::attachment_NativeMag6->priceOfItem = 2180;  // as it is priced for this weapon
    Buy(G::attachment_NativeMag6);
    EXPECT_FALSE(Owns(G::attachment_NativeMag6));
    Buy(G::attachment_NativeMag8, CurrencyType::Coins);
    EXPECT_TRUE(Owns(G::attachment_NativeMag2) && Owns(G::attachment_NativeMag4));
    EXPECT_TRUE(Owns(G::attachment_NativeMag6)) << "no need to wait for it any longer";
    EXPECT_FALSE(Owns(G::attachment_NativeMag10));
  });

  Program([] {
    StartGame();
    EXPECT_EQ(ReloadSpeed(), 1.7f);
    for (const auto& level : {G::attachment_NativeMag2, G::attachment_NativeMag4, G::attachment_NativeMag6,
                              G::attachment_NativeMag8}) {
      EXPECT_TRUE(Owns(level)) << level->nameOfItem;
    }
  });
}

TEST_F(EconomyTest, AnInterfaceThatFailsCostsNothing) {
  Program(
      [this] {
        StartWithPistol(G::weapon_P90);
        G::EquipWeapon(G::weapon_P90_Plat);
        for (const char* const label : {"TabBar/TB_Weapon_Name_Label", "TabBar/TB_Coins_Label"}) {
          DestroyNow(Menu<TabBar>()->popUpParent->Find(label));
        }
        Buy(G::attributeUpgrade_ReloadSpeed4);
        Buy(G::attachment_PistolStock);  // for 9250, on its way
        EXPECT_TRUE(Logged("SpriteText")) << "the label is missing";
      },
      IsKilled);

  Program([] {
    StartGame();
    EXPECT_EQ(Player::PrizeMoneyOwned(), 200'000 - G::attributeUpgrade_ReloadSpeed4->priceOfItem - 9250);
    EXPECT_EQ(ReloadSpeed(), 1.7f);
    EXPECT_EQ(G::RELOADSPEEDMULTIPLIER[G::weapon_P90->weaponID], 1.7f)
        << "what a finish gets, its source gets";
    EXPECT_EQ(PurchasesOf(G::attributeUpgrade_ReloadSpeed2), 1);
    EXPECT_TRUE(G::SELFREFERENCE->timeGateController->IsOnItsWay(G::attachment_PistolStock->productID,
                                                                 G::weapon_P90->weaponID));
  });
}

TEST_F(EconomyTest, LowerLevelsThatAFinishGetsBelongToItsSourceToo) {
  StartWithPistol();
  G::attachment_NativeMag2->priceOfItem = 2180;
  for (const auto& finish : {G::weapon_AWSM_Flame, G::weapon_P90_Plat}) {
    SCOPED_TRACE(finish->nameOfItem);
    G::EquipWeapon(finish);
    Buy(G::attachment_NativeMag2);  // on its way
    Buy(G::attachment_NativeMag6, CurrencyType::Coins);
    Buy(G::attributeUpgrade_Incendiary);  // on its way, unlike the levels below it
    G::EquipWeapon(finish->sourceWeapon);
    EXPECT_TRUE(Owns(G::attachment_NativeMag1) && Owns(G::attachment_NativeMag2));
    EXPECT_FALSE(G::SELFREFERENCE->timeGateController->CheckUnlockAvailability(G::attachment_NativeMag2, 0))
        << "no need to wait for it any longer";
    EXPECT_TRUE(Owns(G::attributeUpgrade_HollowPoint));
    EXPECT_FALSE(Owns(G::attributeUpgrade_Incendiary));
  }
}

TEST_F(EconomyTest, TrainingRaisesTheRatingsOfEveryFinishOfItsWeaponAndOfNoOther) {
  const auto expectTrained = [] {
    for (const auto& eagle :
         {G::weapon_DESERTEAGLE, G::weapon_DESERTEAGLE_Gold, G::weapon_DESERTEAGLE_Plat}) {
      EXPECT_EQ(G::TRAININGACCURACYBONUS[eagle->weaponID], 20) << eagle->nameOfItem;
    }
    for (const auto& p90 : {G::weapon_P90, G::weapon_P90_Plat}) {
      EXPECT_EQ(G::TRAININGACCURACYBONUS[p90->weaponID], 3) << p90->nameOfItem;
    }
  };
  Program([&] {
    StartWithPistol();
    G::EquipWeapon(G::weapon_DESERTEAGLE_Gold);
    Buy(G::attributeUpgrade_Accuracy5);
    G::EquipWeapon(G::weapon_P90_Plat);
    Buy(G::attributeUpgrade_Accuracy1);
    expectTrained();
  });

  Program([&] {
    StartGame();
    expectTrained();
  });
}

TEST_F(EconomyTest, WhatIsBoughtForAFinishCountsForItsWeaponToo) {
  Program([] {
    StartWithPistol();
    G::EquipWeapon(G::weapon_P90_Plat);
    Buy(G::attachment_NativeMag6, CurrencyType::Coins);
  });
  StartGame();
  for (const auto& weapon : {G::weapon_P90, G::weapon_P90_Plat}) {
    const auto rows = G::GetWeaponStatisticNames(weapon->weaponID);
    EXPECT_EQ(std::ranges::count(rows, std::pair<std::string, std::string>("Attachments Owned", "1")), 1)
        << weapon->nameOfItem;
  }
}

TEST_F(EconomyTest, WhatComesWithAWeaponIsOwnedForItAtEveryStart) {
  for (const char* const player : {"new", "returning"}) {
    SCOPED_TRACE(player);
    Program([] {
      StartGame();
      for (const Row<Weapon>& weapon : G::WEAPONS) {
        if (!weapon->includedProducts) continue;
        for (const int id : weapon->includedProducts)
          EXPECT_EQ(G::FindProduct(id)->itemPurchaseStatus[weapon->weaponID], 1) << weapon->nameOfItem << id;
      }
    });
  }
}

TEST_F(EconomyTest, WhatDoesNotFitStaysLocked) {
  Program([] {
    StartWithPistol(G::weapon_MP7A1);
    Player::Instance()->AddPurcahsedProduct(
        {true, 0, G::attachment_Drum556->productID, G::weapon_MP7A1->productID});
    Player::Save();
  });

  Program([] {
    StartGame();
    EXPECT_EQ(G::attachment_Drum556->itemPurchaseStatus[G::weapon_MP7A1->weaponID], -9);
    EXPECT_FALSE(Owns(G::attachment_Drum556));
  });
}

TEST_F(EconomyTest, ABackendsRecordRestoresAWeaponWithItsAccessories) {
  StartWithPistol();
  ProductFetch record(G::weapon_MP7A1->productID);
  record.Accs.Append(G::attachment_Laser->productID);
  G::RestoreWeaponOwnership(record);
  EXPECT_TRUE(Owns(G::weapon_MP7A1));
  EXPECT_EQ(G::attachment_Laser->itemPurchaseStatus[G::weapon_MP7A1->weaponID], 1);
  EXPECT_FALSE(Owns(G::attachment_Laser)) << "the pistol has none";
}

TEST_F(EconomyTest, AmmunitionIsFittedByNameAndEarnsItsAchievement) {
  StartWithPistol();
  StorageManager::weaponConfig = Shared<WeaponConfig>::Make();
  const int id = G::weapon_M9->weaponID;
  const float standard = G::DAMAGE[id];
  const auto achievements = [] {
    return std::ranges::count_if(Achievements::Container(), [](const auto& each) { return each.isUnlocked; });
  };
  Buy(G::attributeUpgrade_HollowPoint);
  EXPECT_EQ(G::DAMAGE[id], standard) << "it isn't fitted yet";
  G::EquipAmmo(G::attributeUpgrade_Zombie);
  EXPECT_FLOAT_EQ(G::DAMAGE[id], standard * 5.5f);
  EXPECT_EQ(G::GetAmmoTypeInUse(), G::attributeUpgrade_Zombie);
  EXPECT_EQ(achievements(), 1);
  G::EquipAmmo(G::attributeUpgrade_FullMetalJacket);
  EXPECT_EQ(achievements(), 1);
  EXPECT_EQ(G::GetAmmoTypeByName("Tracer"), G::attributeUpgrade_StandardAmmo);
}

TEST_F(EconomyTest, AMissingWeaponIsReplacedByTheFirstOneBought) {
  StartWithPistol();
  Player::Instance()->SetActiveWeaponID(-1);
  G::TakeWeapon(nullptr);
  ActiveWeaponHandler::CheckActiveWeapon();
  EXPECT_EQ(G::ACTIVEWEAPON, G::weapon_M9);
  EXPECT_EQ(Player::Instance()->ActiveWeaponID(), G::weapon_M9->weaponID);

  Player::Delete();
  ActiveWeaponHandler::CheckActiveWeapon();
  EXPECT_FALSE(G::ACTIVEWEAPON) << "a new player has none";
}

}  // namespace
