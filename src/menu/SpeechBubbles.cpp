#include "menu/SpeechBubbles.h"

#include "engine/Log.h"

void SpeechBubbles::CreateSpeechBubble(const std::string& mainText, const std::string& nameText,
                                       const std::string& personImage, std::function<void()> mainDelegate) {
  NotBuilt("MenuInterface::CreateSpeechBubble");
}

void SpeechBubbles::SpeechPopupPressed() { NotBuilt("MenuInterface::SpeechPopupPressed"); }

void SpeechBubbles::SpeechPopupEnded() { NotBuilt("MenuInterface::SpeechPopupEnded"); }

void SpeechBubbles::DebugCreateTestSpeechBubble() { NotBuilt("MenuInterface::DebugCreateTestSpeechBubble"); }
