// What the simulator's screen does for a weapon that is put together.
#pragma once

#include "state/MenuDriver.h"

class SimulatorLink : public virtual MenuDriver {
 public:
  virtual void LinkSimAttachmentGUI() = 0;  // a new one is there, or the player comes
};
