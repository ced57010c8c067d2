// Sends the shooting alley's target out and back.
#pragma once

#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"
#include "state/MenuDriver.h"

class Control;

class SimpleRangePanel : public virtual MenuDriver {
 public:
  Bound<Panel> simpleRangeUI{Screens, "RangeUI-SimpleRange"};
  Bound<SceneObject> simpleRangeTargetIn{Screens, "RangeUI-SimpleRange/ReturnTarget_SimpleRange"};
  Bound<SceneObject> simpleRangeTargetOut{Screens, "RangeUI-SimpleRange/SendTarget_SimpleRange"};
  Bound<SpriteText> simpleTargetDistanceText{Screens,
                                             "RangeUI-SimpleRange/Target_Distance/Distance_Target_Text_SR"};
  Bound<SceneObject> mouseHint{Screens, "RangeUI-SimpleRange/MouseHint"};

  void ToggleTargetRecieve(bool isShowing);  // the target is out, and can be called back
  void SetRangeDistance(int distance);       // metres

  void TargetRangeButton(Ref<Control> pressed);
  void GetNewTargetPositionUp();
  void GetNewTargetPositionDown();
  void ResetTarget();
};
