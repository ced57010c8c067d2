#include "store/StoreWindow.h"

#include "profile/Player.h"
#include "store/StoreController.h"
#include "support/GameTest.h"

namespace {

using G = GlobalControl;

class StoreTest : public GameTest {
 protected:
  StoreTest() {
    StartBehindTutorial();
    Player::PrizeMoneyOwned() = 100'000;
    Player::CoinsOwned() = 100;
    Tap("TabBar/TB_StoreButton");
  }

  static Ref<SceneObject> Window() { return Menu<StoreWindow>()->storeWindow; }
  static Ref<Control> Entry(std::string_view text) {
    for (const char* const list : {"Categories", "Items"}) {
      for (const auto& row : Window()->Find(list)->Get<ScrollList>()->Rows()) {
        if (row && row->Text() == text) return row;
      }
    }
    return nullptr;
  }
  static void Choose(std::string_view text) {
    const auto entry = Entry(text);
    ASSERT_TRUE(entry) << text;
    entry->changed.Call(entry);
    Frames(30);
  }
};

TEST_F(StoreTest, WhatIsChosenIsPaidOnceAndOwned) {
  ASSERT_TRUE(Window());
  Tap("Decision/Goods");
  Choose("Individual Guns");
  const Row<Weapon> weapon = G::weapon_G17;
  Choose(weapon->nameOfItem);
  const int money = Player::PrizeMoneyOwned() + Player::CoinsOwned();
  Tap("StoreItem-UnlockButton");
  Tap("PurchaseConfirmation/Button-Purchase");
  EXPECT_LT(Player::PrizeMoneyOwned() + Player::CoinsOwned(), money);
  EXPECT_TRUE(Player::Instance()->IsProductOwned(weapon->productID, std::nullopt));
}

TEST_F(StoreTest, TheWayBackLeadsThroughTheCategoriesToTheScreenBehind) {
  Tap("Decision/Goods");
  Choose("Camouflage");
  PressBack();
  EXPECT_TRUE(Window()->Find("Categories")->IsActive());
  PressBack();
  EXPECT_TRUE(Window()->Find("Front/Decision")->IsActive());
  PressBack();
  Frames(60);
  EXPECT_FALSE(Window());
  EXPECT_EQ(Screen(), "LandingUI");
  EXPECT_EQ(G::STOREMODE, StoreMode::NoStore);
}

}  // namespace
