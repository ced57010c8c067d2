/*
 * Moves a safety lever one position for each tap and writes that position's effects into the
 * shared safety, slide and hammer data, where the other parts read them. The markers under
 * Z_SafetyRoot and the states in the data are matched by order.
 */
#include "simulator/parts/LogicSafety.h"

#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/parts/LeverWalk.h"
#include "simulator/parts/PartPose.h"

void LogicSafety::FirstFrame() {
  LinkTo(object);
  auto& functions = Safety().safetyStates;
  // The first state leaves the safety off, whatever the data say.
  if (!functions.empty()) functions.front().engagesSafety = false;
  const auto root = Find("Z_SafetyRoot");
  if (!root) return;
  for (const auto& child : root->Children()) {
    if (child->Name() == "Z_Safety" || child->Name() == "Z_SafetyLever") {
      safety_ = child;
      LetRide("C_Safety", safety_);  // it may sit on the slide
    } else {
      positions_.push_back(child);
    }
  }
  if (positions_.size() == functions.size()) return;
  Log::Warning("The safety has {} positions and {} functions", positions_.size(), functions.size());
  // Cut to the shorter list, so that one index is valid in both.
  positions_.resize(std::min(positions_.size(), functions.size()));
}

void LogicSafety::HandleDown() {
  simManager->LockInputUntilRelease();
  const SlidePosition required = Safety().requiredSlidePosition;
  // With the slide in the wrong place the tap is used up, but the lever does not step.
  if (required != SlidePosition::Void && required != Slide().position) return;
  if (positions_.empty()) return;
  // safetyIndex_ can be negative, so only the returned value may serve as an index: with three
  // positions, 2 becomes -1 and gives 1.
  const auto position = static_cast<size_t>(StepLever(safetyIndex_, static_cast<int>(positions_.size())));
  TakePose(safety_, positions_[position]);
  Apply(Safety().safetyStates[position]);
  simManager->PlaySound(Safety().toggleSound);
}

void LogicSafety::Apply(const SafetyFunctions& functions) {
  Safety().safetyEngaged = functions.engagesSafety;
  Slide().locked = functions.locksSlide;
  Hammer().locked = functions.locksHammer;
  Hammer().disengaged = functions.disengagesHammer;
  if (functions.decocks) SetHammer(HingeState::Up);
}
