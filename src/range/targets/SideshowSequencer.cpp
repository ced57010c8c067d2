/*
 * Brings a fairground's targets into play in sets or by time and follows how they fall.
 * AddTarget() has to register the targets before InitSequence(), which clears the counters, starts
 * the sequence and then applies the mode. From there TargetDown() drives sets: a full count leads
 * to CompleteSet(), which moves to the next set and raises it where the sequence calls for that.
 * Timed sequences run on a routine instead. The live targets are kept in the range's layout, while
 * the slots here keep what outlasts a target: its place, trigger and motor.
 */
#include "range/targets/SideshowSequencer.h"

#include <array>

#include "device/AudioHandler.h"
#include "engine/Log.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "range/RangeState.h"
#include "range/targets/SideshowMechanismMotor.h"
#include "range/targets/SideshowMechanismSpawner.h"
#include "range/targets/SideshowTargetHandler.h"

using enum SideshowSequenceType;
using Trigger = SideshowTargetTriggerType;

namespace {

// How many targets rise together, set by set.
constexpr int GroupSets = 12;
// A row is picked by sequenceGroupType and a column by sequenceIndex_. The sizes may add up to
// more than there are targets, since RaiseSet() also stops at the last one.
constexpr std::array<std::array<int, GroupSets>, 6> groupSequence{{{1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1},
                                                                   {1, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3},
                                                                   {1, 2, 1, 2, 1, 3, 2, 3, 1, 3, 2, 1},
                                                                   {3, 3, 3, 2, 2, 2, 2, 1, 1, 1, 1, 1},
                                                                   {1, 3, 1, 1, 5, 1, 1, 3, 1, 2, 1, 2},
                                                                   {3, 3, 2, 2, 4, 2, 3, 2, 2, 3, 2, 1}}};

// Which of nine targets rise together, the first one in the lowest bit.
const std::vector<std::vector<unsigned>> groupPatternSeqeuence = {
    {0b000'010'000, 0b101'000'101, 0b010'101'010},
    {0b000'111'000, 0b111'000'000, 0b000'000'111},
    {0b000'111'000, 0b100'000'100, 0b001'000'001, 0b010'101'010},
    {0b111'000'000, 0b001'001'001, 0b000'000'111, 0b100'100'100}};

}  // namespace

// ---- Targets

Ref<SideshowTargetHandler> SideshowSequencer::Target(int slot) {
  return Range()->layout.sideshowLiveTargets.at(static_cast<size_t>(slot));
}

// Slots are numbered by the order of these calls, and the target's own index goes into the order
// list. That index is later used to look up slots, so it must already be set and match the number
// of the slot.
void SideshowSequencer::AddTarget(Ref<SceneObject> newTarget, Trigger newTriggerType) {
  if (!newTarget) return Log::Error(" *** tried to add a null object as a target ***");
  // The place hangs on the same parent as the target, so it moves with the mechanism and a later
  // target appears where the present one would be.
  const auto place = NewObject("TargetSpawnPoint", newTarget->Parent());
  place->SetPosition(newTarget->Position());
  place->SetRotation(newTarget->Rotation());
  const auto target = newTarget->Get<SideshowTargetHandler>();
  targetIndexList_.push_back(target->GetIndex());
  slots_.push_back({place, newTriggerType, target->GetMotor()});
}

// Works on an empty place too, because place and trigger come from the slot and not from the old
// target. Callers that go on with Target(slot) rely on PlaceTarget() having entered the new one in
// the layout.
void SideshowSequencer::Replace(int slot, SideshowTargetType kind) {
  if (const auto present = Target(slot)) present->RemoveAll();
  const auto& [place, trigger, motor] = At(slot);
  SideshowMechanismSpawner::reference->PlaceTarget(slot, kind, trigger, place);
}

// ---- Start

void SideshowSequencer::InitSequence(SideshowSequenceType initType, sideshowTargetMode initTargetMode,
                                     int initDifficulty, float initTimeLimit) {
  Log::Info("InitSequence({})", static_cast<int>(initType));
  sequenceType_ = initType;
  targetMode_ = initTargetMode;
  difficulty_ = initDifficulty;
  timeLimit_ = initTimeLimit;
  sequenceIndex_ = sequenceTargetIndex_ = nominatedTargetIndex_ = 0;
  targetsDownInCurrentSet_ = targetsTotalInCurrentSet_ = 0;
  shuffled_ = false;
  // Set before BeginMode(), which takes off the targets that must not be hit.
  targetsToWin_ = Count();
  if (slots_.empty()) return;
  // The sequence comes before the mode: it may shuffle, and the mode then picks from that same
  // order.
  BeginSequence();
  BeginMode();
}

