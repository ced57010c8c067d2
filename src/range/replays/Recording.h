// The recording of the present run, and whether it is recorded, played again or shot to answer a challenge.
#pragma once

#include "range/replays/ReplayFile.h"
#include "state/RangeEnums.h"

class Recording {
 public:
  static inline bool PLAYBACK_isPlayback = false;   // a run is played now
  static inline bool PLAYBACK_isRecording = false;  // ... or recorded
  static inline bool PLAYBACK_isChallenge = false;  // it answers a challenge
  static inline PlaybackState PLAYBACK_currentState = PlaybackState::idle;

  static inline ReplayFile PLAYBACK_recording;  // of the present run
  static inline ReplayFile PLAYBACK_replay;     // that was loaded last

  // Nothing while no run is recorded.
  static void RecordHit(Vector3 firePos, Vector3 hitPos);
  static void RecordGunAction(GunAction action);
  static void RecordDrop(int targetType, int targetID);  // as targets know themselves

 protected:
  static float RecordedTime();

  static inline double startingTime = 0;
};
