// A target of a fairground's mechanism.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class SideshowTargetHandler final : public Component {
 public:
  int Damage(int damage, Vector3 hitPos);  // how much of that it had left; nothing when it was the wrong one
};
