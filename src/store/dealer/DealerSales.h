// What the dealer says about the case in focus, and what becomes of its weapon: bought, delivered, equipped.
#pragma once

#include "engine/ui/Control.h"
#include "store/dealer/DealerState.h"

class DealerSales : public virtual DealerState {
 public:
  void UpdateUI();  // for the case in focus

  void BuyWeaponWithCash(Ref<Control> button);
  void BuyWeaponWithCoins(Ref<Control> button);
  Routine PurchaseClose();  // the question has gone, whatever the answer was
  // Something is on its way now, or has come by its countdown or for coins.
  void DeliveryChanged(bool didDeliver);

  Routine EquipSelectedWeapon(bool updateUI);  // and leave with it

 private:
  void BeginPurchase(const Ref<Control>& button, CurrencyType currency);
  void TellOfPurchase();
  static void TellOfUnlock();
  void LaunchParticles(CurrencyType currency) const;

  CurrencyType activeCurrency_ = CurrencyType::PrizeMoney;  // of the last purchase
};
