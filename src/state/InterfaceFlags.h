// What screens tell each other.
#pragma once

#include "engine/object/Shared.h"

struct Friend;

class InterfaceFlags {
 public:
  static inline bool popUpActive = false;                    // a popup is on screen
  static inline bool loginInitialisation = true;             // the log-in flow is still starting up
  static inline bool ENDUICOVER = false, UICOVERON = false;  // the overlay that leads the eye
  static inline bool tourneyFade = false;
  static inline bool spriteUIInit = false;     // the interface has been warmed up
  static inline bool LEVELUPPENDING = false;   // a promotion waits to be shown
  static inline bool LOGREVIEWNAG = false;     // the player is to be asked for a review
  static inline bool OFFLINEAMMOREGEN = true;  // the ammunition box refills while the game is closed
  static inline bool RANGETOSHOWCASE = true;   // a completed event leads back to the showcase
  static inline bool DEALERFULLVIEW = false;
  static inline bool LOCKCHALLENGES = false;
  static inline bool CHRISTMASHATS = false;
  static inline bool invitedNewFriend = false;
  static inline Shared<Friend> ACTIVEFRIEND;  // chosen in a friends list

  // Of the two-dimensional interface, in its own units.
  static inline float SPRITEUI_WIDTH = 1.5f, SPRITEUI_HEIGHT = 1, SPRITEUI_ASPECT = 0;
  static inline float SCREEN_RIGHT = 1, SCREEN_LEFT = -1;
};
