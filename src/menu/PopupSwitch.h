// Opens and closes every popup of the menus, one at a time.
#pragma once

#include <string>

#include "engine/object/Row.h"
#include "menu/MenuDriver.h"
#include "state/BrassmoorEnums.h"

class PopupSwitch : public virtual MenuDriver {
 public:
  PanelType activePopUp = PanelType::Achievement;  // the last one brought in

  void HandlePopUp(PanelType panelType, bool bringIn);
  void ShowGenericPopup(const std::string& popText);
  void ShowGenericPopup(const std::string& popText, const std::string& popTitle);
};
