// How much of the world the interface camera sees, for whoever places things on the interface.
#pragma once

#include "state/MenuDriver.h"

class InterfaceMeasures : public virtual MenuDriver {
 public:
  // Points at the right and the left edge of the screen.
  Bound<SceneObject> uiScreenHelper{Screens, "UI-Screen-Alignment-Tool"};
  Bound<SceneObject> uiScreenHelperLeft{Screens, "UI-Screen-Alignment-Tool/UI-Screen-Alignment-Tool-Left"};
  float uiScreenRight = 0, uiScreenLeft = 0;                  // in the world
  float uiScreenRightGUISpace = 0, uiScreenLeftGUISpace = 0;  // from the interface's middle

  void CalcScreenSpriteUI();

 protected:
  void MeasureScreenEdges();
};
