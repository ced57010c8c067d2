// Stands on the control object of the weapon in use, and puts on it what was bought for it in the workshop.
// What the pilot brings later waits, if need be until the player takes that weapon in hand again.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/Row.h"

struct StoreItem;

class WorkshopOrders final : public Component {
 public:
  static void Note(Row<StoreItem> item);                  // for the weapon in use
  static void PutOnWeapon(Row<StoreItem> item);           // at once, or when it has come
  static void FitArrived();                               // later while a list of mods or weapons is open
  static void ForgetWhatGivesWayTo(Row<StoreItem> item);  // the player has put that on himself
  static Ref<WorkshopOrders> OfWeapon();

  Routine FitSoon();
  void InitCustom();  // the weapon is complete

  HAS_OPERATIONS(WorkshopOrders)

 private:
  bool isComplete_ = false;
};
