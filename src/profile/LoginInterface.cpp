#include "profile/LoginInterface.h"

#include "engine/object/World.h"
#include "menu/MenuInterface.h"

Ref<LoginInterface> LoginInterface::GetInstance() { return FindOnce<LoginInterface>(); }

void LoginInterface::OfflineLogInSkip() {
  OnNewAccountCreated(PreAuth::Offline);
  MenuInterface::GetInstance()->HandlePopUp(PanelType::LoginViaEmailUsername, true);
  MenuInterface::GetInstance()->RefreshTabBarName();
}

void LoginInterface::OfflineLogInContinue() {
  OnNewAccountCreated(PreAuth::Offline);
  MenuInterface::GetInstance()->RefreshTabBarName();
}

void LoginInterface::OnNewAccountCreated(PreAuth authType) {
  MenuInterface::GetInstance()->LoginSuccessful(authType);
}
