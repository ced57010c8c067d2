// Lets the zombies wait for their turn, each with a way to the player.
#pragma once

#include "range/RangeState.h"

class ZombieLayout : public virtual RangeState {
 public:
  void PrepareZombies();

 private:
  void AddZombie(Ref<SceneObject> mover, int number);
};
