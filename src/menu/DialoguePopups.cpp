#include "menu/DialoguePopups.h"

#include "engine/Log.h"
#include "menu/MenuInterface.h"

void DialoguePopups::ShowDialoguePopup(const Dialogue& dialogue) {
  Log::Info("{}: {}", dialogue.name, dialogue.text);
  MenuInterface::selfReference->HandlePopUp(PanelType::Dialogue, true);
}

void DialoguePopups::ShowGenericLargePopup(const std::string& newTitle, const std::string& newText) {
  Log::Info("{}: {}", newTitle, newText);
  NotBuilt("MenuInterface::ShowGenericLargePopup");
}

bool DialoguePopups::IsTutorialPopupActive() const {
  NotBuilt("MenuInterface::IsTutorialPopupActive");
  return false;
}
