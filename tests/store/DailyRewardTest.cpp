/*
 * Checks the daily reward from the offer to the payment. Days pass by moving the calendar,
 * IsOfferedAfter lets the menu look at the new date, and Collect claims what is offered and
 * returns the money it brought. Four rising sums are followed by a mystery drop, and then the row
 * begins anew. The other tests break that row with missed days, a clock set back, a closed popup,
 * a waiting offer or a failing interface.
 */
#include "store/DailyReward.h"

#include "catalogue/StoreTables.h"
#include "economy/OfferManager.h"
#include "support/MenuTest.h"

namespace {

class DailyRewardTest : public MenuTest {
 protected:
  DailyRewardTest() { player->tutorialStage = 100; }

  bool IsOfferedAfter(int days) {
    // Days may be 0, to ask again on the same day, or negative, to set the clock back.
    Time::calendar += days * 24 * 60 * 60;
    menu->CheckDailyRewards();
    Frames(60);
    return menu->IsDRPActive();
  }

  // What a tap brings. A second one brings nothing.
  int Collect() {
    const int before = Player::PrizeMoneyOwned();
    menu->ClaimDailyReward();
    menu->ClaimDailyReward();
    Frames(60);
    return Player::PrizeMoneyOwned() - before;
  }
};

TEST_F(DailyRewardTest, EveryDayInARowBringsMore) {
  for (const bool bringsCash : {true, false}) {  // the mystery drop, after which it begins anew
    // Settles what the fifth day brings: with 1 it is cash and no coins, with 0 coins and no cash.
    StoreTables::mysteryCashWeight = bringsCash ? 1 : 0;
    for (const int won : {250, 500, 1000, 2000}) {
      ASSERT_TRUE(IsOfferedAfter(1));
      EXPECT_EQ(Collect(), won);
      EXPECT_FALSE(IsOfferedAfter(0)) << "once a day";
    }
    ASSERT_TRUE(IsOfferedAfter(1));
    const int coins = Player::CoinsOwned();
    EXPECT_EQ(Collect() > 0, bringsCash);
    EXPECT_EQ(Player::CoinsOwned() > coins, !bringsCash);
    menu->CloseDialoguePopup();
  }
}

TEST_F(DailyRewardTest, ACoinForgivesAMissedDay) {
  Player::CoinsOwned() = 1;
  for (int day = 0; day < 3; ++day) {
    ASSERT_TRUE(IsOfferedAfter(1));
    Collect();
  }
  // Three days later means two were missed. The coin saves the row, so after 250, 500 and 1000 the
  // fourth sum of 2000 is due, and the second call neither pays nor brings anything.
  ASSERT_TRUE(IsOfferedAfter(3));
  const int before = Player::PrizeMoneyOwned();
  menu->FixDailyReward();
  menu->FixDailyReward();
  EXPECT_EQ(Player::PrizeMoneyOwned() - before, 2000);
  EXPECT_EQ(Player::CoinsOwned(), 0);
  ASSERT_TRUE(IsOfferedAfter(2));
  EXPECT_EQ(Collect(), 250) << "who doesn't pay begins anew";
}

TEST_F(DailyRewardTest, WhoSetsTheClockBackWaitsForTheDayAfterTheLastReward) {
  ASSERT_TRUE(IsOfferedAfter(1));
  Collect();
  // With the last reward on day 1, the clock now says day -1. Days 0 and 1 bring no offer, day 2
  // does, and the row goes on with 500.
  EXPECT_FALSE(IsOfferedAfter(-2));
  for (int day = 0; day < 2; ++day) EXPECT_FALSE(IsOfferedAfter(1));
  EXPECT_TRUE(IsOfferedAfter(1));
  EXPECT_EQ(Collect(), 500);
}

TEST_F(DailyRewardTest, WhoGoesBackIsOfferedItAgain) {
  ASSERT_TRUE(IsOfferedAfter(1));
  // Closing the popup doesn't use up the reward.
  PressBack();
  EXPECT_FALSE(menu->IsDRPActive());
  EXPECT_TRUE(IsOfferedAfter(0));
  EXPECT_TRUE(IsOfferedAfter(0)) << "while it is up";
  EXPECT_EQ(Collect(), 250);
  EXPECT_FALSE(menu->IsDRPActive());
}

TEST_F(DailyRewardTest, ItComesBeforeAnOfferThatHasWaitedLonger) {
  GameFlow::SetGameMode(GameMode::Menu);
  // Keeps the screen occupied, so that the weapon offer and then the reward have to queue behind
  // it. Once it closes the reward comes first, and the offer's dialogue follows after the claim.
  menu->ShowDialoguePopup({.text = "Time to claim today's bonus."});
  OfferManager::OfferWeapon(WeaponTables::weapon_P90);
  menu->PresentOffer();
  Frames(5);
  menu->CheckDailyRewards();
  menu->CloseDialoguePopup();
  ASSERT_TRUE(IsOfferedAfter(0));
  EXPECT_FALSE(menu->IsDialogueActive());
  Collect();
  EXPECT_TRUE(menu->IsDialogueActive());
}

TEST_F(DailyRewardTest, AnInterfaceThatFailsCostsNoReward) {
  ASSERT_TRUE(IsOfferedAfter(1));
  DestroyNow(menu->drpPopup->object);
  const int before = Player::PrizeMoneyOwned();
  EXPECT_THROW(menu->ClaimDailyReward(), MissingObject);
  // Money and stage have to be booked before the popup is touched, or the exception would cost the
  // player the reward.
  EXPECT_EQ(Player::PrizeMoneyOwned() - before, 250);
  EXPECT_EQ(player->extraData.Get<int>("dailyRewardLastStage"), 1);
}

}  // namespace
