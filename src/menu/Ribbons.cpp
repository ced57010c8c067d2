#include "menu/Ribbons.h"

#include "engine/Log.h"

void Ribbons::SpawnLadderRibbon() { NotBuilt("MenuInterface::SpawnLadderRibbon"); }

void Ribbons::SpawnAttachmentRibbon() { NotBuilt("MenuInterface::SpawnAttachmentRibbon"); }

void Ribbons::LoadUpgradeRibbon() { NotBuilt("MenuInterface::LoadUpgradeRibbon"); }

void Ribbons::SpawnRangeRibbon() { NotBuilt("MenuInterface::SpawnRangeRibbon"); }

void Ribbons::SpawnPackRibbon() { NotBuilt("MenuInterface::SpawnPackRibbon"); }

void Ribbons::SpawnAchievementRibbon() { NotBuilt("MenuInterface::SpawnAchievementRibbon"); }

void Ribbons::SpawnFriendRibbon() { NotBuilt("MenuInterface::SpawnFriendRibbon"); }

void Ribbons::SpawnResultsWindow() { NotBuilt("MenuInterface::SpawnResultsWindow"); }

void Ribbons::DestroyRibbon() { NotBuilt("MenuInterface::DestroyRibbon"); }

void Ribbons::HandleRibbonClose() { NotBuilt("MenuInterface::HandleRibbonClose"); }

void Ribbons::ManualCloseRangeSelection() { NotBuilt("MenuInterface::ManualCloseRangeSelection"); }

void Ribbons::RemoveScrollList() { NotBuilt("MenuInterface::RemoveScrollList"); }

void Ribbons::GenericToggleState(Ref<ToggleButton> toggle, bool defaultVals) {
  NotBuilt("MenuInterface::GenericToggleState");
}
