// Brings every screen to life once behind the loading screen, so that none stutters when the player opens it.
#pragma once

#include "state/MenuDriver.h"

class InterfaceWarmUp : public virtual MenuDriver {
 public:
  static constexpr int initSpriteUIInterval = 7;  // screens at a time

  // Starts the warm-up; whoever loads a scene waits for its end.
  Running InitSpriteUI();

 private:
  Routine WarmUp();
};
