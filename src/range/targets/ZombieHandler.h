// Lets a zombie stumble on its way: events of its path switch between its own pace and a slower one. Whoever
// has lost a leg only crawls.
#pragma once

#include "engine/object/Component.h"

class ZombieHandler final : public Component {
 public:
  float zombieAnimationSpeed = 0;  // its own, metres a second

  void ChangeAnimSpeed();
  void Crawl();

  HAS_OPERATIONS(ZombieHandler)

 private:
  void SetPace(float pace) const;

  bool isSlow_ = false, crawls_ = false;
};
