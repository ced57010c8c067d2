#include "range_modes/MapView.h"

#include "engine/Log.h"
#include "range_catalogue/LadderEvent.h"

GameMode MapView::SetPreviousGameMode(Row<LadderEvent> eventToUpdate, GameMode newGameMode) {
  PreviousGameMode = eventToUpdate->rangeMode;
  return newGameMode;
}

void MapView::EquipRequiredItem() { NotBuilt("MapView::EquipRequiredItem"); }

Row<StoreItem> MapView::GetRequiredItem() {
  NotBuilt("MapView::GetRequiredItem");
  return nullptr;
}
