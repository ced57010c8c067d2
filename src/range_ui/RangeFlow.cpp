#include "range_ui/RangeFlow.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"

void RangeFlow::StartRange() { NotBuilt("MenuInterface::StartRange"); }

void RangeFlow::ResumeStartRange() { NotBuilt("MenuInterface::ResumeStartRange"); }

void RangeFlow::PauseMenu() { NotBuilt("MenuInterface::PauseMenu"); }

void RangeFlow::ResumeRange() { NotBuilt("MenuInterface::ResumeRange"); }

void RangeFlow::EarlyRestartRange() { NotBuilt("MenuInterface::EarlyRestartRange"); }

void RangeFlow::ExitToGuns() { NotBuilt("MenuInterface::ExitToGuns"); }

void RangeFlow::CloseOptionConfirmation() { NotBuilt("MenuInterface::CloseOptionConfirmation"); }

void RangeFlow::CloseAlleyNotification() { NotBuilt("MenuInterface::CloseAlleyNotification"); }

OPERATIONS(RangeFlow, StartRange, ResumeStartRange, PauseMenu, ResumeRange, EarlyRestartRange, ExitToGuns,
           CloseOptionConfirmation)
