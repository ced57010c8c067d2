// Decides which of a fairground's targets stand at any moment, and which of them are to be hit. A target's
// slot is its number in the order in which it was added.
#pragma once

#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "range/RangeEvent.h"
#include "range/targets/SideshowTypes.h"

class SideshowMechanismMotor;
class SideshowTargetHandler;

class SideshowSequencer final : public Component {
 public:
  int sequenceGroupType = 1;  // the row of set sizes in use
  int groupPatternType = 0;   // ... and of patterns

  void AddTarget(Ref<SceneObject> newTarget, SideshowTargetTriggerType newTriggerType);
  void InitSequence(SideshowSequenceType initType, sideshowTargetMode initTargetMode, int initDifficulty,
                    float initTimeLimit);
  void ShuffleTargets();
  Routine ResetAllDropTargets();  // lays all of them down and raises the next pattern
  void TargetHit(int targetID) { TargetDown(targetID); }
  void TargetDown(int targetID);

  sideshowTargetMode GetTargetMode() const { return targetMode_; }
  int GetNumTargetsRequiredToWin() const { return targetsToWin_; }
  float GetTimeLimit() const { return timeLimit_; }
  int GetDifficulty() const { return difficulty_; }

 private:
  struct Slot {
    Ref<SceneObject> spawnPoint;  // where another target can take the place of the present one
    SideshowTargetTriggerType trigger;
    Ref<SideshowMechanismMotor> motor;  // that moves this target alone, if any
  };

  int Count() const { return static_cast<int>(slots_.size()); }
  const Slot& At(int slot) const { return slots_.at(static_cast<size_t>(slot)); }
  int InOrder(int position) const { return targetIndexList_.at(static_cast<size_t>(position)); }
  static Ref<SideshowTargetHandler> Target(int slot);  // none when it is gone

  void BeginSequence();
  void BeginMode();
  void Raise(int position);  // in the order
  void RaiseSet();
  Routine RaiseByTime(float every, bool allAtOnce);
  void CompleteSet();
  void Replace(int slot, SideshowTargetType kind);
  void Nominate(int slot);
  void NominateNext();

  std::vector<Slot> slots_;
  std::vector<int> targetIndexList_;  // the order in which slots have their turn
  bool shuffled_ = false;             // since the last start

  SideshowSequenceType sequenceType_ = SideshowSequenceType::no_sequence;
  int sequenceIndex_ = 0;        // the present set
  int sequenceTargetIndex_ = 0;  // the next position to raise
  int targetsTotalInCurrentSet_ = 0, targetsDownInCurrentSet_ = 0;

  sideshowTargetMode targetMode_ = sideshowTargetMode::standard;
  int nominatedTargetIndex_ = 0;  // the position of the one that counts
  int targetsToWin_ = 0;
  int difficulty_ = 0;
  float timeLimit_ = 30;  // seconds
};
