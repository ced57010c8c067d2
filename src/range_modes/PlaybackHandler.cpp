#include "range_modes/PlaybackHandler.h"

#include "engine/Log.h"
#include "engine/object/SceneObject.h"

void PlaybackHandler::RecordHit(Vector3, Vector3) {
  if (PLAYBACK_isRecording) NotBuilt("PlaybackHandler::RecordHit");
}

void PlaybackHandler::RecordGunAction(GunAction) {
  if (PLAYBACK_isRecording) NotBuilt("PlaybackHandler::RecordGunAction");
}

void PlaybackHandler::RecordDrop(int, int) {
  if (PLAYBACK_isRecording) NotBuilt("PlaybackHandler::RecordDrop");
}

void PlaybackHandler::LoadRecording() { NotBuilt("PlaybackHandler::LoadRecording"); }

void PlaybackHandler::InitPlayback(Ref<SceneObject>) { NotBuilt("PlaybackHandler::InitPlayback"); }

void PlaybackHandler::InitRecording(Ref<SceneObject>, int) { NotBuilt("PlaybackHandler::InitRecording"); }

void PlaybackHandler::SaveRecording() { NotBuilt("PlaybackHandler::SaveRecording"); }
