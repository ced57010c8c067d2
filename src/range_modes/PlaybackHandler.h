// Plays a recorded run.
#pragma once

class PlaybackHandler {
 public:
  static inline bool PLAYBACK_isPlayback = false;  // it does so now
};
