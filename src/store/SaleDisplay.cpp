/*
 * Turns the outcome of a sale or a delivery into sounds, music and popups. The waiting and arrival
 * popups belong to DeliveryPopups, whose state is read here to close a wait that is over and to
 * keep arrivals in turn.
 */
#include "store/SaleDisplay.h"

#include "catalogue/AttributeUpgrade.h"
#include "device/AudioHandler.h"
#include "engine/audio/Sound.h"
#include "engine/resources/Resources.h"
#include "screens/TabBar.h"
#include "screens/popups/MessagePopups.h"
#include "store/DeliveryPopups.h"
#include "store/FireworkHandler.h"
#include "upgrades/WorkshopOrders.h"

namespace {

void PlayInterfaceSound(std::string_view path) { AudioHandler::PlayUISound(Resources::Load<Sound>(path)); }

void PlayMusicOnce(MenuDriver& driver, std::string_view path) {
  // Runs as a routine of its own on the driver, so the sale does not wait for the music to end.
  driver.Start(AudioHandler::PlayBGMThenContinue(Resources::Load<Sound>(path), AudioHandler::aBGMusic));
}

void CelebrateTraining(MenuDriver& driver, const AttributeUpgrade& upgrade) {
  constexpr int LastLevel = 5;
  // Mastery at level 5 gets music and fireworks, another type at level 5 two sounds and other
  // music. Level 3 gets only the equip sound, which all of them share.
  if (upgrade.upgradeLevel == LastLevel && upgrade.upgradeType == UpgradeType::Mastery) {
    PlayMusicOnce(driver, "Audio/Music_FullyUpgraded");
    driver.object->Add<FireworkHandler>();
  } else if (upgrade.upgradeLevel == LastLevel) {
    PlayInterfaceSound("Audio/UpgradePlopper2");
    PlayInterfaceSound("Audio/FireWorkPop2");
    PlayMusicOnce(driver, "Audio/Music_Defeated");
  }
  PlayInterfaceSound("Audio/Equip");
}

}  // namespace

Routine SaleDisplay::ShowSale(Row<StoreItem> item, Delivery delivery) {
  if (AttributeUpgrade::IsTraining(*item)) CelebrateTraining(*this, *item.As<AttributeUpgrade>());
  switch (item->typeOfItem) {
    case TypeOfItem::Weapon:
    case TypeOfItem::Attachment:
    case TypeOfItem::Licence:
      PlayInterfaceSound("Audio/BuyGunChime");
      break;
    default:
      break;
  }
  // The countdown appears only for a delivery that has just begun; other values except None open
  // the popup without it.
  if (delivery != Delivery::None) Menu<DeliveryPopups>()->BringInTimeGate(item, delivery == Delivery::Begun);
  Menu<TabBar>()->UpdateTabBar();
  co_return;
}

Routine SaleDisplay::ShowThatItIsOwned() {
  Menu<MessagePopups>()->ShowGenericPopup("product Already owned, no Charge has been made",
                                          "UNLOCKING WITHOUT CHARGE");
  Menu<TabBar>()->UpdateTabBar();
  co_return;
}

void SaleDisplay::ShowDelivered(Row<StoreItem> item, bool inPopup) {
  const auto popups = Menu<DeliveryPopups>();
  // The popup may be about another item, and then it stays open.
  if (popups->timegatePopup->object->IsActive() && activeTimegatePurchase == item) popups->CloseTimeGate();
  if (!inPopup) popups->UpdateTimeGateList(true);
}

Routine SaleDisplay::ShowArrival(Row<StoreItem> item, Row<Weapon> weapon) {
  // Done before the wait, so an earlier popup left open does not hold up the fitting.
  WorkshopOrders::FitArrived();
  // One popup at a time, even when an earlier check's is still open.
  while (Menu<DeliveryPopups>()->hasQued) co_await NextFrame();
  // Sets hasQued again in the same step that ends the loop, so of two waiting arrivals the second
  // goes on waiting.
  Menu<DeliveryPopups>()->BringInGateUnlock(item, weapon);
}
