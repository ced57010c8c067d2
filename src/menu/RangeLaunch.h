// The way from a chosen event to its range.
#pragma once

#include <string>

#include "engine/object/Row.h"
#include "shell/MenuDriver.h"
#include "shell/MenuSceneHandler.h"

struct LadderEvent;

class RangeLaunch : public virtual MenuDriver {
 public:
  Ref<MenuSceneHandler> SceneHandler;

  void LoadRange(Row<LadderEvent> range);
  void LoadRangeButton();  // the active event
  void OpenRange(Row<LadderEvent> range);
  void OpenPack(const std::string& packName);
  Routine LoadShootingRange(Row<LadderEvent> range);

  void LoadTutorialRange();
  Routine LoadTutorialRangeDelay();
  Routine StartTutorialRange();

  void LoadMenu();  // from the gun rack

  void LinkSceneHandler();  // that of the menu scene, when none is known

  HAS_OPERATIONS(RangeLaunch)
};
