// A finger, or the mouse, as the interface follows it from its press to its release.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Ref.h"

class Camera;
class Control;

struct Pointer {
  int finger = 0;
  Vector2 pressedAt{0, 0};  // pixels from the bottom left
  Vector2 position{0, 0};
  Vector2 moved{0, 0};          // since the last frame
  Ref<Camera> camera;           // the interface's
  Ref<Control> control;         // that took the press
  Vector3 pressPoint{0, 0, 0};  // in the world
  Vector3 grip{0, 0, 0};        // from there to the control's place
  bool isDrag = false;          // it went beyond the drag threshold
};
