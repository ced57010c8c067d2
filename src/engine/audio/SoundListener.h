// The ears: positional sounds are heard from its object's place. With several, the one that woke last hears.
#pragma once

#include "engine/object/Component.h"

class SoundListener final : public Component {
 public:
  static inline float volume = 1;  // of all sounds, 0 to 1

  void LateFrame() override;
};
