// The screens on which the player changes the settings.
#pragma once

#include "menu/MenuDriver.h"

class OptionsScreens : public virtual MenuDriver {
 public:
  // Shows the warning when the device can't draw reflections.
  void SetReflectionWarning();
};
