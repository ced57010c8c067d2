// The marks over the weapon's mount points.
#pragma once

#include "engine/object/Component.h"

class SimGUIFunctions final : public Component {
 public:
  void SetIndicatorDisplay(bool isShown);
};
