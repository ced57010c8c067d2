// Lets a zombie stumble on its way: events of its path switch between its own pace and a slower one.
#pragma once

#include "engine/object/Component.h"

class ZombieHandler final : public Component {
 public:
  float zombieAnimationSpeed = 0;  // its own, metres a second

  void ChangeAnimSpeed();

  HAS_OPERATIONS(ZombieHandler)

 private:
  bool isSlow_ = false;
};
