/*
 * Shows log lines on the screen, newest on top, while debugDisplay is on. HandleLog starts a fresh
 * text when debugLines is 0 and otherwise adds to the present one.
 */
#include "state/DebugOverlay.h"

#include "engine/Text.h"
#include "engine/object/SceneObject.h"
#include "state/GlobalControl.h"

namespace {

constexpr float Height = 0.76f;  // of the text's place

}  // namespace

void DebugOverlay::HandleLog(const std::string& logString) {
  if (!GlobalControl::debugDisplay) return;
  debugLines == 0 ? DebugShow(logString) : DebugAdd(logString);
}

void DebugOverlay::DebugShow(const std::string& debugText) {
  if (!GlobalControl::debugDisplay || !debugGUIText) return;
  debugLines = 1;
  debugGUIText->SetText(ToUpper(debugText));
  SceneObject& place = *debugGUIText->object;
  place.SetLocalPosition(WithY(place.LocalPosition(), Height));
}

void DebugOverlay::DebugAdd(const std::string& debugText) {
  if (!GlobalControl::debugDisplay || !debugGUIText) return;
  // The check comes before the count, so with a maximum of 3 four entries fit, and the fifth
  // clears the text and starts it anew. An entry that has line breaks of its own still counts as
  // one.
  if (debugLines > maxDebugLines) {
    DebugClear();
    return DebugShow(debugText);
  }
  ++debugLines;
  debugGUIText->SetText(ToUpper(debugText + "\n" + debugGUIText->Text()));
}

void DebugOverlay::DebugClear() {
  if (!GlobalControl::debugDisplay || !debugGUIText) return;
  debugLines = 0;
  debugGUIText->SetText("");
}
