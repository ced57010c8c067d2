#include "simulator/view/WeaponKick.h"

#include <cmath>
#include <numbers>

#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "simulator/view/WeaponFraming.h"
#include "state/ActiveEquipment.h"

namespace {

constexpr float Stiffness = 24;  // the weapon is farthest back after one such part of a second

}  // namespace

void WeaponKick::Wake() {
  whole_ = object->Find("Z_Weapon");
  if (const auto start = object->Find("Z_WeaponStart")) butt_ = start->LocalPosition();
}

// The rating follows from cartridge, weight, and all that is mounted.
void WeaponKick::TakeShot(int stabilisers) {
  constexpr float Steadier = 0.5f;
  const auto view = FindTagged("LocalControl")->Get<WeaponFraming>();
  butt_.z = view->currentStart - WeaponFraming::Margin;
  length_ = butt_.z - (view->currentEnd + WeaponFraming::Margin);
  const float stability = Ratings::STABILITY[ActiveEquipment::ACTIVEWEAPON->weaponID];
  const float farthest = 1 / std::sqrt(stability) / (1 + Steadier * static_cast<float>(stabilisers));
  speed_ += farthest * Stiffness * std::numbers::e_v<float>;
}

void WeaponKick::LateFrame() {
  if (way_ == 0 && speed_ == 0) return;
  Swing();
  Start(Show());
}

// As a spring goes that is damped just enough not to swing through, however long the frame.
void WeaponKick::Swing() {
  constexpr float Unseen = 0.01f;
  const float drive = speed_ + Stiffness * way_, calmed = std::exp(-Stiffness * Time::frame);
  way_ = (way_ + drive * Time::frame) * calmed;
  speed_ = (speed_ - Stiffness * drive * Time::frame) * calmed;
  if (way_ < Unseen && std::abs(speed_) < Unseen * Stiffness) way_ = speed_ = 0;
}

// For as long as it takes to draw it.
Routine WeaponKick::Show() {
  constexpr float Back = 0.12f;  // decimetres
  constexpr float Rise = 10;     // degrees of a weapon that is a decimetre long
  const Vector3 place = whole_->LocalPosition(), angles = whole_->LocalAngles();
  const Vector3 raised{way_ * Rise / length_, 0, 0};
  whole_->SetLocalPosition(butt_ + FromAngles(raised) * (place - butt_) + Forward * (way_ * Back));
  whole_->SetLocalAngles(angles + raised);
  co_await EndOfFrame();
  whole_->SetLocalPosition(place);
  whole_->SetLocalAngles(angles);
}
