// Tells how to frame a photo, while the player does so.
#pragma once

#include "engine/ui/SpriteText.h"

class PhotoHint final : public Component {
 public:
  void EveryFrame() override;
};
