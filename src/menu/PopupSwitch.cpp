#include "menu/PopupSwitch.h"

#include "engine/Log.h"
#include "state/InterfaceFlags.h"

void PopupSwitch::HandlePopUp(PanelType panelType, bool bringIn) {
  InterfaceFlags::popUpActive = bringIn;
  if (bringIn) activePopUp = panelType;
  NotBuilt("MenuInterface::HandlePopUp");
}

void PopupSwitch::ShowGenericPopup(const std::string& popText) { ShowGenericPopup(popText, "WARINING"); }

void PopupSwitch::ShowGenericPopup(const std::string& popText, const std::string& popTitle) {
  Log::Info("{}: {}", popTitle, popText);
  HandlePopUp(PanelType::Generic, true);
}
