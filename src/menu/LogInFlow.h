// What the menus do once the player is known, and the popup in which a new one chooses a name.
#pragma once

#include "menu/MenuDriver.h"
#include "profile/LoginInterface.h"

class LogInFlow : public virtual MenuDriver {
 public:
  void LoginSuccessful(LoginInterface::PreAuth authType);
  void LoginOffline() { LoginInterface::GetInstance()->LoginOffline(); }

  void UsernameTapped();  // on the tab bar
  void UsernameNext();
  void UsernameBack();
};
