/*
 * Drives the store as a player would: from the tab bar through the decision page, the categories
 * and the items to the purchase confirmation, and back again. The tests check which currency is
 * charged, what is refused and why, and which screen appears once the store is closed. Most steps
 * are taps on named objects, followed by looks at the profile, the tables and the texts on
 * display. Prices and ownership sit in shared table rows, which some tests change before they buy.
 */
#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/UpgradeTables.h"
#include "economy/OfferManager.h"
#include "events/MapLaunch.h"
#include "menu/Ribbons.h"
#include "menu/StatisticsScreen.h"
#include "profile/Player.h"
#include "screens/TabBar.h"
#include "state/ActiveEquipment.h"
#include "store/DealerOffer.h"
#include "store/DealerScreen.h"
#include "store/PurchasePopups.h"
#include "store/dealer/DealerManager.h"
#include "support/GameTest.h"
#include "upgrades/SimpleUpgradesScreen.h"

namespace {

// Each test begins with the store already open on its decision page and with plenty of both
// currencies, so tests about other screens call Leave first.
class StoreTest : public GameTest {
 protected:
  StoreTest() {
    StartBehindTutorial();
    Player::PrizeMoneyOwned() = 100'000;
    Player::CoinsOwned() = 100;
    Tap("TabBar/TB_StoreButton");
  }

