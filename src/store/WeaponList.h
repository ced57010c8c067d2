// The ribbon of weapons: those that the player owns, and on demand those that can be bought. One tap selects
// a row, and the next one takes the weapon up or offers it for sale.
#pragma once

#include "engine/object/Array.h"
#include "engine/object/Row.h"
#include "engine/ui/ScrollList.h"
#include "screens/controls/StatsManager.h"
#include "state/ItemEnums.h"

struct StoreItem;
struct Weapon;

class WeaponList : public Component {
 public:
  Ref<ScrollList> scrollList;
  Ref<StatsManager> statsManager;  // shows the selected weapon
  Ref<Control> selectedItem;
  bool allowGunPurchase = false;   // weapons that the player doesn't own are listed too
  bool loadAfterPurchase = false;  // what was bought is taken up at once
  bool myGunsUITransitionComplete = false;

  Row<StoreItem> activePurchase;
  bool purchaseActive = false;  // the player is asked whether to buy
  bool isIndicatorOn = false;   // of the simulator, before that

  Routine CreateGunList();
  Array<Row<Weapon>> GetOrderedWeaponList() const;
  static bool TestForNewUnownedPurchases();

  void ItemChosen(Ref<Control> row);
  void HandleActiveSelection(Ref<Control> row);
  void InitOverlay(Ref<Control> row, bool itemSelected);

  void BringInPurchase(Ref<Control> row);
  void BuyWithCash(Ref<Control> button) { Buy(button, CurrencyType::PrizeMoney); }
  void BuyWithCoins(Ref<Control> button) { Buy(button, CurrencyType::Coins); }
  Routine PurchaseClose();

  void ScrollToPurchase();
  void ScrollToActive(int minCount);
  void SetListToScreenWidth();

  void Destroyed() override;

 protected:
  void ShowRatings();  // beside the list

 private:
  void AddModeEntry();
  void AddWeapon(Row<Weapon> weapon);
  void AddMarks(const Ref<Control>& row, Row<Weapon> weapon);
  void ShowArrival(const Ref<Control>& row, Row<Weapon> weapon);
  void SelectQuietly(Ref<Control> row);
  void BringInPanels();
  void CheckIndicator();
  void Buy(Ref<Control> button, CurrencyType currency);
  int IndexOf(Row<StoreItem> item) const;  // -1 when it has no row
};
