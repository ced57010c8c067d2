/*
 * Leads from the choice between ammunition and goods to the categories, then to the goods of one
 * category and the question whether to buy. These steps go along with GameFlow::STOREMODE, which
 * Back reads to decide where to go. Entries carry their key or item as data for the tap handlers.
 * An unfolded item is a second card in the place of the folded one, which waits outside the list
 * until CollapseItem puts it back. Whether an item can be bought is asked anew when its price is
 * shown and when its button is tapped.
 */
#include "store/StoreController.h"

#include <algorithm>

#include "attachments/mounting/Fit.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "device/AudioHandler.h"
#include "economy/ItemOwnership.h"
#include "economy/Purchases.h"
#include "economy/TimegateController.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "screens/AmmoBox.h"
#include "screens/controls/PriceTag.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/ScreenLists.h"
#include "store/PurchasePopups.h"
#include "store/StoreWindow.h"

namespace {

Row<StoreItem> ItemOf(const Ref<Control>& entry) { return entry->data.As<Row<StoreItem>>(); }

// Some weapons exist only elsewhere.
bool IsSold(Row<StoreItem> item) {
  const auto weapon = item.As<Weapon>();
  // Either price is enough: an item with 0 in cash and 50 coins counts as sold. The table is asked
  // for weapons only, as the cast gives null for other goods.
  return (item->priceOfItem > 0 || item->coinPriceOfItem > 0) &&
         (!weapon || std::ranges::count(WeaponTables::AVAILABLEWEAPONS, weapon) > 0);
}

// All but weapons is for the one in use.
bool Fits(Row<StoreItem> item) {
  if (const auto attachment = item.As<Attachment>())
    return Fit::HasPlaceFor(attachment, ActiveEquipment::ACTIVEWEAPON);
  // The place in STOREITEMS is also the index into camouflageIndex, so both must keep the same
  // order: the fifth store item is looked up at index 4, and 1 there means that it fits. What is
  // not in the table, such as a weapon, fits without a look at ACTIVEWEAPON. For a camouflage
  // there has to be a weapon in use, which ItemsOf sees to by listing none without it.
  const auto place = std::ranges::find(CamouflageTables::STOREITEMS, item);
  return place == CamouflageTables::STOREITEMS.end() ||
         ActiveEquipment::ACTIVEWEAPON
                 ->camouflageIndex[static_cast<int>(place - CamouflageTables::STOREITEMS.begin())] == 1;
}

// Empty when it can be bought.
std::string_view WhyNotForSale(Row<StoreItem> item) {
  // The first reason that applies is the one shown, so an owned item without a price reads OWNED
  // and not NOT FOR SALE.
  if (ItemOwnership::CheckOwnership(item)) return "OWNED";
  if (TimegateController::present->IsWaitingFor(item)) return "ON ITS WAY";
  if (!Fits(item)) return "DOESN'T FIT";
  return IsSold(item) ? "" : "NOT FOR SALE";
}

// Only what has no price in cash. How an item was paid last, for whichever weapon, says nothing here.
bool IsPaidWithCoins(const StoreItem& item) { return item.coinPriceOfItem > 0 && item.priceOfItem <= 0; }

// Gives the form that ItemsOf compares with: "Individual Guns" becomes "IndividualGuns".
std::string KeyOf(std::string category) {
  std::erase(category, ' ');
  return category;
}

void Write(const Ref<Control>& entry, std::string_view part, const std::string& text) {
  entry->object->Find(part)->Get<SpriteText>()->SetText(text);
}

void ShowPrice(const Ref<Control>& entry, Row<StoreItem> item) {
  const auto text = entry->object->Find("StoreItem-PriceDisplay")->Get<SpriteText>();
  const std::string_view reason = WhyNotForSale(item);
  const int cash = item->priceOfItem, coins = item->coinPriceOfItem;
  if (!reason.empty()) {
    PriceTag::Write(text, std::string(reason), 0, CurrencyType::PrizeMoney);
  } else if (IsPaidWithCoins(*item)) {
    PriceTag::Write(text, fmt::format("{} COINS", coins), coins, CurrencyType::Coins);
  } else {
    // An item with both prices, say 500 in cash and 20 coins, ends here and shows $500.
    PriceTag::Write(text, fmt::format("${}", cash), cash, CurrencyType::PrizeMoney);
  }
}

// Its pattern, without what its card says elsewhere.
void ShowCamouflage(const Ref<Control>& entry, const StoreItem& item) {
  const auto path = "Icons/CamouflageRibbon/CamouflageIcon-" + item.shortNameOfItem;
  const auto icon = Instantiate(Resources::LoadTemplate(path), entry->object->Find("CamouflagePosition"));
  if (!icon) return;
  // Keeps the picture from catching the tap that is meant to fold the card under it.
  icon->Get<Control>()->takesTouches = false;
  for (const Ref<SceneObject>& part : icon->Children()) part->SetActive(false);
}

Ref<SceneObject> Template(std::string_view name) {
  return Resources::LoadTemplate(fmt::format("Icons/Store/{}", name));
}

}  // namespace

