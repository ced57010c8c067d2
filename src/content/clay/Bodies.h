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

// The living of a kind are so many people, with heads of their own on bodies that are alike.
constexpr int Alike = 3;
constexpr int PeopleOf(Kind kind) { return kind < Kind::Gunman ? 1 : Alike; }

Clay Of(Kind kind, int who = 0);

Clay SteelPlate();    // over a gunman's chest
Clay Stump();         // where a leg was torn off: a wound that bulges upwards
Clay BareLeg();       // the bones that are left of it, down from the hip
Clay ChristmasHat();  // in a head's own space

}  // namespace Bodies
