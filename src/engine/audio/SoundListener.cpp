/*
 * Hands its object's place and directions to Voice, and keeps the place for Distance.
 */
#include "engine/audio/SoundListener.h"

#include "engine/audio/Voice.h"
#include "engine/object/SceneObject.h"

void SoundListener::LateFrame() {
  place_ = object->Position();
  Voice::PlaceEars(place_, object->ForwardDirection(), object->UpDirection());
}
