/*
 * Adds the slider and tilt controls to its own object on the first frame.
 */
#include "range_controls/FirstPersonControlTilt.h"

#include "engine/object/SceneObject.h"
#include "range_controls/SliderControl.h"
#include "range_controls/TiltControl.h"

void FirstPersonControlTilt::FirstFrame() {
  object->Add<SliderControl>();
  object->Add<TiltControl>();
}
