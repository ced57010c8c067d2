// A spent round that flies out of the tab bar.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class AmmoBoxEjectedShell final : public Component {
 public:
  void Fly();
  void EveryFrame() override;

 private:
  Vector3 velocity_{0, 0, 0};  // units a second
  float left_ = 0;             // seconds
};
