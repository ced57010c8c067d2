/*
 * Fills the strip below the weapon in focus, asks before a purchase and hands over a waiting gift.
 * DealerUpdatePurchasePrice keeps the prices that DealerPurchase later checks against the player's
 * funds, and DealerUpdatePurchaseData puts the weapon on the buttons that are passed to the shop.
 * Both must therefore have run for the weapon in focus before the player can buy. The purchase
 * itself is left to DealerManager, while the gift is registered here.
 */
#include "store/DealerOffer.h"

#include "device/AudioHandler.h"
#include "economy/Purchases.h"
#include "economy/ShopNews.h"
#include "engine/Text.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "profile/Books.h"
#include "profile/Player.h"
#include "screens/controls/PriceTag.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/Funds.h"
#include "screens/popups/Popups.h"
#include "state/Characters.h"
#include "store/DealerScreen.h"
#include "store/dealer/DealerManager.h"

namespace {

// Can be null, so callers test it before use.
Ref<DealerManager> Shop() { return Menu<DealerScreen>()->dealerManager; }

// Then the strip still speaks of the case before.
bool IsShopTurning() { return Shop() && Shop()->isTransitioning; }

// The one way to pay stands in the middle.
constexpr float CashToMiddle = 0.35f, CoinsToMiddle = -CashToMiddle;

void StandAcross(const Ref<SceneObject>& root, float x) {
  root->SetLocalPosition(WithX(root->LocalPosition(), x));
}

}  // namespace

// ---- Prices

// A player without a weapon sees what the lesson has chosen.
void DealerOffer::DealerUpdatePurchasePrice(int cash, int coins, const std::string& description) {
  // Kept before the early return below, since DealerPurchase needs the prices for a first weapon
  // too.
  cash_ = cash;
  coins_ = coins;
  dealerGunDescription->SetText(description);
  PriceTag::Write(dealerCashCost, cash, CurrencyType::PrizeMoney,
                  dealerCashRoot->Find("Button_BuyWithCash")->Get<Button>());
  PriceTag::Write(dealerCoinsCost, fmt::format("{} COINS", coins), coins, CurrencyType::Coins);
  if (!Player::Instance()->firstWeaponRecieved) return;
  const bool isGift = cash <= 0 && coins <= 0;
  // Set before the cases part, so the sign also disappears for a weapon with a price. Without any
  // price it depends on the gift: if none is waiting, the weapon isn't for sale.
  dealerNotForSale->SetActive(isGift && !FREEWEAPON);
  // A price of 500 and 20 shows both ways to pay, 500 and 0 only cash, 0 and 20 only coins.
  if (cash > 0 && coins > 0) return ResetDealerPurchaseOptions();
  ShowSingleDealerPurchaseOption(isGift     ? CurrencyType::Gift
                                 : cash > 0 ? CurrencyType::PrizeMoney
                                            : CurrencyType::Coins);
  if (!isGift) return;
  // ShowSingleDealerPurchaseOption has just switched the gift on, which is right only if one is
  // waiting.
  if (!FREEWEAPON) return dealerGiftRoot->SetActive(false);
  HighlightButton::PutOn(dealerGiftRoot->Find("Button_BuyGift"));
}

void DealerOffer::ShowSingleDealerPurchaseOption(CurrencyType currency) {
  dealerOrText->SetActive(false);
  dealerCashRoot->SetActive(currency == CurrencyType::PrizeMoney);
  dealerCoinRoot->SetActive(currency == CurrencyType::Coins);
  dealerGiftRoot->SetActive(currency == CurrencyType::Gift);
  // Both roots are moved, though at most one is visible. SetDealerPurchaseOptionsForTutorial puts
  // them back.
  StandAcross(dealerCashRoot, CashToMiddle);
  StandAcross(dealerCoinRoot, CoinsToMiddle);
}

void DealerOffer::ResetDealerPurchaseOptions() { SetDealerPurchaseOptionsForTutorial(false); }

// Undoes ShowSingleDealerPurchaseOption by setting each part that it touches. With cash only, the
// cash root takes the middle; otherwise both roots return to 0 with the text between them.
void DealerOffer::SetDealerPurchaseOptionsForTutorial(bool cashOnly) {
  dealerGiftRoot->SetActive(false);
  dealerCashRoot->SetActive(true);
  dealerCoinRoot->SetActive(!cashOnly);
  dealerOrText->SetActive(!cashOnly);
  StandAcross(dealerCashRoot, cashOnly ? CashToMiddle : 0);
  StandAcross(dealerCoinRoot, 0);
}

void DealerOffer::DealerUpdatePurchaseData(Row<Weapon> weapon) {
  // The question's buttons carry the weapon, because DealerPurchaseCash and DealerPurchaseCoins
  // pass on nothing but the button. The weapon must not be null, as it is read right below.
  dealerPurchCashBtn->data = dealerPurchCoinsBtn->data = Row<StoreItem>(weapon);
  dealerPlane->SetActive(Purchases::ComesLater(*weapon));
  dealerWeaponNamePopupA->SetText(ToUpper(weapon->nameOfItem));
}

