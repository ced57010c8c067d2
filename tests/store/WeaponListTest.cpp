/*
 * Tests the scrolling list of weapons, in which the player equips what he owns, unfolds what is
 * for sale, buys it and sees deliveries arrive. The list is instantiated from its prefab only when
 * a test calls Open, so ownership, sales and deliveries that it should show are set up before
 * that. Tests then choose rows through ItemChosen and read back the rows' texts and overlays. A
 * first choice selects a weapon, and a second one uses it.
 */
#include "engine/resources/Resources.h"
#include "profile/RangeResult.h"
#include "screens/RunStatistics.h"
#include "state/ActiveEquipment.h"
#include "store/ScrollListController.h"
#include "support/MenuTest.h"

namespace {

class WeaponListTest : public MenuTest {
 protected:
  WeaponListTest() {
    ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
    for (const auto& weapon :
         {WeaponTables::weapon_M9, WeaponTables::weapon_M1911, WeaponTables::weapon_AK47})
      weapon->itemPurchased = true;
  }

  void Open() {
    list = Instantiate(Resources::LoadTemplate("UI-Prefabs/GunScrollPrefab"))->Get<ScrollListController>();
    Frames(10);
  }
  std::vector<std::string> Texts() const {
    std::vector<std::string> texts;
    for (const Ref<Control>& row : list->scrollList->Rows()) texts.push_back(row->Text());
    return texts;
  }
  // Taps the row until it is both selected and used.
  void Use(int row) {
    list->ItemChosen(list->scrollList->Row(row));
    // The row is looked up again because the first choice may have rebuilt the list. A row that
    // acts at once without being selected, like BUY GUNS, must not be chosen twice, or the list
    // would fold up again.
    if (list->selectedItem == list->scrollList->Row(row)) list->ItemChosen(list->selectedItem);
    Frames(5);
  }
  bool IsShown(int row, std::string_view part) const {
    return list->scrollList->Row(row)->object->Find(part)->IsActive();
  }

