// Beside a mouse, the buttons of a run that have a key give way to its name at the edge of the picture, so
// that nothing lies over the targets. They are whole for fingers, and while Tab frees the mouse. A lesson
// about one of them points at its key, which is named alone meanwhile.
#pragma once

#include "engine/object/Component.h"

class KeyNames final : public Component {
 public:
  void EveryFrame() override;
};
