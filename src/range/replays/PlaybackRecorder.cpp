#include "range/replays/PlaybackRecorder.h"

#include "device/DebugOverlay.h"
#include "engine/object/SceneObject.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "range/replays/Recording.h"

void PlaybackRecorder::FirstFrame() { started_ = Time::exactNow; }

// A slow frame stands for several views, so that each one keeps its time.
void PlaybackRecorder::LateFrame() {
  if (!Recording::PLAYBACK_isRecording) {
    DebugOverlay::DebugShow("Finished Movement Recording!");
    return Destroy(Ref<Component>(this));
  }
  const Vector3 angles = object->Angles();
  for (; started_ + static_cast<double>(recorded_) / ReplayFile::recordFPS <= Time::exactNow; ++recorded_) {
    Recording::RecordView(angles);
  }
}
