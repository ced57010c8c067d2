// Destroys its object after a while.
#pragma once

#include "engine/object/World.h"
#include "engine/time/Time.h"

class AutoDestroy final : public Component {
 public:
  float lifeTime = 3;  // seconds left
  bool flaggedForDeath = false;

  void EndOfLife() {
    flaggedForDeath = true;
    Destroy(object);
  }

  void EveryFrame() override {
    lifeTime -= Time::frame;
    if (lifeTime <= 0 && !flaggedForDeath) EndOfLife();
  }
};
