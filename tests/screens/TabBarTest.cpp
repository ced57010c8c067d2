/*
 * Tests the bar at the top of the menu, which names the weapon in hand, counts the balances and
 * leads to the store, and the tweens that count labels and slide progress bars. The tests change
 * the player's balances, the equipment or the game mode, ask the menu to update or open the bar,
 * and let time pass to look at it midway and at the end. Most waits are a little longer than the
 * step they wait for, so that a check doesn't fall on the very change.
 */
#include "catalogue/Weapon.h"
#include "catalogue/WeaponConfig.h"
#include "device/AudioHandler.h"
#include "engine/input/Finger.h"
#include "state/ActiveEquipment.h"
#include "support/MenuTest.h"

namespace {

class TabBarTest : public MenuTest {
 protected:
  std::string Weapon() const { return menu->tabBarWeaponName->Text(); }
  std::string Coins() const { return menu->tabBarCoins->Text(); }
  std::string Money() const { return menu->tabBarPrizeMoney->Text(); }
};

TEST_F(TabBarTest, TheWeaponShowsItsExtrasInTurn) {
  menu->UpdateTabBar();
  EXPECT_EQ(Weapon(), "WELCOME!");

  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
  StorageManager::Use(Shared<WeaponConfig>::Make());
  StorageManager::weaponConfig->ammunitionUpgrade = "HollowPoint";
  StorageManager::weaponConfig->camouflageTexture = "Camouflage_2";
  const std::string name = WeaponTables::weapon_M9->nameOfItem;
  menu->UpdateTabBar();
  EXPECT_EQ(Weapon(), name);
  // The label changes about every five seconds: the plain name, then the camouflage, then the
  // ammunition, each under its display name.
  Pass(5.25);
  EXPECT_EQ(Weapon(), name + " Forest");
  Pass(5.25);
  EXPECT_EQ(Weapon(), name + " Hollow Point");

  GameFlow::SetGameMode(GameMode::Dealer);
  // Leaving the menu mode doesn't cut a round short. The last extra stays for its time, then the
  // plain name returns, and the next six seconds show that no new round begins.
  Pass(4);
  EXPECT_EQ(Weapon(), name + " Hollow Point") << "the round ends first";
  Pass(7);
  EXPECT_EQ(Weapon(), name);
  Pass(6);
  EXPECT_EQ(Weapon(), name);

  GameFlow::SetGameMode(GameMode::Menu);
  // Starts a new round. The weapon is exchanged one second into it, so the step that would add the
  // camouflage has to notice that the weapon is another one.
  menu->UpdateTabBar();
  Pass(1);
  GameFlow::SetGameMode(GameMode::SimpleRange);
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_TMP);
  Pass(5);
  EXPECT_EQ(Weapon(), WeaponTables::weapon_TMP->nameOfItem) << "a lent one, without those extras";
}

TEST_F(TabBarTest, ItNamesThePlayersOwnWeaponAgainAfterALoan) {
  StorageManager::Use(Shared<WeaponConfig>::Make());
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M870);
  menu->OpenTabBar();
  EXPECT_EQ(Weapon(), WeaponTables::weapon_M870->nameOfItem);
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
  // The bar is still open here. The weapon's name is renewed all the same, unlike the coins in
  // ItSlidesInFromAboveAndOnlyOnce.
  menu->OpenTabBar();
  EXPECT_EQ(Weapon(), WeaponTables::weapon_M9->nameOfItem);
}

TEST_F(TabBarTest, BalancesAreCountedFromWhatIsShown) {
  Player::CoinsOwned() = 250;
  Player::PrizeMoneyOwned() = 1000;
  menu->UpdateTabBar();
  EXPECT_TRUE(menu->tbCoinsInUp->IsPlaying());
  EXPECT_FALSE(menu->tbCashInUp->IsPlaying()) << "so soon after the scene was loaded";
  Pass(0.75);
  const int half = std::stoi(Coins());
  // About half of 250 after 0.75 seconds, so a count takes about one and a half.
  EXPECT_GT(half, 100);
  EXPECT_LT(half, 150);
  EXPECT_EQ(menu->simCoinText->Text(), Coins());

  // The target changes in the middle of a count. The new count starts from the number on the
  // label, about 125, and goes down, with the full time ahead of it.
  Player::CoinsOwned() = 50;
  menu->UpdateTabBar();
  Pass(0.75);
  EXPECT_LT(std::stoi(Coins()), half);
  EXPECT_GT(std::stoi(Coins()), 50) << "it takes the whole time again";
  Pass(1);
  EXPECT_EQ(Coins(), "50");
  EXPECT_EQ(Money(), "1000");
  EXPECT_FALSE(menu->tbCoinsInUp->IsPlaying());

  // Gets well past the time after loading in which cash makes no sound.
  Pass(6);
  Player::CoinsOwned() = 51;
  Player::PrizeMoneyOwned() = 900;
  menu->UpdateTabBar();
  Pass(1);
  // A single coin has its own sound, and the cash, which falls from 1000 to 900, has none.
  EXPECT_TRUE(menu->tbCoinInUp->IsPlaying());
  EXPECT_FALSE(menu->tbCoinsInUp->IsPlaying() || menu->tbCashInUp->IsPlaying());
  Pass(1);
  EXPECT_EQ(Coins(), "51");
  EXPECT_EQ(Money(), "900");
  Player::PrizeMoneyOwned() = 901;
  menu->UpdateTabBar();
  // For cash a gain of one plays the same sound as a larger one.
  EXPECT_TRUE(menu->tbCashInUp->IsPlaying());
  EXPECT_FALSE(menu->tbCoinInUp->IsPlaying());
}

