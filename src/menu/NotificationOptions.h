// The options of messages, and the player's hand.
#pragma once

#include "engine/ui/Button.h"
#include "state/MenuDriver.h"

// Binds the radio buttons of the notification screen and offers the operations behind them. The
// buttons come in pairs, of which the methods select the one that fits the setting. Binding must
// have run before the screen is opened, since the methods use the fields without checking for
// none.
class NotificationOptions : public virtual MenuDriver {
 public:
  // The paths start below the driver's own object, as Screens asks for in MenuDriver::Bind.
  Bound<RadioButton> leftHanded{Screens, "NotificationOptionsUI/OUI_ToggleHolder/OUI_Btn_Handed_Left"};
  Bound<RadioButton> rightHanded{Screens, "NotificationOptionsUI/OUI_ToggleHolder/OUI_Btn_Handed_Right"};
  // chEvery stands for a stored 0 and chFriend for 1.
  Bound<RadioButton> chEvery{Screens, "NotificationOptionsUI/OUI_ToggleHolder/OUI_Btn_Challenge_Everyone"};
  Bound<RadioButton> chFriend{Screens, "NotificationOptionsUI/OUI_ToggleHolder/OUI_Btn_Challenge_Friend"};
  Bound<RadioButton> notOff{Screens, "NotificationOptionsUI/OUI_ToggleHolder/OUI_Btn_CNotifcation_Off"};
  Bound<RadioButton> notOn{Screens, "NotificationOptionsUI/OUI_ToggleHolder/OUI_Btn_CNotifcation_On"};
  // This pair follows UNLOCK_NOTIFICATIONS and is selected anew after each toggle.
  Bound<RadioButton> ammoNotOn{Screens, "NotificationOptionsUI/OUI_ToggleHolder/OUI_Btn_UnlockNots_On"};
  Bound<RadioButton> ammoNotOff{Screens, "NotificationOptionsUI/OUI_ToggleHolder/OUI_Btn_UnlockNots_Off"};

  void OpenNotificationOptions();
  void ShowUnlockNotifications();  // selects the button of the setting

  void ToggleAmmoUnlockNotifications();
  void SetEveryoneOn();
  void SetEveryoneOff();

  HAS_OPERATIONS(NotificationOptions)
};
