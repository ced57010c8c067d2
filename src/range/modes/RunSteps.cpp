/*
 * Holds the steps that the mode loops share: raising a target, counting a miss, putting out the
 * lights, and checking time and health. The two checks also refresh the display and note the
 * outcome in run.
 */
#include "range/modes/RunSteps.h"

#include "engine/time/Time.h"
#include "range/NightController.h"
#include "range/display/RangeDisplay.h"
#include "range/display/RunDisplay.h"
#include "range/targets/TargetHandler.h"

void RunSteps::Raise(const Ref<TargetHandler>& target) {
  // Targets are placed inactive, so they are switched on before they rise.
  target->object->SetActive(true);
  target->TargetPopup();
}

void RunSteps::Miss(const Ref<TargetHandler>& target) {
  // Null stands for an empty companion place, and a target already down is no miss.
  if (!target || !target->isReady) return;
  target->TargetDrop();
  ++run.targetsMissed;
  run.lastHitByGrenade = false;
}

void RunSteps::PutOutLights() {
  // Tests for equality, so only one value of the progress sets it off.
  if (!layout.isEventNightMode || run.currentProgress != NightController::nightModeTrigger) return;
  NightController::SetTorchState(true);
  NightController::LightExplode();
}

bool RunSteps::HasTimeLeft() {
  const float end = run.rangeStartTime + layout.rangeEndTime;
  run.timeRanOut = Time::now > end;
  if (!run.timeRanOut) As<RunDisplay>()->UpdateNegativeTimeDisplayGUI(end);
  return !run.timeRanOut;
}

bool RunSteps::HasHealthLeft() {
  Menu<RangeDisplay>()->SetHPBar(static_cast<float>(run.playerHealth) / RangeEvent::resetPlayerHealth);
  run.playerDied = run.playerHealth <= 0;
  return !run.playerDied;
}
