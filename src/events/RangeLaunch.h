// The way from a chosen event to its range.
#pragma once

#include <string>

#include "engine/object/Row.h"
#include "range/AroundRun.h"

class RangeLaunch : public virtual AroundRun {
 public:
  void LoadRange(Row<LadderEvent> range) override;
  void LoadRangeButton();  // the active event
  void OpenRange(Row<LadderEvent> range);
  void OpenPack(const std::string& packName);
  Routine LoadShootingRange(Row<LadderEvent> range);

  void LoadTutorialRange();
  Routine LoadTutorialRangeDelay();
  Routine StartTutorialRange();

  HAS_OPERATIONS(RangeLaunch)
};
