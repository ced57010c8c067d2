/*
 * Turns the text typed into the support field into a debug setting. EnterCode ignores an empty
 * field, hands the text to DebugCode and then clears the field.
 */
#include "menu/SupportCodes.h"

#include "device/DebugOverlay.h"
#include "engine/object/Operations.h"
#include "state/DebugMode.h"

void SupportCodes::EnterCode() {
  if (!HasCode()) return;
  DebugCode(codeInput->Text());
  codeInput->SetText("");
}

void SupportCodes::DebugCode(const std::string& debugCode) {
  if (debugCode == "KXVRTON") {
    SetDebugMode(true);
  } else if (debugCode == "KXVRTOFF") {
    SetDebugMode(false);
  } else if (debugCode == "KXVRTPRINTLOGSUP") {
    // Passes the current debug state back in, so only the display on screen is turned off.
    SetDebugMode(DebugMode::debugDisplay, false);
  } else {
    SetDebugMode(!DebugMode::debugDisplay);
  }
  CodeResponse("Support Code Recognized");
}

void SupportCodes::SetDebugMode(bool active, bool onscreen) {
  DebugOverlay::DebugAdd(fmt::format("Setting Debug Mode to {}", active ? "True" : "False"));
  DebugMode::SwitchDebugging(active);
  DebugOverlay::ShowOnScreen(onscreen);
}

OPERATIONS(SupportCodes, EnterCode)
