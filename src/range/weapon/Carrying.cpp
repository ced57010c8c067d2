#include "range/weapon/Carrying.h"

#include <cmath>
#include <numbers>

#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/time/Time.h"
#include "range/RangeState.h"
#include "range/weapon/Sighting.h"
#include "simulator/weapon/SeenMotion.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"

namespace {

// From where a weapon rests, as a right-handed player sees it.
struct Offset {
  Vector3 way;   // to the right, up and back, in decimetres
  Vector3 turn;  // muzzle up, muzzle to the right, and a lean to the right, in degrees

  Offset operator*(float part) const { return {way * part, turn * part}; }
  Offset operator+(const Offset& other) const { return {way + other.way, turn + other.turn}; }
};

// However long the frame.
void Approach(float& value, float wanted, float speed) {
  value = Lerp(wanted, value, std::exp(-speed * Time::frame));
}

// From side to side with every second step, and down with each. What is heavy follows later, and less.
Offset Swing(float steps, const Weapon& weapon) {
  struct Manner {
    Offset carried, aside, down;
  };
  constexpr Manner LongArm{.carried = {{-0.1f, -0.12f, 0}, {-3, -4, 3}},
                           .aside = {{0.13f, 0, 0}, {0, 1.2f, 2.5f}},
                           .down = {{0, -0.15f, 0.05f}, {-1.2f, 0, 0}}},
      Pistol{.carried = {{-0.1f, -0.12f, 0.3f}, {-4, -2, 2}},
             .aside = {{0.13f, 0, 0}, {0, 1.5f, 3}},
             .down = {{0, -0.15f, 0.08f}, {-2, 0, 0}}};
  const float weight = weapon.characteristics->weight;
  const Manner& manner = weapon.weaponType == WeaponType::Pistol ? Pistol : LongArm;
  constexpr float Pi = std::numbers::pi_v<float>;
  const float step = (steps - 0.015f * weight) * Pi, footfall = std::pow(std::abs(std::sin(step)), 3.0f);
  return manner.carried +
         (manner.aside * std::sin(step - Pi / 4) + manner.down * footfall) * (1 / (1 + weight / 12));
}

// In, out, and a rest. Meanwhile the muzzle wanders a little.
Offset Breath(float breaths) {
  constexpr Offset Drawn{{0, 0.02f, 0}, {0.25f, 0, 0}}, Wandered{{0, 0, 0}, {0, 0.1f, 0.2f}};
  constexpr float In = 0.35f, Out = 0.4f;  // parts of a breath
  const float part = Repeat(breaths, 1);
  return Drawn * (SmoothStep(0, 1, part / In) - SmoothStep(0, 1, (part - In) / Out)) +
         Wandered * std::sin(breaths * 4);
}

}  // namespace

void Carrying::Carry() {
  const auto range = Range();
  if (!weaponPivot || !range || !range->playerCamera) return;
  if (Time::frame > 0) TakeSteps(range->playerCamera->Position());
  DrawBreath();
  const float lowered = SmoothStep(0, 1, As<Sighting>()->Lowered());
  if (lowered == 0) return;
  if (!motion_) motion_ = SeenMotion::Of(Gun);
  const Offset offset = (Swing(steps_, *ActiveEquipment::ACTIVEWEAPON) * haste_ +
                         Breath(breaths_) * (1 + 1.5f * breathlessness_)) *
                        lowered;
  // The model looks back at the player: its left is his right.
  const float hand = PlayerSettings::RIGHTHANDED ? 1 : -1;
  motion_->Add(FromAngles(offset.turn * Vector3(1, hand, hand)), offset.way * Vector3(-hand, 1, 1));
}

// On the way that he really covers, each time with the same foot first. Whoever is put elsewhere takes none.
void Carrying::TakeSteps(Vector3 place) {
  constexpr float Fastest = 10;  // metres a second
  constexpr float Standing = 0.01f;
  const Vector3 way = WithY(place - std::exchange(place_, place), 0);
  const float speed = glm::length(way) / Time::frame, walked = speed < Fastest ? speed : 0;
  Approach(haste_, walked / Running, 7);
  steps_ = haste_ < Standing ? 0 : steps_ + walked * Time::frame / StepLength;
}

// None is quite like the last one.
void Carrying::DrawBreath() {
  const float uneven = 1 + 0.15f * std::sin(breaths_ * 1.7f);
  breaths_ += Lerp(0.23f, 0.5f, breathlessness_) * uneven * Time::frame;
  Approach(breathlessness_, haste_, haste_ > breathlessness_ ? 0.4f : 0.2f);
}
