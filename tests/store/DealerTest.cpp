/*
 * Plays through the dealer's shop as a player would, with taps, swipes and pinches, and checks
 * what is shown, paid, owned and equipped. Begin prepares the player and Enter opens the shop and
 * waits until its cases are there. Offers, gifts and packs are set up before entering, since they
 * decide which cases the shop shows. Frames run after most steps because the view turns over time,
 * and the shop refuses to sell during a turn. Some tests call the screens directly, to reach what
 * no button offers at that moment.
 */
#include "store/dealer/DealerManager.h"

#include "economy/OfferManager.h"
#include "economy/Purchases.h"
#include "economy/TimegateController.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Screen.h"
#include "engine/resources/Resources.h"
#include "events/MapLaunch.h"
#include "events/WeaponOffers.h"
#include "menu/Ribbons.h"
#include "screens/popups/LargePopup.h"
#include "state/ActiveEquipment.h"
#include "store/DealerOffer.h"
#include "store/DealerScreen.h"
#include "store/DeliveryPopups.h"
#include "store/dealer/DealerCashHandler.h"
#include "support/GameTest.h"
#include "support/Given.h"

namespace {

// A player behind the tutorial, who owns an M9.
class DealerTest : public GameTest {
 protected:
  // Empty while the shop is closed, so the tests also use it to ask whether the shop is open.
  static Ref<DealerManager> Shop() { return Menu<DealerScreen>()->dealerManager; }
  static std::string Focused() { return Shop()->CaseInFocus()->weapon->shortNameOfItem; }

  static void Begin() {
    StartBehindTutorial();
    // Without this the shop would treat the player as one who still has to choose a first weapon,
    // as the last test shows.
    Player::Instance()->firstWeaponRecieved = true;
  }
  static void Enter() {
    Menu<DealerScreen>()->LaunchDealer();
    // The shop takes some frames to appear, and its cases may come later still, so both are
    // awaited.
    ASSERT_TRUE(FramesUntil([] { return Shop() && Shop()->CaseCount() > 0; }));
    Frames(150);  // the first case opens
  }
  // Across the case in focus.
  static void Swipe(float pixels) {
    // The drag is centred on this point. A negative length moves the finger to the left, which
    // brings the next case.
    const Vector2 middle(static_cast<float>(Screen::width) / 2, static_cast<float>(Screen::height) * 0.55f);
    Finger finger;
    finger.Drag(middle - Vector2(pixels / 2, 0), middle + Vector2(pixels / 2, 0), 20);
    while (finger.IsBusy()) Frames();
    Frames(150);
  }
};

TEST_F(DealerTest, APlayerSwipesToAWeaponBuysItAndStillHasItInTheNextRun) {
  // This is the first run. StartGame below begins the next one, which has to find the weapon
  // bought and taken along here.
  Program([] {
    StartBehindTutorial();
    Player::CoinsOwned() = 50;
    Tap("LandingPanel/BtnStandNxt/Button_Next");
    Frames(60);
    Tap("BtnStandSta/Button_Stats");
    ASSERT_TRUE(FramesUntil([] { return Shop() && Shop()->CaseCount() > 0; }));
    Frames(150);
    ASSERT_EQ(Focused(), "M9");
    EXPECT_TRUE(Shop()->CaseInFocus()->isOpen);
    Swipe(-200);
    EXPECT_EQ(Focused(), "M9") << "too short";
    Swipe(-300);
    ASSERT_EQ(Focused(), "G17");

    Tap("DEALER_BuyCoin/Button_BuyWithCoins");
    Finger finger;
    // The second tap must not pay again, as the coins below are reduced by one price.
    for (int i = 0; i < 2; ++i) finger.Tap("DealerPurchaseConfirmation/ScreenBottomAlign/DPC_PurchBtnB");
    Frames(120);
    EXPECT_EQ(Player::CoinsOwned(), 50 - WeaponTables::weapon_G17->coinPriceOfItem);
    Tap("BtnStandBuy/DEALER_PURCH_BTN");
    Frames(120);
    EXPECT_EQ(Screen(), "MenuUI");
    EXPECT_FALSE(Shop());
  });
  StartGame();
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_G17);
}

