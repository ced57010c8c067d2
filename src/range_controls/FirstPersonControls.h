// The control rig of a range: it has what the player's way of aiming needs, and the crosshair.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "state/BrassmoorEnums.h"

class FirstPersonControls final : public Component {
 public:
  static inline ControlType controlType = ControlType::GunSelection;

  Ref<SceneObject> reticleTemplate;
  Ref<SceneObject> reticle;  // the crosshair
};
