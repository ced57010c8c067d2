#include "engine/audio/SoundListener.h"

#include "engine/audio/Voice.h"
#include "engine/object/SceneObject.h"

void SoundListener::LateFrame() {
  Voice::PlaceEars(object->Position(), object->ForwardDirection(), object->UpDirection());
}
