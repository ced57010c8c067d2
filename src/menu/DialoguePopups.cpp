/*
 * Brings a character's words to the player. ShowDialoguePopup logs the speaker and the text, then
 * asks the one MenuInterface for the dialogue panel. The other operations pass their own names to
 * NotBuilt.
 */
#include "menu/DialoguePopups.h"

#include "engine/Log.h"
#include "menu/MenuInterface.h"

void DialoguePopups::ShowDialoguePopup(const Dialogue& dialogue) {
  Log::Info("{}: {}", dialogue.name, dialogue.text);
  // MenuInterface::selfReference has to be set by now, as it is used without a test. The call
  // passes on the panel's type, not the dialogue.
  MenuInterface::selfReference->HandlePopUp(PanelType::Dialogue, true);
}

void DialoguePopups::ShowPlane() { NotBuilt("MenuInterface::ShowPlane"); }

void DialoguePopups::PopulateDialoguePopup(const std::string& newName, const std::string& newText,
                                           const std::string& newTitle, const std::string& newInst) {
  NotBuilt("MenuInterface::PopulateDialoguePopup");
}

void DialoguePopups::PopulateDialogueButton(int btnId, const std::string& btnText,
                                            const std::string& btnFunction) {
  NotBuilt("MenuInterface::PopulateDialogueButton");
}

void DialoguePopups::HideDialogueButton(int btnId) { NotBuilt("MenuInterface::HideDialogueButton"); }

void DialoguePopups::OpenDialoguePopup(Row<StoreItem> storeItem) {
  NotBuilt("MenuInterface::OpenDialoguePopup");
}

void DialoguePopups::CloseDialoguePopup() { NotBuilt("MenuInterface::CloseDialoguePopup"); }

void DialoguePopups::LoadDialogueImage(const std::string& newImage, bool playAudio) {
  NotBuilt("MenuInterface::LoadDialogueImage");
}

// The type of the second argument chooses the overload: a bool takes the plain method, a float
// this routine, and an int fits both equally and doesn't compile. The string comes by value
// because a coroutine can outlive its caller's argument.
Routine DialoguePopups::LoadDialogueImage(std::string image, float waitTime) {
  NotBuilt("MenuInterface::LoadDialogueImage");
  co_return;
}

void DialoguePopups::RedirectDialoguePopup(Ref<Control> obj) {
  NotBuilt("MenuInterface::RedirectDialoguePopup");
}

void DialoguePopups::ParseCashIcon() { NotBuilt("MenuInterface::ParseCashIcon"); }

void DialoguePopups::ParseCashIconHash() { NotBuilt("MenuInterface::ParseCashIconHash"); }

void DialoguePopups::ParseCoinIcon() { NotBuilt("MenuInterface::ParseCoinIcon"); }

void DialoguePopups::ParseCashIcon(Ref<SpriteText> onText, const std::string& res,
                                   const std::string& checkChar) {
  NotBuilt("MenuInterface::ParseCashIcon");
}

void DialoguePopups::LoadCharacterMaterial() { NotBuilt("MenuInterface::LoadCharacterMaterial"); }
