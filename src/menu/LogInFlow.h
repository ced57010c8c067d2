// What the menus do once the player is known, and the popups of the log-in, in one of which a new player
// chooses a name.
#pragma once

#include <optional>
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "engine/ui/TextField.h"
#include "menu/LoginInterface.h"
#include "state/MenuDriver.h"

class LogInFlow : public virtual MenuDriver {
  static inline bool isStarting_ = true;

 public:
  static inline const bool& loginInitialisation = isStarting_;

  Bound<Button> nameButton{PopUps, "TabBar/TB_NameBkg"};
  Bound<TwoStatePanel> loginPanelBackground{PopUps, "LoginSelection/BackgroundAnimator_LSE"};
  Bound<TwoStatePanel> loginSelectionPopup{PopUps, "LoginSelection"};
  Bound<TwoStatePanel> loginEmailPanelBackground{PopUps, "LoginViaEmail/BackgroundAnimator_LVE"};
  Bound<TextField> emailInfoInput{PopUps, "LoginViaEmail/ScreenBottomAlign/LVE_PersonalNameInput"};
  Bound<TwoStatePanel> loginViaEmailPopup{PopUps, "LoginViaEmail"};
  Bound<TwoStatePanel> loginEmailPasswordPanelBackground{PopUps,
                                                         "LoginViaEmailPassword/BackgroundAnimator_LVEP"};
  Bound<TwoStatePanel> loginViaEmailPasswordPopup{PopUps, "LoginViaEmailPassword"};
  Bound<TextField> usernameLoginInput{PopUps, "LoginViaEmailUsername/ScreenBottomAlign/LVEU_UsernameInput"};
  Bound<TwoStatePanel> loginViaEmailUsernamePopup{PopUps, "LoginViaEmailUsername"};
  Bound<TwoStatePanel> loginMergePanel{PopUps, "LoginMergePassword"};
  Bound<TwoStatePanel> loginOffline{PopUps, "LoginOffline"};
  Bound<TwoStatePanel> progMergePanel{PopUps, "LoginProgressSelect"};
  Ref<TwoStatePanel> loginEmailUsernamePanelBackground;  // that a scene may provide

  static void BeginAnew() { isStarting_ = true; }
  void LoginSuccessful(LoginInterface::PreAuth authType);
  void TimeGateControllerCheck();

  void AskForName();      // the present one stands in the field, which takes the keys
  static bool CanChangeName();
  void UsernameTapped();  // on the tab bar
  void UsernameNext();
  void UsernameBack();

  void LoginOfflinePopup();
  void LoginOffline() { LoginInterface::GetInstance()->LoginOffline(); }
  void BackToLogin();
  Routine PersistentBackToLogin();

  std::optional<std::string> EmailTextValidation(Ref<TextField> field, std::string text);

  HAS_OPERATIONS(LogInFlow)
};
