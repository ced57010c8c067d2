/*
 * Shows one line of speech with its speaker's name and picture. Texts, callback and picture are
 * set before Popups brings the bubble in; a press asks Popups to take it away, and
 * SpeechPopupEnded then switches it off and runs the callback.
 */
#include "screens/popups/SpeechBubbles.h"

#include "engine/Text.h"
#include "engine/object/Operations.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/Popups.h"

void SpeechBubbles::CreateSpeechBubble(const std::string& mainText, const std::string& nameText,
                                       const std::string& personImage, std::function<void()> mainDelegate) {
  speechText->SetText(mainText);
  speechName->SetText(ToUpper(nameText));
  // Also assigned when empty, so that the callback of an earlier bubble doesn't run after this
  // one.
  speechBubbleDelegate = std::move(mainDelegate);
  Menu<DialoguePopups>()->LoadDialogueImage(personImage);
  Menu<Popups>()->HandlePopUp(PanelType::SpeechBubble, true);
}

void SpeechBubbles::SpeechPopupPressed() { Menu<Popups>()->HandlePopUp(PanelType::SpeechBubble, false); }

void SpeechBubbles::SpeechPopupEnded() {
  speechPopup->object->SetActive(false);
  // Calls a copy, since a new bubble assigns the member and would destroy the function while it
  // runs.
  const auto ended = speechBubbleDelegate;  // it may show another bubble
  if (ended) ended();
}

// Passes itself as the callback, so the test bubble returns each time it has closed.
void SpeechBubbles::DebugCreateTestSpeechBubble() {
  CreateSpeechBubble("Testing, testing, 1, 2, 3.", "LE LE LE NAME", "shopgirl",
                     [] { Menu<SpeechBubbles>()->DebugCreateTestSpeechBubble(); });
}

OPERATIONS(SpeechBubbles, SpeechPopupPressed, DebugCreateTestSpeechBubble)
