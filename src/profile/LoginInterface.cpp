/*
 * Lets the player in without an account: both offline entries report the login to MenuInterface
 * first and refresh the name on the tab bar last. Skipping also starts a routine that asks for a
 * name.
 */
#include "profile/LoginInterface.h"

#include "engine/object/World.h"
#include "menu/MenuInterface.h"
#include "shell/MenuSceneHandler.h"

Ref<LoginInterface> LoginInterface::GetInstance() { return FindOnce<LoginInterface>(); }

void LoginInterface::OfflineLogInSkip() {
  OnNewAccountCreated(PreAuth::Offline);
  // The popup may open after this method has returned, since the routine first waits for the
  // menu's flag.
  Start(AskForName());
  MenuInterface::GetInstance()->RefreshTabBarName();
}

// The warm-up switches every popup off again.
Routine LoginInterface::AskForName() {
  co_await Until([] { return MenuSceneHandler::spriteUIInit; });
  MenuInterface::GetInstance()->HandlePopUp(PanelType::LoginViaEmailUsername, true);
}

void LoginInterface::OfflineLogInContinue() {
  OnNewAccountCreated(PreAuth::Offline);
  MenuInterface::GetInstance()->RefreshTabBarName();
}

void LoginInterface::OnNewAccountCreated(PreAuth authType) {
  MenuInterface::GetInstance()->LoginSuccessful(authType);
}
