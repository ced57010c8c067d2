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

void DialoguePopups::ShowPlane() { NotBuilt("MenuInterface::ShowPlane"); }

void DialoguePopups::CreateSpeechBubble(const std::string& mainText, const std::string& nameText,
                                        const std::string&, std::function<void()> mainDelegate) {
  Log::Info("{}: {}", nameText, mainText);
  NotBuilt("MenuInterface::CreateSpeechBubble");
  if (mainDelegate) mainDelegate();
}

void DialoguePopups::EndTournamentTaunt() { NotBuilt("MenuInterface::EndTournamentTaunt"); }
