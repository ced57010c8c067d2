/*
 * Sets up its own object for tilt aiming by adding the two controls to it.
 */
#include "range/controls/FirstPersonControlTilt.h"

#include "engine/object/SceneObject.h"
#include "range/controls/SliderControl.h"
#include "range/controls/TiltControl.h"

void FirstPersonControlTilt::FirstFrame() {
  object->Add<SliderControl>();
  object->Add<TiltControl>();
}
