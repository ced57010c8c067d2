/*
 * Measures the interface and shares the results through GlobalControl: the size from the camera,
 * the right edge from a marker object. A camera size of 10 with an aspect of 1.5 gives a width of
 * 15.
 */
#include "menu/InterfaceMeasures.h"

#include "engine/render/Camera.h"
#include "state/GlobalControl.h"

void InterfaceMeasures::CalcScreenSpriteUI() {
  const auto camera = object->Get<Camera>();
  GlobalControl::SPRITEUI_HEIGHT = camera->orthographicSize;
  GlobalControl::SPRITEUI_ASPECT = camera->Aspect();
  GlobalControl::SPRITEUI_WIDTH = camera->orthographicSize * camera->Aspect();
}

void InterfaceMeasures::MeasureScreenEdges() {
  if (!uiScreenHelper || !uiScreenHelperLeft) return;
  uiScreenRight = uiScreenHelper->Position().x;
  uiScreenLeft = uiScreenHelperLeft->Position().x;
  uiScreenRightGUISpace = uiScreenHelper->LocalPosition().x;
  // Mirrored from the right marker, not read from the left one, so the local edges are symmetrical
  // about 0.
  uiScreenLeftGUISpace = -uiScreenRightGUISpace;
  GlobalControl::SCREEN_RIGHT = uiScreenRight;
  DebugLog("Screen Right - Global : {} - Local : {}", uiScreenRight, uiScreenRightGUISpace);
  DebugLog("Screen Left - Global : {} - Local : {}", uiScreenLeft, uiScreenLeftGUISpace);
}
