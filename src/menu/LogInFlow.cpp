#include "menu/LogInFlow.h"

#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "menu/MenuInterface.h"
#include "profile/Player.h"
#include "profile/ServerManager.h"
#include "shell/AudioHandler.h"
#include "state/GameFlow.h"
#include "state/GlobalControl.h"
#include "state/InterfaceFlags.h"

void LogInFlow::LoginSuccessful(LoginInterface::PreAuth) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  Start(menu->CheckDailyRewardsDelay());
  if (GameFlow::CURRENTGAMEMODE == GameMode::Menu) {
    menu->OpenLandingUI();
  } else {
    menu->tutorialHandler->CheckActivation();
  }
  TimeGateControllerCheck();
  menu->UpdateTabBar(false, true);
  menu->RefreshTabBarName();
  menu->BeginAmmoTimer();
  DebugLog(" Initialisation Complete ");
  InterfaceFlags::loginInitialisation = false;
}

void LogInFlow::TimeGateControllerCheck() {
  const auto& deliveries = TimegateController::present;
  if (deliveries->DebugSkip) return;
  deliveries->InitialiseSavedArray();
  Start(deliveries->CheckUnlockStatus());
}

// ---- The player's name

void LogInFlow::AskForName() {
  usernameLoginInput->SetText(Player::Instance()->playerName);
  MenuInterface::selfReference->HandlePopUp(PanelType::LoginViaEmailUsername, true);
  usernameLoginInput->TakeKeys();
}

void LogInFlow::UsernameTapped() {
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  if (mode == GameMode::Menu || mode == GameMode::Profile) AskForName();
}

void LogInFlow::UsernameNext() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  Player::Instance()->playerName = usernameLoginInput->Text();
  ServerManager::Session->UserName = usernameLoginInput->Text();
  Player::Save();
  AudioHandler::PlayUISound(AudioHandler::aUINext);
  menu->HandlePopUp(PanelType::LoginViaEmailUsername, false);
  menu->RefreshTabBarName();
  menu->profile_Username_Text->SetText(menu->tabUsername->Text());  // it may be changed there
}

void LogInFlow::UsernameBack() {
  MenuInterface::selfReference->HandlePopUp(PanelType::LoginViaEmailUsername, false);
}

std::optional<std::string> LogInFlow::EmailTextValidation(Ref<TextField>, std::string) { return {}; }

// ---- Ways to log in

void LogInFlow::LoginOfflinePopup() {
  MenuInterface::selfReference->HandlePopUp(PanelType::LoginOffline, true);
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
}

void LogInFlow::BackToLogin() {
  MenuInterface::selfReference->HandlePopUp(PanelType::LoginSelection, true);
  Start(PersistentBackToLogin());
}

Routine LogInFlow::PersistentBackToLogin() {
  do {
    co_await Seconds(0.5f);
    MenuInterface::selfReference->HandlePopUp(PanelType::LoginSelection, true);
  } while (!Find("LoginSelection"));
}

OPERATIONS(LogInFlow, UsernameTapped, UsernameNext, UsernameBack, LoginOfflinePopup, LoginOffline,
           BackToLogin)
