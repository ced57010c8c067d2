// What purchases and deliveries tell the player. The economy says it once everything is paid and saved; a
// family of the menu driver shows it.
#pragma once

#include "engine/object/Row.h"
#include "state/MenuDriver.h"

struct StoreItem;
struct Weapon;

enum class Delivery { None, Begun, AlreadyUnderWay };

class ShopNews : public virtual MenuDriver {
 public:
  Row<StoreItem> activeTimegatePurchase;  // that the player waits for

  virtual Routine ShowSale(Row<StoreItem> item, Delivery delivery) = 0;
  virtual Routine ShowThatItIsOwned() = 0;
  virtual void BringInTimeGate(Row<StoreItem> item, bool showTimer) = 0;     // it is on its way
  virtual void ShowDelivered(Row<StoreItem> item, bool inPopup) = 0;         // its countdown has ended
  virtual Routine ShowArrival(Row<StoreItem> item, Row<Weapon> weapon) = 0;  // after the one before it
};

// Runs by itself, so that an interface which fails ends here and not in whoever has something to do with what
// was bought. Nothing without an interface.
template <typename... Taken, typename... Given>
void TellPlayer(Routine (ShopNews::*news)(Taken...), Given... given) {
  if (const auto driver = Menu<ShopNews>()) driver->Start(((*driver).*news)(given...));
}
