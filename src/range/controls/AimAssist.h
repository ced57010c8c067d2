// Pulls the view gently towards the target that is nearest to the middle of the picture.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"

class AimAssist final : public Component {
 public:
  float lockOnThreshold = 0.025f;  // from the middle, in heights of the picture
  float lockOnForce = 1;           // half the degrees that it turns in a second
  bool assistActive = true;
  bool reticleSnapToTarget = false;  // the crosshair jumps onto the target

  void Wake() override;
  void FirstFrame() override;
  void EveryFrame() override;

 private:
  void MoveReticle(Vector2 fromMiddle) const;
};
