#include "range/AlleyConveyor.h"

#include "engine/Log.h"

void AlleyConveyor::TargetRangeButton() { NotBuilt("SpawnedRangeHandler::TargetRangeButton"); }

void AlleyConveyor::MovePaperTargetPosition(bool) {
  NotBuilt("SpawnedRangeHandler::MovePaperTargetPosition");
}
