/*
 * Keeps the purchase panel in step with the case in focus and carries its weapon through buying,
 * delivery and equipping. BeginPurchase remembers the currency, and PurchaseClose later finds out
 * whether the purchase went through. Each case records the standing that the player was last told,
 * and comparing it with the weapon's present state decides whether there is news to celebrate.
 */
#include "store/dealer/DealerSales.h"

#include "device/AudioHandler.h"
#include "economy/Equipping.h"
#include "economy/OfferManager.h"
#include "economy/Prices.h"
#include "economy/Purchases.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "screens/TabBar.h"
#include "screens/Ways.h"
#include "screens/guidance/TutorialLink.h"
#include "state/ActiveEquipment.h"
#include "store/DealerOffer.h"
#include "store/DealerScreen.h"
#include "store/PurchasePopups.h"
#include "store/dealer/DealerCashHandler.h"
#include "store/dealer/DealerLists.h"

namespace {

using Standing = WeaponCase::Standing;

// The sale's cash counts as cash too; every other currency is treated as coins, for the price as
// well as for the particles.
bool IsCash(CurrencyType currency) {
  return currency == CurrencyType::PrizeMoney || currency == CurrencyType::SALE_PrizeMoney;
}

}  // namespace

void DealerSales::UpdateUI() {
  const auto shown = CaseInFocus();
  if (!shown) return;
  const Row<Weapon> weapon = shown->weapon;
  // Worked out afresh, because the standing kept in the case may lag behind until the player has
  // been told.
  const Standing standing = WeaponCase::StandingOf(weapon);
  const auto price = [&](int listed) { return mode == Mode::Sale ? Prices::OnSale(listed) : listed; };
  const auto offer = Menu<DealerOffer>();
  offer->DealerUpdatePurchasePrice(price(weapon->priceOfItem), price(weapon->coinPriceOfItem),
                                   weapon->descriptionOfItem);
  offer->DealerUpdatePurchaseData(weapon);
  offer->DealerUpdatePurchEquipButton(standing != Standing::Owned, weapon == ActiveEquipment::ACTIVEWEAPON);
  if (standing == Standing::OnItsWay) offer->ShowDealerDeliverButton(weapon);
  const bool isForSale = standing == Standing::ForSale;
  offer->ShowDealerSaleStamp(isForSale && (mode == Mode::Sale || weapon->onSale));
  Menu<DealerScreen>()->DealerUpdateInfo(weapon, standing == Standing::Owned);
  As<DealerLists>()->MarkFocusedCase();
}

// ---- Buying

void DealerSales::BuyWeaponWithCash(Ref<Control> button) {
  if (mode == Mode::Gift) return;
  BeginPurchase(button, mode == Mode::Sale ? CurrencyType::SALE_PrizeMoney : CurrencyType::PrizeMoney);
}

void DealerSales::BuyWeaponWithCoins(Ref<Control> button) {
  BeginPurchase(button, mode == Mode::Sale ? CurrencyType::SALE_Coins : CurrencyType::Coins);
}

// What is paid already can't be paid again.
void DealerSales::BeginPurchase(const Ref<Control>& button, CurrencyType currency) {
  // The weapon comes from the button's data, not from the case in focus, so the button must carry
  // the row of a weapon.
  const auto weapon = button->data.As<Row<StoreItem>>().As<Weapon>();
  // The listed price serves only as a check here: zero or less means that this currency can't buy
  // the weapon. A sale is passed on through the kind of currency.
  const int price = IsCash(currency) ? weapon->priceOfItem : weapon->coinPriceOfItem;
  if (inputManager->GetInputLocked() || price <= 0) return;
  if (WeaponCase::StandingOf(weapon) != Standing::ForSale) return;
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  // Kept for TellOfPurchase, which runs after the question has closed and chooses the particles by
  // it.
  activeCurrency_ = currency;
  Purchases::Begin(weapon, currency);
  weapon->globalPurchase = true;
  Menu<PurchasePopups>()->ItemPurchaseRequested(button);
}

Routine DealerSales::PurchaseClose() {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  co_await NextFrame();
  const auto shown = CaseInFocus();
  // itemPurchased is also true for a weapon bought long ago, so the recorded standing tells new
  // from old. After a refusal neither changes, and only the panel is refreshed.
  if (shown && shown->weapon->itemPurchased && shown->standing != Standing::Owned) TellOfPurchase();
  UpdateUI();
}

void DealerSales::TellOfPurchase() {
  // Recorded first, so that closing another question over this case doesn't announce the weapon
  // again.
  CaseInFocus()->standing = Standing::Owned;
  TellOfUnlock();
  // Apart from the first weapon, cash isn't thrown here; DeliveryChanged throws it when the weapon
  // sets out.
  if (mode == Mode::FirstWeapon || !IsCash(activeCurrency_)) LaunchParticles(activeCurrency_);
  if (mode != Mode::FirstWeapon) return;
  // From now on ChooseWeapons no longer offers the two starters.
  Player::Instance()->firstWeaponRecieved = true;
  Start(EquipSelectedWeapon(true));
  Menu<TutorialLink>()->tutorialHandler->StartTutorial();
}

void DealerSales::DeliveryChanged(bool didDeliver) {
  As<DealerLists>()->RefreshWeaponList();
  UpdateUI();
  const auto shown = CaseInFocus();
  if (!shown) return;
  // Stores the new standing and keeps the old one to compare. ForSale to OnItsWay throws cash
  // once; a second call that finds OnItsWay again throws nothing.
  const Standing before = std::exchange(shown->standing, WeaponCase::StandingOf(shown->weapon));
  if (didDeliver) {
    LaunchParticles(CurrencyType::Coins);
    TellOfUnlock();
  } else if (before != shown->standing && shown->standing == Standing::OnItsWay) {
    LaunchParticles(CurrencyType::PrizeMoney);
  }
}

void DealerSales::TellOfUnlock() {
  AudioHandler::LoadAnnounce(Announcement::WeaponUnlocked);
  Achievements::ValidateAll();
  OfferManager::EndOffer();
}

// The player throws what he pays with onto the counter.
void DealerSales::LaunchParticles(CurrencyType currency) const {
  const auto path = IsCash(currency) ? std::string("Particles/CashStacks")
                                     : fmt::format("Particles/CoinDrop{}", Random::Range(1, 4));
  const auto place = cameraPivot->Find(IsCash(currency) ? "Cash Node" : "Coin Node");
  const auto thrown = Instantiate(Resources::LoadTemplate(path), place->Position(), place->Rotation());
  if (thrown) thrown->GetBelow<DealerCashHandler>()->ThrowCash();
}

// ---- Equipping

Routine DealerSales::EquipSelectedWeapon(bool updateUI) {
  // There must be a case in focus. The row is taken before any waiting, so later steps don't
  // depend on the focus.
  const Row<Weapon> weapon = CaseInFocus()->weapon;
  if (weapon == ActiveEquipment::ACTIVEWEAPON || !weapon->itemPurchased) co_return;
  Equipping::EquipWeapon(weapon);
  Menu<TabBar>()->UpdateTabBar(true, false);
  if (updateUI) UpdateUI();
  inputManager->LockInput(true);
  co_await NextFrame();
  // Asked a frame later, because TellOfPurchase starts the tutorial only after it has started this
  // routine. While that tutorial runs, the routine stops here and doesn't leave the shop.
  const bool isLedOn = mode == Mode::FirstWeapon && !Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded();
  if (isLedOn) co_return;
  Menu<TabBar>()->TabBarShowBack();
  Menu<Ways>()->TabBarBack();
}
