// The player on a range, who turns left and right, with the eye below that looks up and down. It gets what
// the player's way of aiming needs, and the crosshair.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "state/ScreenEnums.h"

class FirstPersonControls final : public Component {
 public:
  Ref<SceneObject> reticleTemplate;
  Ref<SceneObject> reticle;  // the crosshair; hidden until the run begins

  void FirstFrame() override;
  void Disabled() override;

 private:
  void AddAiming();
};
