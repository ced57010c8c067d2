// Codes by which a support person has the player switch the game's debug output on or off.
#pragma once

#include <string>

#include "shell/MenuDriver.h"

class SupportCodes : public virtual MenuDriver {
 public:
  std::string codeResponse;  // what the player reads beside the code

  void DebugCode(const std::string& debugCode);
  void SetDebugMode(bool active) { SetDebugMode(active, active); }
  void SetDebugMode(bool active, bool onscreen);
  void CodeResponse(const std::string& message) { codeResponse = message; }

  HAS_OPERATIONS(SupportCodes)
};
