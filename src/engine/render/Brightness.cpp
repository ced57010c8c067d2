/*
 * Sets an object's brightness, adding the component only for a value other than 1.
 */
#include "engine/render/Brightness.h"

#include "engine/object/SceneObject.h"

void Brightness::Set(SceneObject& object, float value) {
  Ref<Brightness> brightness = object.Get<Brightness>();
  if (!brightness && value == 1) return;
  if (!brightness) brightness = object.Add<Brightness>();
  brightness->value_ = value;
}