void SideshowSequencer::BeginSequence() {
  switch (sequenceType_) {
    case sequential_single:
    case sequential_group:
      ShuffleTargets();
      // The row is chosen anew at each start, so a value set from outside beforehand does not
      // last.
      sequenceGroupType = sequenceType_ == sequential_group ? 2 : 0;
      return RaiseSet();
    case sequential_group_pattern:
      Start(ResetAllDropTargets());
      return;
    case timed_single:
      ShuffleTargets();
      Start(RaiseByTime(0.5f, false));
      return;
    case timed_all_repeat:
      targetsTotalInCurrentSet_ = Count();
      Start(RaiseByTime(5, true));
      return;
    default:
      return;
  }
}

void SideshowSequencer::BeginMode() {
  if (targetMode_ == sideshowTargetMode::standard) return;
  // Only when the sequence has not done it, since a second shuffle would change the order under
  // targets already raised.
  if (!shuffled_) ShuffleTargets();
  if (targetMode_ == sideshowTargetMode::designated) return Nominate(InOrder(nominatedTargetIndex_));
  // Two of five must be left alone.
  for (int i = 0; 5 * i < 2 * Count(); ++i) {
    Replace(InOrder(i), SideshowTargetType::dontHit);
    --targetsToWin_;
  }
}

// In a single cycle, so that none keeps its position.
void SideshowSequencer::ShuffleTargets() {
  // Each position swaps only with a later one. From 0, 1, 2 the first step may give 1, 0, 2, and
  // the second can then only give 1, 2, 0. A single target stays where it is.
  for (int i = 0; i + 1 < Count(); ++i) {
    const int other = Random::Range(i + 1, Count());
    std::swap(targetIndexList_[static_cast<size_t>(i)], targetIndexList_[static_cast<size_t>(other)]);
  }
  shuffled_ = true;
}

// ---- Turn by turn

void SideshowSequencer::Raise(int position) {
  // Takes a position in the shuffled order, not a slot. The motor moves even if the target is
  // gone; readiness and sound need a target.
  const int slot = InOrder(position);
  const auto& [place, trigger, motor] = At(slot);
  if (motor && trigger == Trigger::popUp) motor->Go();
  if (motor && trigger == Trigger::moveOnce) motor->GoAgain();
  const auto target = Target(slot);
  if (!target) return;
  target->SetReadiness(true);
  if (trigger == Trigger::popUp && target->popupSound) {
    AudioHandler::PlaySoundAtPoint(place->Position(), target->popupSound);
  }
}

// Positions run on from set to set. Row 2 begins 1, 2, 1, 2, so its sets take position 0, then 1
// and 2, then 3, then 4 and 5. A single sequence has one target a set and goes by sequenceIndex_
// alone.
void SideshowSequencer::RaiseSet() {
  const bool isSingle = sequenceType_ == sequential_single, isFirst = sequenceIndex_ == 0;
  if (!isSingle && sequenceIndex_ >= GroupSets) return;
  const auto& sizes = groupSequence.at(static_cast<size_t>(sequenceGroupType));
  const int size = isSingle ? 1 : sizes[static_cast<size_t>(sequenceIndex_)];
  if (isSingle) sequenceTargetIndex_ = sequenceIndex_;
  // Set before the loop, because the loop may return early and TargetDown() still needs a size to
  // count against.
  targetsTotalInCurrentSet_ = size;
  for (int i = 0; i < size && sequenceTargetIndex_ < Count(); ++i) {
    // Others than those that pop up stand there from the beginning.
    if (isFirst && At(InOrder(sequenceTargetIndex_)).trigger != Trigger::popUp) return;
    Raise(sequenceTargetIndex_++);
  }
}

Routine SideshowSequencer::RaiseByTime(float every, bool allAtOnce) {
  // Has no end of its own. The remainder needs at least one target, which InitSequence() makes
  // sure of by returning early when there are no slots.
  for (int next = 0;; next = (next + 1) % Count()) {
    co_await Seconds(every);
    if (!allAtOnce) Raise(next);
    for (int i = 0; allAtOnce && i < Count(); ++i) Raise(i);
  }
}