  static Ref<SceneObject> Window() { return Menu<Ribbons>()->storeWindow; }
  // Finds a row by its exact text, looking through the categories before the items, and gives null
  // if neither list has it. The window must be open.
  static Ref<Control> Entry(std::string_view text) {
    for (const char* const list : {"Categories", "Items"}) {
      for (const auto& part : Window()->Find(list)->AllBelow()) {
        const auto entry = part->Get<ListButton>();
        if (entry && entry->Text() == text) return entry;
      }
    }
    return nullptr;
  }
  static void Choose(std::string_view text) {
    const auto entry = Entry(text);
    ASSERT_TRUE(entry) << text;
    // Calls the row's handler directly instead of tapping, so it doesn't matter where the list is
    // scrolled to. The assertion above ends only this function, not the test that called it.
    entry->changed.Call(entry);
    Frames(30);
  }
  static void Leave() {
    // Three presses are the limit, so a store that won't close can't hang the test. Callers check
    // for themselves where they have ended up.
    for (int i = 0; i < 3 && Window(); ++i) PressBack();
    Frames(60);
  }
};

TEST_F(StoreTest, WhatIsChosenIsPaidOnceAndOwned) {
  ASSERT_TRUE(Window());
  Tap("Decision/Goods");
  Choose("Individual Guns");
  const Row<Weapon> weapon = WeaponTables::weapon_G17;
  weapon->transactionCurrency = CurrencyType::Coins;  // somebody looked at that price elsewhere
  // The player gets exactly the price in cash, so a balance of 0 afterwards shows that it was paid
  // once and in full. The coins must stay as they were although the row's currency says coins.
  const int money = Player::PrizeMoneyOwned() = weapon->priceOfItem, coins = Player::CoinsOwned();
  Choose(weapon->nameOfItem);
  Tap("StoreItem-UnlockButton");
  // Read now because the purchase takes the question away.
  const std::string asked = Find("PurchaseConfirmation/Text-Price")->Get<SpriteText>()->Text();
  Tap("PurchaseConfirmation/Button-Purchase");
  EXPECT_EQ(Player::PrizeMoneyOwned(), 0);
  EXPECT_EQ(Player::CoinsOwned(), coins);
  EXPECT_EQ(asked, fmt::format("${}", money));
  EXPECT_TRUE(Player::Instance()->IsProductOwned(weapon->productID, std::nullopt));
  const auto unfolded = Find("StoreItem-UnlockButton")->Parent();
  EXPECT_EQ(unfolded->Find("StoreItem-PriceDisplay")->Get<SpriteText>()->Text(), "OWNED");
  EXPECT_NE(GameFlow::STOREMODE, StoreMode::NoStore) << "offers would cover it";

  Leave();
  Tap("TabBar/TB_StoreButton");
  Tap("Decision/Goods");
  const Row<Weapon> dear = WeaponTables::weapon_AWSM_Flame;  // which has no price in cash
  // One coin more than the price, so the 1 left over tells a correct payment from an emptied
  // purse.
  Player::CoinsOwned() = dear->coinPriceOfItem + 1;
  Choose("Individual Guns");
  Choose(dear->nameOfItem);
  Tap("StoreItem-UnlockButton");
  Tap("PurchaseConfirmation/Button-Purchase");
  EXPECT_TRUE(dear->itemPurchased);
  EXPECT_EQ(Player::CoinsOwned(), 1);
}

TEST_F(StoreTest, ALevelIsPaidInTheCurrencyThatItWasOfferedIn) {
  const Row<AttributeUpgrade> level = UpgradeTables::UPGRADEBUNDLES[0]->upgrades[0];
  // The level costs all 100 coins while its row names cash as the currency. The currency handed to
  // the confirmation must win: the coins drop to 0 and the cash stays untouched.
  level->coinPriceOfItem = Player::CoinsOwned();
  level->transactionCurrency = CurrencyType::PrizeMoney;
  Menu<PurchasePopups>()->ShowAttributeUpgradeConfirmation(level, CurrencyType::Coins);
  Frames(60);
  EXPECT_EQ(Find("PurchaseConfirmation/Text-Price")->Get<SpriteText>()->Text(), "100 Coins.");
  Tap("PurchaseConfirmation/Button-Purchase");
  EXPECT_EQ(Player::CoinsOwned(), 0);
  EXPECT_EQ(Player::PrizeMoneyOwned(), 100'000);
}

TEST_F(StoreTest, TheWayBackLeadsOutOfTheCategoriesAndAfterAPurchase) {
  // In the first round one press goes from the items to the categories and the next closes the
  // store. In the second the first press only takes away the question, which had covered the
  // items, and the next closes the store.
  for (const bool thinksAgain : {false, true}) {
    Tap("Decision/Goods");
    Choose("Individual Guns");
    if (thinksAgain) {
      Choose(WeaponTables::weapon_G17->nameOfItem);
      Tap("StoreItem-UnlockButton");
      ASSERT_TRUE(Find("PurchaseConfirmation"));
      EXPECT_FALSE(Window()->Find("Items")->IsActive());
      PressBack();
      EXPECT_FALSE(Find("PurchaseConfirmation"));
      EXPECT_TRUE(Window()->Find("Items")->IsActive());
    } else {
      PressBack();
      EXPECT_TRUE(Window()->Find("Categories")->IsActive());
    }
    PressBack();
    Frames(60);
    EXPECT_FALSE(Window());
    EXPECT_EQ(Screen(), "LandingUI");
    EXPECT_EQ(GameFlow::STOREMODE, StoreMode::NoStore);
    Tap("TabBar/TB_StoreButton");
  }
}

TEST_F(StoreTest, OnlyWhatThePlayerCanUseIsSold) {
  Tap("Decision/Goods");
  // Opens an item, compares its button with its price text and goes back for the next one. The
  // button must be off exactly when the text equals whyNot, so an empty whyNot asks for an enabled
  // button and some text in place of the price. It returns whether the item can be bought.
  const auto canBuy = [](std::string_view category, std::string_view item, std::string_view whyNot) {
    Choose(category);
    Choose(item);
    const auto buy = Find("StoreItem-UnlockButton");
    const bool isOffered = buy->Get<Button>()->IsEnabled();
    const std::string price = buy->Parent()->Find("StoreItem-PriceDisplay")->Get<SpriteText>()->Text();
    EXPECT_EQ(price == whyNot, !isOffered) << item << " costs " << price;
    PressBack();
    return isOffered;
  };
  ASSERT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M9);
  const std::pair<Row<Weapon>, std::string_view> weapons[] = {{WeaponTables::weapon_G17, ""},
                                                              {WeaponTables::weapon_M9, "OWNED"},
                                                              {WeaponTables::weapon_Vector, "NOT FOR SALE"}};
  for (const auto& [weapon, whyNot] : weapons) {
    EXPECT_EQ(canBuy("Individual Guns", weapon->nameOfItem, whyNot), whyNot.empty());
  }
  const std::pair<Row<Attachment>, bool> attachments[] = {
      {AttachmentTables::attachment_PistolStock, true},
      {AttachmentTables::attachment_BRStock, false},
      {AttachmentTables::attachment_Laser, true},  // on a rail that it can get
      {AttachmentTables::attachment_DigiSight, false}};
  for (const auto& [item, fits] : attachments) {
    EXPECT_EQ(canBuy("Attachments", item->nameOfItem, "DOESN'T FIT"), fits) << item->nameOfItem;
  }
  // Attachments and camouflages are judged by the weapon in hand, so the same categories give
  // other answers from here on.
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_AK47);
  EXPECT_FALSE(canBuy("Attachments", AttachmentTables::attachment_ACOG->nameOfItem, "DOESN'T FIT"))
      << "no rail is on top";
  EXPECT_TRUE(canBuy("Attachments", AttachmentTables::attachment_M203->nameOfItem, ""));
  for (int i = 0; i < 3; ++i) {
    // The expectation comes from the weapon's own row, where 1 marks a camouflage that fits.
    const bool fits = ActiveEquipment::ACTIVEWEAPON->camouflageIndex[i] == 1;
    EXPECT_EQ(canBuy("Camouflage", CamouflageTables::STOREITEMS[i]->nameOfItem, "DOESN'T FIT"), fits);
  }
  Choose("Attachments");
  Choose(AttachmentTables::attachment_M203->nameOfItem);
  Tap("StoreItem-UnlockButton");
  EXPECT_EQ(Find("PurchaseConfirmation/Text-Weapon")->Get<SpriteText>()->Text(), "For your AK-47");
}

