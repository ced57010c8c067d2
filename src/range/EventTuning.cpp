/*
 * Each method only calls NotBuilt, under a name that begins with SpawnedRangeHandler; the two that
 * return a sequence then hand back an empty one, whatever their arguments.
 */
#include "range/EventTuning.h"

#include "engine/Log.h"

void EventTuning::SetDifficultyValues() { NotBuilt("SpawnedRangeHandler::SetDifficultyValues"); }

void EventTuning::GenerateDifficultySequences() {
  NotBuilt("SpawnedRangeHandler::GenerateDifficultySequences");
}

std::vector<int> EventTuning::SetTargetTypeSequence(int, int) const {
  NotBuilt("SpawnedRangeHandler::SetTargetTypeSequence");
  return {};
}

std::vector<int> EventTuning::RandomSequence(int, int, int) {
  NotBuilt("SpawnedRangeHandler::RandomSequence");
  return {};
}
