// For testing the game on a device. No button of the game leads here.
#pragma once

#include "state/MenuDriver.h"

class DebugActions : public virtual MenuDriver {
 public:
  void DebugDelPlayPref();  // every stored setting
  void DebugDelStorData();  // every save file
  void DebugLemonSoliloquy();
  void DebugAddExtraData();
  void DebugShowExtraData();
  void DebugLogOffer();
  void DebugShowPopup();
  void DebugLevelUp(int newLevel);
  void DebugNoTime();  // all stands still
  void DebugNormTime();
  void DebugTimerUpdateReset();  // the ammunition box fills up
  void DebugMysteryBox();        // is the next daily reward

  HAS_OPERATIONS(DebugActions)
};
