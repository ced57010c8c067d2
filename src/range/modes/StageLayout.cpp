/*
 * Builds an event out of several stages: it chooses the stages, strings their places together into
 * one list of slots, and records which slots are used and where the player walks on. PrepareStages
 * drives this and hands back the places, while the sequences and camera clips go into layout. A
 * slot number therefore runs on across stages, and the first slot of a stage is its number times
 * the places of one stage.
 */
#include "range/modes/StageLayout.h"

#include <fmt/format.h>

#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/LadderEvents.h"
#include "catalogue/RangePacks.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/modes/EventTuning.h"

using Stages = std::vector<Row<LadderEvent>>;

namespace {

constexpr float QualifierTime = 15;  // seconds

// An event of an action ladder has two stages at first, and one more from each step on.
int StagesOf(int event, const std::vector<int>& steps) {
  // The last step is left out of the count, so steps must not be empty. With steps 3, 6 and 9,
  // event 2 has two stages, event 4 has three and event 7 has four.
  return 2 + static_cast<int>(
                 std::count_if(steps.begin(), steps.end() - 1, [event](int step) { return event >= step; }));
}

}  // namespace

TargetPlaces StageLayout::PrepareStages() {
  const int pack = currentLadder->ladderPack;
  layout.isActionRange = true;
  TargetPlaces places{.target = RangePacks::GetPrefabToSpawn(pack, TargetType::Default), .slots = {}};
  const Stages stages = currentLadder->ladderName == "Action" ? ChooseStages() : ChooseCompetition();
  // Known only after the stages are chosen, since ChooseCompetition sets the flag.
  if (layout.isQualifier) places.target = "RangeTargets/Target_Circle";

  layout.spawnContainer = NewObject("SpawnContainer");
  for (const Row<LadderEvent>& stage : stages) {
    const auto spawns = Instantiate(Resources::LoadTemplate(TargetPlaces::PathOf(pack, stage->eventRange)),
                                    layout.spawnContainer);
    std::ranges::copy(TargetPlaces::Below(*spawns), std::back_inserter(places.slots));
  }
  layout.stages = static_cast<int>(stages.size());
  // Takes it that each stage has the same number of places: 30 places in three stages make 10
  // each. With uneven stages, the slot sums below would point into the wrong stage.
  layout.targetPrefabChildren = static_cast<int>(places.slots.size()) / layout.stages;

  const auto tuning = As<EventTuning>();
  tuning->SetDifficultyValues();
  layout.numberOfTargets = layout.sequenceLength;
  const auto [begin, end] = layout.sequenceOffset;
  for (int stage = 0; stage < layout.stages; ++stage) {
    const int first = layout.targetPrefabChildren * stage;
    // With 10 places in each stage and an offset of {2, 6}, the second stage adds slots 12 to 15.
    // If a third follows, 15 is noted as the slot after which the player walks on.
    for (int slot = begin; slot < end; ++slot) layout.currentRangeSequence.push_back(first + slot);
    if (stage + 1 < layout.stages) layout.cameraAnimationSequence.push_back(first + end - 1);
  }
  // Needs the stage count and the places per stage set above, as it copies each draw onto all
  // stages.
  tuning->GenerateDifficultySequences();
  FindWays(stages);
  return places;
}

// Each event of an action ladder goes on where the one before it ended.
Stages StageLayout::ChooseStages() const {
  const auto pack = static_cast<size_t>(currentLadder->ladderPack);
  const std::vector<int>& steps = RangePacks::actionSequenceSteps.at(pack);
  const LadderEvents::Events all = LadderEvents::actionSequence[currentLadder->ladderPack];
  const int event = Truncate(layout.listIndex), length = StagesOf(event, steps);
  int start = 0;
  // Adds up the stages of all earlier events. With steps 3, 6 and 9, events 0 to 2 take two each,
  // so event 3 starts at 6 and uses stages 6 to 8.
  for (int earlier = 0; earlier < event; ++earlier) start += StagesOf(earlier, steps);
  Log::Info(
      "LadderEvents.actionSequence[ currentLadder.ladderPack ].length = {}, actionSequenceStart = {}, "
      "actionLength = {}",
      all.Length(), start, length);
  Stages stages;
  for (int stage = 0; stage < length; ++stage) stages.push_back(all[start + stage]);
  return stages;
}

// A competition opens with a qualifier against the clock, and then grows to all of its ladder's events.
Stages StageLayout::ChooseCompetition() {
  const auto& events = currentLadder->ladderEvents;
  // Runs from one stage up to the whole ladder. The first event ignores this and has just one.
  int length = RoundHalfEven(layout.Tuned(1, events.Length()));
  if (layout.listIndex == 0) {
    length = 1;
    layout.isQualifier = layout.isCountDownTimer = true;
    layout.rangeEndTime = QualifierTime;
  }
  return {events.begin(), events.begin() + length};
}

void StageLayout::FindWays(const Stages& stages) {
  const std::string& prefix = RangePacks::rangePrefix.at(static_cast<size_t>(currentLadder->ladderPack));
  const auto ways =
      Resources::LoadTemplate("RangePrefabs/CameraAnimations/" + prefix + "_CameraAnims")->Get<Animation>();
  // Looks up one clip for each pair of neighbouring stages, so three stages give two ways and a
  // single stage none. A clip is named after both ends: prefix X with ranges 2 and 5 makes
  // "X2-X5".
  for (size_t next = 1; next < stages.size(); ++next) {
    layout.actionSequenceAnimations.push_back(
        ways->State(fmt::format("{}{}-{}{}", prefix, stages[next - 1]->eventRange, prefix,
                                stages[next]->eventRange))
            .clip);
  }
}
