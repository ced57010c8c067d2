// The kick of the weapon in the simulator: each shot throws it back and its muzzle up, and it comes back by
// itself. That is only seen. For fingers and moving parts the weapon stands still.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"

class WeaponKick final : public Component {
 public:
  void TakeShot(int stabilisers);  // bipods and stocks that are unfolded

  void Wake() override;
  void LateFrame() override;

 private:
  void Swing();
  Routine Show();

  Ref<SceneObject> whole_;
  Vector3 butt_{0, 0, 0};  // or the end of a grip: what the weapon turns around
  float length_ = 1;
  float way_ = 0, speed_ = 0;  // of the recoil, in ways of a weapon with a stability of 1, and per second
};
