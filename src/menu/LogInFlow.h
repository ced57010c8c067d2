// What the menus do once the player is known.
#pragma once

#include "menu/MenuDriver.h"
#include "profile/LoginInterface.h"

class LogInFlow : public virtual MenuDriver {
 public:
  void LoginSuccessful(LoginInterface::PreAuth authType);
};
