// A sound of a range's surroundings.
#pragma once

#include "engine/object/Component.h"

class AmbientSoundHandler final : public Component {
 public:
  void SetAudioState();  // as the player wants sound effects
};
