// Aims on the marksman range as the player tilts the device.
#pragma once

#include "engine/object/Component.h"

class TiltControl final : public Component {
 public:
  void EveryFrame() override;

 private:
  int framesSeen_ = 0;  // until the device's rest position is taken
};
