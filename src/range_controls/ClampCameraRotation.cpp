/*
 * Each method here hands its own name to NotBuilt; past that call, ClampRotation gives 0 whatever
 * it is passed, and RestrictCameraBounds ends without waiting for a frame.
 */
#include "range_controls/ClampCameraRotation.h"

#include "engine/Log.h"

void ClampCameraRotation::Init() { NotBuilt("ClampCameraRotation::Init"); }

float ClampCameraRotation::ClampRotation(float, Vector2) {
  NotBuilt("ClampCameraRotation::ClampRotation");
  return {};
}

void ClampCameraRotation::RestrictMarksmanCamera() {
  NotBuilt("ClampCameraRotation::RestrictMarksmanCamera");
}

void ClampCameraRotation::RestoreCameraBounds() { NotBuilt("ClampCameraRotation::RestoreCameraBounds"); }

Routine ClampCameraRotation::RestrictCameraBounds(Vector2) {
  NotBuilt("ClampCameraRotation::RestrictCameraBounds");
  co_return;
}