// ---- Ammunition or goods

void StoreController::FirstFrame() {
  const auto choice = [&](std::string_view name) { return decisionObjectAmmo->Find(name)->Get<Button>(); };
  choice("Ammunition")->changed.Set({this, &StoreController::OpenAmmoPage});
  choice("Goods")->changed.Set({this, &StoreController::CreateCategoryList});
  CreateCurrencyDecision();
}

void StoreController::CreateCurrencyDecision() {
  GameFlow::OpenStore(StoreMode::CurrencyDecision);
  title->SetText("STORE");
  decisionObjectAmmo->SetActive(true);
  categoryScrollList->object->SetActive(false);
  storeWindowScrollList->object->SetActive(false);
}

void StoreController::OpenAmmoPage() {
  AudioHandler::PlayUISound(AudioHandler::aUINext);
  Menu<AmmoBox>()->ShowAmmoBoxWarning();
}

// ---- Categories

void StoreController::CreateCategoryList() {
  GameFlow::OpenStore(StoreMode::CategoryView);
  title->SetText("STORE");
  decisionObjectAmmo->SetActive(false);
  storeWindowScrollList->object->SetActive(false);
  categoryScrollList->object->SetActive(true);
  categoryScrollList->Clear();
  const auto& categories = ScreenLists::STORECATEGORIES;
  for (int first = 0; first < categories.Length(); first += 2) {
    // With five categories first takes the values 0, 2 and 4, and at 4 the container for a single
    // entry is used.
    const bool isLastAlone = first + 1 == categories.Length();
    const auto container = categoryScrollList->AddCopy(
        Template(isLastAlone ? "StoreCategory-DualContainer-Single" : "StoreCategory-DualContainer"));
    int place = first;
    // Each child of the container takes the next category, so the template for two must have two
    // children and the single one just one. A child too many would read past the end of the
    // categories.
    for (const Ref<SceneObject>& part : container->object->Children()) {
      const std::string& category = categories[place++];
      const auto entry = part->Get<Control>();
      entry->SetText(category);
      entry->data = KeyOf(category);
      entry->changed.Set({this, &StoreController::CategoryChosen});
    }
  }
}

std::vector<Row<StoreItem>> StoreController::ItemsOf(std::string_view category) {
  std::vector<Row<StoreItem>> items;
  if (category == "IndividualGuns") items.assign(WeaponTables::WEAPONS.begin(), WeaponTables::WEAPONS.end());
  // Weapons are already in the list here and are returned even when none is in use.
  if (!ActiveEquipment::ACTIVEWEAPON) return items;  // the rest is sold for the weapon in use
  if (category == "Attachments")
    items.assign(AttachmentTables::ATTACHMENTS.begin(), AttachmentTables::ATTACHMENTS.end());
  if (category == "Camouflage")
    items.assign(CamouflageTables::STOREITEMS.begin(), CamouflageTables::STOREITEMS.end());
  std::erase_if(items, [](const Row<StoreItem>& item) { return item->nameOfItem == "None"; });
  return items;
}

void StoreController::CategoryChosen(Ref<Control> entry) {
  const auto category = entry->data.As<std::string>();
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  GameFlow::OpenStore(StoreMode::GlobalStore);
  title->SetText(entry->Text());
  categoryScrollList->object->SetActive(false);
  storeWindowScrollList->object->SetActive(true);
  storeWindowScrollList->Clear();
  for (const Row<StoreItem>& item : ItemsOf(category)) AddItem(item);
  AddWayBack();
}

void StoreController::AddItem(Row<StoreItem> item) {
  const auto entry = storeWindowScrollList->AddCopy(Template("StoreItem-Compact-Generic"), item->nameOfItem);
  entry->data = item;
  entry->changed.Set({this, &StoreController::ItemSelected});
  // On folded cards only camouflages show a price. Other goods show theirs once unfolded.
  if (item->typeOfItem == TypeOfItem::Camouflage) ShowPrice(entry, item);
}

