// The recording of the present run, and whether it is recorded, played again or shot to answer a challenge.
#pragma once

#include "range/replays/ReplayFile.h"
#include "state/RangeEnums.h"

class Recording {
 protected:
  static inline bool isPlayback_ = false, isRecording_ = false, isChallenge_ = false;
  static inline PlaybackState state_ = PlaybackState::idle;
  static inline ReplayFile recording_, replay_;
  static inline double startingTime = 0;

 public:
  static inline const bool& PLAYBACK_isPlayback = isPlayback_;    // a run is played now
  static inline const bool& PLAYBACK_isRecording = isRecording_;  // ... or recorded
  static inline const bool& PLAYBACK_isChallenge = isChallenge_;  // it answers a challenge
  static inline const PlaybackState& PLAYBACK_currentState = state_;
  static inline const ReplayFile& PLAYBACK_replay = replay_;  // that was loaded last

  static void StopRecording() { isRecording_ = false; }
  static PlaybackState EndPlayback();  // the state until then
  static bool EndChallenge();          // whether there was one

  static void RecordView(Vector3 angles) { ReplayFile::Add(recording_.views, {angles}); }
  // Nothing while no run is recorded.
  static void RecordHit(Vector3 firePos, Vector3 hitPos);
  static void RecordGunAction(GunAction action);
  static void RecordDrop(int targetType, int targetID);  // as targets know themselves

 protected:
  static float RecordedTime();
};
