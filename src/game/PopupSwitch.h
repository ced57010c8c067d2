// Knows every popup of the menus, and which may be up.
#pragma once

#include <string>

#include "engine/object/Row.h"
#include "engine/ui/Panel.h"
#include "screens/popups/Popups.h"

class PopupSwitch : public Popups {
 public:
  PanelType activePopUp = PanelType::Achievement;  // the last one brought in

  void HandlePopUp(PanelType panelType, bool bringIn) override;
  Routine HandlePopUp(PanelType panelType, bool bringIn, Row<StoreItem> storeItem) override;
  void ClosePopUp() override { HandlePopUp(activePopUp, false); }

  bool IsAnyPopupUp() const override;
  bool IsFree() const override;

  void OnTransitionEndDelegate(Ref<Panel> ended);  // switches a dismissed popup off

  HAS_OPERATIONS(PopupSwitch)
};
