// Plays a recorded run.
#pragma once

#include "state/BrassmoorEnums.h"

class PlaybackHandler {
 public:
  static inline bool PLAYBACK_isPlayback = false;  // it does so now
  static inline PlaybackState PLAYBACK_currentState = PlaybackState::idle;
};
