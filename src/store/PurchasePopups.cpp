/*
 * Puts offers and questions before the player and passes accepted purchases to Purchases. The item
 * travels in the data of the tapped button: ItemOf reads it, and AskToConfirm stores it on the
 * confirming button for PurchaseConfirmed. ItemPurchaseRequested buys without a further question
 * and then closes the offers of the present game mode, while the two confirmation methods ask
 * first. PurchaseConfirmationClose refreshes the screens that an offer leaves behind.
 */
#include "store/PurchasePopups.h"

#include "device/AudioHandler.h"
#include "economy/Prices.h"
#include "economy/Purchases.h"
#include "engine/object/Operations.h"
#include "events/EventPanel.h"
#include "menu/Ribbons.h"
#include "profile/Books.h"
#include "screens/controls/PriceTag.h"
#include "screens/popups/Funds.h"
#include "screens/popups/Popups.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "store/DealerOffer.h"
#include "store/DealerScreen.h"
#include "store/ScrollListController.h"
#include "store/StoreWindow.h"
#include "store/dealer/DealerManager.h"
#include "upgrades/PurchaseDecision.h"
#include "upgrades/UpgradeModeManager.h"
#include "upgrades/UpgradePurchases.h"
#include "upgrades/WorkshopOrders.h"

namespace {

// Gives null for a missing button as well as for data that is empty or of another type, so callers
// need a single check.
Row<StoreItem> ItemOf(const Ref<Control>& button) {
  return button ? button->data.TryAs<Row<StoreItem>>().value_or(nullptr) : nullptr;
}

// An amount of 250 due gives "250 Coins" or "$250"; nothing due gives an empty text.
std::string PriceText(const StoreItem& item) {
  const auto due = Prices::DueFor(item);
  if (!due) return "";
  return due->inCoins ? fmt::format("{} Coins", due->amount) : fmt::format("${}", due->amount);
}

}  // namespace

// ---- Buying

void PurchasePopups::ItemPurchaseRequested(Ref<Control> button) {
  const Row<StoreItem> item = ItemOf(button);
  if (!item || !Funds::Suffice(item)) return;
  {
    // Lives until the closing brace, so it spans both the purchase and the workshop note and is
    // gone before the popups close.
    const Books change;
    Purchases::RegisterPurchase(item);
    // Only goods bought in upgrade mode are noted for the workshop, and training is left out even
    // there.
    const bool isFitted =
        GameFlow::CURRENTGAMEMODE == GameMode::Upgrades && !AttributeUpgrade::IsTraining(*item);
    if (isFitted) WorkshopOrders::Note(item);
  }
  CloseOffers();
}

void PurchasePopups::CloseOffers() {
  // The background is a panel of its own and has to be dismissed separately; popups without one
  // pass nothing.
  const auto close = [](PanelType popup, const Ref<TwoStatePanel>& background = nullptr) {
    Menu<Popups>()->HandlePopUp(popup, false);
    if (background) background->Dismiss();
  };
  const auto& upgradesBackground = Menu<UpgradePurchases>()->simpleupgradesBackground;
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::Menu:
    case GameMode::Simulator:
      // Any of these three may have been the offer in these modes, so all are closed without
      // asking which one was open.
      close(PanelType::SimpleUpgrade, upgradesBackground);
      close(PanelType::AttachPurchase, Menu<PurchaseDecision>()->attachmentPurchaseBackground);
      return close(PanelType::SimWeapons, weaponPurchaseBackground);
    case GameMode::MapView:
      close(PanelType::DialoguePurchase);
      if (const auto event = Map<EventPanel>()) event->GenerateEventData();
      return;
    case GameMode::Upgrades:
      return close(PanelType::SimpleUpgrade, upgradesBackground);
    case GameMode::Dealer:
      return close(PanelType::DealerPurchase, Menu<DealerOffer>()->dealerPurchaseBackground);
    default:
      return;
  }
}

void PurchasePopups::PurchaseConfirmationClose() {
  GameFlow::CloseStore();
  const auto ribbon = Menu<Ribbons>()->currentSelectionRibbon;
  // The ribbon may be missing, and may carry a gun list or an upgrade screen; each is refreshed
  // only if it is found.
  if (const auto list = ribbon ? ribbon->Get<ScrollListController>() : nullptr)
    list->Start(list->PurchaseClose());
  if (const auto screen = ribbon ? ribbon->Get<UpgradeModeManager>() : nullptr)
    screen->Start(screen->PurchaseClosed());
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) Menu<UpgradePurchases>()->SimpleUpgradePurchaseClose();
  Menu<StoreWindow>()->RevealStoreWindow();
  if (const auto shop = Menu<DealerScreen>()->dealerManager) shop->Start(shop->PurchaseClose());
  // Started after the shop's closing routine, because its two-frame wait is meant to follow that
  // one.
  Start(Menu<DealerScreen>()->ReHiPurchDealer());
  Menu<UpgradePurchases>()->popup_SU->object->SetActive(false);
  Menu<DealerOffer>()->dealerPurchPopup->object->SetActive(false);
}

