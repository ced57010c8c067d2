#include "range/replays/Recording.h"

#include "engine/time/Time.h"

float Recording::RecordedTime() { return static_cast<float>(Time::exactNow - startingTime); }

void Recording::RecordHit(Vector3 firePos, Vector3 hitPos) {
  if (PLAYBACK_isRecording) ReplayFile::Add(PLAYBACK_recording.hits, {firePos, hitPos, RecordedTime()});
}

void Recording::RecordGunAction(GunAction action) {
  if (PLAYBACK_isRecording) ReplayFile::Add(PLAYBACK_recording.actions, {action, RecordedTime()});
}

void Recording::RecordDrop(int targetType, int targetID) {
  if (PLAYBACK_isRecording) ReplayFile::Add(PLAYBACK_recording.drops, {targetType, targetID, RecordedTime()});
}
