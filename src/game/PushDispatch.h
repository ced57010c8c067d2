// Instructions that reach the game with a push notification.
#pragma once

#include <string>

#include "engine/object/Routine.h"
#include "profile/backend/PushNotification.h"

class PushDispatch {
 public:
  static void PushReceived(const std::string& payload);

  // Both wait until the player is in the main menu with nothing else on screen.
  static Routine PushOffer(CustomPushData pushData);
  static Routine PushMessage(CustomPushData pushData);

  static void PushUnlockItems(const CustomPushData& pushData);
  static void PushLockItems(const CustomPushData& pushData);
  static void PushAwardItems(const CustomPushData& pushData);
};
