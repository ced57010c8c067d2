/*
 * Takes the interface's half size from the camera, so size 1 and aspect 1.5 give 1.5 by 1, and its
 * edges from two helper objects; without both, the earlier edges stay.
 */
#include "screens/InterfaceMeasures.h"

#include "engine/render/Camera.h"

void InterfaceMeasures::CalcScreenSpriteUI() {
  const auto camera = object->Get<Camera>();
  aspect_ = camera->Aspect();
  halfSize_ = {camera->orthographicSize * aspect_, camera->orthographicSize};
}

void InterfaceMeasures::MeasureScreenEdges() {
  if (!uiScreenHelper || !uiScreenHelperLeft) return;
  uiScreenRight = uiScreenHelper->Position().x;
  uiScreenLeft = uiScreenHelperLeft->Position().x;
  uiScreenRightGUISpace = uiScreenHelper->LocalPosition().x;
  // The left helper hangs below the right one, so its local place isn't measured from the middle.
  uiScreenLeftGUISpace = -uiScreenRightGUISpace;
  right_ = uiScreenRight;
  left_ = uiScreenLeft;
  DebugLog("Screen Right - Global : {} - Local : {}", uiScreenRight, uiScreenRightGUISpace);
  DebugLog("Screen Left - Global : {} - Local : {}", uiScreenLeft, uiScreenLeftGUISpace);
}
