/*
 * Starts the menu scene: Wake loads the player, continues or skips the offline login, and then
 * resets the count of failed starts. The methods for ranges, controls and guns pass their names to
 * NotBuilt and touch none of the handler's fields.
 */
#include "shell/MenuSceneHandler.h"

#include "engine/Log.h"
#include "engine/platform/StoredSettings.h"
#include "profile/LoginInterface.h"
#include "profile/Player.h"
#include "profile/SessionDetail.h"
#include "state/GlobalControl.h"

void MenuSceneHandler::Wake() {
  // Comes first, so that the player is loaded before either login call runs.
  Player::Load();
  Log::Info("ServerManager.SessionDetail.PreAuth: {}", SessionDetail::PreAuth ? "True" : "False");
  // Both branches call it, so the login interface has to exist by the time this component wakes.
  const Ref<LoginInterface> login = LoginInterface::GetInstance();
  if (SessionDetail::PreAuth) {
    login->OfflineLogInContinue();
  } else {
    login->OfflineLogInSkip();
  }
  // Stands last: if an exception ends the start further up, the stored count stays as it was.
  StoredSettings::SetInt("BR3_InitFailCount", 0);  // the start went well
}

void MenuSceneHandler::SpawnSceneDelay(const std::string&, GameMode) {
  NotBuilt("MenuSceneHandler::SpawnSceneDelay");
}

void MenuSceneHandler::PreLoadPostGui() { NotBuilt("MenuSceneHandler::PreLoadPostGui"); }

// The name is taken by value, since a coroutine may outlive the string that its caller passed.
Routine MenuSceneHandler::SpawnScene(std::string sceneName, GameMode gameMode) {
  NotBuilt("MenuSceneHandler::SpawnScene");
  co_return;
}

Routine MenuSceneHandler::DestroyScene() {
  NotBuilt("MenuSceneHandler::DestroyScene");
  co_return;
}

void MenuSceneHandler::InitRange(GameMode gameMode) { NotBuilt("MenuSceneHandler::InitRange"); }

void MenuSceneHandler::SpawnControls(ControlType controlType) { NotBuilt("MenuSceneHandler::SpawnControls"); }

void MenuSceneHandler::SpawnGun(Row<Weapon> gunToSpawn) { NotBuilt("MenuSceneHandler::SpawnGun"); }

void MenuSceneHandler::StartRange() { NotBuilt("MenuSceneHandler::StartRange"); }

void MenuSceneHandler::DestroyController() { NotBuilt("MenuSceneHandler::DestroyController"); }

void MenuSceneHandler::DestroyGun() { NotBuilt("MenuSceneHandler::DestroyGun"); }

void MenuSceneHandler::LockSimCamera() { NotBuilt("MenuSceneHandler::LockSimCamera"); }

// Copies the switch once, so a later change of the global one doesn't reach a handler that already
// exists.
MenuSceneHandler::MenuSceneHandler() : debugDisplay(GlobalControl::debugDisplay) {}
