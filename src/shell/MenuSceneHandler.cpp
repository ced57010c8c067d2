#include "shell/MenuSceneHandler.h"

#include "engine/Log.h"
#include "engine/platform/StoredSettings.h"
#include "profile/LoginInterface.h"
#include "profile/Player.h"
#include "profile/SessionDetail.h"

void MenuSceneHandler::Wake() {
  Player::Load();
  Log::Info("ServerManager.SessionDetail.PreAuth: {}", SessionDetail::PreAuth ? "True" : "False");
  const Ref<LoginInterface> login = LoginInterface::GetInstance();
  if (SessionDetail::PreAuth) {
    login->OfflineLogInContinue();
  } else {
    login->OfflineLogInSkip();
  }
  StoredSettings::SetInt("BR3_InitFailCount", 0);  // the start went well
}

void MenuSceneHandler::SpawnSceneDelay(const std::string&, GameMode) {
  NotBuilt("MenuSceneHandler::SpawnSceneDelay");
}
