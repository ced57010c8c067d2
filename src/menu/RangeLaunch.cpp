#include "menu/RangeLaunch.h"

#include "engine/Log.h"

void RangeLaunch::LoadRange(Row<LadderEvent> range) { NotBuilt("MenuInterface::LoadRange"); }

void RangeLaunch::LoadRangeButton() { NotBuilt("MenuInterface::LoadRangeButton"); }

void RangeLaunch::OpenRange(Row<LadderEvent> range) { NotBuilt("MenuInterface::OpenRange"); }

void RangeLaunch::OpenPack(const std::string& packName) { NotBuilt("MenuInterface::OpenPack"); }

Routine RangeLaunch::LoadShootingRange(Row<LadderEvent> range) {
  NotBuilt("MenuInterface::LoadShootingRange");
  co_return;
}

void RangeLaunch::LoadTutorialRange() { NotBuilt("MenuInterface::LoadTutorialRange"); }

Routine RangeLaunch::LoadTutorialRangeDelay() {
  NotBuilt("MenuInterface::LoadTutorialRangeDelay");
  co_return;
}

Routine RangeLaunch::StartTutorialRange() {
  NotBuilt("MenuInterface::StartTutorialRange");
  co_return;
}

void RangeLaunch::LoadMenu() { NotBuilt("MenuInterface::LoadMenu"); }

void RangeLaunch::LinkSceneHandler() { NotBuilt("MenuInterface::LinkSceneHandler"); }
