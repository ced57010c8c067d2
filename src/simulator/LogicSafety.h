// A safety lever that taps move from position to position.
#pragma once

#include "simulator/WeaponPart.h"

class LogicSafety final : public WeaponPart {
 public:
  void FirstFrame() override;
  void HandleDown();
};
