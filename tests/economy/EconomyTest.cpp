/*
 * Plays through the economy on a started game: weapons, parts and training are bought, delivered,
 * equipped and restored, and then balances, ownership and ratings are compared. The fixture's
 * helpers prepare a player with a pistol and known balances and buy through Purchases. Ownership
 * and reload speed are read for the weapon in use, so equipping before buying decides which weapon
 * a purchase is for, and equipping again changes the answers. Where a test has several Program
 * blocks, a later one starts the game again and finds what an earlier one stored.
 */
#include "catalogue/AttachmentTables.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/ProductTable.h"
#include "catalogue/Ratings.h"
#include "catalogue/StoreTables.h"
#include "catalogue/UpgradeTables.h"
#include "economy/ActiveWeaponHandler.h"
#include "economy/Equipping.h"
#include "economy/ItemOwnership.h"
#include "economy/OfferManager.h"
#include "economy/Purchases.h"
#include "economy/TimegateController.h"
#include "economy/Unlocking.h"
#include "profile/Achievements.h"
#include "profile/UsageStatistics.h"
#include "profile/backend/ProductFetch.h"
#include "screens/TabBar.h"
#include "state/ActiveEquipment.h"
#include "support/GameTest.h"
#include "support/Given.h"

namespace {

class EconomyTest : public GameTest {
 protected:
  // By a new player, who gets a pistol and may buy another weapon to use.
  static void StartWithPistol(Row<Weapon> inUse = nullptr) {
    StartGame();
    Receive(WeaponTables::weapon_M9);
    // Set after the pistol has been registered, so that tests can subtract prices from exactly
    // 200,000.
    Player::PrizeMoneyOwned() = 200'000;
    Player::CoinsOwned() = 200;
    if (!inUse) return;
    // Paid with coins, which leaves the prize money whole and gives the weapon at once, as
    // purchases with coins aren't delivered.
    Buy(inUse, CurrencyType::Coins);
    Equipping::EquipWeapon(inUse);
  }

  // Doesn't go through Buy, because CheckFunds answers false for a gift and the assertion there
  // would end the purchase.
  static void Receive(Row<Weapon> weapon) {
    weapon->transactionCurrency = CurrencyType::Gift;
    Purchases::RegisterPurchase(weapon);
    Equipping::EquipWeapon(weapon);
    // From here on a dear weapon has to be delivered. While the flag is false, a weapon is handed
    // over at once.
    Player::Instance()->firstWeaponRecieved = true;
    Player::Save();
  }

  // The currency is written to the shared catalogue row and stays there until the next purchase of
  // that item. A failed assertion leaves just this function: the item isn't registered, but the
  // calling test goes on.
  static void Buy(Row<StoreItem> item, CurrencyType currency = CurrencyType::PrizeMoney) {
    item->transactionCurrency = currency;
    ASSERT_TRUE(Purchases::CheckFunds(item)) << item->nameOfItem;
    Purchases::RegisterPurchase(item);
  }

