// Codes by which a support person has the player switch the game's debug output on or off.
#pragma once

#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/TextField.h"
#include "state/MenuDriver.h"

class SupportCodes : public virtual MenuDriver {
 public:
  Bound<TextField> codeInput{Screens, "NotificationOptionsUI/OUI_SupportCode"};
  Bound<Button> codeButton{Screens, "NotificationOptionsUI/OUI_SupportCodeEnter"};
  Bound<SpriteText> codeResponse{Screens, "NotificationOptionsUI/OUI_SupportCodeResponse"};

  bool HasCode() const { return !codeInput->Text().empty(); }
  void EnterCode();  // that the player has typed
  void DebugCode(const std::string& debugCode);
  void SetDebugMode(bool active) { SetDebugMode(active, active); }
  void SetDebugMode(bool active, bool onscreen);
  void CodeResponse(const std::string& message) { codeResponse->SetText(message); }

  HAS_OPERATIONS(SupportCodes)
};
