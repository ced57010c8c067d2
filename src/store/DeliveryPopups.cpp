#include "store/DeliveryPopups.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"

void DeliveryPopups::BringInTimeGate(Row<StoreItem>, bool) { NotBuilt("MenuInterface::BringInTimeGate"); }

void DeliveryPopups::BringInGateUnlock(Row<StoreItem> item, const std::string& weaponName) {
  Log::Info("{} has arrived for {}", item->nameOfItem, weaponName);
  NotBuilt("MenuInterface::BringInGateUnlock");
}

void DeliveryPopups::CloseTimeGate() { NotBuilt("MenuInterface::CloseTimeGate"); }

void DeliveryPopups::CloseGateUnlock() { NotBuilt("MenuInterface::CloseGateUnlock"); }

OPERATIONS(DeliveryPopups, CloseTimeGate, CloseGateUnlock)
