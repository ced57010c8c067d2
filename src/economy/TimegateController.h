// The delivery pilot's queue: what the player has paid for and waits for. It is stored in the player record.
#pragma once

#include "engine/object/Array.h"
#include "engine/object/Component.h"
#include "engine/object/Row.h"
#include "profile/GatedPurchase.h"
#include "state/ItemEnums.h"

struct StoreItem;

class TimegateController final : public Component {
  static inline Ref<TimegateController> present_;

 public:
  static inline const Ref<TimegateController>& present = present_;  // the game's one queue, once it wakes

  bool DebugSkip = false;  // purchases never wait
  Array<Shared<GatedPurchase>> pendingUnlocks;
  int currentIndex = 0;  // of the entry found last
  bool isRunning = false;

  void Wake() override { present_ = this; }

  void InitialiseSavedArray();  // takes the queue from the player record
  void SaveTimegateInformation();
  void ClearTimeGateItems() { pendingUnlocks = nullptr; }

  void AddGatedItem(Row<StoreItem> item);
  void RemovePendingItem(Row<StoreItem> thisItem, int weaponID);  // the caller saves the player

  // Whether the item, or with no item the product, has an entry for the active weapon, arrived or not.
  bool CheckUnlockAvailability(Row<StoreItem> item, int itemInt);
  // Whether something of that kind has arrived that the player hasn't seen yet: of attachments and mounts
  // scopes, suppressors, stocks, magazines, or without a test all others.
  bool CheckForUnviewedItem(TypeOfItem type, AttachmentType test = AttachmentType::notApplicable) const;

  // Whether it has arrived since the player last saw it. From then on the player has.
  bool TakeNews(Row<StoreItem> item);

  // Whether the product is paid for and has not arrived yet for this weapon.
  bool IsOnItsWay(int productID, int weaponID) const;

  double ReturnTimeRemaining(Row<StoreItem> item);  // seconds; negative once due, 0 without an entry
  bool IsWaitingFor(Row<StoreItem> item);           // paid for, and not there yet
  int CalculateCoinCost(Row<StoreItem> item);       // of having it at once; none once due
  void ForceProductUnlock(Row<StoreItem> item);     // it arrives now, without an announcement

  // Looks every 30 seconds for what has arrived, while the player is in the menus.
  static bool IsPlayerInMenus();
  void StartCheck();
  void CancelCheck();
  void RepeatStatus();
  Routine CheckUnlockStatus();

  HAS_OPERATIONS(TimegateController)

 private:
  void StoreInRecord() const;
  void RemoveEntry(int index);
};
