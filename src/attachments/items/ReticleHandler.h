// The dot of a reflex sight. It seems to float far in front of the weapon, so it shines where the glass is
// crossed by the view to that place.
#pragma once

#include "engine/object/Component.h"
#include "engine/render/Camera.h"

class ReticleHandler final : public Component {
 public:
  void FirstFrame() override;
  void LateFrame() override;  // when the camera has moved
  void CycleTexture();        // to the next of ten patterns

 private:
  Ref<Camera> observer_;
  Vector3 targetPosition_{0, 0, 0};
  int reticleIndex_ = 1;
};
