// Chooses what the player is offered at a discount.
#pragma once

#include "engine/object/Array.h"

enum class OfferItem { Standard, All, Unique };  // unique ones are alternate finishes

class OfferManager {
 public:
  static inline bool offerNow = false;              // the player is to be offered something
  static inline bool progressionConfirmed = false;  // for progress on a ladder, not for what was earned
  static inline int eventsSinceLastUpgrade = 0;     // range events since anything but a weapon was bought

  // The weapons that can be offered: not owned, not on sale, not on their way and not restricted.
  static Array<int> GetIDArray(OfferItem items);
};
