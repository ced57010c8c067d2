/*
 * Records which popup is wanted and whether one is up, and switches panels off after they have
 * left.
 */
#include "menu/PopupSwitch.h"

#include "engine/Log.h"
#include "state/InterfaceFlags.h"

void PopupSwitch::HandlePopUp(PanelType panelType, bool bringIn) {
  InterfaceFlags::popUpActive = bringIn;
  // Dismissal leaves activePopUp alone, so it still names the last popup brought in.
  if (bringIn) activePopUp = panelType;
  NotBuilt("MenuInterface::HandlePopUp");
}

Routine PopupSwitch::HandlePopUp(PanelType, bool, Row<StoreItem>) {
  NotBuilt("MenuInterface::HandlePopUp");
  co_return;
}

void PopupSwitch::OnTransitionEndDelegate(Ref<Panel> ended) {
  // A panel that has just come in also ends a transition and must stay active.
  if (!ended->IsIn()) ended->object->SetActive(false);
}
