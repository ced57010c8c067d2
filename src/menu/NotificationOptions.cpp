/*
 * Opens the options of messages and carries out their buttons. Who may send challenges is kept in
 * StoredSettings, the unlock notices in PlayerSettings; on opening, the buttons are selected to
 * match both.
 */
#include "menu/NotificationOptions.h"

#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/StoredSettings.h"
#include "menu/SupportCodes.h"
#include "screens/ScreenRequests.h"
#include "state/PlayerSettings.h"

void NotificationOptions::OpenNotificationOptions() {
  Menu<ScreenRequests>()->RequestUI("NotificationOptionsUI");
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  (StoredSettings::GetInt("NOTIFICATION_ONLYFRIENDS") == 1 ? chFriend : chEvery)->Select();
  // Follows no setting: this button is selected at each opening.
  notOn->Select();
  ShowUnlockNotifications();
  // The empty text is passed on each opening, before a code has been entered on this visit.
  Menu<SupportCodes>()->CodeResponse("");
}

void NotificationOptions::ShowUnlockNotifications() {
  (PlayerSettings::UNLOCK_NOTIFICATIONS ? ammoNotOn : ammoNotOff)->Select();
}

void NotificationOptions::ToggleAmmoUnlockNotifications() {
  const bool isOn = !PlayerSettings::UNLOCK_NOTIFICATIONS;
  PlayerSettings::UNLOCK_NOTIFICATIONS.Choose(isOn);
  // Only the change to off cancels notifications; the change to on schedules none here.
  if (!isOn) Notifications::CancelAll();
  ShowUnlockNotifications();
}

// Opening compares the stored number with 1, so 0 selects chEvery and 1 selects chFriend.
void NotificationOptions::SetEveryoneOn() { StoredSettings::SetInt("NOTIFICATION_ONLYFRIENDS", 0); }
void NotificationOptions::SetEveryoneOff() { StoredSettings::SetInt("NOTIFICATION_ONLYFRIENDS", 1); }

OPERATIONS(NotificationOptions, OpenNotificationOptions, ToggleAmmoUnlockNotifications, SetEveryoneOn,
           SetEveryoneOff)
