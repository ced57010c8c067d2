// Opens and closes every popup of the menus, one at a time.
#pragma once

#include <string>

#include "engine/object/Row.h"
#include "engine/ui/Panel.h"
#include "shell/MenuDriver.h"
#include "state/BrassmoorEnums.h"

struct StoreItem;

class PopupSwitch : public virtual MenuDriver {
 public:
  PanelType activePopUp = PanelType::Achievement;  // the last one brought in

  void HandlePopUp(PanelType panelType, bool bringIn);
  // With the item that a purchase popup shows.
  Routine HandlePopUp(PanelType panelType, bool bringIn, Row<StoreItem> storeItem);

  void ClosePopUp() { HandlePopUp(activePopUp, false); }

  bool IsAnyPopupUp() const;  // also one that is opened in another way
  // What comes by itself waits for this: nothing else is up or about to come, and the player isn't on the way
  // to another screen. Ask in a loop: Until() would let two that wait through in the same frame.
  bool IsFree() const;

  void OnTransitionEndDelegate(Ref<Panel> ended);  // switches a dismissed popup off

  HAS_OPERATIONS(PopupSwitch)
};