void StoreController::AddWayBack() {
  storeWindowScrollList->AddCopy(Template("StoreItem-Back"))
      ->changed.Set({Menu<StoreWindow>(), &StoreWindow::StoreBack});
}

// ---- One item

void StoreController::ItemSelected(Ref<Control> entry) {
  // There is room for one unfolded item only. Without this, hiddenItem_ would be overwritten and
  // the earlier folded card, which is outside the list, would not come back.
  CollapseItem();
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  const Row<StoreItem> item = ItemOf(entry);
  // Has to be read before the card is taken out. A card at 4 gives way to its unfolded copy at 4,
  // so its neighbours keep their places.
  const int index = storeWindowScrollList->IndexOf(entry);
  hiddenItem_ = entry;
  storeWindowScrollList->TakeOut(entry);
  expandedItem_ =
      storeWindowScrollList->AddCopy(Template("StoreItem-Expanded-Generic"), item->nameOfItem, index);
  expandedItem_->data = item;
  expandedItem_->changed.Set({this, &StoreController::CollapseItem});
  Write(expandedItem_, "StoreItem-Description", item->descriptionOfItem);
  if (item->typeOfItem == TypeOfItem::Camouflage) ShowCamouflage(expandedItem_, *item);
  const auto unlock = expandedItem_->object->Find("StoreItem-UnlockButton")->Get<Button>();
  unlock->data = item;
  unlock->changed.Set({this, &StoreController::ConfirmItem});
  ShowWhetherForSale();
  storeWindowScrollList->ScrollTo(index, 0.3f);
}

void StoreController::ShowWhetherForSale() {
  const Row<StoreItem> item = ItemOf(expandedItem_);
  ShowPrice(expandedItem_, item);
  // The folded card is out of sight now but returns as it is, so its price must be kept up to date
  // along with the other.
  if (item->typeOfItem == TypeOfItem::Camouflage) ShowPrice(hiddenItem_, item);
  expandedItem_->object->Find("StoreItem-UnlockButton")
      ->Get<Button>()
      ->SetEnabled(WhyNotForSale(item).empty());
}

void StoreController::CollapseItem() {
  // With nothing unfolded there is nothing to do, so callers need not ask first.
  if (!expandedItem_) return;
  const int index = storeWindowScrollList->IndexOf(expandedItem_);
  storeWindowScrollList->TakeOut(expandedItem_);
  Destroy(std::exchange(expandedItem_, nullptr)->object);
  // The card itself goes back, not a copy, and so keeps its data and its tap handler.
  storeWindowScrollList->Add(std::exchange(hiddenItem_, nullptr)->object, index);
}

void StoreController::HideList() { storeWindowScrollList->object->SetActive(false); }

// From here the way back leads out, and until then nothing else may open over the window.
void StoreController::ReturnToList() {
  // CategoryView makes Back take the branch to ExitStore, and as it differs from NoStore it makes
  // OpenStore return at once.
  if (GameFlow::STOREMODE == StoreMode::NoStore) GameFlow::OpenStore(StoreMode::CategoryView);
  if (!expandedItem_) return;
  storeWindowScrollList->object->SetActive(true);
  ShowWhetherForSale();
}

void StoreController::ConfirmItem(Ref<Control> button) {
  const Row<StoreItem> item = ItemOf(button);
  // The button was enabled by an earlier look. The item may have been bought or set on its way
  // since then.
  if (!WhyNotForSale(item).empty()) return;
  Purchases::Begin(item, IsPaidWithCoins(*item) ? CurrencyType::Coins : CurrencyType::PrizeMoney);
  Menu<PurchasePopups>()->ShowPurchaseConfirmation(button);
  // The list is hidden only if the question has really come up, which the mode tells. Otherwise
  // the window would be left empty.
  if (GameFlow::STOREMODE == StoreMode::PurchaseConfirmation) HideList();
}

// ---- Back

void StoreController::Back() {
  if (GameFlow::STOREMODE == StoreMode::PurchaseConfirmation) return;
  // Only the goods have a level above them within the store. From the categories, as from the
  // first choice, the way back leads out.
  if (GameFlow::STOREMODE != StoreMode::GlobalStore) return Menu<StoreWindow>()->ExitStore();
  // Puts the folded card back into the list, so that the next Clear in CategoryChosen reaches it
  // too.
  CollapseItem();
  CreateCategoryList();
}