  // Answers for the weapon in use. The same part can be owned with one weapon equipped and not
  // with the next, and a part on its way isn't owned yet.
  static bool Owns(Row<StoreItem> item) { return ItemOwnership::CheckOwnership(item->productID); }
  // Counts the player's records whatever the weapon, and includes what is still on its way.
  // Together with Owns it tells a pending delivery (one record, not owned) from an item that was
  // never bought.
  static int PurchasesOf(Row<StoreItem> item) {
    return static_cast<int>(
        std::ranges::count_if(Player::Instance()->PurchasedProducts(),
                              [&](const auto& record) { return record->ProductId == item->productID; }));
  }
  // 1 stands for a weapon without reload training.
  static float ReloadSpeed() { return Ratings::RELOADSPEEDMULTIPLIER[CatalogueLookups::GetActiveWeaponID()]; }
};

TEST_F(EconomyTest, APlayerKeepsWhatWasBoughtAndGetsADeliveryMadeMeanwhile) {
  Program([] {
    StartWithPistol(WeaponTables::weapon_MP7A1);
    Buy(UpgradeTables::attributeUpgrade_ReloadSpeed1);
    Buy(AttachmentTables::attachment_PistolStock);  // for 9250, which takes 74 minutes
    Buy(UpgradeTables::attributeUpgrade_Overpressure);
    EXPECT_TRUE(Owns(UpgradeTables::attributeUpgrade_ReloadSpeed1) &&
                Owns(UpgradeTables::attributeUpgrade_Overpressure));
    EXPECT_FALSE(Owns(AttachmentTables::attachment_PistolStock));
  });

  Program([] {
    StartGame();
    EXPECT_FALSE(Owns(AttachmentTables::attachment_PistolStock)) << "still on its way";
  });

  // The delivery takes 74 minutes, so 75 put the clock one minute past its arrival, while no
  // program is running.
  Time::calendar += 75 * 60;
  Program([] {
    StartGame();
    EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_MP7A1);
    EXPECT_TRUE(Owns(WeaponTables::weapon_M9) && Owns(WeaponTables::weapon_MP7A1));
    // The part was paid for when it was ordered. The MP7A1 isn't in the sum, since it was bought
    // with coins.
    EXPECT_EQ(Player::PrizeMoneyOwned(), 200'000 - 250 - 9250 - 125);
    // The start alone need not hand over the delivery, so some frames may pass until it has
    // arrived.
    EXPECT_TRUE(FramesUntil([] { return Owns(AttachmentTables::attachment_PistolStock); }, 5));
    EXPECT_TRUE(Owns(UpgradeTables::attributeUpgrade_ReloadSpeed1) &&
                Owns(UpgradeTables::attributeUpgrade_Overpressure));
    EXPECT_EQ(ReloadSpeed(), 1.1f);
  });

  Program([] {
    StartGame();
    EXPECT_TRUE(Owns(AttachmentTables::attachment_PistolStock)) << "arrived, though no list has shown it yet";
    // Nothing is lost here: the three purchases stay with the MP7A1, and the questions are now
    // asked for the pistol.
    Equipping::EquipWeapon(WeaponTables::weapon_M9);
    EXPECT_FALSE(Owns(AttachmentTables::attachment_PistolStock) ||
                 Owns(UpgradeTables::attributeUpgrade_ReloadSpeed1) ||
                 Owns(UpgradeTables::attributeUpgrade_Overpressure))
        << "what was bought for another weapon";
    EXPECT_EQ(ReloadSpeed(), 1);
  });
}

TEST_F(EconomyTest, OnlyWhatIsDearAndPaidWithPrizeMoneyIsDelivered) {
  StartWithPistol();
  // An item is delivered if it costs more than 2000 and is paid with prize money: 2000 is handed
  // over at once, 2001 has to wait, and 2001 paid with coins doesn't. Training is exempt even at
  // 31000. On sale, 2635 is charged as 1317, below the limit, but the item is still delivered.
  const struct {
    Row<StoreItem> item;
    int price;
    CurrencyType currency;
    bool isDelivered;
  } cases[] = {
      {AttachmentTables::attachment_Bayonet, 2000, CurrencyType::PrizeMoney, false},
      {AttachmentTables::attachment_Laser, 2001, CurrencyType::PrizeMoney, true},
      {AttachmentTables::attachment_ACOG, 2001, CurrencyType::Coins, false},
      {UpgradeTables::attributeUpgrade_Mastery5, 31000, CurrencyType::PrizeMoney, false},
      {UpgradeTables::attributeUpgrade_Incendiary, 2635, CurrencyType::SALE_PrizeMoney,
       true},  // the full price counts
      {WeaponTables::weapon_TMP, 27000, CurrencyType::PrizeMoney, true},
  };
  for (const auto& bought : cases) {
    // Overwrites the catalogue's price just before the purchase, so that the limit is tested
    // exactly, whatever the item costs elsewhere.
    bought.item->priceOfItem = bought.price;
    Buy(bought.item, bought.currency);
    EXPECT_EQ(Owns(bought.item), !bought.isDelivered) << bought.item->nameOfItem;
    // A delivery is recorded when it is ordered, so there is one record in either case.
    EXPECT_EQ(PurchasesOf(bought.item), 1) << bought.item->nameOfItem;
  }

  Frames();
  EXPECT_TRUE(Find("PS_Fireworks(Clone)")) << "for the weapon's last training";

  // Makes the player one who never got a weapon. The TMP above had to be delivered, and the P90 is
  // owned at once.
  Player::Instance()->firstWeaponRecieved = false;
  Buy(WeaponTables::weapon_P90);
  EXPECT_TRUE(Owns(WeaponTables::weapon_P90)) << "nobody waits for a first weapon";
}

TEST_F(EconomyTest, EachCurrencyChargesItsPrice) {
  StartWithPistol();
  // The amounts are what the item below should cost in each currency. A sale takes half and drops
  // the fraction: 29 coins become 14, and 2635 becomes 1317.
  const struct {
    CurrencyType currency;
    int coins, money;
  } cases[] = {
      {CurrencyType::Coins, 29, 0},      {CurrencyType::PrizeMoney, 0, 2635},
      {CurrencyType::SALE_Coins, 14, 0}, {CurrencyType::SALE_PrizeMoney, 0, 1317},
      {CurrencyType::Gift, 0, 0},
  };
  // A row of its own, outside the catalogue, so that its prices can be changed without touching
  // other items.
  StoreItem item(TypeOfItem::Consumable);
  item.coinPriceOfItem = 29;
  item.priceOfItem = 2635;
  for (const auto& charged : cases) {
    item.transactionCurrency = charged.currency;
    // The player holds exactly the price, so both balances must end at 0. A charge that is too
    // high fails CheckFunds, and one that is too low leaves a rest.
    Player::CoinsOwned() = charged.coins;
    Player::PrizeMoneyOwned() = charged.money;
    // A gift is refused here although it costs nothing, yet deducting it is allowed and changes
    // neither balance.
    EXPECT_EQ(Purchases::CheckFunds(&item), charged.currency != CurrencyType::Gift);
    // One sum serves for both currencies, because at least one of the two amounts is 0 in each
    // case.
    const int spent = Player::Instance()->coinsSpent + Player::Instance()->prizeMoneySpent;
    Purchases::DeductCurrency(&item);
    EXPECT_EQ(Player::CoinsOwned(), 0);
    EXPECT_EQ(Player::PrizeMoneyOwned(), 0);
    EXPECT_EQ(Player::Instance()->coinsSpent + Player::Instance()->prizeMoneySpent,
              spent + charged.coins + charged.money);
    // With the balance spent, the same item can't be paid again. The gift is left out, as it was
    // refused from the start.
    if (charged.coins + charged.money) EXPECT_FALSE(Purchases::CheckFunds(&item));
  }
  item.transactionCurrency = CurrencyType::PrizeMoney;
  // Simply subtracting this price would raise the balance from 0 to 100.
  item.priceOfItem = -100;
  Purchases::DeductCurrency(&item);
  EXPECT_EQ(Player::PrizeMoneyOwned(), 0) << "nobody is paid for buying";
}

TEST_F(EconomyTest, PurchasesEarnExperienceAndPutOffTheNextOffer) {
  StartWithPistol();
  Given(OfferManager::eventsSinceLastUpgrade) = 5;
  // The offer is for the P90, but buying a different weapon, the TMP, is enough to withdraw it. A
  // weapon neither resets the count of events nor earns experience.
  OfferManager::OfferWeapon(WeaponTables::weapon_P90);
  Buy(WeaponTables::weapon_TMP, CurrencyType::Coins);
  EXPECT_EQ(OfferManager::eventsSinceLastUpgrade, 5);
  EXPECT_FALSE(OfferManager::SALEWEAPON);
  EXPECT_EQ(StoredSettings::GetInt("PendingExperience", 0), 0);
  Buy(AttachmentTables::attachment_Laser);
  EXPECT_EQ(StoredSettings::GetInt("PendingExperience", 0), 125);
  Buy(AttachmentTables::attachment_ACOG);
  // The experience adds up while it is pending: 125 for the laser and 250 more for the sight.
  EXPECT_EQ(StoredSettings::GetInt("PendingExperience", 0), 375);
  EXPECT_EQ(OfferManager::eventsSinceLastUpgrade, 0);

  // A refill can be bought again and again, so it is counted in the extra data and leaves no
  // purchase record, which would mark it as owned.
  for (int i = 0; i < 2; ++i) Buy(StoreTables::RefillAmmuntionProduct, CurrencyType::Coins);
  EXPECT_EQ(Player::Instance()->extraData.Get<int>("RefillAmmoPurchased"), 2);
  EXPECT_EQ(PurchasesOf(StoreTables::RefillAmmuntionProduct), 0);
}

TEST_F(EconomyTest, NothingIsPaidTwice) {
  StartWithPistol();
  Buy(AttachmentTables::attachment_Laser);
  const int left = Player::PrizeMoneyOwned();
  // The funds are there, so CheckFunds still passes. It is RegisterPurchase that must neither
  // charge nor record an item the player has.
  Buy(AttachmentTables::attachment_Laser);
  EXPECT_EQ(Player::PrizeMoneyOwned(), left);
  EXPECT_EQ(PurchasesOf(AttachmentTables::attachment_Laser), 1);
  Buy(AttachmentTables::attachment_PistolStock);
  // The first order is still on its way, so ownership alone can't tell that it was paid. The
  // second order must cost nothing and must not complete the first.
  Buy(AttachmentTables::attachment_PistolStock);
  EXPECT_EQ(Player::PrizeMoneyOwned(), left - 9250);
  EXPECT_FALSE(Owns(AttachmentTables::attachment_PistolStock)) << "asking again makes the delivery no faster";
}

TEST_F(EconomyTest, WhoBuysALevelGetsThoseBelowItForGood) {
  Program([] {
    StartWithPistol(WeaponTables::weapon_MP7A1);
    Buy(UpgradeTables::attributeUpgrade_ReloadSpeed1);
    Buy(UpgradeTables::attributeUpgrade_ReloadSpeed4);
    EXPECT_EQ(ReloadSpeed(), 1.7f);
    Buy(AttachmentTables::attachment_NativeMag1);
    AttachmentTables::attachment_NativeMag6->priceOfItem = 2180;  // as it is priced for this weapon
    Buy(AttachmentTables::attachment_NativeMag6);
    EXPECT_FALSE(Owns(AttachmentTables::attachment_NativeMag6));
    // Coins hand this level over at once, and with it the levels below. That includes number 6,
    // which was ordered for 2180 and was still waiting, but not number 10 above it.
    Buy(AttachmentTables::attachment_NativeMag8, CurrencyType::Coins);
    EXPECT_TRUE(Owns(AttachmentTables::attachment_NativeMag2) &&
                Owns(AttachmentTables::attachment_NativeMag4));
    EXPECT_TRUE(Owns(AttachmentTables::attachment_NativeMag6)) << "no need to wait for it any longer";
    EXPECT_FALSE(Owns(AttachmentTables::attachment_NativeMag10));
  });

  Program([] {
    // The levels that came along were never bought by themselves. They have to be stored with the
    // purchase, or they would be gone after this start.
    StartGame();
    EXPECT_EQ(ReloadSpeed(), 1.7f);
    for (const auto& level :
         {AttachmentTables::attachment_NativeMag2, AttachmentTables::attachment_NativeMag4,
          AttachmentTables::attachment_NativeMag6, AttachmentTables::attachment_NativeMag8}) {
      EXPECT_TRUE(Owns(level)) << level->nameOfItem;
    }
  });
}

TEST_F(EconomyTest, AnInterfaceThatFailsCostsNothing) {
  Program(
      [this] {
        StartWithPistol(WeaponTables::weapon_P90);
        // Buying with a finish in use lets the second run check that the purchases reach the P90
        // itself.
        Equipping::EquipWeapon(WeaponTables::weapon_P90_Plat);
        // Without these labels the tab bar can't show the purchase, and an error is logged. The
        // purchase has to be complete and stored all the same.
        for (const char* const label : {"TabBar/TB_Weapon_Name_Label", "TabBar/TB_Coins_Label"}) {
          DestroyNow(Menu<TabBar>()->popUpParent->Find(label));
        }
        Buy(UpgradeTables::attributeUpgrade_ReloadSpeed4);
        Buy(AttachmentTables::attachment_PistolStock);  // for 9250, on its way
        EXPECT_TRUE(Logged("SpriteText")) << "the label is missing";
      },
      IsKilled);

  Program([] {
    StartGame();
    EXPECT_EQ(Player::PrizeMoneyOwned(),
              200'000 - UpgradeTables::attributeUpgrade_ReloadSpeed4->priceOfItem - 9250);
    EXPECT_EQ(ReloadSpeed(), 1.7f);
    EXPECT_EQ(Ratings::RELOADSPEEDMULTIPLIER[WeaponTables::weapon_P90->weaponID], 1.7f)
        << "what a finish gets, its source gets";
    // Level 4 was the one bought, and level 2 came with it as a record of its own.
    EXPECT_EQ(PurchasesOf(UpgradeTables::attributeUpgrade_ReloadSpeed2), 1);
    // The order was placed with the platinum finish in use, but it is kept under the ID of the
    // source weapon.
    EXPECT_TRUE(TimegateController::present->IsOnItsWay(AttachmentTables::attachment_PistolStock->productID,
                                                        WeaponTables::weapon_P90->weaponID));
  });
}

TEST_F(EconomyTest, LowerLevelsThatAFinishGetsBelongToItsSourceToo) {
  StartWithPistol();
  // Above the limit of 2000, so that the order below has to wait.
  AttachmentTables::attachment_NativeMag2->priceOfItem = 2180;
  for (const auto& finish : {WeaponTables::weapon_AWSM_Flame, WeaponTables::weapon_P90_Plat}) {
    SCOPED_TRACE(finish->nameOfItem);
    Equipping::EquipWeapon(finish);
    Buy(AttachmentTables::attachment_NativeMag2);  // on its way
    // Brings levels 1 and 2 at once and so ends the wait for level 2.
    Buy(AttachmentTables::attachment_NativeMag6, CurrencyType::Coins);
    Buy(UpgradeTables::attributeUpgrade_Incendiary);  // on its way, unlike the levels below it
    // Owns asks about the weapon in use, so the source has to be equipped before its share can be
    // checked.
    Equipping::EquipWeapon(finish->sourceWeapon);
    EXPECT_TRUE(Owns(AttachmentTables::attachment_NativeMag1) &&
                Owns(AttachmentTables::attachment_NativeMag2));
    EXPECT_FALSE(
        TimegateController::present->CheckUnlockAvailability(AttachmentTables::attachment_NativeMag2, 0))
        << "no need to wait for it any longer";
    EXPECT_TRUE(Owns(UpgradeTables::attributeUpgrade_HollowPoint));
    EXPECT_FALSE(Owns(UpgradeTables::attributeUpgrade_Incendiary));
  }
}

TEST_F(EconomyTest, TrainingRaisesTheRatingsOfEveryFinishOfItsWeaponAndOfNoOther) {
  // The two weapons are trained to different levels, 20 for the fifth and 3 for the first, so a
  // bonus that strays to the other weapon shows. It is checked after buying and again after a
  // restart, when the ratings are built anew from what was stored.
  const auto expectTrained = [] {
    for (const auto& eagle : {WeaponTables::weapon_DESERTEAGLE, WeaponTables::weapon_DESERTEAGLE_Gold,
                              WeaponTables::weapon_DESERTEAGLE_Plat}) {
      EXPECT_EQ(Ratings::TRAININGACCURACYBONUS[eagle->weaponID], 20) << eagle->nameOfItem;
    }
    for (const auto& p90 : {WeaponTables::weapon_P90, WeaponTables::weapon_P90_Plat}) {
      EXPECT_EQ(Ratings::TRAININGACCURACYBONUS[p90->weaponID], 3) << p90->nameOfItem;
    }
  };
  Program([&] {
    StartWithPistol();
    Equipping::EquipWeapon(WeaponTables::weapon_DESERTEAGLE_Gold);
    Buy(UpgradeTables::attributeUpgrade_Accuracy5);
    Equipping::EquipWeapon(WeaponTables::weapon_P90_Plat);
    Buy(UpgradeTables::attributeUpgrade_Accuracy1);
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
    Equipping::EquipWeapon(WeaponTables::weapon_P90_Plat);
    Buy(AttachmentTables::attachment_Holographic);  // on its way
  });
  StartGame();
  for (const auto& weapon : {WeaponTables::weapon_P90, WeaponTables::weapon_P90_Plat}) {
    // The part counts as owned here from the moment it is ordered, though it hasn't arrived. The
    // pair is looked for once, so a doubled row fails too.
    const auto rows = UsageStatistics::GetWeaponStatisticNames(weapon->weaponID);
    EXPECT_EQ(std::ranges::count(rows, std::pair<std::string, std::string>("Attachments Owned", "1")), 1)
        << weapon->nameOfItem;
  }
}

TEST_F(EconomyTest, WhatComesWithAWeaponIsOwnedForItAtEveryStart) {
  // The first round starts without a stored player and the second with the one that the first left
  // behind. Both must end with the same statuses.
  for (const char* const player : {"new", "returning"}) {
    SCOPED_TRACE(player);
    Program([] {
      StartGame();
      for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
        if (!weapon->includedProducts) continue;
        for (const int id : weapon->includedProducts)
          EXPECT_EQ(ProductTable::FindProduct(id)->itemPurchaseStatus[weapon->weaponID], 1)
              << weapon->nameOfItem << id;
      }
    });
  }
}

TEST_F(EconomyTest, WhatDoesNotFitStaysLocked) {
  Program([] {
    StartWithPistol(WeaponTables::weapon_MP7A1);
    // Puts the record straight into the player's list, past Purchases. It names the weapon by its
    // product ID, whereas itemPurchaseStatus is indexed by weapon ID.
    Player::Instance()->AddPurcahsedProduct(
        {true, 0, AttachmentTables::attachment_Drum556->productID, WeaponTables::weapon_MP7A1->productID});
    Player::Save();
  });

  Program([] {
    StartGame();
    // -9 marks a part that doesn't fit. Restoring the purchases must not overwrite it with 1.
    EXPECT_EQ(AttachmentTables::attachment_Drum556->itemPurchaseStatus[WeaponTables::weapon_MP7A1->weaponID],
              -9);
    EXPECT_FALSE(Owns(AttachmentTables::attachment_Drum556));
  });
}

TEST_F(EconomyTest, ABackendsRecordRestoresAWeaponWithItsAccessories) {
  StartWithPistol();
  ProductFetch record(WeaponTables::weapon_MP7A1->productID);
  record.Accs.Append(AttachmentTables::attachment_Laser->productID);
  Unlocking::RestoreWeaponOwnership(record);
  EXPECT_TRUE(Owns(WeaponTables::weapon_MP7A1));
  // Read from the status directly, because the pistol is still in use and Owns would answer for
  // that.
  EXPECT_EQ(AttachmentTables::attachment_Laser->itemPurchaseStatus[WeaponTables::weapon_MP7A1->weaponID], 1);
  EXPECT_FALSE(Owns(AttachmentTables::attachment_Laser)) << "the pistol has none";
}

TEST_F(EconomyTest, AmmunitionIsFittedByNameAndEarnsItsAchievement) {
  StartWithPistol();
  StorageManager::Use(Shared<WeaponConfig>::Make());
  const int id = WeaponTables::weapon_M9->weaponID;
  // A copy, since the rating itself changes as soon as ammunition is fitted.
  const float standard = Ratings::DAMAGE[id];
  const auto achievements = [] {
    return std::ranges::count_if(Achievements::Container(), [](const auto& each) { return each.isUnlocked; });
  };
  Buy(UpgradeTables::attributeUpgrade_HollowPoint);
  EXPECT_EQ(Ratings::DAMAGE[id], standard) << "it isn't fitted yet";
  Equipping::EquipAmmo(UpgradeTables::attributeUpgrade_Zombie);
  EXPECT_FLOAT_EQ(Ratings::DAMAGE[id], standard * 5.5f);
  EXPECT_EQ(Equipping::GetAmmoTypeInUse(), UpgradeTables::attributeUpgrade_Zombie);
  EXPECT_EQ(achievements(), 1);
  Equipping::EquipAmmo(UpgradeTables::attributeUpgrade_FullMetalJacket);
  // Fitting another kind of ammunition earns nothing further.
  EXPECT_EQ(achievements(), 1);
  // A name that no ammunition has leads to the standard kind, not to null.
  EXPECT_EQ(CatalogueLookups::GetAmmoTypeByName("Tracer"), UpgradeTables::attributeUpgrade_StandardAmmo);
}

TEST_F(EconomyTest, AMissingWeaponIsReplacedByTheFirstOneBought) {
  StartWithPistol();
  // Leaves the purchase records as they are, so the pistol can be found again through them.
  Player::Instance()->SetActiveWeaponID(-1);
  ActiveEquipment::TakeWeapon(nullptr);
  ActiveWeaponHandler::CheckActiveWeapon();
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M9);
  EXPECT_EQ(Player::Instance()->ActiveWeaponID(), WeaponTables::weapon_M9->weaponID);

  Player::Delete();
  ActiveWeaponHandler::CheckActiveWeapon();
  // The pistol was in use until now, so the check has to clear the weapon as well as find one.
  EXPECT_FALSE(ActiveEquipment::ACTIVEWEAPON) << "a new player has none";
  for (const Row<StoreItem> item :
       {Row<StoreItem>(StoreTables::ALLIEDLICENCES[0]), Row<StoreItem>(WeaponTables::weapon_G17)})
    Player::Instance()->AddPurcahsedProduct({true, 0, item->productID});
  ActiveWeaponHandler::CheckActiveWeapon();
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_G17) << "what was bought first is no weapon";
}

}  // namespace