TEST_F(DealerTest, ADoubleTapOrAPinchBringsTheWeaponCloseAndADragTiltsTheView) {
  Begin();
  Enter();
  const Vector2 middle(static_cast<float>(Screen::width) / 2, static_cast<float>(Screen::height) * 0.45f);
  const auto wait = [](const Finger& finger) {
    while (finger.IsBusy()) Frames();
    Frames(30);
  };
  Finger first(0), second(1);
  // Two quick taps on a button are no double tap on the weapon.
  for (int i = 0; i < 2; ++i) first.Tap("BtnStandStats/Button_Stats");
  wait(first);
  EXPECT_FALSE(Shop()->isFullscreen) << "a button was meant";
  // Keeps these taps apart from the next two, so that they don't count together.
  Frames(60);
  for (int i = 0; i < 2; ++i) first.Tap(middle);
  wait(first);
  ASSERT_TRUE(Shop()->isFullscreen);
  // Dragging up by 150 pixels has to raise the camera above this height.
  const float height = Shop()->dealerCamera->object->Position().y;
  first.Drag(middle, middle + Vector2(0, 150));
  wait(first);
  const float tilted = Shop()->dealerCamera->object->Position().y;
  EXPECT_GT(tilted, height);
  // A finger that is down but doesn't move must leave the camera exactly where it is.
  first.Press(middle);
  Frames(20);
  EXPECT_EQ(Shop()->dealerCamera->object->Position().y, tilted) << "the finger rests";
  first.Lift();
  wait(first);

  // Each finger starts 100 pixels from the middle and ends 25 from it, so their distance shrinks
  // from 200 to 50, which ends the close-up.
  const Vector2 apart(100, 0);
  first.Drag(middle - apart, middle - apart / 4.0f);
  second.Drag(middle + apart, middle + apart / 4.0f);
  wait(first);
  EXPECT_FALSE(Shop()->isFullscreen);

  Frames(60);
  // One finger rests on a button while another swipes. That has to count as a swipe to the next
  // case and not as a pinch.
  second.Press(Finger::PixelOf("BtnStandStats/Button_Stats"));
  Frames(2);
  Swipe(-300);
  EXPECT_FALSE(Shop()->isFullscreen) << "a thumb on a button pinches nothing";
  EXPECT_EQ(Focused(), "G17");
  second.Lift();
  Frames(2);
}

TEST_F(DealerTest, TheCloseUpEndsWithItsButtonAndWeaponsCanBeBoughtInIt) {
  Begin();
  // Exactly the price, so that nothing is left after the purchase.
  Player::PrizeMoneyOwned() = WeaponTables::weapon_G17->priceOfItem;
  Enter();
  Tap("DealerUI/View");
  ASSERT_TRUE(Shop()->isFullscreen);
  // The arrows go on working in the close-up, and so does buying.
  Tap("BtnStatArrowRight/Button_ArrowRight");
  Frames(60);
  ASSERT_EQ(Focused(), "G17");
  Tap("DEALER_BuyCash/Button_BuyWithCash");
  Tap("DealerPurchaseConfirmation/ScreenBottomAlign/DPC_PurchBtnA");
  EXPECT_EQ(Player::PrizeMoneyOwned(), 0);
  Tap("TimeGatePopup/Wait");
  // The button that opens the close-up also ends it.
  Tap("DealerUI/View");
  EXPECT_FALSE(Shop()->isFullscreen);
  Tap("DealerUI/View");
  // Going back in the close-up ends just that and stays in the shop.
  PressBack();
  EXPECT_FALSE(Shop()->isFullscreen);
  EXPECT_EQ(Screen(), "DealerUI");
  // Leaves the shop from within the close-up. On the next visit the button has to offer the view
  // again, with no trace of the earlier state.
  Tap("DealerUI/View");
  Tap("BackBtn/TB_BackButton");
  ASSERT_TRUE(FramesUntil([] { return !Shop(); }));
  Enter();
  EXPECT_EQ(Menu<DealerScreen>()->dealerViewButton->Text(), "VIEW");
}

