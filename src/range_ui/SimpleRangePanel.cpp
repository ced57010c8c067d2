/*
 * The methods pass NotBuilt labels that begin with MenuInterface and move no target.
 * TargetRangeButton doesn't look at the control it is given.
 */
#include "range_ui/SimpleRangePanel.h"

#include "engine/Log.h"

void SimpleRangePanel::TargetRangeButton(Ref<Control>) { NotBuilt("MenuInterface::TargetRangeButton"); }

void SimpleRangePanel::GetNewTargetPositionUp() { NotBuilt("MenuInterface::GetNewTargetPositionUp"); }

void SimpleRangePanel::GetNewTargetPositionDown() { NotBuilt("MenuInterface::GetNewTargetPositionDown"); }

void SimpleRangePanel::ResetTarget() { NotBuilt("MenuInterface::ResetTarget"); }
