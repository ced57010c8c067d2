// Records each run and plays the last one again: the same event with the same weapon, in which the player's
// recorded actions take the place of his hands.
#pragma once

#include "engine/object/Ref.h"
#include "range/replays/Recording.h"

class SceneObject;

class PlaybackHandler : Recording {
 public:
  static constexpr const char* File = "SavedReplay.dat";
  // The configuration that came with a replay. The weapon that answers a challenge is assembled from it.
  static constexpr const char* ConfigFile = "Config_ReplayTemp";

  // To try things out.
  static inline bool PLAYBACK_verboseDebug = false;  // logs why a file isn't as it should be
  static inline bool PLAYBACK_ramOnly = false;       // writes none

  // ---- Recording, from the countdown on

  static void InitRecording(Ref<SceneObject> activeCam, int recordTime);  // about so many seconds
  static void SaveRecording();                                            // in place of the last run's

  static std::string LoadReplayFile();  // empty without one
  static int FetchEventListIndex();     // of the run in it; 0 without one

  // ---- Playing. A file that isn't whole, or that names what there isn't, changes nothing.

  // The state says where the player comes from.
  static void LoadRecording(PlaybackState state = PlaybackState::idle);
  static void InitPlayback(Ref<SceneObject> activeCam);  // from the countdown on, as it was recorded

  // Opens the event of a replay for the player to beat it, with the weapon of who shot it. Another try keeps
  // the weapon that the player had before the first one.
  static void GetReplayEvent(bool restart = false);
};
