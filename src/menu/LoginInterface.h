// Finishes the menu's start once the player's save file has been looked for. The log-in is offline.
#pragma once

#include "engine/object/Component.h"

class LoginInterface final : public Component {
 public:
  // How the user was authenticated.
  enum class PreAuth { Email, Offline, Facebook, Auto };

  static Ref<LoginInterface> GetInstance();

  void LoginOffline() {}
  void OfflineLogInSkip();      // for a new player, who is asked for a name
  void OfflineLogInContinue();  // for one who has played before
  void OnNewAccountCreated(PreAuth authType);

 private:
  Routine AskForName();
};
