// The control rig of a range: it turns the view by the player's finger.
#pragma once

#include "engine/object/Component.h"
#include "state/BrassmoorEnums.h"

class FirstPersonControls final : public Component {
 public:
  static inline ControlType controlType = ControlType::GunSelection;
};
