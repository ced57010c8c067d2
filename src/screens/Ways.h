// The ways between the places of the game, and the questions that they ask the player. Whoever leads to a
// place names it here; the family that owns the place opens it.
#pragma once

#include "engine/object/Row.h"
#include "state/MenuDriver.h"
#include "state/ScreenEnums.h"

class Control;
struct LadderEvent;
struct StoreItem;

class Ways : public virtual MenuDriver {
 public:
  virtual void TabBarBack() = 0;
  virtual void OpenMenuUI() = 0;
  virtual void LaunchShowcase() = 0;
  virtual Routine LaunchShowcase(GameMode showcaseDestination) = 0;
  virtual void CloseShowcase() = 0;  // nothing where it isn't open
  virtual void LaunchDealer() = 0;
  virtual Routine OpenWorkshop(Row<StoreItem> wanted) = 0;
  virtual void LinkSimAttachmentGUI() = 0;
  virtual bool GetTrainingPopupActive() const = 0;
  virtual void HideTrainingPopup() = 0;

  virtual void LoadRange(Row<LadderEvent> range) = 0;

  virtual void SpawnLadderRibbon() = 0;
  virtual void DestroyRibbon() = 0;
  virtual void ToggleWeaponRibbon(bool isWeaponChosen) = 0;

  virtual void ItemPurchaseRequested(Ref<Control> button) = 0;
  virtual void BringInTimeGate(Row<StoreItem> item, bool showTimer) = 0;  // it is on its way
  virtual Routine CheckDailyRewardsDelay() = 0;

  virtual void PointAtUpgrades() = 0;  // a lesson leads on from the showcase
};
