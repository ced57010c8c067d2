// What all families of the modification screen share: the weapon's points, the list that is shown, and what
// is chosen in it.
#pragma once

#include <string>

#include "attachments/SimGUIFunctions.h"
#include "catalogue/StoreItem.h"
#include "engine/ui/ScrollList.h"
#include "simulator/ModificationMenu.h"

class ModificationState : public ModificationMenu {
 public:
  // Set on the template: the categories; attachments and mounts; camouflages; ammunition. Each stands below
  // its panel, beside the text "USP_Label".
  Ref<ScrollList> scrollListCat, scrollListMods, scrollListSkins, scrollListTrain;

  Ref<SimGUIFunctions> attachManager;  // of the weapon in hand
  int myWeaponID = 0;                  // whose purchases count: an alternate finish has those of its source

  ModMode activeModMode = ModMode::None;  // none for the categories
  Ref<ScrollList> activeScrollList;
  Ref<Control> selectedItem;  // in that list

  // What the list of attachments or mounts was opened for.
  AttachmentConnectionType attachmentFilter = AttachmentConnectionType::None;
  bool filterScopes = false;         // sights, rather than everything else that rails take
  bool warsawListActive = false;     // what hangs on a side mount
  bool touchSelectedWarsaw = false;  // ... since the player touched that mount
  bool touchSelectedPoint = false;   // ... a mark for mounts
  bool activeRailUnlocked = true;    // the selected point is

 protected:
  static Row<StoreItem> ItemOf(const Ref<Control>& entry) {
    return entry ? entry->data.TryAs<Row<StoreItem>>().value_or(nullptr) : nullptr;
  }
  static void Click();
  static bool IsUnderWay(Row<StoreItem> item);  // paid for, but not handed over yet
};
