#include "menu/NotificationOptions.h"

#include "engine/platform/Notifications.h"
#include "engine/platform/StoredSettings.h"
#include "menu/MenuInterface.h"
#include "shell/AudioHandler.h"
#include "state/GlobalControl.h"

void NotificationOptions::OpenNotificationOptions() {
  MenuInterface::selfReference->RequestUI("NotificationOptionsUI");
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  (StoredSettings::GetInt("NOTIFICATION_ONLYFRIENDS") == 1 ? chFriend : chEvery)->Select();
  notOn->Select();
  ShowUnlockNotifications();
}

void NotificationOptions::ShowUnlockNotifications() {
  (GlobalControl::UNLOCK_NOTIFICATIONS ? ammoNotOn : ammoNotOff)->Select();
}

void NotificationOptions::ToggleAmmoUnlockNotifications() {
  const bool isOn = !GlobalControl::UNLOCK_NOTIFICATIONS;
  GlobalControl::UNLOCK_NOTIFICATIONS = isOn;
  StoredSettings::SetInt("UNLOCK_NOTIFICATIONS", isOn ? 1 : 0);
  if (!isOn) Notifications::CancelAll();
  ShowUnlockNotifications();
}

void NotificationOptions::SetEveryoneOn() { StoredSettings::SetInt("NOTIFICATION_ONLYFRIENDS", 0); }
void NotificationOptions::SetEveryoneOff() { StoredSettings::SetInt("NOTIFICATION_ONLYFRIENDS", 1); }
