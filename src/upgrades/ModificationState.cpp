/*
 * Gives the modification screen's families a common button sound, and asks the time gates whether
 * an item is still awaited.
 */
#include "upgrades/ModificationState.h"

#include "device/AudioHandler.h"
#include "economy/TimegateController.h"

void ModificationState::Click() { AudioHandler::PlayUISound(AudioHandler::aUIButton); }

bool ModificationState::IsUnderWay(Row<StoreItem> item) {
  return TimegateController::present->IsWaitingFor(item);
}