// What the player sees of an offer.
std::string Price(std::string_view name) { return Find(name)->Get<SpriteText>()->Text(); }

TEST_F(DealerTest, OnlyWhoHasTheMoneyCanPay) {
  Begin();
  Enter();
  Swipe(-300);
  const int price = WeaponTables::weapon_G17->priceOfItem;
  // One coin of cash too little brings the large popup, the exact price the confirmation.
  for (const int money : {price - 1, price}) {
    Player::PrizeMoneyOwned() = money;
    Tap("DEALER_BuyCash/Button_BuyWithCash");
    Frames(30);
    EXPECT_EQ(bool(Find("DealerPurchaseConfirmation")), money == price);
    EXPECT_EQ(Menu<LargePopup>()->IsGLPActive(), money < price);
    // Closes whichever of the two came up, before the next sum is tried.
    PressBack();
    Frames(60);
  }
}

TEST_F(DealerTest, AWeaponForCashComesByPlaneAndIsPaidOnce) {
  Begin();
  Player::PrizeMoneyOwned() = 40'000;
  Player::CoinsOwned() = 10;
  Enter();
  Tap("BtnStatArrowRight/Button_ArrowRight");
  Frames(60);
  Tap("DEALER_BuyCash/Button_BuyWithCash");
  // Confirms twice with no frame in between. Only one price of 15,000 may be taken, which leaves
  // 25,000 of 40,000.
  for (int i = 0; i < 2; ++i) Menu<DealerOffer>()->DealerPurchaseCash();
  Frames(60);
  EXPECT_EQ(Player::PrizeMoneyOwned(), 25'000);
  // Whoever waits has paid but doesn't own the weapon yet.
  Tap("TimeGatePopup/Wait");
  EXPECT_FALSE(WeaponTables::weapon_G17->itemPurchased);
  // Opens the choice once more, and "Now" delivers at once.
  Tap("DEALER_BottomPanel/DEALER_DELIVER_BTN");
  Tap("TimeGatePopup/Now");
  EXPECT_TRUE(WeaponTables::weapon_G17->itemPurchased);
  EXPECT_EQ(Menu<DealerOffer>()->dealerPurchBtn->Text(), "EQUIP AND GO!");
}

TEST_F(DealerTest, WhatArrivesWhileThePlayerLooksAtItCanBeTakenAlong) {
  Begin();
  Player::PrizeMoneyOwned() = 40'000;
  Enter();
  Tap("BtnStatArrowRight/Button_ArrowRight");
  Frames(60);
  Tap("DEALER_BuyCash/Button_BuyWithCash");
  Menu<DealerOffer>()->DealerPurchaseCash();
  Frames(60);
  Tap("TimeGatePopup/Wait");
  // A day passes, and the controller is asked by hand to notice that the delivery is due.
  Time::calendar += 24 * 3600;
  TimegateController::present->RepeatStatus();
  Frames(60);
  Tap("TimeGateTimeUpConfirmation/Okay");
  // The button for taking the weapon along appears without the player leaving the case.
  EXPECT_FALSE(Menu<DealerOffer>()->dealerPurchBtn->IsHidden());
}

TEST_F(DealerTest, ADeliveryIsCelebratedWhateverCaseIsInFocus) {
  Begin();
  Player::PrizeMoneyOwned() = 40'000;
  Enter();
  // Bought without the shop's buttons while the M9 is in focus, so the celebration can't depend on
  // the case being looked at.
  Purchases::Begin(WeaponTables::weapon_G17, CurrencyType::PrizeMoney);
  Purchases::RegisterPurchase(WeaponTables::weapon_G17);
  Frames(30);
  // Refreshing the list alone brings no coins. They appear when the call says that something has
  // come.
  for (const bool hasCome : {false, true}) {
    Menu<DeliveryPopups>()->UpdateTimeGateList(hasCome);
    EXPECT_EQ(bool(FindFirst<DealerCashHandler>()), hasCome);
  }
}

TEST_F(DealerTest, NothingIsBoughtOrTakenAlongWhileTheViewTurns) {
  Begin();
  Player::PrizeMoneyOwned() = 1'000'000;
  Enter();
  Swipe(-300);
  // Makes sure that there is something to buy here, so that the refusal below is due to the turn.
  ASSERT_TRUE(Find("DEALER_BuyCash"));
  Shop()->NextCase();
  // Two frames are far too few for the turn to end.
  Frames(2);
  Menu<DealerOffer>()->DealerPurchaseCashButton();
  EXPECT_FALSE(Find("DealerPurchaseConfirmation"));
  // As the weapon is owned now, nothing but the turn keeps it from being taken along.
  Shop()->CaseInFocus()->weapon->itemPurchased = true;
  Menu<DealerOffer>()->DealerEquip();
  Frames(60);
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M9);
}

