// How much of the world the interface camera sees, for whoever places things on the interface.
#pragma once

#include "state/MenuDriver.h"

class InterfaceMeasures : public virtual MenuDriver {
  static inline Vector2 halfSize_{1.5f, 1};
  static inline float aspect_ = 0, right_ = 1, left_ = -1;

 public:
  // Of the two-dimensional interface, in its own units.
  static inline const float& SPRITEUI_WIDTH = halfSize_.x;
  static inline const float& SPRITEUI_HEIGHT = halfSize_.y;
  static inline const float& SPRITEUI_ASPECT = aspect_;
  static inline const float& SCREEN_RIGHT = right_;
  static inline const float& SCREEN_LEFT = left_;

  // Points at the right and the left edge of the screen.
  Bound<SceneObject> uiScreenHelper{Screens, "UI-Screen-Alignment-Tool"};
  Bound<SceneObject> uiScreenHelperLeft{Screens, "UI-Screen-Alignment-Tool/UI-Screen-Alignment-Tool-Left"};
  float uiScreenRight = 0, uiScreenLeft = 0;                  // in the world
  float uiScreenRightGUISpace = 0, uiScreenLeftGUISpace = 0;  // from the interface's middle

  void CalcScreenSpriteUI();

 protected:
  void MeasureScreenEdges();
};
