// The menu driver's hold on what brings ranges into the scene.
#pragma once

#include "range/RangeStage.h"
#include "state/MenuDriver.h"

class StageLink : public virtual MenuDriver {
 public:
  Ref<RangeStage> SceneHandler;

  void LinkSceneHandler();  // that of the menu scene, when none is known
  void ClearStage();        // of the present range
};
