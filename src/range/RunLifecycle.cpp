#include "range/RunLifecycle.h"

#include "engine/Log.h"

Routine RunLifecycle::RangeCountDown(bool) {
  NotBuilt("SpawnedRangeHandler::RangeCountDown");
  co_return;
}

void RunLifecycle::InitStartRange() { NotBuilt("SpawnedRangeHandler::InitStartRange"); }

Routine RunLifecycle::EndRange() {
  NotBuilt("SpawnedRangeHandler::EndRange");
  co_return;
}

Routine RunLifecycle::EndRun() {
  NotBuilt("SpawnedRangeHandler::EndRun");
  co_return;
}

void RunLifecycle::EndRunEarly(bool) { NotBuilt("SpawnedRangeHandler::EndRunEarly"); }

void RunLifecycle::RangeCleanUp() { NotBuilt("SpawnedRangeHandler::RangeCleanUp"); }

void RunLifecycle::SetControlState(bool) { NotBuilt("SpawnedRangeHandler::SetControlState"); }
