#include "upgrades/ModificationState.h"

#include "economy/TimegateController.h"
#include "shell/AudioHandler.h"
#include "state/GlobalControl.h"

void ModificationState::Click() { AudioHandler::PlayUISound(AudioHandler::aUIButton); }

bool ModificationState::IsUnderWay(Row<StoreItem> item) {
  return TimegateController::present->IsWaitingFor(item);
}
