#include "menu/LogInFlow.h"

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/ui/TextField.h"
#include "menu/MenuInterface.h"
#include "profile/Player.h"
#include "profile/ServerManager.h"
#include "state/GlobalControl.h"

namespace {

Ref<TextField> NameField() {
  const auto field = Find("LVEU_UsernameInput");
  return field ? field->Get<TextField>() : nullptr;
}

}  // namespace

void LogInFlow::LoginSuccessful(LoginInterface::PreAuth) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  NotBuilt("MenuInterface::CheckDailyRewardsDelay");
  if (GlobalControl::CURRENTGAMEMODE == GameMode::Menu) {
    menu->OpenLandingUI();
  } else {
    menu->tutorialHandler->CheckActivation();
  }
  menu->UpdateTabBar();
  menu->RefreshTabBarName();
  const auto& deliveries = GlobalControl::SELFREFERENCE->timeGateController;
  if (!deliveries->DebugSkip) {
    deliveries->InitialiseSavedArray();
    deliveries->StartCheck();
  }
  NotBuilt("MenuInterface::BeginAmmoTimer");
  GlobalControl::loginInitialisation = false;
}

void LogInFlow::UsernameTapped() {
  const GameMode mode = GlobalControl::CURRENTGAMEMODE;
  if (mode != GameMode::Menu && mode != GameMode::Profile) return;
  MenuInterface::selfReference->HandlePopUp(PanelType::LoginViaEmailUsername, true);
  if (const auto field = NameField()) field->SetText(Player::Instance()->playerName);
}

void LogInFlow::UsernameNext() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  if (const auto field = NameField()) {
    Player::Instance()->playerName = field->Text();
    ServerManager::Session->UserName = field->Text();
  }
  menu->HandlePopUp(PanelType::LoginViaEmailUsername, false);
  Player::Save();
  menu->RefreshTabBarName();
}

void LogInFlow::UsernameBack() {
  MenuInterface::selfReference->HandlePopUp(PanelType::LoginViaEmailUsername, false);
}

void LogInFlow::TimeGateControllerCheck() { NotBuilt("MenuInterface::TimeGateControllerCheck"); }

void LogInFlow::LoginOfflinePopup() { NotBuilt("MenuInterface::LoginOfflinePopup"); }

void LogInFlow::BackToLogin() { NotBuilt("MenuInterface::BackToLogin"); }

Routine LogInFlow::PersistentBackToLogin() {
  NotBuilt("MenuInterface::PersistentBackToLogin");
  co_return;
}

std::optional<std::string> LogInFlow::EmailTextValidation(Ref<TextField> field, std::string text) {
  NotBuilt("MenuInterface::EmailTextValidation");
  return {};
}
