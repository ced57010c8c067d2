// The lists below the dealer's cases: kinds of weapons, and the weapons of a kind.
#pragma once

#include "engine/object/Array.h"
#include "engine/ui/ScrollList.h"
#include "store/dealer/DealerState.h"

class DealerLists : public virtual DealerState {
 public:
  void CreateCategoryList();
  static void RefreshList();  // empties both
  void RefreshWeaponList();   // deliveries have changed
  void MarkFocusedCase();     // in the list that is shown
  void ShowPanels();          // around the view of the shop

 private:
  static Array<Row<Weapon>> WeaponsOf(WeaponType category);

  void CategoryChosen(Ref<Control> button);
  Routine CreateCasesFromCategory(WeaponType category);
  void CreateGunList();
  void AddWeapon(Row<Weapon> weapon);
  void ItemChosen(Ref<Control> button);
  void ReturnToCategories();

  WeaponType activeCategory_ = WeaponType::Standard;  // of the cases
};
