// Sends one zombie after the other towards the player, until all are down or the player is.
#pragma once

#include "range/modes/RunSteps.h"

class ZombieLoop : public virtual RunSteps {
 public:
  Routine ReleaseZombies();

 private:
  void Release(const std::string& path, float late);
};
