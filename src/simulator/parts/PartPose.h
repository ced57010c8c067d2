// How the moving parts of a weapon stand. The weapon lies along world z, and what swings turns about its own
// z axis.
#pragma once

#include <string_view>

#include "engine/object/SceneObject.h"

inline float Along(const Ref<SceneObject>& part) { return part->Position().z; }
inline void MoveAlong(const Ref<SceneObject>& part, float z) {
  part->SetPosition(WithZ(part->Position(), z));
}

inline float Swing(const Ref<SceneObject>& part) { return part->LocalAngles().z; }
inline void SwingTo(const Ref<SceneObject>& part, float degrees) {
  part->SetLocalAngles(WithZ(part->LocalAngles(), degrees));
}

// Where a marker stands along the weapon, and how far it is turned; 0 where the model lacks it.
inline float PlaceOf(const Ref<SceneObject>& root, std::string_view marker) {
  const auto found = root->Find(marker);
  return found ? Along(found) : 0;
}
inline float AngleOf(const Ref<SceneObject>& root, std::string_view marker) {
  const auto found = root->Find(marker);
  return found ? found->Angles().z : 0;
}

// A part stands as a marker of the model shows it. Without either nothing happens.
inline void TakePose(const Ref<SceneObject>& part, const Ref<SceneObject>& marker) {
  if (!part || !marker) return;
  part->SetPosition(marker->Position());
  part->SetRotation(marker->Rotation());
}
