// Makes an event as hard as its place in the ladder asks for, and draws where each kind of target stands. The
// same event always gives the same layout.
#pragma once

#include "range/RangeState.h"

class EventTuning : public virtual RangeState {
 public:
  void SetDifficultyValues();

  // Those drawn before are forgotten, so it may be called again once the numbers have changed.
  void GenerateDifficultySequences();

  // Different slots of one pass, as many as it has at most.
  RangeLayout::Slots SetTargetTypeSequence(int numberTargetType, int targetTypeSeed) const;

  static std::vector<int> RandomSequence(int arrayLength, int minNum, int maxNum);  // leaves out maxNum

 private:
  RangeLayout::Slots GenerateAlternateSequence(const RangeLayout::Slots& originalSequence) const;
};