// ---- Offers

void PurchasePopups::ShowSimGunPurchase(Row<StoreItem> storeItem) {
  constexpr float Aside = 0.4f;
  // A price of zero or less means that the item is not offered in that currency, and its button is
  // hidden.
  const bool forCash = storeItem->priceOfItem > 0, forCoins = storeItem->coinPriceOfItem > 0;
  const auto show = [](const Ref<SceneObject>& button, bool isOffered, float x) {
    button->SetActive(isOffered);
    button->SetLocalPosition(WithX(button->LocalPosition(), x));
  };
  weaponSim_GunName->SetText(storeItem->nameOfItem);
  weaponSim_Description->SetText(storeItem->descriptionOfItem);
  // A single button stands in the middle at x 0. With both prices set, cash moves to -0.4 and
  // coins to 0.4.
  show(weaponSimCashBtn->object, forCash, forCoins ? -Aside : 0);
  show(weaponSimCoinBtn->object, forCoins, forCash ? Aside : 0);
  PriceTag::Write(weaponSim_CashCost, storeItem->priceOfItem, CurrencyType::PrizeMoney, weaponSimCashBtn);
  PriceTag::Write(weaponSim_CoinCost, storeItem->coinPriceOfItem, CurrencyType::Coins);
  Menu<Popups>()->HandlePopUp(PanelType::SimWeapons, true);
  weaponPurchaseBackground->BringIn();
}

void PurchasePopups::HideSimGunPurchase() {
  Menu<Popups>()->HandlePopUp(PanelType::SimWeapons, false);
  weaponPurchaseBackground->Dismiss();
}

// ---- Confirmation

void PurchasePopups::ShowPurchaseConfirmation(Ref<Control> button) {
  const Row<StoreItem> item = ItemOf(button);
  // Left before OpenStore, so a refused request does not change the store state.
  if (!item || !Funds::Suffice(item)) return;
  GameFlow::OpenStore(StoreMode::PurchaseConfirmation);
  AskToConfirm(item, PriceText(*item));
}

void PurchasePopups::ShowAttributeUpgradeConfirmation(Row<AttributeUpgrade> upgrade, CurrencyType currency) {
  const bool forCoins = currency == CurrencyType::Coins;
  // Neither the funds check nor PriceText is passed the currency, so Begin, which is, has to come
  // before both. Every currency other than coins counts as prize money.
  Purchases::Begin(upgrade, forCoins ? CurrencyType::Coins : CurrencyType::PrizeMoney);
  // A coin price gets a full stop, as in "40 Coins.", and a cash price stays "$40". Without the
  // funds no question is asked.
  if (Funds::Suffice(upgrade)) AskToConfirm(upgrade, PriceText(*upgrade) + (forCoins ? "." : ""));
}

void PurchasePopups::AskToConfirm(Row<StoreItem> item, const std::string& price) {
  const auto write = [&](std::string_view name, const std::string& text) {
    purchaseConfirmationPanel->object->Find(name)->Get<SpriteText>()->SetText(text);
  };
  write("Text-Name", item->nameOfItem);
  write("Text-Description", item->descriptionOfItem);
  const bool isForWeapon = item->itemPurchaseStatus && item->itemPurchaseStatus.Length() > 0;
  // Written even when empty, or the line of an earlier item would remain in the shared panel.
  write("Text-Weapon", isForWeapon ? "For your " + ActiveEquipment::ACTIVEWEAPON->nameOfItem : "");
  write("Text-Price", price);
  const auto purchase = purchaseConfirmationPanel->object->Find("Button-Purchase")->Get<Button>();
  // PurchaseConfirmed takes the item from here. A new question overwrites the item of one that was
  // never answered.
  purchase->data = item;
  purchase->changed.Set({this, &PurchasePopups::PurchaseConfirmed});
  Menu<Popups>()->HandlePopUp(PanelType::Purchase, true);
}

// A second tap finds nothing to buy.
void PurchasePopups::PurchaseConfirmed(Ref<Control> button) {
  // Has to be read before the next line empties the button.
  const Row<StoreItem> item = ItemOf(button);
  button->data = {};
  GameFlow::CloseStore();
  // Here it only closes the question; the item is already held in the local variable and is
  // registered afterwards.
  CancelPurchase();
  if (item) Purchases::RegisterPurchase(item);
}

void PurchasePopups::CancelPurchase() { Menu<Popups>()->HandlePopUp(PanelType::Purchase, false); }

// ---- Friends

void PurchasePopups::InviteFriendCancel() {
  AudioHandler::PlayUISound(AudioHandler::aUICancel);
  Menu<Popups>()->HandlePopUp(PanelType::InviteFriend, false);
  inviteFriendsBackground->Dismiss();
}

OPERATIONS(PurchasePopups, HideSimGunPurchase, CancelPurchase, InviteFriendCancel)
