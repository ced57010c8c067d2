// What the store window shows: the choice between ammunition and goods, their categories, and the goods of
// one of them. A tap unfolds an item in its place, and its button asks whether to buy it.
#pragma once

#include <string>

#include "catalogue/StoreItem.h"
#include "engine/object/Row.h"
#include "engine/ui/Panel.h"
#include "engine/ui/ScrollList.h"

class StoreController final : public Component {
 public:
  // Set on the template.
  Ref<ScrollList> categoryScrollList, storeWindowScrollList;
  Ref<SceneObject> decisionObjectAmmo;
  Ref<SpriteText> title;

  Ref<Panel> screenBehind;  // which the window was opened over

  void FirstFrame() override;

  void CreateCurrencyDecision();
  void OpenAmmoPage();

  void CreateCategoryList();
  static std::vector<Row<StoreItem>> ItemsOf(std::string_view category);
  void CategoryChosen(Ref<Control> entry);

  void ItemSelected(Ref<Control> entry);
  void CollapseItem();
  void ConfirmItem(Ref<Control> button);
  void HideList();      // behind the question whether to buy
  void ReturnToList();  // something has been bought or delivered, or was not

  void Back();

 private:
  void AddItem(Row<StoreItem> item);
  void AddWayBack();
  void ShowWhetherForSale();  // of the unfolded item

  Ref<Control> hiddenItem_, expandedItem_;  // the same item, folded and unfolded
};
