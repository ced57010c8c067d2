// The people of the ranges, life-size: centimetres from between their feet, looking towards +z. Their right
// is at +x.
#pragma once

#include "content/clay/Clay.h"

namespace Bodies {

// What moves or comes off by itself, and hands, which are finer than their arms. People who only stand have
// their legs in the trunk.
enum Part {
  Trunk,
  Head,
  RightArm,
  LeftArm,
  RightThigh,
  LeftThigh,
  RightShin,
  LeftShin,
  RightHand,
  LeftHand,
  Parts
};

enum class Kind { Teenager, Farmer, Clerk, Gunman, Soldier, Walker, Villager };  // the first three undead

Clay Of(Kind kind);

Clay SteelPlate();    // over a gunman's chest
Clay Stump();         // where a leg was torn off: a wound that bulges upwards
Clay ChristmasHat();  // in a head's own space

}  // namespace Bodies
