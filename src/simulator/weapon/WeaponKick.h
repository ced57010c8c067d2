// The kick of a weapon: each shot throws it back and its muzzle up, and it comes back by itself.
#pragma once

#include "simulator/weapon/SeenMotion.h"

class WeaponKick final : public Component {
 public:
  float stiffness = 24;  // of what holds it: it is farthest back after one such part of a second
  float shortest = 0;    // decimetres: no weapon turns more than one of that length

  void Reach(float butt, float muzzle);  // along the weapon, with all that is unfolded
  void TakeShot(float part);             // of the recoil that its stability leaves

  void Wake() override;
  void LateFrame() override;

 private:
  void Swing();

  Ref<SeenMotion> motion_;
  float length_ = 1;
  float way_ = 0, speed_ = 0;  // of the recoil, in ways of a weapon with a stability of 1, and per second
};
