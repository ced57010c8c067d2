// Ways that lead from many places of the game. What only one folder asks for, it declares itself, as `events`
// does with AroundEvents.
#pragma once

#include "state/MenuDriver.h"

class Ways : public virtual MenuDriver {
 public:
  virtual void TabBarBack() = 0;  // one step back, wherever the player is
  virtual void LaunchDealer() = 0;
};
