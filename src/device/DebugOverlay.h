// The log on the screen, while debug display is on.
#pragma once

#include <string>

#include "engine/ui/SpriteText.h"

class DebugOverlay {
 public:
  static inline Ref<SpriteText> debugGUIText;
  static inline bool debugOnscreen = false;  // the text is wanted
  static inline int debugLines = 0;
  static constexpr int maxDebugLines = 26;

  static void HandleLog(const std::string& logString);
  static void DebugShow(const std::string& debugText);  // alone
  static void DebugAdd(const std::string& debugText);   // above the lines that are there
  static void DebugClear();
};
