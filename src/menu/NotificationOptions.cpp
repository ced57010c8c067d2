#include "menu/NotificationOptions.h"

#include "engine/Log.h"

void NotificationOptions::OpenNotificationOptions() { NotBuilt("MenuInterface::OpenNotificationOptions"); }

void NotificationOptions::ToggleAmmoUnlockNotifications() {
  NotBuilt("MenuInterface::ToggleAmmoUnlockNotifications");
}

void NotificationOptions::SetEveryoneOn() { NotBuilt("MenuInterface::SetEveryoneOn"); }

void NotificationOptions::SetEveryoneOff() { NotBuilt("MenuInterface::SetEveryoneOff"); }
