/*
 * Each method hands its own qualified name to NotBuilt and uses no argument. The getters then
 * return value-initialised results: 0 for the sweet spot, an empty vector value for the positions.
 */
#include "range_ui/ReloadGame.h"

#include "engine/Log.h"

void ReloadGame::ShowReloadGame(bool) { NotBuilt("ReloadGame::ShowReloadGame"); }

float ReloadGame::GetReloadSweetSpot() const {
  NotBuilt("ReloadGame::GetReloadSweetSpot");
  return {};
}

Vector2 ReloadGame::SetupReloadGameSweetSpot() {
  NotBuilt("ReloadGame::SetupReloadGameSweetSpot");
  return {};
}

void ReloadGame::SetReloadProgress(float) { NotBuilt("ReloadGame::SetReloadProgress"); }

Vector3 ReloadGame::GetReloadBarPos() const {
  NotBuilt("ReloadGame::GetReloadBarPos");
  return {};
}
