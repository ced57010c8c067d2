#include "simulator/weapon/WeaponKick.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "engine/time/Time.h"
#include "state/ActiveEquipment.h"

void WeaponKick::Wake() {
  motion_ = SeenMotion::Of(object);
  if (const auto end = object->Find("Z_WeaponEnd")) Reach(motion_->butt.z, end->LocalPosition().z);
}

void WeaponKick::Reach(float butt, float muzzle) {
  motion_->butt.z = butt;
  length_ = butt - muzzle;
}

// The rating follows from cartridge, weight, and all that is mounted.
void WeaponKick::TakeShot(float part) {
  const float stability = Ratings::STABILITY[ActiveEquipment::ACTIVEWEAPON->weaponID];
  speed_ += part / std::sqrt(stability) * stiffness * std::numbers::e_v<float>;
}

void WeaponKick::LateFrame() {
  constexpr float Back = 0.12f;  // decimetres
  constexpr float Rise = 10;     // degrees of a weapon that is a decimetre long
  if (way_ == 0 && speed_ == 0) return;
  Swing();
  motion_->Add(AroundAxis(Right, way_ * Rise / std::max(length_, shortest)), Forward * (way_ * Back));
}

// As a spring goes that is damped just enough not to swing through, however long the frame.
void WeaponKick::Swing() {
  constexpr float Unseen = 0.01f;
  const float drive = speed_ + stiffness * way_, calmed = std::exp(-stiffness * Time::frame);
  way_ = (way_ + drive * Time::frame) * calmed;
  speed_ = (speed_ - stiffness * drive * Time::frame) * calmed;
  if (way_ < Unseen && std::abs(speed_) < Unseen * stiffness) way_ = speed_ = 0;
}
