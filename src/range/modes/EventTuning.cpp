/*
 * Turns the value ranges of the current ladder into the numbers of one event, and from these draws
 * the slots where each kind of target stands. SetDifficultyValues has to run first, because the
 * draw reads the counts, percentages, length and offset that it leaves in layout.
 * GenerateDifficultySequences then draws each kind for a single pass and copies the result onto
 * the further stages.
 */
#include "range/modes/EventTuning.h"

#include "catalogue/Ladder.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"

using Slots = RangeLayout::Slots;

void EventTuning::SetDifficultyValues() {
  const Ladder& ladder = *currentLadder;
  layout.targetUpTime = layout.Tuned(ladder.ladderMinUptime, ladder.ladderMaxUptime);
  layout.targetHealth = Truncate(layout.Tuned(ladder.ladderMinHP, ladder.ladderMaxHP));
  layout.hpTargetPercent = layout.Tuned(ladder.ladderMinHPTargets, ladder.ladderMaxHPTargets);
  layout.targetMoveSpeed = layout.Tuned(ladder.ladderMinSpeed, ladder.ladderMaxSpeed);
  layout.movingTargetPercent = layout.Tuned(ladder.ladderMinMoving, ladder.ladderMaxMoving);
  layout.numberMultiTargets = RoundHalfEven(layout.Tuned(ladder.ladderMinMulti, ladder.ladderMaxMulti));
  layout.numberOfCivTargets = RoundHalfEven(layout.Tuned(ladder.ladderMinCivs, ladder.ladderMaxCivs));
  layout.numberOfHosTargets = RoundHalfEven(layout.Tuned(ladder.ladderMinHostages, ladder.ladderMaxHostages));
  layout.numberOfShootyTargets = Truncate(layout.Tuned(ladder.ladderMinShooty, ladder.ladderMaxShooty));
  layout.sequenceLength = Truncate(layout.Tuned(ladder.ladderMinLength, ladder.ladderMaxLength));
  const int offset = Truncate(layout.Tuned(ladder.ladderMinOffset, ladder.ladderMaxOffset));
  // Half open: offset 3 with length 5 gives {3, 8}, which stands for slots 3 to 7.
  layout.sequenceOffset = {offset, offset + layout.sequenceLength};
}

void EventTuning::GenerateDifficultySequences() {
  // With 10 slots, 25 percent is 2.5, which rounds to the even 2.
  const auto partOfPass = [this](float percent) {
    return RoundHalfEven(static_cast<float>(layout.sequenceLength) * percent / 100);
  };
  // The seed decides the draw, so two kinds with the same seed and the same count get the same
  // slots. Moving and shooting targets share seed 1.
  const struct {
    Slots& slots;
    int count, seed;
  } kinds[] = {
      {layout.multiTargetSequence, layout.numberMultiTargets, 0},
      {layout.movingTargetSequence, partOfPass(layout.movingTargetPercent), 1},
      {layout.hpTargetSequence, partOfPass(layout.hpTargetPercent), 2},
      {layout.civTargetSequence, layout.numberOfCivTargets, 3},
      {layout.hostageTargetSequence, layout.numberOfHosTargets, 4},
      {layout.shootyTargetSequence, layout.numberOfShootyTargets, 1},
  };
  for (const auto& kind : kinds) {
    // Cleared before the count is looked at, so a kind whose count has dropped to zero keeps no
    // old slots.
    kind.slots.clear();
    if (kind.count > 0) {
      kind.slots = GenerateAlternateSequence(SetTargetTypeSequence(kind.count, kind.seed));
    }
  }
  // An up time of 3 gives 2.25, cut to 2.
  layout.targetShootDelay = layout.useShootyTargets() ? Truncate(layout.targetUpTime * 0.75f) : 0;
}

Slots EventTuning::SetTargetTypeSequence(int numberTargetType, int targetTypeSeed) const {
  const auto [begin, end] = layout.sequenceOffset;
  Random::Seed(Truncate(static_cast<float>(targetTypeSeed) + layout.listIndex));
  Slots drawn;
  // Each step adds one new slot without a retry. For {0, 5} and two targets, last is 3 and then 4;
  // if the second draw hits a slot already taken, 4 is used, which no earlier step could reach. A
  // count above the pass length is cut to it.
  for (int last = std::max(begin, end - numberTargetType); last < end; ++last) {
    const int slot = Random::Range(begin, last);
    drawn.push_back(RangeLayout::Contains(drawn, slot) ? last : slot);
  }
  return drawn;
}

// The same places on every stage.
Slots EventTuning::GenerateAlternateSequence(const Slots& originalSequence) const {
  Slots spread;
  for (int stage = 0; stage < layout.stages; ++stage) {
    // With 12 places in each stage, slot 4 becomes 4, 16 and 28 over three stages.
    for (const int slot : originalSequence) spread.push_back(slot + layout.targetPrefabChildren * stage);
  }
  return spread;
}

std::vector<int> EventTuning::RandomSequence(int arrayLength, int minNum, int maxNum) {
  std::vector<int> drawn;
  for (int i = 0; i < arrayLength; ++i) drawn.push_back(Random::Range(minNum, maxNum));
  return drawn;
}
