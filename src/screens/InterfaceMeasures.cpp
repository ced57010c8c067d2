#include "screens/InterfaceMeasures.h"

#include "engine/render/Camera.h"
#include "state/InterfaceFlags.h"

void InterfaceMeasures::CalcScreenSpriteUI() {
  const auto camera = object->Get<Camera>();
  InterfaceFlags::SPRITEUI_HEIGHT = camera->orthographicSize;
  InterfaceFlags::SPRITEUI_ASPECT = camera->Aspect();
  InterfaceFlags::SPRITEUI_WIDTH = camera->orthographicSize * camera->Aspect();
}

void InterfaceMeasures::MeasureScreenEdges() {
  if (!uiScreenHelper || !uiScreenHelperLeft) return;
  uiScreenRight = uiScreenHelper->Position().x;
  uiScreenLeft = uiScreenHelperLeft->Position().x;
  uiScreenRightGUISpace = uiScreenHelper->LocalPosition().x;
  uiScreenLeftGUISpace = -uiScreenRightGUISpace;
  InterfaceFlags::SCREEN_RIGHT = uiScreenRight;
  InterfaceFlags::SCREEN_LEFT = uiScreenLeft;
  DebugLog("Screen Right - Global : {} - Local : {}", uiScreenRight, uiScreenRightGUISpace);
  DebugLog("Screen Left - Global : {} - Local : {}", uiScreenLeft, uiScreenLeftGUISpace);
}
