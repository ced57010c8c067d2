// Tells how the player gets from the showcase to taking photos, and there how to frame one.
#pragma once

#include "engine/ui/SpriteText.h"

class PhotoHint final : public Component {
 public:
  void EveryFrame() override;
};
