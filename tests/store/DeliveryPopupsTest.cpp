/*
 * Tests what the menu shows while bought weapons are on their way: the offer to pay coins for
 * immediate delivery, the countdown, and the news of an arrival. The fixture buys two weapons, so
 * an offer is already up when a test begins, and several tests close or replace it first. Waiting
 * is played by moving Time::calendar forward. The orders live in TimegateController::present,
 * apart from the popups that show them.
 */
#include "store/DeliveryPopups.h"

#include "economy/Equipping.h"
#include "economy/Purchases.h"
#include "economy/TimegateController.h"
#include "engine/platform/Notifications.h"
#include "screens/controls/PriceTag.h"
#include "screens/controls/TimerController.h"
#include "support/MenuTest.h"

namespace {

class DeliveryPopupsTest : public MenuTest {
 protected:
  // The P90 is ordered before the TMP, and the offer that is up afterwards is the one for the TMP.
  DeliveryPopupsTest() {
    Equipping::EquipWeapon(WeaponTables::weapon_M9);
    player->firstWeaponRecieved = true;
    Player::PrizeMoneyOwned() = 100'000;
    Player::CoinsOwned() = 10;
    for (const Row<Weapon> weapon : {WeaponTables::weapon_P90, WeaponTables::weapon_TMP}) {
      weapon->priceOfItem = 12'000;
      weapon->transactionCurrency = CurrencyType::PrizeMoney;
      Purchases::RegisterPurchase(weapon);
    }
    Frames(30);
  }
};

TEST_F(DeliveryPopupsTest, CoinsBringOneDeliveryAtOnceAndTheOthersStayAnnounced) {
  ASSERT_TRUE(menu->timegatePopup->object->IsActive());
  EXPECT_EQ(menu->timegateCost->Text(), "4");
  // One coin less than the price of 4, so the weapon must stay on its way. With 10 coins the
  // payment goes through, and 10 - 4 = 6 remain after both calls.
  Player::CoinsOwned() = 3;
  menu->UnlockTimeGateCoins();
  EXPECT_FALSE(WeaponTables::weapon_TMP->itemPurchased);
  Player::CoinsOwned() = 10;
  menu->UnlockTimeGateCoins();
  menu->UnlockTimeGateCoins();  // there is nothing left to pay for
  EXPECT_TRUE(WeaponTables::weapon_TMP->itemPurchased);
  EXPECT_EQ(Player::CoinsOwned(), 6);
  ASSERT_EQ(Notifications::Waiting().size(), 1);
  EXPECT_EQ(Notifications::Waiting().front().title, WeaponTables::weapon_P90->nameOfItem + " has arrived!");
}

TEST_F(DeliveryPopupsTest, WhoHasTooFewCoinsSeesThePriceInRedAndIsToldWhatIsMissing) {
  // Looks through all texts on display, not just the popup's, so one unaffordable price anywhere
  // makes it true.
  const auto isPriceRed = [] {
    return std::ranges::any_of(FindAll<SpriteText>(), [](const Ref<SpriteText>& text) {
      return text->IsWorking() && !text->IsHidden() && text->Text().starts_with(PriceTag::TooMuch);
    });
  };
  player->tutorialStage = 100;
  player->extraData.Set("dailyRewardLastStage", 2);
  player->extraData.Set("dailyRewardLastTime", DateTime::Now().AddSeconds(-3 * 24 * 3600));
  Player::AmmunitionTokens() = 1;
  menu->CloseTimeGate();
  const struct {
    int price;
    std::function<void()> open, pay;
  } cases[] = {
      {4, [&] { menu->BringInTimeGate(WeaponTables::weapon_P90, false); },
       [&] { menu->UnlockTimeGateCoins(); }},
      {1, [&] { menu->CheckDailyRewards(); }, [&] { menu->FixDailyReward(); }},
  };
  for (const auto& [price, open, pay] : cases) {
    open();
    // Each popup is opened once and tried twice, poor first: at the price of 4, 3 coins are
    // refused and kept, then 4 are spent down to 0. The refusal must leave the popup usable for
    // the second try.
    for (const int coins : {price - 1, price}) {
      Player::CoinsOwned() = coins;
      Frames(60);
      EXPECT_EQ(isPriceRed(), coins < price) << price;
      pay();
      EXPECT_EQ(menu->IsGLPActive(), coins < price) << price;
      EXPECT_EQ(Player::CoinsOwned(), coins < price ? coins : 0) << price;
      menu->GenericLargePopupOkay();
    }
  }
}

TEST_F(DeliveryPopupsTest, WhatIsDueAnywayCostsNoCoins) {
  menu->BringInTimeGate(WeaponTables::weapon_P90, false);
  Time::calendar += 24 * 3600;
  // No frame passes after the calendar's jump, so this call itself has to notice that the delivery
  // is due.
  menu->UnlockTimeGateCoins();
  EXPECT_TRUE(WeaponTables::weapon_P90->itemPurchased);
  EXPECT_EQ(Player::CoinsOwned(), 10);
}

TEST_F(DeliveryPopupsTest, WhoWaitsSeesItArrive) {
  menu->CloseTimeGate();
  menu->BringInTimeGate(WeaponTables::weapon_P90, true);
  Frames(30);
  const auto queue = TimegateController::present;
  Time::calendar += queue->ReturnTimeRemaining(WeaponTables::weapon_P90);
  Frames(60);
  EXPECT_TRUE(WeaponTables::weapon_P90->itemPurchased);
  EXPECT_FALSE(menu->timegatePopup->object->IsActive());
}

TEST_F(DeliveryPopupsTest, WhatArrivesInAListLeavesTheOfferOfAnotherDeliveryOpen) {
  menu->BringInTimeGate(WeaponTables::weapon_P90, false);
  // Puts a countdown for the TMP on the popup that offers the P90. The popup must not take that
  // arrival for its own and close.
  TimerController::PutOn(menu->timegatePopup->object, {}, WeaponTables::weapon_TMP,
                         TimerController::Place::Weapon);
  Time::calendar += TimegateController::present->ReturnTimeRemaining(WeaponTables::weapon_TMP);
  Frames(60);
  EXPECT_TRUE(WeaponTables::weapon_TMP->itemPurchased);
  EXPECT_TRUE(menu->timegatePopup->object->IsActive());
}

TEST_F(DeliveryPopupsTest, WithoutItsCountdownADeliveryIsStillOnItsWay) {
  ASSERT_FALSE(FindAll<TimerController>().empty());
  menu->RemoveAllLocks();
  Frames();
  EXPECT_TRUE(FindAll<TimerController>().empty());
  EXPECT_TRUE(TimegateController::present->IsWaitingFor(WeaponTables::weapon_TMP));
}

TEST_F(DeliveryPopupsTest, NewsOfAnArrivalWaitsForThePlayerToBeBackInTheMenus) {
  const auto isTold = [&] {
    Frames(30);
    return menu->timegateUnlockPopup->object->IsActive();
  };
  menu->HandlePopUp(PanelType::SimpleUpgrade, false);  // the offer behind it, as after a purchase
  // Called just once: the news has to outlast each obstacle below until the menu is free to show
  // it.
  menu->BringInGateUnlock(WeaponTables::weapon_P90, WeaponTables::weapon_P90);
  EXPECT_FALSE(isTold()) << "another popup is up";
  menu->CloseTimeGate();
  menu->FadeOut();
  EXPECT_FALSE(isTold()) << "the player is on the way to a range";
  GameFlow::SetGameMode(GameMode::SimpleRange);
  menu->FadeIn();
  EXPECT_FALSE(isTold());
  GameFlow::SetGameMode(GameMode::Menu);
  EXPECT_TRUE(isTold());
}

TEST(TimerTest, TheTimeIsAsExactAsOneNeedsIt) {
  // The cases sit on the borders between formats: 7199 seconds are one short of two hours and
  // round down to one, 3600 still count as 60 minutes with seconds, and 3599 drop the seconds.
  const std::pair<int, std::string_view> cases[] = {{7200, "2:00 HRS"}, {7199, "1:00 HRS"}, {3600, "60:00"},
                                                    {3599, "59 MINS"},  {600, "10:00"},     {75, "1:15"}};
  for (const auto& [seconds, text] : cases) EXPECT_EQ(TimerController::TimeText(seconds), text);
}

}  // namespace
