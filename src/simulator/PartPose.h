// How the moving parts of a weapon stand. The weapon lies along world z, and what swings turns about its own
// z axis.
#pragma once

#include "engine/object/SceneObject.h"

inline float Along(const Ref<SceneObject>& part) { return part->Position().z; }
inline void MoveAlong(const Ref<SceneObject>& part, float z) {
  part->SetPosition(WithZ(part->Position(), z));
}

inline float Swing(const Ref<SceneObject>& part) { return part->LocalAngles().z; }
inline void SwingTo(const Ref<SceneObject>& part, float degrees) {
  part->SetLocalAngles(WithZ(part->LocalAngles(), degrees));
}

// A part stands as a marker of the model shows it. Without either nothing happens.
inline void TakePose(const Ref<SceneObject>& part, const Ref<SceneObject>& marker) {
  if (!part || !marker) return;
  part->SetPosition(marker->Position());
  part->SetRotation(marker->Rotation());
}
