#include "menu/SupportCodes.h"

#include "state/GlobalControl.h"

void SupportCodes::DebugCode(const std::string& debugCode) {
  if (debugCode == "KXVRTON") {
    SetDebugMode(true);
  } else if (debugCode == "KXVRTOFF") {
    SetDebugMode(false);
  } else if (debugCode == "KXVRTPRINTLOGSUP") {
    SetDebugMode(GlobalControl::debugDisplay, false);
  } else {
    SetDebugMode(!GlobalControl::debugDisplay);
  }
  CodeResponse("Support Code Recognized");
}

void SupportCodes::SetDebugMode(bool active, bool onscreen) {
  GlobalControl::DebugAdd(fmt::format("Setting Debug Mode to {}", active ? "True" : "False"));
  GlobalControl::debugDisplay = active;
  GlobalControl::debugOnscreen = onscreen;
  if (GlobalControl::debugGUIText) GlobalControl::debugGUIText->object->SetActive(onscreen);
}
