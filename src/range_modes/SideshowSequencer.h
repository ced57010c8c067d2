// Decides which of a fairground's targets count next.
#pragma once

#include "engine/object/Component.h"

class SideshowSequencer final : public Component {
 public:
  int targetsToWin = 0;

  int GetNumTargetsRequiredToWin() const { return targetsToWin; }
};
