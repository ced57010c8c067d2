// Records runs and plays them.
#pragma once

#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Ref.h"
#include "state/BrassmoorEnums.h"

class SceneObject;

// What is recorded of the weapon in the player's hands. The numbers stand in replay files.
enum class GunAction { Fire = 1, Reload = 2, Sight = 3, Grenade = 5, PerfectReload = 6 };

class PlaybackHandler {
 public:
  static inline bool PLAYBACK_isPlayback = false;   // a run is played now
  static inline bool PLAYBACK_isRecording = false;  // ... or recorded
  static inline bool PLAYBACK_isChallenge = false;  // it belongs to a challenge
  static inline PlaybackState PLAYBACK_currentState = PlaybackState::idle;

  // Of the run being played, by shot.
  static inline std::vector<Vector3> PLAYBACK_hitOrigins, PLAYBACK_hitPositions;

  static void LoadRecording();                           // and plays the last run
  static void InitPlayback(Ref<SceneObject> activeCam);  // which goes the player's way once more

  static void InitRecording(Ref<SceneObject> activeCam, int recordTime);  // seconds
  static void SaveRecording();

  // Nothing while no run is recorded.
  static void RecordHit(Vector3 firePos, Vector3 hitPos);
  static void RecordGunAction(GunAction action);
  static void RecordDrop(int targetType, int targetID);  // as targets know themselves
};
