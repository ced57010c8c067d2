// The log on the screen, while debug display is on.
#pragma once

#include <string>

#include "engine/ui/SpriteText.h"

class DebugOverlay {
  static inline Ref<SpriteText> text_;
  static inline bool isWanted_ = false;
  static inline int lines_ = 0;

 public:
  static inline const Ref<SpriteText>& debugGUIText = text_;
  static inline const bool& debugOnscreen = isWanted_;  // the text is wanted
  static inline const int& debugLines = lines_;
  static constexpr int maxDebugLines = 26;

  static void ShowOn(Ref<SpriteText> text) { text_ = text; }
  static void ShowOnScreen(bool isWanted);

  static void HandleLog(const std::string& logString);
  static void DebugShow(const std::string& debugText);  // alone
  static void DebugAdd(const std::string& debugText);   // above the lines that are there
  static void DebugClear();
};
