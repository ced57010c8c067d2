// A character's single line, which can call something once it has closed.
#pragma once

#include <functional>
#include <string>

#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"
#include "state/MenuDriver.h"

// Holds the parts of the speech bubble and the callback for its end. CreateSpeechBubble fills and
// opens it, SpeechPopupPressed starts its closing, and SpeechPopupEnded completes that and calls
// back.
class SpeechBubbles : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> speechPopup{PopUps, "SpeechPopup"};
  Bound<SpriteText> speechName{
      PopUps, "SpeechPopup/SPP_ScreenBottomAlign/SPP_ImageBackground/SPP_ImageLabel/SPP_ImageLabelText"};
  Bound<SpriteText> speechText{PopUps, "SpeechPopup/SPP_SpeechPoint/SPP_Align/SPP_BlueText/SPP_MainTxt"};

  // One place for all bubbles: a bubble created before the last has ended replaces its callback,
  // which then isn't called.
  std::function<void()> speechBubbleDelegate;

  // The name may be given in any case, as it is shown in capitals.
  void CreateSpeechBubble(const std::string& mainText, const std::string& nameText,
                          const std::string& personImage, std::function<void()> mainDelegate = nullptr);
  void SpeechPopupPressed();
  void SpeechPopupEnded();
  void DebugCreateTestSpeechBubble();

  HAS_OPERATIONS(SpeechBubbles)
};