TEST_F(DealerTest, TheListMarksTheWeaponInFocusHoweverThePlayerCameToIt) {
  Begin();
  Enter();
  const auto screen = Menu<DealerScreen>();
  // Reports the card as changed, as a tap on it would, and waits for the view to arrive.
  const auto choose = [](const Ref<Control>& card) {
    card->changed.Call(card);
    Frames(150);
  };
  // Joins the names of all marked cards, so that no mark or a second one fails the comparison as
  // well.
  const auto marked = [&] {
    std::string names;
    for (const auto& card : screen->dealerWeapons->Rows()) {
      if (card->object->Find("Selected_Overlay")->IsSwitchedOn())
        names += card->data.As<Row<Weapon>>()->shortNameOfItem;
    }
    return names;
  };
  choose(screen->dealerCategories->Row(0));
  choose(screen->dealerWeapons->Row(2));
  const std::string tapped = Focused();
  EXPECT_EQ(marked(), tapped);
  Shop()->NextCase();
  Frames(60);
  const std::string next = Focused();
  ASSERT_NE(next, tapped);
  EXPECT_EQ(marked(), next);
  // Rebuilds the list, whose new cards need the mark again, while the focus has to stay where it
  // was.
  Menu<DeliveryPopups>()->UpdateTimeGateList(false);
  Frames(60);
  EXPECT_EQ(marked() + " " + Focused(), next + " " + next) << "in a new list";
}

TEST_F(DealerTest, AnOfferLeadsToTheShopOrIsForgotten) {
  Begin();
  for (const bool isTaken : {false, true}) {
    OfferManager::OfferWeapon(WeaponTables::weapon_P90);
    Menu<WeaponOffers>()->LaunchWeaponOffer();
    Frames(60);
    // The left button declines and the right one accepts.
    Tap(fmt::format("DialoguePopup/ScreenBottomAlign/DPW_2BTN_{}", isTaken ? "Right" : "Left"));
    // Declining must not open the shop, so the wait has a limit.
    EXPECT_EQ(FramesUntil([] { return bool(Shop()); }, 5), isTaken);
    EXPECT_EQ(bool(OfferManager::SALEWEAPON), isTaken);
  }
}

