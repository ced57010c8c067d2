// A test with a player who comes back to improve a weapon.
#pragma once

#include "economy/Equipping.h"
#include "support/GameTest.h"

class UpgradeTest : public GameTest {
 protected:
  // An earlier run, in which the player got so far with this weapon.
  static void Own(const Row<Weapon>& weapon, const std::vector<Row<StoreItem>>& items = {}) {
    Program([&] {
      StartBehindTutorial();
      const auto player = Player::Instance();
      player->firstWeaponRecieved = true;
      player->AddPurcahsedProduct({false, 0, weapon->productID});
      for (const Row<StoreItem>& item : items) {
        player->AddPurcahsedProduct({true, 0, item->productID, weapon->productID});
      }
      Equipping::EquipWeapon(weapon);
      Player::CoinsOwned() = 100;
      Player::PrizeMoneyOwned() = 5000;
      Player::Save();
    });
  }

  static void OpenShowcase() {
    StartGame();
    Frames(60);
    Tap("LandingPanel/BtnStandNxt/Button_Next");
  }
};