TEST_F(TabBarTest, GainsRiseInPitchAndLossesAreSilent) {
  Pass(6);
  // A reference, so each check below reads the pitch of that moment.
  const float& pitch = AudioHandler::UIAudioSourceBender->pitch;
  Player::CoinsOwned() = 250;
  menu->UpdateTabBar();
  Pass(1.25);
  EXPECT_FLOAT_EQ(pitch, 1);
  Pass(1);
  EXPECT_FLOAT_EQ(pitch, 1.33f) << "the last clink is higher";

  Player::PrizeMoneyOwned() = 100;
  menu->UpdateTabBar();
  EXPECT_NEAR(pitch, 0.95f, 0.01f);
  Pass(2);
  // Copied, to be compared after the losses, which must leave the pitch alone.
  const float last = pitch;
  EXPECT_NEAR(last, 1.08f, 0.02f);

  Player::CoinsOwned() = Player::PrizeMoneyOwned() = 0;
  menu->UpdateTabBar();
  Pass(2);
  EXPECT_FLOAT_EQ(pitch, last);
}

TEST_F(TabBarTest, ItSlidesInFromAboveAndOnlyOnce) {
  const Ref<SceneObject> bar = menu->tabBar;
  // The closed height, read before the first opening, to compare with the height after closing.
  const float away = bar->Position().y;
  EXPECT_GT(away, 0.2f);
  menu->OpenTabBar();
  Pass(0.5);
  EXPECT_FLOAT_EQ(bar->Position().y, 0);
  EXPECT_FLOAT_EQ(bar->Position().x, 500);
  EXPECT_NEAR(menu->tabBarBackBtn->object->Position().y, 0.9f, 0.01f);
  Player::CoinsOwned() = 7;
  menu->OpenTabBar();
  // The player has 7 coins by now, but the second call finds the bar open and sets no target.
  EXPECT_EQ(menu->coinTabTarget, 0) << "an open one isn't refreshed";
  menu->CloseTabBar();
  Pass(0.5);
  EXPECT_FLOAT_EQ(bar->Position().y, away);
  // Closing moves the bar out of sight without switching it off.
  EXPECT_TRUE(bar->IsActive());
}

TEST_F(TabBarTest, TheStoreButtonOpensTheStoreUnlessADialogueIsUp) {
  menu->OpenTabBar();
  Pass(0.5);
  const auto press = [] {
    Finger finger;
    finger.Tap("TabBar/TB_StoreButton");
    Frames(5);
  };
  menu->dpwPopup->object->SetActive(true);
  press();
  // The operation is also called directly, so the refusal can't be due to something that merely
  // covers the button.
  menu->TabBarStore();
  EXPECT_FALSE(menu->storeWindow);
  menu->dpwPopup->object->SetActive(false);
  press();
  EXPECT_TRUE(menu->storeWindow);
}

class TweenTest : public MenuTest {
 protected:
  Ref<SpriteText> label = NewObject()->Add<SpriteText>();
};

TEST_F(TweenTest, LabelsCountToTheExactEndUnlessTheResultsAreSkipped) {
  menu->LerpSpriteTextValue(label, 0, 1000, 1);
  Pass(0.5);
  EXPECT_NEAR(std::stoi(label->Text()), 500, 70);
  for (int i = 0; i < 10; ++i) {
    // Long, uneven frames: the last step goes past the end of the second and would overshoot 1000
    // if the share weren't limited.
    Frames(1, 0.123);
    EXPECT_LE(std::stoi(label->Text()), 1000);
  }
  EXPECT_EQ(label->Text(), "1000");
  menu->Start(menu->LerpSpriteTextValue(label, 0, 55, 1, true));
  Pass(1.25);
  EXPECT_EQ(label->Text(), "55%");
  menu->Start(menu->LerpSpriteTextTime(label, 0, 83.456f, 2));
  Pass(1);
  EXPECT_TRUE(label->Text().starts_with(" 0:4")) << label->Text();
  Pass(1.25);
  // 83.456 seconds are cut to hundredths, not rounded to 23.46.
  EXPECT_EQ(label->Text(), " 1:23.45");

  menu->LerpSpriteTextValue(label, 0, 1000, 1);
  Pass(0.5);
  menu->resultSkipper = true;
  // Text from outside shows whether the tween still writes: a skipped one must not come back with
  // its end value.
  label->SetText("skipped");
  Pass(1);
  EXPECT_EQ(label->Text(), "skipped");
}

TEST_F(TweenTest, ABarOnlySlidesUp) {
  const auto bar = NewObject()->Add<ProgressBar>();
  const struct {
    float from, to, atHalf, atEnd;
  } cases[] = {{0.2f, 0.8f, 0.5f, 0.8f}, {0.8f, 0.3f, 0.3f, 0.3f}, {0.5f, 1.5f, 0.75f, 1}};
  // A fall is set at once: 0.8 to 0.3 stands at 0.3 by half time. A goal of 1.5 is cut to 1 before
  // the slide starts, which is why half time finds 0.75 and not 1.
  for (const auto& row : cases) {
    bar->SetValue(row.from);
    menu->Start(menu->SlideBarWithTime(bar, 2, row.to));
    Pass(1);
    EXPECT_NEAR(bar->GetValue(), row.atHalf, 0.05f);
    Pass(1.25);
    EXPECT_EQ(bar->GetValue(), row.atEnd);
  }
}

}  // namespace
