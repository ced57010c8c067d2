#include "range/FinalScore.h"

#include "engine/Log.h"

bool FinalScore::FinaliseScore() {
  NotBuilt("SpawnedRangeHandler::FinaliseScore");
  return {};
}

void FinalScore::UpdateStats() { NotBuilt("SpawnedRangeHandler::UpdateStats"); }
