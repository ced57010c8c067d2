// The screen on which a weapon is modified: a ribbon below the simulated weapon with what can be mounted on
// it, painted on it and loaded into it. It lives while the simulator's upgrades are open, and is the sum of
// its families.
#pragma once

#include "upgrades/CategoryRibbon.h"
#include "upgrades/ItemChoice.h"
#include "upgrades/ItemEntries.h"
#include "upgrades/ItemLists.h"
#include "upgrades/ItemPreview.h"
#include "upgrades/ItemPurchase.h"
#include "upgrades/WeaponTraining.h"

class UpgradeModeManager final : public CategoryRibbon,
                                 public ItemChoice,
                                 public ItemEntries,
                                 public ItemLists,
                                 public ItemPreview,
                                 public ItemPurchase,
                                 public WeaponTraining {
 public:
  void Wake() override;
  void FirstFrame() override { CreateCategorylist(); }
  void Disabled() override;
  void Quitting() override { SaveChanges(); }

 private:
  void FitToScreen();
};
