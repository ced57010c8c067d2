/*
 * Remembers in the player's data what was bought for which weapon, and fits each item once it is
 * owned and the weapon is ready. Note adds an order, and FitArrived takes the arrived ones out and
 * passes them to UpgradeFitting. When the weapon can't be worked on, the orders simply stay stored
 * until FitArrived is called again, by InitCustom or by FitSoon after the ribbon has closed.
 */
#include "upgrades/WorkshopOrders.h"

#include <algorithm>
#include <functional>

#include "catalogue/Attachment.h"
#include "catalogue/AttributeUpgrade.h"
#include "catalogue/ProductTable.h"
#include "catalogue/Weapon.h"
#include "economy/ItemOwnership.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "menu/SimulatorMenus.h"
#include "profile/Books.h"
#include "profile/Player.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "upgrades/UpgradeDisplay.h"
#include "upgrades/UpgradeFitting.h"

namespace {

using Orders = Array<Shared<GatedPurchase>>;

constexpr std::string_view Key = "workshopOrders";

Orders Waiting() { return Player::Instance()->extraData.Get<Orders>(Key).value_or(Orders::Empty()); }

// Of what was ordered for the weapon in use, all that it has now and that is meant.
std::vector<Row<StoreItem>> TakeArrived(const std::function<bool(Row<StoreItem>)>& isMeant =
                                            [](Row<StoreItem>) { return true; }) {
  std::vector<Row<StoreItem>> arrived;
  const Orders others = Orders::Empty();
  // Suppose A is owned and B is not, both for this weapon, and C is for another: A is returned, B
  // and C are stored again. Orders whose product isn't found are kept as well. The shortened list
  // is set but not saved, which is left to the caller.
  for (const auto& order : Waiting()) {
    const Row<StoreItem> item = ProductTable::FindProduct(order->itemID);
    const bool isForIt = item && order->weapon == ActiveEquipment::ACTIVEWEAPON->weaponID;
    const bool isTaken = isForIt && ItemOwnership::CheckOwnership(item) && isMeant(item);
    isTaken ? arrived.push_back(item) : others.Append(order);
  }
  if (!arrived.empty()) Player::Instance()->extraData.Set(Key, others);
  return arrived;
}

}  // namespace

void WorkshopOrders::Note(Row<StoreItem> item) {
  const Orders orders = Waiting();
  const GatedPurchase order{.itemID = item->productID, .weapon = ActiveEquipment::ACTIVEWEAPON->weaponID};
  // Product and weapon together make an order, so the same item can wait for two weapons but only
  // once for each.
  const bool isNoted = std::ranges::any_of(orders, [&](const auto& other) {
    return other->itemID == order.itemID && other->weapon == order.weapon;
  });
  if (isNoted) return;
  orders.Append(Shared<GatedPurchase>::Make(order));
  Player::Instance()->extraData.Set(Key, orders);
  Player::Save();
}

void WorkshopOrders::PutOnWeapon(Row<StoreItem> item) {
  const Books change;
  // Noted first, because FitArrived works from the stored list alone. An item that can't be fitted
  // now is thus not forgotten.
  Note(item);
  FitArrived();
}

void WorkshopOrders::ForgetWhatGivesWayTo(Row<StoreItem> item) {
  const auto givesWay = [&](Row<StoreItem> ordered) {
    const auto one = item.As<Attachment>(), other = ordered.As<Attachment>();
    // Any two attribute upgrades give way to each other, while other pairs that aren't both
    // attachments must be the same item. Attachments clash when their types match or both are
    // sights. Only orders that have arrived are dropped; those still on their way stay.
    if (!one || !other)
      return item == ordered || (item.As<AttributeUpgrade>() && ordered.As<AttributeUpgrade>());
    const AttachmentType type = one->attachmentType, otherType = other->attachmentType;
    return type == otherType || (IsSight(type) && IsSight(otherType));
  };
  if (!TakeArrived(givesWay).empty()) Player::Save();
}

void WorkshopOrders::FitArrived() {
  const auto weapon = OfWeapon();
  // Nothing is taken from the list on these early returns, so a later call finds the orders
  // unchanged.
  if (!weapon || !weapon->isComplete_ || Menu<SimulatorMenus>()->GetModModeActive()) return;
  // Beside the list, sliding parts would take their limits from the wrong place.
  if (Menu<SimulatorMenus>()->weaponRibbonActive) {
    weapon->Start(weapon->FitSoon());
    return;
  }
  const Books change;
  // The orders leave the list before they are fitted. If several FitSoon routines were waiting,
  // the first takes them all and the others find nothing.
  const auto arrived = TakeArrived();
  if (arrived.empty()) return;
  for (const Row<StoreItem>& item : arrived) Menu<UpgradeFitting>()->FitUpgrade(item);
  // One save after the loop covers both the shortened list and what was fitted.
  Player::Save();
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) {
    Menu<UpgradeDisplay>()->updateSimpleUpgradesInformation();
  }
}

Ref<WorkshopOrders> WorkshopOrders::OfWeapon() {
  const auto control = FindTagged("LocalControl");
  return control ? control->Get<WorkshopOrders>() : nullptr;
}

Routine WorkshopOrders::FitSoon() {
  co_await Until([] { return !Menu<SimulatorMenus>()->weaponRibbonActive; });
  co_await Seconds(0.2f);  // the weapon is back in its place
  // FitArrived checks everything again, so if the ribbon has opened during the short wait, another
  // FitSoon is started.
  FitArrived();
}

void WorkshopOrders::InitCustom() {
  // Until this is set, FitArrived returns at once. The call that follows makes up for what arrived
  // in the meantime.
  isComplete_ = true;
  FitArrived();
}

OPERATIONS(WorkshopOrders, InitCustom)
