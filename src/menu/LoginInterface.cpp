/*
 * Ends the offline log-in by reporting to LogInFlow, for new and returning players alike. A new
 * player's menus start at once, while the request for a name waits in a routine of its own.
 */
#include "menu/LoginInterface.h"

#include "engine/object/World.h"
#include "engine/platform/Files.h"
#include "menu/LogInFlow.h"
#include "screens/TabBar.h"
#include "screens/popups/Popups.h"
#include "state/InterfaceFlags.h"

Ref<LoginInterface> LoginInterface::GetInstance() { return FindOnce<LoginInterface>(); }

void LoginInterface::OfflineLogInSkip() {
  OnNewAccountCreated(PreAuth::Offline);
  Start(AskForName());
  Menu<TabBar>()->RefreshTabBarName();
}

// The flag is awaited once; then the loop looks again each frame, so the name popup opens when no
// damaged file is listed and Popups is free.
Routine LoginInterface::AskForName() {
  co_await Until([] { return InterfaceFlags::spriteUIInit; });  // which lets a reward come first
  while (!Files::damaged.empty() || !Menu<Popups>()->IsFree()) co_await NextFrame();
  Menu<LogInFlow>()->AskForName();
}

void LoginInterface::OfflineLogInContinue() {
  OnNewAccountCreated(PreAuth::Offline);
  Menu<TabBar>()->RefreshTabBarName();
}

void LoginInterface::OnNewAccountCreated(PreAuth authType) { Menu<LogInFlow>()->LoginSuccessful(authType); }