TEST_F(StoreTest, ItLeadsBackToTheScreenThatItWasOpenedFrom) {
  Leave();
  Menu<StatisticsScreen>()->OpenStatistics();
  Frames(60);
  Tap("TabBar/TB_StoreButton");
  ASSERT_TRUE(Window());
  Leave();
  EXPECT_EQ(Screen(), "StatisticsUI");

  Menu<SimpleUpgradesScreen>()->LaunchModShowcase();
  Frames(120);
  Tap("TabBar/TB_StoreButton");
  Tap("Decision/Goods");
  Choose("Camouflage");
  PressBack();
  EXPECT_EQ(Screen(), "StoreUI") << "only one step";
  Leave();
  EXPECT_EQ(Screen(), "SimpleUpgradesUI");

  Menu<MapLaunch>()->LaunchMapView();
  Frames(120);
  Tap("SpeechPopup/SPP_SpeechPoint/SPP_Align/SPP_BlueText");  // the news of the day
  Tap("TabBar/TB_StoreButton");
  ASSERT_TRUE(Window());
  Leave();
  EXPECT_EQ(Screen(), "MapViewUI");
  EXPECT_TRUE(Menu<MapLaunch>()->mapViewObject);
}

TEST_F(StoreTest, WhoOpensItOnTheWayToAnotherScreenStillFindsTheWayBackThere) {
  Leave();
  Finger finger;
  finger.Tap("LandingPanel/BtnStandAch/Button_Achievements");
  while (finger.IsBusy()) Frames();
  // Follows as soon as the finger is free, without waiting for the change of screen that the first
  // tap began. The store must still lead on to that screen when it closes.
  finger.Tap("TabBar/TB_StoreButton");
  while (finger.IsBusy()) Frames();
  Frames(30);
  ASSERT_TRUE(Window());
  Leave();
  EXPECT_EQ(Screen(), "ProfileUI");
  EXPECT_FALSE(Menu<TabBar>()->IsTabBarBackHidden());
}

TEST_F(StoreTest, TheDealerKnowsWhatWasBoughtWhileHisShopWasOpen) {
  Leave();
  Player::Instance()->firstWeaponRecieved = true;
  const auto dealer = Menu<DealerScreen>();
  dealer->LaunchDealer();
  // The manager has to exist before its cases can be counted, so the order of the two conditions
  // matters.
  ASSERT_TRUE(FramesUntil([&] { return dealer->dealerManager && dealer->dealerManager->CaseCount() > 0; }));
  Frames(120);
  Tap("BtnStatArrowRight/Button_ArrowRight");
  // Serves as a marker: SALEWEAPON must still be set after an attachment is bought.
  OfferManager::OfferWeapon(WeaponTables::weapon_P90);
  // Begins and ends on the dealer's screen. It counts on the delivery popup coming up after each
  // purchase and takes the goods at once, so that they are owned when the dealer is seen again.
  const auto buy = [](std::string_view category, std::string_view item) {
    Tap("TabBar/TB_StoreButton");
    Tap("Decision/Goods");
    Choose(category);
    Choose(item);
    Tap("StoreItem-UnlockButton");
    Tap("PurchaseConfirmation/Button-Purchase");
    Tap("TimeGatePopup/Now");
    Leave();
  };
  buy("Attachments", AttachmentTables::attachment_PistolStock->nameOfItem);
  EXPECT_TRUE(OfferManager::SALEWEAPON) << "no weapon was bought";
  buy("Individual Guns", WeaponTables::weapon_G17->nameOfItem);
  EXPECT_EQ(Screen(), "DealerUI");
  EXPECT_FALSE(Menu<DealerOffer>()->dealerPurchBtn->IsHidden());
  EXPECT_EQ(Menu<DealerOffer>()->dealerPurchBtn->Text(), "EQUIP AND GO!");
}

}  // namespace
