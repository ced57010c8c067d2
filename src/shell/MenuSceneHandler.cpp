#include "shell/MenuSceneHandler.h"

#include "engine/Log.h"

void MenuSceneHandler::SpawnSceneDelay(const std::string&, GameMode) {
  NotBuilt("MenuSceneHandler::SpawnSceneDelay");
}
