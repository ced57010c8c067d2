// Debug lines, written only while the game shows them.
#pragma once

#include "engine/Log.h"

class DebugMode {
  static inline bool isOn_ = false;

 public:
  static inline const bool& debugDisplay = isOn_;  // debug logging everywhere, and the overlay that shows it
  static inline bool challengeDebug = false;       // tells what belongs to a challenge that is answered
  static void SwitchDebugging(bool isOn) { isOn_ = isOn; }
};

template <typename... Args>
void DebugLog(fmt::format_string<Args...> format, Args&&... args) {
  if (DebugMode::debugDisplay) Log::Info(format, std::forward<Args>(args)...);
}