  Ref<ScrollListController> list;
};

TEST_F(WeaponListTest, BeginsWithTheWeaponInUseAndGoesByPack) {
  menu->tutorialHandler->tutorialEventIndex = -1;  // before the end of the tutorials nothing is for sale
  Open();
  EXPECT_EQ(Texts(), (std::vector{WeaponTables::weapon_M9->nameOfItem, WeaponTables::weapon_M1911->nameOfItem,
                                  WeaponTables::weapon_AK47->nameOfItem}));
  EXPECT_EQ(list->selectedItem, list->scrollList->Row(0));
  const auto invitation = [this](int row) {
    return list->scrollList->Row(row)->object->Find("Selected_Overlay/EquipText")->Get<SpriteText>()->Text();
  };
  EXPECT_EQ(invitation(0), "") << "it is in hand";
  EXPECT_FALSE(IsShown(1, "Selected_Overlay") || IsShown(1, "Purchase_Overlay"));
  // A single choice only selects, so the row now invites a second one.
  list->ItemChosen(list->scrollList->Row(1));
  EXPECT_EQ(invitation(1), "TAP TO EQUIP");
}

TEST_F(WeaponListTest, ShowsWhatIsForSaleOnDemand) {
  WeaponTables::weapon_TMP->onSale = true;
  Open();
  ASSERT_EQ(Texts().front(), "BUY GUNS");
  // The weapon in hand is still selected, one row lower because BUY GUNS takes the first.
  EXPECT_EQ(list->selectedItem, list->scrollList->Row(1));
  Use(0);
  const auto shown = Texts();
  EXPECT_EQ(shown[0], "HIDE GUNS");
  EXPECT_EQ(shown[1], WeaponTables::weapon_TMP->nameOfItem);
  EXPECT_TRUE(IsShown(1, "Purchase_Overlay") && IsShown(1, "OnSaleBadge(Clone)"));
  // While the guns for sale are unfolded, the weapon in hand isn't listed.
  EXPECT_EQ(std::ranges::count(shown, WeaponTables::weapon_M9->nameOfItem), 0);
  EXPECT_EQ(shown.back(), WeaponTables::weapon_AK47->nameOfItem);
  Use(0);
  EXPECT_EQ(Texts().front(), "BUY GUNS");
  WeaponTables::weapon_TMP->onSale = false;
}

TEST_F(WeaponListTest, SellsAWeaponForWhatThePlayerChooses) {
  Player::PrizeMoneyOwned() = 100'000;
  Player::CoinsOwned() = 100;
  Open();
  Use(0);
  // The first choice selects the weapon, the second brings up the question how to pay.
  for (int i = 0; i < 2; ++i) list->ItemChosen(list->scrollList->Row(1));
  // Rows hold their data as Row<StoreItem>, so it has to be taken out as that type before it is
  // narrowed to a weapon.
  const auto weapon = list->scrollList->Row(1)->data.As<Row<StoreItem>>().As<Weapon>();
  Frames();
  constexpr const char* ForCoins = "SIMW_ScreenBottomAlign/SIMW_PurchBtnB";
  Finger finger;
  // These taps hit the place of the coin button right after the question appeared and must not buy
  // anything. After another 60 frames the same tap does.
  for (int i = 0; i < 10; ++i) finger.Tap(ForCoins);  // meant for the list, where the question has come up
  while (finger.IsBusy()) Frames();
  EXPECT_FALSE(weapon->itemPurchased);
  Frames(60);
  Tap(ForCoins);
  EXPECT_TRUE(weapon->itemPurchased);
  EXPECT_EQ(Player::CoinsOwned(), 100 - weapon->coinPriceOfItem);
  EXPECT_EQ(Player::PrizeMoneyOwned(), 100'000);
}

TEST_F(WeaponListTest, HidesWhatAWeaponIsNotSoldFor) {
  const Row<Weapon> weapon = WeaponTables::weapon_TMP;
  // A price of 0 hides the icon of that currency. The plane appears at 2001 in cash and 5 coins,
  // but neither at 2000 in cash alone nor for a weapon sold only for coins.
  const struct {
    int cash, coins;
    bool isCash, areCoins, isPlane;
  } cases[] = {{2001, 5, true, true, true}, {2000, 0, true, false, false}, {0, 5, false, true, false}};
  Player::Instance()->firstWeaponRecieved = true;  // that one comes at once
  Open();
  for (const auto& each : cases) {
    // Swaps the test's prices into the shared row and keeps the old ones, which the end of the
    // loop puts back. The checks between are EXPECTs, so a failed one doesn't skip that.
    const int cash = std::exchange(weapon->priceOfItem, each.cash),
              coins = std::exchange(weapon->coinPriceOfItem, each.coins);
    const auto row = list->scrollList->AddCopy(Resources::LoadTemplate("Icons/GunRibbon/GunIcon-TMP"));
    row->data = Row<StoreItem>(weapon);
    list->InitOverlay(row, false);
    const auto overlay = row->object->Find("Purchase_Overlay");
    EXPECT_EQ(overlay->Find("cash_icon")->IsActive(), each.isCash);
    EXPECT_EQ(overlay->Find("coin_icon")->IsActive(), each.areCoins);
    EXPECT_EQ(overlay->Find("plane_Icon")->IsActive(), each.isPlane);
    weapon->priceOfItem = cash, weapon->coinPriceOfItem = coins;
  }
}

TEST_F(WeaponListTest, FollowsADeliveryUntilItIsThere) {
  const auto queue = TimegateController::present;
  queue->AddGatedItem(WeaponTables::weapon_TMP);
  Open();
  const int last = list->scrollList->Count() - 1;
  EXPECT_EQ(Texts().back(), WeaponTables::weapon_TMP->nameOfItem);
  EXPECT_TRUE(IsShown(last, "TimerOverlay(Clone)"));
  EXPECT_FALSE(IsShown(last, "Purchase_Overlay")) << "it is paid for";

  Time::calendar += queue->ReturnTimeRemaining(WeaponTables::weapon_TMP);
  // The queue has to take note of the arrival before the list is built anew. No frame runs after
  // that, so the new rows must be there as soon as Start returns.
  queue->RepeatStatus();
  list->Start(list->CreateGunList());
  const auto isNews = [](const Ref<Control>& row) {
    return bool(row->object->Find("NewdeliveryOverlay(Clone)"));
  };
  EXPECT_EQ(std::ranges::count_if(list->scrollList->Rows(), isNews), 1);
}

TEST(RunStatisticsTest, FiguresHaveUnitsAndNoZeroBeforeThePoint) {
  RangeResult result;
  result.Score = 1200;
  result.Time = 61.256f;
  result.AccuracyPercentage = 0.5f;
  // 3.6 units for 30 centimetres make 0.12 to the centimetre, and 30 / 2.54 gives the 11.81 inches
  // expected below.
  result.AverageDistance = 3.6f;  // 30 centimetres
  result.totalReloads = 3;
  const auto texts = RunStatistics::WithUnits(result);
  EXPECT_EQ(texts, (std::vector<std::string>{"1200", "61.26s", ".50%", "0", "0", "0", "0", ".00s",
                                             "11.81 inches", "0", "0", "3", "1"}));
}

}  // namespace
