/*
 * Shows log messages in one scene text, newest on top, and counts them in lines_ to know when to
 * start over.
 */
#include "device/DebugOverlay.h"

#include "engine/Text.h"
#include "engine/object/SceneObject.h"
#include "state/DebugMode.h"

namespace {

constexpr float Height = 0.76f;  // of the text's place

}  // namespace

void DebugOverlay::ShowOnScreen(bool isWanted) {
  isWanted_ = isWanted;
  if (text_) text_->object->SetActive(isWanted);
}

void DebugOverlay::HandleLog(const std::string& logString) {
  if (!DebugMode::debugDisplay) return;
  lines_ == 0 ? DebugShow(logString) : DebugAdd(logString);
}

void DebugOverlay::DebugShow(const std::string& debugText) {
  if (!DebugMode::debugDisplay || !text_) return;
  lines_ = 1;
  text_->SetText(ToUpper(debugText));
  SceneObject& place = *text_->object;
  place.SetLocalPosition(WithY(place.LocalPosition(), Height));
}

void DebugOverlay::DebugAdd(const std::string& debugText) {
  if (!DebugMode::debugDisplay || !text_) return;
  // The count may reach 27 before this holds, so the 28th message clears the text and stands
  // alone. A message with line breaks still counts as one.
  if (lines_ > maxDebugLines) {
    DebugClear();
    return DebugShow(debugText);
  }
  ++lines_;
  text_->SetText(ToUpper(debugText + "\n" + text_->Text()));
}

void DebugOverlay::DebugClear() {
  if (!DebugMode::debugDisplay || !text_) return;
  lines_ = 0;
  text_->SetText("");
}
