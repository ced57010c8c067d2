/*
 * Takes an item from the wish to buy it to its place on the weapon. BringInPurchasePrompt stores
 * it in activePurchaseItem and opens the popup for its kind, and BeginPurchase passes on the
 * chosen currency. PurchaseClosed doesn't get told how it ended: it asks ItemOwnership, and then
 * either calls Receive or shows the selected item again. activePurchaseItem ties these steps
 * together and is cleared here only once the item is owned.
 */
#include "upgrades/ItemPurchase.h"

#include "catalogue/Weapon.h"
#include "economy/ItemOwnership.h"
#include "economy/Purchases.h"
#include "profile/Achievements.h"
#include "screens/popups/Funds.h"
#include "state/ActiveEquipment.h"
#include "upgrades/CategoryRibbon.h"
#include "upgrades/ItemChoice.h"
#include "upgrades/ItemPreview.h"
#include "upgrades/ItemSale.h"
#include "upgrades/PurchaseDecision.h"
#include "upgrades/RatingPreviews.h"
#include "upgrades/UpgradePurchases.h"
#include "upgrades/WeaponTraining.h"

// ---- Asking

void ItemPurchase::BringInPurchasePrompt(Row<StoreItem> item) {
  if (!item || !Funds::SufficeEitherWay(item)) return;
  activePurchaseItem = item;
  As<ItemPreview>()->ResetStatDiff();
  As<ItemChoice>()->SetCamoSliderVisibility(false);
  if (item->typeOfItem == TypeOfItem::Camouflage || AttributeUpgrade::IsTraining(*item)) {
    // These kinds skip the choice between two ways to pay. Cash wins if there is a cash price: 200
    // cash and 5 coins is bought for cash, 0 cash and 5 coins for coins.
    Purchases::Begin(item, item->priceOfItem > 0 ? CurrencyType::PrizeMoney : CurrencyType::Coins);
    return Menu<UpgradePurchases>()->SimTrainingBuyWithCoins(item);
  }
  const auto popup = Menu<PurchaseDecision>();
  popup->ShowPurchaseDecision(item);
  // BeginPurchase reads the item back from the button that was pressed, so both have to carry it.
  popup->attachPurchCashBtn->data = popup->attachPurchCoinsBtn->data = item;
  popup->attachPurchCashBtn->changed.Set({this, &ItemPurchase::BuyWithCash});
  popup->attachPurchCoinsBtn->changed.Set({this, &ItemPurchase::BuyWithCoins});
  ShowChange(item);
}

void ItemPurchase::ShowChange(Row<StoreItem> item) {
  const auto popup = Menu<PurchaseDecision>();
  const RatingPreviews::Bars bars = {popup->attachPurchTopSlider, popup->attachPurchBottomSlider};
  const int weapon = ActiveEquipment::ACTIVEWEAPON->weaponID;
  if (const auto attachment = item.As<Attachment>()) return As<ItemPreview>()->ShowBonus(attachment, bars);
  if (const auto mount = item.As<UpgradeAttachment>()) return As<ItemPreview>()->ShowBonus(mount, bars);
  if (const auto upgrade = item.As<AttributeUpgrade>()) {
    return RatingPreviews::DetermineAttributeBonus(upgrade, weapon, bars);
  }
  // Reached by items without ratings, such as those that are none of the three kinds above.
  RatingPreviews::UpdateStatsSliders(weapon, bars, "No statistical difference.", true);
}

void ItemPurchase::BeginPurchase(const Ref<Control>& button, CurrencyType currency) {
  Click();
  Purchases::Begin(ItemOf(button), currency);
  Menu<ItemSale>()->ItemPurchaseRequested(button);
}

// ---- Receiving

// What is still on its way is remembered: the player may pay for having it at once.
Routine ItemPurchase::PurchaseClosed() {
  // A copy, since the member may be cleared below while the item is still needed after the wait.
  const Row<StoreItem> item = activePurchaseItem;
  if (!item) co_return;
  const bool isBought = ItemOwnership::CheckOwnership(item);
  if (isBought) activePurchaseItem = nullptr;
  Click();
  co_await NextFrame();
  if (isBought) attachManager->CleanupAttachmentPreview();  // and what was bought takes its place at once

  // Training changes nothing on a point, so it leaves before the indicators and before Receive.
  if (AttributeUpgrade::IsTraining(*item)) co_return As<WeaponTraining>()->TrainingClosed(item, isBought);
  if (activeModMode == ModMode::Attach || activeModMode == ModMode::Custom) {
    attachManager->SetIndicatorDisplay(true);  // a point may have been unlocked
    attachManager->PlaceIndicator();
  }
  if (isBought) co_return Receive(item);
  As<ItemPreview>()->HandleStatDiff();
  // A required item that the player turned down is forgotten, but not one that is on its way.
  if (item == ActiveEquipment::SIMFOLLOWUPPURCHASE && !IsUnderWay(item))
    ActiveEquipment::ForgetRequiredItem();
}

void ItemPurchase::Receive(Row<StoreItem> item) {
  // Forgotten before OfferFollowUp runs below, so that the item just bought isn't still the
  // required one by then.
  if (item == ActiveEquipment::SIMFOLLOWUPPURCHASE) ActiveEquipment::ForgetRequiredItem();
  // Training has left in PurchaseClosed already, so an attribute upgrade that isn't ammunition
  // unlocks a point here. There is nothing to mount for it, and Apply is skipped.
  const bool isPointUnlock =
      item.As<AttributeUpgrade>() && item.As<AttributeUpgrade>()->upgradeType != UpgradeType::AmmunitionType;
  if (!isPointUnlock) As<ItemChoice>()->Apply(item);
  // Set for a point unlock as well, which hasn't been through Apply, and before the configuration
  // is saved.
  attachManager->didChangeConfig = true;
  As<ItemChoice>()->SaveChanges();
  Achievements::ValidateAll();
  As<CategoryRibbon>()->LoadCategory();
  if (!item.As<UpgradeAttachment>()) As<ItemChoice>()->OfferFollowUp();  // a mount has offered it already
}
