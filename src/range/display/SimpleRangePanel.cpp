/*
 * Switches the alley panel between calling the target in and sending it out, shows its distance,
 * and passes button presses on to AlleyConveyor, which does the moving.
 */
#include "range/display/SimpleRangePanel.h"

#include "engine/object/World.h"
#include "range/AlleyConveyor.h"
#include "range/targets/PaperTargetHandler.h"

void SimpleRangePanel::ToggleTargetRecieve(bool isShowing) {
  simpleRangeTargetIn->SetActive(isShowing);
  simpleRangeTargetOut->SetActive(!isShowing);
}

void SimpleRangePanel::SetRangeDistance(int distance) {
  simpleTargetDistanceText->SetText(fmt::format("{}M", distance));
}

void SimpleRangePanel::TargetRangeButton(Ref<Control>) { Range<AlleyConveyor>()->TargetRangeButton(); }

void SimpleRangePanel::GetNewTargetPositionUp() { Range<AlleyConveyor>()->MovePaperTargetPosition(true); }

void SimpleRangePanel::GetNewTargetPositionDown() { Range<AlleyConveyor>()->MovePaperTargetPosition(false); }

void SimpleRangePanel::ResetTarget() {
  // Looked up by name at each call, as no reference is kept. Without a sheet, or without a handler
  // on it, the reset does nothing.
  const auto sheet = Find("Target_Clamp(Clone)");
  if (const auto paper = sheet ? sheet->Get<PaperTargetHandler>() : nullptr) paper->ResetTarget();
}
