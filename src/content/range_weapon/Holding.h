// Where hands lie on a weapon that is held: centimetres from its trigger, as its model lies.
#pragma once

#include "catalogue/Weapon.h"
#include "content/clay/Hands.h"
#include "content/modelling/Model.h"
#include "content/range_weapon/Mounted.h"

struct Holding {
  Grasp shooting, supporting;

  static Grasp Closed(const Grasp& hand);  // in the same place, around a bolt's knob
  static Grasp Filled(const Grasp& hand);  // ... around cartridges for a cylinder
  static Holding Of(const Weapon& weapon, const Model::Built& built, const Mounted& mounted);
};
