// How far the player may turn and tilt the view: shared by all ways of aiming, and narrowed for a while by
// scopes and on the way between stages. Bounds are pairs of degrees; (0, 0) is no bound.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Routine.h"

class ClampCameraRotation {
 public:
  static inline Vector2 horizontalCameraBounds{0, 0}, verticalCameraBounds{0, 0};

  static void Init();  // for the present event
  static float ClampRotation(float rotation, Vector2 definedCameraBounds);
  static void RestrictMarksmanCamera();
  static void RestoreCameraBounds();
  static Routine RestrictCameraBounds(Vector2 newBounds);  // little by little
};
