/*
 * Checks the queue of bought items that are delivered after a wait, and the special offers that
 * must leave out what is already in that queue. An order is placed with AddGatedItem, ages as
 * Time::calendar is moved forward, and is handed over when RepeatStatus next looks at the queue.
 * An accessory is ordered for the weapon in use, so the tests choose a weapon before they order.
 * The later tests drive OfferManager through earnings and ladder progress and read the weapon it
 * puts on sale.
 */
#include "economy/TimegateController.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/Ladders.h"
#include "catalogue/UpgradeTables.h"
#include "economy/Equipping.h"
#include "economy/OfferManager.h"
#include "economy/Unlocking.h"
#include "engine/platform/Notifications.h"
#include "game/MenuInterface.h"
#include "screens/popups/Popups.h"
#include "support/GameTest.h"

namespace {

class DeliveryTest : public GameTest {
 protected:
  DeliveryTest() {
    StartGame();
    // AddGatedItem is told no weapon, so the one equipped here decides whom the accessories of
    // these tests are for.
    Equipping::EquipWeapon(WeaponTables::weapon_M9);
    queue = TimegateController::present;
  }

  // Accessories are owned weapon by weapon: each item keeps a status for every weapon ID, and a
  // positive one means owned.
  static bool OwnedFor(Row<Weapon> weapon, Row<StoreItem> item) {
    return item->itemPurchaseStatus[weapon->weaponID] > 0;
  }

