#include "device/DebugOverlay.h"

#include "engine/Text.h"
#include "engine/object/SceneObject.h"
#include "state/DebugMode.h"

namespace {

constexpr float Height = 0.76f;  // of the text's place

}  // namespace

void DebugOverlay::HandleLog(const std::string& logString) {
  if (!DebugMode::debugDisplay) return;
  debugLines == 0 ? DebugShow(logString) : DebugAdd(logString);
}

void DebugOverlay::DebugShow(const std::string& debugText) {
  if (!DebugMode::debugDisplay || !debugGUIText) return;
  debugLines = 1;
  debugGUIText->SetText(ToUpper(debugText));
  SceneObject& place = *debugGUIText->object;
  place.SetLocalPosition(WithY(place.LocalPosition(), Height));
}

void DebugOverlay::DebugAdd(const std::string& debugText) {
  if (!DebugMode::debugDisplay || !debugGUIText) return;
  if (debugLines > maxDebugLines) {
    DebugClear();
    return DebugShow(debugText);
  }
  ++debugLines;
  debugGUIText->SetText(ToUpper(debugText + "\n" + debugGUIText->Text()));
}

void DebugOverlay::DebugClear() {
  if (!DebugMode::debugDisplay || !debugGUIText) return;
  debugLines = 0;
  debugGUIText->SetText("");
}
