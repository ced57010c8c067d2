// The hands of a player at a desk.
#pragma once

#include "app/RangeHands.h"

class MouseAndKeys final : public RangeHands {
 public:
  void Turn(Vector2 missing) override;
  void HoldTrigger(bool holds) override;
  void SwitchSights() override;
  void Reload() override;
  void LetGo() override;

 private:
  bool holdsTrigger_ = false;
};
