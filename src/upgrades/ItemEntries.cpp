/*
 * Turns a catalogue item into a card in the active list. The template's path comes from ItemIcon,
 * the copy carries the item in its data, and a tap on it goes to ItemChoice::ItemChosen. What lies
 * over an ordinary card follows from ownership first and then from activeRailUnlocked, so that
 * flag has to be settled before the entries are made. Special cards leave out that step and start
 * with their overlays hidden.
 */
#include "upgrades/ItemEntries.h"

#include "economy/ItemOwnership.h"
#include "economy/Purchases.h"
#include "economy/TimegateController.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "screens/controls/NewIcons.h"
#include "screens/controls/PriceTag.h"
#include "screens/controls/TimerController.h"
#include "upgrades/ItemChoice.h"
#include "upgrades/ItemIcon.h"

namespace {

// Shared by the timer and the notice of a delivery. They don't cover each other on an item's card,
// because CreateListItem puts on one or the other.
constexpr Vector3 BadgePlace{0, 0, -0.13f};

void Show(const SceneObject& overlay, std::string_view part, bool isShown) {
  if (const auto found = overlay.Find(part)) found->SetActive(isShown);
}

void ShowPrice(const SceneObject& overlay, std::string_view path, int price, CurrencyType currency) {
  if (const auto text = overlay.Find(path)) PriceTag::Write(text->Get<SpriteText>(), price, currency);
}

// Changes x and keeps the other coordinates. The part has to be there, as the result of the search
// is used at once.
void MoveTo(const SceneObject& overlay, std::string_view part, float x) {
  const auto found = overlay.Find(part);
  found->SetLocalPosition(WithX(found->LocalPosition(), x));
}

}  // namespace

Ref<Control> ItemEntries::CreateListItem(Row<StoreItem> itemToLoad) {
  const std::string path = ItemIcon::PathOf(itemToLoad);
  const auto card = Resources::LoadTemplate(path);
  if (!card) {
    Log::Warning("No item at {} exists!", path);
    return nullptr;
  }
  const auto entry = activeScrollList->AddCopy(card);
  entry->data = itemToLoad;
  entry->changed.Set({As<ItemChoice>(), &ItemChoice::ItemChosen});
  InitOverlay(entry, itemToLoad);

  // An item on its way gets the timer whether or not there is news of it. TakeNews is asked last,
  // for an item that is owned and not under way.
  if (IsUnderWay(itemToLoad)) {
    TimerController::PutOn(entry->object, BadgePlace, itemToLoad, TimerController::Place::Attachment);
  } else if (ItemOwnership::CheckOwnership(itemToLoad) && TimegateController::present->TakeNews(itemToLoad)) {
    CreateNewNoticeBlock(entry, false);
  }
  return entry;
}

Ref<Control> ItemEntries::CreateSpecialItem(std::string_view card, Row<StoreItem> item,
                                            const std::string& text) {
  const auto entry = activeScrollList->AddCopy(Resources::LoadTemplate(fmt::format("Icons/{}", card)), text);
  entry->data = item;
  entry->changed.Set({As<ItemChoice>(), &ItemChoice::ItemChosen});
  Show(*entry->object, "Purchase_Overlay", false);
  Show(*entry->object, "Locked_Overlay", false);
  Show(*entry->object, "Selected_Overlay", false);
  return entry;
}

// ---- What lies over a card

ItemEntries::State ItemEntries::StateOf(Row<StoreItem> item) const {
  // Ownership is asked first, so an owned item shows no lock even on a locked point.
  if (ItemOwnership::CheckOwnership(item)) return State::Owned;
  return activeRailUnlocked ? State::ForSale : State::Locked;
}

void ItemEntries::InitOverlay(const Ref<Control>& entry, Row<StoreItem> item) const {
  const SceneObject& card = *entry->object;
  const auto purchase = card.Find("Purchase_Overlay");
  // A card without this overlay gets no other overlay changed and no name written either.
  if (!purchase) return;
  const State state = StateOf(item);
  purchase->SetActive(state == State::ForSale);
  Show(card, "Selected_Overlay", false);
  Show(card, "Locked_Overlay", state == State::Locked);
  if (state == State::ForSale) {
    SetupCurrencyDisplay(*item, *purchase);
    Show(*purchase, "plane_icon", Purchases::ComesLater(*item));
  }
  if (item->typeOfItem == TypeOfItem::Camouflage) return;  // its card says its name
  entry->SetText(item->nameOfItem);
}

void ItemEntries::SetupCurrencyDisplay(const StoreItem& item, const SceneObject& overlay) {
  ShowPrice(overlay, "cash_icon/cash_price", item.priceOfItem, CurrencyType::PrizeMoney);
  if (item.typeOfItem == TypeOfItem::Camouflage) return;
  ShowPrice(overlay, "coin_icon/coin_price", item.coinPriceOfItem, CurrencyType::Coins);
  const bool forCash = item.priceOfItem > 0, forCoins = item.coinPriceOfItem > 0;
  // A price of 0 means that the item isn't sold in that currency. With cash 0 and coins 50, the
  // coin icon moves to x = 0 and the cash icon and the "or" are hidden; with both prices, both
  // icons stay where the template has them.
  if (!forCash) MoveTo(overlay, "coin_icon", 0);
  if (!forCoins) MoveTo(overlay, "cash_icon", -0.1f);
  Show(overlay, "cash_icon", forCash);
  Show(overlay, "coin_icon", forCoins);
  Show(overlay, "yellow_bar/or_text", forCash && forCoins);
}

void ItemEntries::CreateNewNoticeBlock(const Ref<Control>& entry, bool isCategory) {
  const auto notice = Instantiate(Resources::LoadTemplate("UI-Prefabs/NewdeliveryOverlay"), entry->object);
  if (!notice) return;
  notice->SetLocalPosition(BadgePlace);
  notice->Get<NewIconController>()->ToggleButtonState(isCategory ? 2 : 0);
}
