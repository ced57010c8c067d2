/*
 * Drags a trigger along the weapon with the finger and asks for a shot when it stands at its far
 * stop. Setup finds the trigger and its two stops, and removes the part if the model has no
 * collider for it; a touch then moves the trigger between the stops.
 */
#include "simulator/parts/LogicSlidingTrigger.h"

#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/parts/GunSimReceiverLogic.h"
#include "simulator/parts/PartPose.h"

void LogicSlidingTrigger::FirstFrame() {
  LinkTo(object);
  const auto root = Find("Z_SlidingTriggerRoot");
  const auto trigger = root ? root->Find("Z_SlidingTrigger") : nullptr;
  if (!trigger) return;
  if (!Find("C_SlidingTrigger") && !RenameSlidingCollider()) {
    Log::Info(" couldn't rename/find the object");
    return Destroy(this);
  }
  trigger_ = trigger;
  LetRide("C_SlidingTrigger", trigger);
  triggerMax_ = root->Find("Z_SlidingTriggerMax");
  triggerMin_ = root->Find("Z_SlidingTriggerMin");
}

bool LogicSlidingTrigger::RenameSlidingCollider() {
  const auto touched = Find("C_Trigger");
  if (!touched) {
    Log::Warning("SlidingCollider not set up properly");
    return false;
  }
  touched->Rename("C_SlidingTrigger");
  return true;
}

void LogicSlidingTrigger::HandleDown() {
  // The offset keeps the trigger from jumping to the finger. With the trigger at 2 and the first
  // touch at 5 it is -3, so a finger at 5.5 puts the trigger at 2.5.
  if (TakesHold()) touchOffset_ = Along(trigger_) - simManager->GetInitialHitPoint().x;
  const float end = Along(triggerMax_);
  MoveAlong(trigger_, glm::clamp(touchOffset_ + simManager->GetTriggerHitPoint().x, Along(triggerMin_), end));
  if (AboutEqual(Along(trigger_), end)) Start(Receiver().logicController->HandleFiring(true));
}

void LogicSlidingTrigger::HandleRelease() {
  trigger_->SetLocalPosition(triggerMin_->LocalPosition());
  SimManager::LetGo();
}