TEST_F(DealerTest, AnOfferIsShownAloneAndCostsHalf) {
  Begin();
  Enter();
  const auto kinds = Menu<DealerScreen>()->dealerCategories;
  // An ordinary visit that opens a kind of weapon shows the way back to the kinds. That gives
  // meaning to its absence during the offer.
  kinds->Row(0)->changed.Call(kinds->Row(0));
  Frames(60);
  ASSERT_TRUE(Find("DUIDEALER_Back"));
  Tap("BackBtn/TB_BackButton");
  ASSERT_TRUE(FramesUntil([] { return !Shop(); }));
  Player::CoinsOwned() = 100;
  Player::PrizeMoneyOwned() = 29'000;
  OfferManager::OfferWeapon(WeaponTables::weapon_P90);
  // A pack is waiting as well. The offer goes first and must leave the pack untouched.
  Given(MapLaunch::PACKWEAPONS) = WeaponTables::WEAPONS_ALLIED;
  Enter();
  // The one case is that of the offer, not one of the pack.
  EXPECT_EQ(Shop()->CaseCount(), 1);
  EXPECT_FALSE(Find("DUIDEALER_Back")) << "there are no kinds";
  EXPECT_TRUE(MapLaunch::PACKWEAPONS) << "for the next visit";
  EXPECT_EQ(Price("DEALER_BuyCash/DEALER_MoneyCost"), "29000");
  EXPECT_EQ(Price("DEALER_BuyCoin/DEALER_CoinsCost"), "22 COINS");
  const auto stamp = Menu<DealerOffer>()->dealerSaleStamp;
  EXPECT_FALSE(stamp->IsHidden());
  Tap("DEALER_BuyCoin/Button_BuyWithCoins");
  Tap("DealerPurchaseConfirmation/ScreenBottomAlign/DPC_PurchBtnB");
  EXPECT_TRUE(stamp->IsHidden()) << "it is paid";
  // The reduced price of 22 is what is taken from the 100 coins, not just what the label says.
  EXPECT_EQ(Player::CoinsOwned(), 78);
  EXPECT_TRUE(WeaponTables::weapon_P90->itemPurchased);
  // A paid offer is over, so the next visit doesn't show it again.
  EXPECT_FALSE(OfferManager::SALEWEAPON);
}

TEST_F(DealerTest, AfterALongWayWeaponsAreSeenWholeAndCoinsStillFlyToTheCounter) {
  Begin();
  Enter();
  ASSERT_EQ(Focused(), "M9");
  // Runs over several frames and passes many cases, unlike a step to the neighbour.
  Shop()->Start(Shop()->GoToWeapon(WeaponTables::weapon_AWSM));
  Frames(60);
  ASSERT_EQ(Focused(), "AWSM");
  // The width of the view has to fit the weapon it arrived at, not one it passed on the way.
  EXPECT_EQ(Shop()->dealerCamera->fieldOfView, Shop()->GetNewFOV());
  Menu<DeliveryPopups>()->UpdateTimeGateList(true);
  const auto coins = FindFirst<DealerCashHandler>()->object;
  // The coins have to face the way the camera has turned, or they would fly somewhere the player
  // isn't looking.
  EXPECT_NEAR(AngleBetween(coins->Rotation(), Shop()->cameraPivot->Rotation()), 0, 1);
}

TEST_F(DealerTest, OnlyTheFirstAlliedWeaponsBearTheirSign) {
  Begin();
  Given(MapLaunch::PACKWEAPONS) = {WeaponTables::weapon_M249, WeaponTables::weapon_M1897};
  Enter();
  // The signs in the order of the cases: the M249 bears the first and the M1897 the second. The
  // logo on the screen goes with the M1897 alone.
  for (const char* const sign : {"00_Free", "02_Allied"}) {
    EXPECT_EQ(Menu<DealerScreen>()->dealerAlliedLogo->IsActive(), Focused() == "M1897");
    for (const auto& part : Shop()->CaseInFocus()->node->AllBelow()) {
      // The sign is one of many parts below the case and is recognised by the name of its copy.
      if (part->Name() != "Case_PackLogo(Clone)") continue;
      EXPECT_EQ(part->GetBelow<MeshRenderer>()->SharedMaterial(),
                Resources::Load<Material>(std::string("StoreScene/PackLogo_") + sign));
    }
    Shop()->NextCase();
    Frames(60);
  }
}