Routine SideshowSequencer::ResetAllDropTargets() {
  for (const Slot& slot : slots_) {
    if (!slot.motor) continue;
    slot.motor->Go();
    slot.motor->Reverse();
  }
  // Gives the motors time to lay the targets down before they are exchanged.
  co_await Seconds(0.5f);
  const auto& patterns = groupPatternSeqeuence.at(static_cast<size_t>(groupPatternType));
  // The patterns of a row repeat: with three of them, set 3 shows the first again.
  const unsigned pattern = patterns[static_cast<size_t>(sequenceIndex_) % patterns.size()];
  const bool isPatterned = sequenceType_ == sequential_group_pattern;
  const bool isDesignated = targetMode_ == sideshowTargetMode::designated;
  std::vector<int> filled;
  for (int slot = 0; slot < Count(); ++slot) {
    const int place = InOrder(slot);
    // In 0b101'000'101 the bits 0, 2, 6 and 8 are set, so those four places are filled and the
    // others emptied. Shifting a 32-bit number by 32 or more is undefined, hence the check on
    // place.
    if (isPatterned && (place >= 32 || !(pattern >> place & 1))) {
      if (const auto present = Target(slot)) present->RemoveAll();
      continue;
    }
    Replace(slot, isDesignated && filled.empty() ? SideshowTargetType::green : SideshowTargetType::standard);
    filled.push_back(slot);
  }
  // A second pass, so that the new targets are in their places before the first motor goes.
  for (const int slot : filled) {
    if (const auto& motor = At(slot).motor) motor->Go();
    Target(slot)->SetReadiness(true);
  }
  targetsTotalInCurrentSet_ = static_cast<int>(filled.size());
  targetsDownInCurrentSet_ = 0;
}

// The target must still be in the layout, as its type is read here. A sequence without sets has a
// total of 0, so each fall completes one, which then only advances the index.
void SideshowSequencer::TargetDown(int targetID) {
  if (sequenceType_ == timed_single) return;
  // Completes the set before the next nomination, so that a following group is raised by then.
  if (++targetsDownInCurrentSet_ >= targetsTotalInCurrentSet_) CompleteSet();
  const auto target = Target(targetID);
  if (targetMode_ == sideshowTargetMode::designated && target->targetType == SideshowTargetType::green) {
    NominateNext();
  }
}

void SideshowSequencer::CompleteSet() {
  // Comes first, because both RaiseSet() and ResetAllDropTargets() choose the next set by it.
  ++sequenceIndex_;
  targetsDownInCurrentSet_ = 0;
  if (sequenceType_ == sequential_group_pattern) Start(ResetAllDropTargets());
  if (sequenceType_ == sequential_group || sequenceType_ == sequential_single) RaiseSet();
}

// ---- The one that counts

void SideshowSequencer::Nominate(int slot) {
  Replace(slot, SideshowTargetType::green);
  // A fresh pop-up target is not ready after its Init(), and this one is to be hit at once.
  Target(slot)->SetReadiness(true);
}

void SideshowSequencer::NominateNext() {
  const auto isRed = [](const auto& target) {
    return target && target->targetType == SideshowTargetType::red;
  };
  ++nominatedTargetIndex_;
  // Patterns leave places empty, so the search goes round the slots for one that is ready. With 9
  // slots and the index at 1 it tries 1 to 8 and then 0. The index may grow past the count, since
  // only its remainder is used.
  if (sequenceType_ == sequential_group_pattern && At(0).trigger == Trigger::popUp) {
    for (int i = 0; i < Count(); ++i) {  // one of those that stand
      const int slot = (i + nominatedTargetIndex_) % Count();
      const auto target = Target(slot);
      if (!target || isRed(target) || !target->GetReadiness()) continue;
      Nominate(slot);
      nominatedTargetIndex_ += 2;
      return;
    }
    return;
  }
  // Passes over red targets only. A place whose target is gone is taken and gets a new green one.
  // Past the last position nothing more is nominated.
  while (nominatedTargetIndex_ < Count() && isRed(Target(InOrder(nominatedTargetIndex_)))) {
    ++nominatedTargetIndex_;
  }
  if (nominatedTargetIndex_ < Count()) Nominate(InOrder(nominatedTargetIndex_));
}
