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

  HAS_OPERATIONS(DebugActions)
};