TEST_F(DealerTest, WhatHasNoPriceIsNotForSale) {
  Begin();
  Given(MapLaunch::PACKWEAPONS) = {WeaponTables::weapon_M249, WeaponTables::weapon_M1911};
  Enter();
  EXPECT_FALSE(Find("DEALER_NotForSale"));
  Shop()->NextCase();
  // Half a second in short frames of 1/240. The turn must depend on the time passed and end at the
  // case's angle whatever the frame rate.
  Frames(120, 1.0 / 240);
  EXPECT_NEAR(
      AngleBetween(Shop()->cameraPivot->LocalRotation(), FromAngles({0, Shop()->CaseInFocus()->angle, 0})), 0,
      0.1f)
      << "however many frames the turn takes";
  ASSERT_EQ(Focused(), "M1911");
  EXPECT_FALSE(Find("DEALER_BuyCoin") || Find("DEALER_BuyCash"));
  EXPECT_TRUE(Find("DEALER_NotForSale"));
  // There is no button to tap, so the purchase is called directly and has to refuse by itself.
  Menu<DealerOffer>()->DealerPurchaseCoins();
  EXPECT_FALSE(WeaponTables::weapon_M1911->itemPurchased);
}

TEST_F(DealerTest, AGiftIsCollectedOnceAndTakenAlong) {
  Begin();
  DealerOffer::OfferGift(WeaponTables::weapon_M1911);
  Menu<DealerOffer>()->DealerGiftWeapon();
  // A gift is shown alone, like an offer.
  ASSERT_TRUE(FramesUntil([] { return Shop() && Shop()->CaseCount() == 1; }));
  Frames(120);
  Tap("DEALER_BuyGift/Button_BuyGift");
  EXPECT_TRUE(WeaponTables::weapon_M1911->itemPurchased);
  // The player's data keeps a note of the gift besides the weapon itself.
  EXPECT_TRUE(Player::Instance()->extraData.Has("M1911Received"));
  // Closing the message leads straight to the menu with the gift in hand.
  Tap("DialoguePopup/ScreenBottomAlign/DPW_1BTN_Main");
  Frames(60);
  EXPECT_EQ(Screen(), "MenuUI");
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M1911);
}

TEST_F(DealerTest, TheFirstWeaponIsHandedOverAtOnce) {
  Begin();
  // Takes back what Begin set up: no weapon received, owned or in hand.
  Player::Instance()->firstWeaponRecieved = false;
  WeaponTables::weapon_M9->itemPurchased = false;
  ActiveEquipment::TakeWeapon(nullptr);
  // Enough for the G17 at 15,000, with 500 left over.
  Player::PrizeMoneyOwned() = 15'500;
  Enter();
  ASSERT_EQ(Shop()->CaseCount(), 2);
  EXPECT_FALSE(Menu<DealerOffer>()->dealerPlane->IsActive());
  // Until the first weapon is chosen the store's tab brings a popup instead of its window.
  Tap("TabBar/TB_StoreButton");
  EXPECT_FALSE(Menu<Ribbons>()->storeWindow) << "he may spend too much there";
  Tap("GenericPopup/GP-Button-Okay");
  Tap("BtnStatArrowRight/Button_ArrowRight");
  Frames(60);
  // The first weapon can be had for cash alone.
  EXPECT_FALSE(Find("DEALER_BuyCoin"));
  Tap("DEALER_BuyCash/Button_BuyWithCash");
  Tap("DealerPurchaseConfirmation/ScreenBottomAlign/DPC_PurchBtnA");
  EXPECT_EQ(Player::PrizeMoneyOwned(), 500);
  EXPECT_TRUE(Player::Instance()->firstWeaponRecieved);
  // The weapon is in hand without a wait for delivery or a tap to take it along.
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_G17);
}

}  // namespace
