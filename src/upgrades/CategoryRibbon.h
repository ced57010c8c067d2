// The kinds of things that can be changed on the weapon, and the way from one to its list and back.
#pragma once

#include "upgrades/ModificationState.h"

class CategoryRibbon : public virtual ModificationState {
 public:
  ModMode GetModMode() const { return activeModMode; }

  void CreateCategorylist();
  void RibbonCategorySelected(Ref<Control> icon);
  void TouchCategorySelected(const std::string& selectedCategory) override;
  void CategorySelected(const std::string& category);
  void HighlightRailButton() override;  // nothing can be mounted before there is a rail

  void LoadCategory();  // shows the list of the present mode anew
  void ReturnToCategoryList();
  void CloseRibbon();

 private:
  void SelectRail(bool isForSight);
  bool IsOnRailForSights() const;
  bool HasSightsOfItsOwn() const;
  bool SelectPlaceOfMountOnTop();
  void DismissActiveList();
  void ShowListOf(ModMode mode);

  bool touchSelectedRail_ = false;  // below the weapon or beside it
};
