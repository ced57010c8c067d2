// Debug lines, written only while the game shows them.
#pragma once

#include "engine/Log.h"

class DebugMode {
 public:
  static inline bool debugDisplay = false;  // debug logging everywhere, and the overlay that shows it
};

template <typename... Args>
void DebugLog(fmt::format_string<Args...> format, Args&&... args) {
  if (DebugMode::debugDisplay) Log::Info(format, std::forward<Args>(args)...);
}
