// The frame around a replay, with a clock that runs while it is shown.
#pragma once

#include "engine/object/Component.h"
#include "engine/ui/SpriteText.h"

class ReplayUIFrame final : public Component {
 public:
  Ref<SpriteText> usernameLabel;  // whose run it is; empty for the player's own
  Ref<SpriteText> timerLabel;

  void Enabled() override;
  void EveryFrame() override;
  void Disabled() override;

 private:
  float startTime_ = 0;
};