void DealerOffer::DealerUpdatePurchEquipButton(bool isPurchase, bool isEquipped) {
  dealerButtonPanel->SetActive(isPurchase);
  // Hides the delivery button in either case, so ShowDealerDeliverButton has to come after this
  // call.
  dealerPurchDelivery->Hide(true);
  dealerPurchBtn->Hide(isPurchase);
  dealerPurchBtn->SetText(isEquipped ? "EQUIPPED" : "EQUIP AND GO!");
  dealerPurchBtn->SetState(isEquipped ? Control::State::Active : Control::State::Normal);
  dealerPurchBtn->showsUse = !isEquipped;  // a tap would change nothing
  // The gift stands beside the button panel and not in it, so hiding the panel leaves it on.
  if (!isPurchase) dealerGiftRoot->SetActive(false);
}

void DealerOffer::ShowDealerDeliverButton(Row<StoreItem> item) {
  dealerButtonPanel->SetActive(false);
  dealerPurchBtn->Hide(true);
  dealerPurchDelivery->Hide(false);
  Menu<ShopNews>()->activeTimegatePurchase = item;
}

void DealerOffer::DealerEquip() {
  if (IsShopTurning()) return;
  if (const auto shop = Shop()) shop->Start(shop->EquipSelectedWeapon(true));
}

// ---- Buying

void DealerOffer::DealerPurchase(bool forCash) {
  if (IsShopTurning()) return;
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  const auto currency = forCash ? CurrencyType::PrizeMoney : CurrencyType::Coins;
  // Without the funds the question isn't opened, which DealerPurchaseCashButton detects by the
  // popup.
  if (!Funds::Suffice(forCash ? cash_ : coins_, currency)) return;
  Menu<DealerScreen>()->ShowDealerStats(false);
  // Written only now, from the prices kept for the strip, so that the question shows the sums just
  // checked.
  dealerPurchCash->SetText(std::to_string(cash_));
  dealerPurchCoins->SetText(std::to_string(coins_));
  for (const Ref<SceneObject>& part : {dealerPurchCashBtn->object, dealerPurchCash->object}) {
    part->SetActive(forCash);
  }
  for (const Ref<SceneObject>& part : {dealerPurchCoinsBtn->object, dealerPurchCoins->object}) {
    part->SetActive(!forCash);
  }
  dealerCashIcon->SetActive(forCash);
  dealerCoinIcon->SetActive(!forCash);
  Menu<Popups>()->HandlePopUp(PanelType::DealerPurchase, true);
  dealerPurchaseBackground->BringIn();
}

void DealerOffer::DealerPurchaseCashButton() {
  DealerPurchase(true);
  // DealerPurchase returns nothing, so the popup tells whether the question was asked. If it
  // wasn't, the highlight stays on the strip's button.
  if (!dealerPurchPopup->object->IsActive()) return;
  if (const auto button = Find("DEALER_BuyCash/Button_BuyWithCash")) Destroy(button->Get<HighlightButton>());
  // The highlight moves on to the button that confirms, one frame after the popup was called up.
  Start(DealerHighThing());
}

Routine DealerOffer::DealerHighThing() {
  co_await NextFrame();
  HighlightButton::PutOn(dealerPurchCashBtn->object);
}

void DealerOffer::DealerPurchaseCash() {
  // The question closes first, whatever comes of the purchase.
  DealerCancelReset();
  if (const auto shop = Shop()) shop->BuyWeaponWithCash(Ref<Control>(dealerPurchCashBtn));
}

void DealerOffer::DealerPurchaseCoins() {
  DealerCancelReset();
  if (const auto shop = Shop()) shop->BuyWeaponWithCoins(Ref<Control>(dealerPurchCoinsBtn));
}

void DealerOffer::DealerCancelReset() {
  Menu<Popups>()->HandlePopUp(PanelType::DealerPurchase, false);
  dealerPurchaseBackground->Dismiss();
}

// ---- The gift

void DealerOffer::DealerGiftWeapon() {
  // Only opens the dealer. The gift stays waiting until DealerGiftButton takes it.
  if (FREEWEAPON) Menu<DealerScreen>()->LaunchDealer();
}

void DealerOffer::DealerGiftButton() {
  // Empties the gift before anything else, so a second tap finds none. FREEWEAPON refers to the
  // same field and is null from here on, hence the local copy.
  const Row<Weapon> gift = std::exchange(gift_, nullptr);
  if (!gift) return;
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  const Books change;
  // Leaves a lasting mark under the weapon's short name with "Received" after it.
  Player::Instance()->extraData.Set(gift->shortNameOfItem + "Received", true);
  Purchases::RegisterPurchase(gift);
  Menu<DialoguePopups>()->ShowDialoguePopup(
      {.name = Characters::SHOPGIRLNAME,
       .text = fmt::format("Congratulations,  Enjoy your new {}.\n\nIt's now equipped and ready for use.\n\n"
                           "Be sure to try it out in the new ALLIED RANGE",
                           gift->shortNameOfItem),
       .title = "NEW WEAPON",
       .instruction = "",
       .first = {"OKAY", "ExitDealerFromDialogue"},
       .second = {},
       .image = "shopgirlallied"});
  // The shop isn't told which weapon to equip, so the gift has to be the one selected there.
  if (const auto shop = Shop()) shop->Start(shop->EquipSelectedWeapon(false));
  Menu<TutorialLink>()->tutorialHandler->EndTutorialEvent();
}

OPERATIONS(DealerOffer, DealerEquip, DealerPurchaseCashButton, DealerPurchaseCoinsButton, DealerPurchaseCash,
           DealerPurchaseCoins, DealerCancelReset, DealerGiftWeapon, DealerGiftButton)