  Ref<TimegateController> queue;
};

// The rate per unit of price rises in steps and holds for the whole price: 0.006 minutes up to
// 5000, 0.008 up to 10000, 0.012 up to 20000 and 0.018 beyond. So 5000 waits 30 minutes and 5001
// already 40. The price is rounded first: 2025 waits like 2000, which is 12 minutes, and 2075 like
// 2100, which is 12.6.
TEST_F(DeliveryTest, TheWaitGrowsWithThePrice) {
  const struct {
    int price;
    double minutes;
  } cases[] = {{2001, 12},  {2025, 12},   {2075, 12.6}, {2500, 15},   {5000, 30},  {5001, 40},
               {10000, 80}, {10001, 120}, {20000, 240}, {20001, 360}, {34000, 612}};
  for (const auto& [price, minutes] : cases) {
    AttachmentTables::attachment_Laser->priceOfItem = price;
    queue->AddGatedItem(AttachmentTables::attachment_Laser);
    EXPECT_NEAR(queue->ReturnTimeRemaining(AttachmentTables::attachment_Laser), minutes * 60, 0.01) << price;
    // Takes the order out again, so that the next price is tried on a new order for the same item.
    queue->RemovePendingItem(AttachmentTables::attachment_Laser, WeaponTables::weapon_M9->weaponID);
  }
  EXPECT_EQ(Notifications::Waiting().front().title, "Laser has arrived!");
}

TEST_F(DeliveryTest, OrderedWhileTheClockWasAheadItTakesNoLonger) {
  constexpr double Year = 365 * 24 * 3600;
  AttachmentTables::attachment_Laser->priceOfItem = 5000;
  Time::calendar += Year;
  queue->AddGatedItem(AttachmentTables::attachment_Laser);
  Time::calendar -= Year;
  // Lets the queue see that the clock has gone back. From here the item may take only the 30
  // minutes that a price of 5000 costs, not a year more.
  queue->RepeatStatus();
  Time::calendar += 30 * 60;
  queue->RepeatStatus();
  EXPECT_TRUE(OwnedFor(WeaponTables::weapon_M9, AttachmentTables::attachment_Laser));
}

// While the laser is on its way to the M9, unlocking it for that weapon has no effect, but the P90
// gets it at once.
TEST_F(DeliveryTest, ADeliveryHoldsBackOnlyItsOwnWeapon) {
  const auto laser = AttachmentTables::attachment_Laser;
  queue->AddGatedItem(laser);
  Unlocking::UnlockProductID(WeaponTables::weapon_M9->weaponID, laser->productID);
  Unlocking::UnlockProductID(WeaponTables::weapon_P90->weaponID, laser->productID);
  EXPECT_FALSE(OwnedFor(WeaponTables::weapon_M9, laser));
  EXPECT_TRUE(OwnedFor(WeaponTables::weapon_P90, laser));

  // Nor does it matter which weapon is in use.
  Equipping::EquipWeapon(WeaponTables::weapon_P90);
  Unlocking::UnlockProductID(WeaponTables::weapon_M9->weaponID, laser->productID);
  EXPECT_FALSE(OwnedFor(WeaponTables::weapon_M9, laser));
  // The laser is still in the queue, but for the M9, so with the P90 in use the answer is no.
  EXPECT_FALSE(queue->CheckUnlockAvailability(laser, 0));

  // Ordered with the P90 in use and asked about with the M9: unlike an accessory, a weapon is
  // found in the queue either way.
  queue->AddGatedItem(WeaponTables::weapon_TMP);
  Equipping::EquipWeapon(WeaponTables::weapon_M9);
  EXPECT_TRUE(queue->CheckUnlockAvailability(WeaponTables::weapon_TMP, 0)) << "a weapon belongs to no other";
}

TEST_F(DeliveryTest, ADeliveryArrivesInTheMenusAndStaysUntilItWasSeen) {
  const auto laser = AttachmentTables::attachment_Laser;
  queue->AddGatedItem(laser);
  Time::calendar += 3600;
  // The hour is over, but on the range the delivery is held back until the player returns to the
  // menus.
  GameFlow::SetGameMode(GameMode::SimpleRange);
  queue->RepeatStatus();
  EXPECT_FALSE(OwnedFor(WeaponTables::weapon_M9, laser));
  GameFlow::SetGameMode(GameMode::Menu);
  queue->RepeatStatus();
  EXPECT_TRUE(OwnedFor(WeaponTables::weapon_M9, laser));
  // A further look must not drop the entry, since nothing has shown it to the player yet.
  queue->RepeatStatus();
  ASSERT_TRUE(queue->CheckUnlockAvailability(laser, 0));

  queue->pendingUnlocks[queue->currentIndex]->hasUnlocked = 2;  // a list has shown it
  queue->RepeatStatus();
  EXPECT_FALSE(queue->CheckUnlockAvailability(laser, 0));
}

// Each item is asked about under all five categories and must answer to one only. The suppressor
// and stock categories match none of the four items, so they must stay empty throughout.
TEST_F(DeliveryTest, OnlyItsOwnCategoryShowsWhatHasCome) {
  using enum AttachmentType;
  const std::pair<Row<StoreItem>, AttachmentType> cases[] = {
      {AttachmentTables::attachment_AFG, notApplicable},
      {AttachmentTables::attachment_Holographic, Scope},
      {AttachmentTables::attachment_Drum556, Magazine},
      {UpgradeTables::upgradeAttachment_WARSAW_PSO1, notApplicable}};
  for (const auto& [item, category] : cases) {
    queue->AddGatedItem(item);
    Time::calendar += 24 * 3600;
    queue->RepeatStatus();
    for (const AttachmentType each : {notApplicable, Scope, Suppressor, Stock, Magazine}) {
      EXPECT_EQ(queue->CheckForUnviewedItem(item->typeOfItem, each), each == category) << item->nameOfItem;
    }
    // Without this, an arrival left over from one item could answer for the next.
    queue->ClearTimeGateItems();
  }
}

// The same item is ordered for the P90 and a minute later for the M9, so the two notices differ in
// when they are due. The M9 is still in use when the unlock is forced, so its notice goes and the
// earlier one, for the P90, has to remain.
TEST_F(DeliveryTest, WhatComesAtOnceForOneWeaponStaysAnnouncedForTheOther) {
  for (const Row<Weapon> weapon : {WeaponTables::weapon_P90, WeaponTables::weapon_M9}) {
    Equipping::EquipWeapon(weapon);
    queue->AddGatedItem(AttachmentTables::attachment_Laser);
    Time::calendar += 60;
  }
  const double due = Notifications::Waiting().front().due;
  queue->ForceProductUnlock(AttachmentTables::attachment_Laser);
  ASSERT_EQ(Notifications::Waiting().size(), 1);
  EXPECT_EQ(Notifications::Waiting().front().due, due);
}

TEST_F(DeliveryTest, WhatNobodyKnowsHoldsUpNoDelivery) {
  const auto laser = AttachmentTables::attachment_Laser;
  queue->AddGatedItem(laser);
  for (const auto& [product, weapon] : {std::pair(-5, 0), std::pair(laser->productID, 9999)}) {
    queue->pendingUnlocks.Append(Shared<GatedPurchase>::Make(GatedPurchase{product, {}, weapon}));
  }
  // Puts the two unknown entries ahead of the laser, so that the queue has to get past them to
  // deliver it. Saving and loading then shows that they do no harm in a stored list either.
  std::ranges::reverse(queue->pendingUnlocks);
  queue->SaveTimegateInformation();
  queue->InitialiseSavedArray();
  Time::calendar += 3600;
  queue->RepeatStatus();
  EXPECT_TRUE(OwnedFor(WeaponTables::weapon_M9, laser));
}

TEST_F(DeliveryTest, ArrivalsAreLookedForEveryHalfMinuteUntilCancelled) {
  const auto laser = AttachmentTables::attachment_Laser, stock = AttachmentTables::attachment_PistolStock;
  // Runs frames for the given number of seconds. The orders age by Time::calendar, which the test
  // moves itself, while the check for arrivals needs frames to run.
  const auto pass = [](int seconds) { Frames(seconds * 16, 1.0 / 16); };
  queue->AddGatedItem(laser);
  Time::calendar += 3600;
  pass(31);
  EXPECT_FALSE(OwnedFor(WeaponTables::weapon_M9, laser)) << "the log-in looks only once";
  queue->StartCheck();
  pass(1);
  EXPECT_TRUE(OwnedFor(WeaponTables::weapon_M9, laser));

  queue->AddGatedItem(stock);
  Time::calendar += 3 * 3600;
  // The check that brought the laser ran within the second before, so after 28 more the next is
  // not yet due; two further seconds take it past the half minute.
  pass(28);
  EXPECT_FALSE(OwnedFor(WeaponTables::weapon_M9, stock));
  pass(2);
  EXPECT_TRUE(OwnedFor(WeaponTables::weapon_M9, stock));

  queue->CancelCheck();
  queue->AddGatedItem(WeaponTables::weapon_P90);
  Time::calendar += 24 * 3600;
  pass(31);
  EXPECT_FALSE(WeaponTables::weapon_P90->itemPurchased);
}

TEST_F(DeliveryTest, OneArrivalIsAnnouncedAfterTheOther) {
  const auto menu = MenuInterface::selfReference;
  ASSERT_TRUE(FramesUntil([] { return Popups::popUpActive; }));
  menu->UsernameBack();
  Frames(30);
  // Stands for a popup that is still queued. It holds back only the announcement: the laser is
  // owned at once, and its popup appears after the flag is cleared.
  menu->hasQued = true;  // that of an earlier check
  queue->AddGatedItem(AttachmentTables::attachment_Laser);
  Time::calendar += 3600;
  queue->RepeatStatus();
  Frames(3);
  EXPECT_TRUE(OwnedFor(WeaponTables::weapon_M9, AttachmentTables::attachment_Laser));
  EXPECT_FALSE(menu->timegateUnlockPopup->object->IsActive());
  menu->hasQued = false;
  Frames(5);
  EXPECT_TRUE(menu->timegateUnlockPopup->object->IsActive());
  EXPECT_EQ(menu->arrivedItem->Text(), "Laser");
  EXPECT_EQ(menu->arrivedFor->Text(), "UNLOCKED FOR: M9");
}

TEST_F(DeliveryTest, OnlyWhatThePlayerCanStillGetIsOffered) {
  const auto offered = [](Row<Weapon> weapon, OfferItem items) {
    const auto ids = OfferManager::GetIDArray(items);
    return std::ranges::find(ids, weapon->weaponID) != ids.end();
  };
  EXPECT_TRUE(offered(WeaponTables::weapon_P90, OfferItem::Standard) &&
              offered(WeaponTables::weapon_P90, OfferItem::All));
  EXPECT_FALSE(offered(WeaponTables::weapon_P90, OfferItem::Unique));
  EXPECT_TRUE(offered(WeaponTables::weapon_AWSM_Flame, OfferItem::Unique));
  EXPECT_FALSE(offered(WeaponTables::weapon_AWSM_Flame, OfferItem::Standard));

  // Each weapon gets its own reason to be left out: the TMP is owned, the M870 is on sale, the
  // AWSM is restricted and the P90 is on its way.
  WeaponTables::weapon_TMP->itemPurchased = true;
  WeaponTables::weapon_M870->onSale = true;
  WeaponTables::RESTRICTEDWEAPONS = {WeaponTables::weapon_AWSM};
  queue->AddGatedItem(WeaponTables::weapon_P90);
  for (const auto& weapon : {WeaponTables::weapon_TMP, WeaponTables::weapon_M870, WeaponTables::weapon_AWSM,
                             WeaponTables::weapon_P90, WeaponTables::weapon_M1911}) {
    EXPECT_FALSE(offered(weapon, OfferItem::All)) << weapon->nameOfItem;
  }
}

// At 3499 nothing is offered yet. At 9000 two offers are due, and each Validate brings one of
// them, so the third try at the same sum finds none left.
TEST_F(DeliveryTest, EarningsBringEachOfferOnce) {
  const std::pair<int, bool> events[] = {{3499, false}, {9000, true}, {9000, true}, {9000, false}};
  for (const auto& [earned, isOffered] : events) {
    OfferManager::EndOffer();
    Player::Instance()->prizeMoneyEarned = earned;
    OfferManager::Validate();
    EXPECT_EQ(bool(OfferManager::SALEWEAPON), isOffered) << earned;
  }
}

TEST_F(DeliveryTest, EachKindOfLadderHasItsOffers) {
  using L = Ladders;
  const struct {
    Row<Ladder> ladder;
    int progress, earned;
    const char* offered;
  } events[] = {
      {L::ladder_Default_Assault, 18, 0, "standard"},    {L::ladder_Default_Assault, 17, 0, ""},
      {L::ladder_Default_Assault, 17, 3500, "standard"}, {L::ladder_Default_Competition_1, 4, 0, "unique"},
      {L::ladder_Default_Competition_1, 3, 3500, ""},    {L::ladder_Default_Daily, 3, 3500, ""},
      {L::ladder_Default_Practice, 0, 3500, ""}};
  for (const auto& [ladder, progress, earned, offered] : events) {
    OfferManager::EndOffer();
    GameFlow::SelectLadder(ladder);
    // A ladder with a negative number has no place in the progress table, so nothing may be
    // written for it.
    if (ladder->ladderNumber >= 0)
      Player::LadderProgress()[ladder->ladderPack][ladder->ladderNumber] = progress;
    Player::Instance()->prizeMoneyEarned = earned;
    // Earnings needed only Validate in the test above; progress in a ladder is confirmed first.
    OfferManager::ConfirmProgress(true);
    OfferManager::Validate();
    const auto weapon = OfferManager::SALEWEAPON;
    EXPECT_STREQ(!weapon               ? ""
                 : weapon->isAlternate ? "unique"
                                       : "standard",
                 offered)
        << ladder->ladderName << " " << progress;
  }
}

TEST_F(DeliveryTest, WhatIsPaidForIsNotOfferedOnceMore) {
  constexpr int Pack = 1, Pistols = 2;
  GameFlow::SelectLadder(Ladders::LADDERS[Pack][Pistols]);
  Player::LadderProgress()[Pack][Pistols] = 16;
  // The order matters: the first pass shows that this progress does offer the MP5A3. The second
  // orders it without ending the offer, so Validate must not leave it on sale, although it is not
  // delivered yet.
  for (const bool isPaid : {false, true}) {
    if (isPaid) queue->AddGatedItem(WeaponTables::weapon_MP5A3);
    OfferManager::ConfirmProgress(true);
    OfferManager::Validate();
    EXPECT_EQ(OfferManager::SALEWEAPON == WeaponTables::weapon_MP5A3, !isPaid);
  }
}

}  // namespace
