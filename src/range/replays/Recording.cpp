/*
 * Stamps what happens in a run with the seconds since startingTime and appends it to the record,
 * or leaves it out while none is recorded. The two End methods clear their flag and hand back what
 * it held.
 */
#include "range/replays/Recording.h"

#include "engine/time/Time.h"

float Recording::RecordedTime() { return static_cast<float>(Time::exactNow - startingTime); }

void Recording::RecordHit(Vector3 firePos, Vector3 hitPos) {
  if (isRecording_) ReplayFile::Add(recording_.hits, {firePos, hitPos, RecordedTime()});
}

void Recording::RecordGunAction(GunAction action) {
  if (isRecording_) ReplayFile::Add(recording_.actions, {action, RecordedTime()});
}

void Recording::RecordDrop(int targetType, int targetID) {
  if (isRecording_) ReplayFile::Add(recording_.drops, {targetType, targetID, RecordedTime()});
}

PlaybackState Recording::EndPlayback() {
  isPlayback_ = false;
  return std::exchange(state_, PlaybackState::idle);
}

bool Recording::EndChallenge() { return std::exchange(isChallenge_, false); }
