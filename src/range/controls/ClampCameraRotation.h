// How far the player may turn and tilt the view: shared by all ways of aiming, and narrowed for a while by
// scopes and on the way between stages. Bounds are pairs of degrees; (0, 0) is no bound.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Ref.h"
#include "engine/object/Routine.h"

class SceneObject;

class ClampCameraRotation {
  static inline Vector2 horizontalCameraBounds{0, 0};  // left and right
  static inline Vector2 verticalCameraBounds{0, 0};    // up and down

 public:
  static void Init();  // for the present event

  // Turns the player's view by degrees to the right and downwards, as far as the bounds allow.
  static void TurnView(const Ref<SceneObject>& player, float right, float down);
  static float ClampRotation(float rotation, Vector2 definedCameraBounds);  // one of an object's angles

  static void RestrictMarksmanCamera();  // to what a scope is for
  static void RestoreCameraBounds();
  static Routine RestrictCameraBounds(Vector2 newBounds);  // little by little, until they are restored

 private:
  static inline Vector2 previousHorizontalBounds{0, 0}, previousVerticalBounds{0, 0};
  static inline Vector2 marksmanHorizontalWindowBounds{-10, 8.25f}, marksmanVerticalWindowBounds{-5.5f, 2};
  static inline bool restrictCameraBounds = false;
};
