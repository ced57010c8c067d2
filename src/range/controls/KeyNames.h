// Beside a mouse, the buttons of a run that have a key give way to its name at the edge of the picture, so
// that nothing lies over the targets. They are whole for fingers, while Tab frees the mouse, and while a
// lesson points at them.
#pragma once

#include "engine/object/Component.h"

class KeyNames final : public Component {
 public:
  void EveryFrame() override;
};
