/*
 * Turns a fresh player into one with the tutorial behind them. The flags and notices are set
 * first, then each weapon is handed over, and the tutorial's stage comes just before the tutorial
 * link is told that a game was loaded.
 */
#include "app/Veteran.h"

#include "catalogue/FindWeapon.h"
#include "catalogue/Weapon.h"
#include "economy/Equipping.h"
#include "engine/Log.h"
#include "engine/time/DateTime.h"
#include "profile/Player.h"
#include "screens/guidance/TutorialLink.h"

namespace {

// An unknown name is logged and skipped, so the rest of the list is still handed over. Each call
// equips its weapon, replacing the choice of the call before.
void Own(const std::string& name) {
  const Row<Weapon> weapon = FindWeapon(name);
  if (!weapon) return Log::Error("there is no weapon {}", name);
  Player::Instance()->AddPurcahsedProduct({false, 0, weapon->productID});
  weapon->itemPurchased = true;
  Equipping::EquipWeapon(weapon);
}

}  // namespace

void Veteran::Begin(const std::vector<std::string>& weapons) {
  const auto player = Player::Instance();
  player->firstWeaponRecieved = true;
  // What the player has been told already.
  for (const char* const notice : {"AndroidPatch14Read", "firstAlleyMapped", "firstWeaponTypeMapped",
                                   "alleyTutorialPlayed", "firstCompTaunt", "secondCompTaunt"}) {
    player->extraData.Set(notice, true);
  }
  player->extraData.Set("dailyRewardLastTime", DateTime::Now());
  for (const std::string& weapon : weapons) Own(weapon);
  player->tutorialStage = 100;
  Menu<TutorialLink>()->GameLoadedFromSave();
}
