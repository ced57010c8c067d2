/*
 * Shows a character's speech bubble and runs a callback once it has gone. Pressing the bubble only
 * asks the menu to close it; the callback waits for SpeechPopupEnded.
 */
#include "menu/SpeechBubbles.h"

#include "engine/Text.h"
#include "menu/MenuInterface.h"

void SpeechBubbles::CreateSpeechBubble(const std::string& mainText, const std::string& nameText,
                                       const std::string& personImage, std::function<void()> mainDelegate) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  speechText->SetText(mainText);
  speechName->SetText(ToUpper(nameText));
  speechBubbleDelegate = std::move(mainDelegate);
  menu->LoadDialogueImage(personImage);
  menu->HandlePopUp(PanelType::SpeechBubble, true);
}

void SpeechBubbles::SpeechPopupPressed() {
  MenuInterface::selfReference->HandlePopUp(PanelType::SpeechBubble, false);
}

void SpeechBubbles::SpeechPopupEnded() {
  speechPopup->object->SetActive(false);
  // The copy keeps the running function alive if it calls CreateSpeechBubble, which assigns a new
  // one to speechBubbleDelegate.
  const auto ended = speechBubbleDelegate;  // it may show another bubble
  if (ended) ended();
}

void SpeechBubbles::DebugCreateTestSpeechBubble() {
  CreateSpeechBubble("Testing, testing, 1, 2, 3.", "LE LE LE NAME", "shopgirl",
                     [] { MenuInterface::selfReference->DebugCreateTestSpeechBubble(); });
}
