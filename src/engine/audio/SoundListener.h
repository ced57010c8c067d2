// The ears: positional sounds are heard from its object's place. With several, the one that woke last hears.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class SoundListener final : public Component {
 public:
  static inline float volume = 1;  // of all sounds, 0 to 1
  static Vector3 Place() { return place_; }

  void Enabled() override { LateFrame(); }  // what sounds at once is heard from here already
  void LateFrame() override;

 private:
  static inline Vector3 place_{0, 0, 0};  // as of the last frame
};
