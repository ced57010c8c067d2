/*
 * Swings each object along a sine of time, with amplitude and frequency shared by all instances.
 * They come from the weapon or from the caller; both ways end in Sway(bool), which notes the
 * amplitude and switches every instance, though none on during playback.
 */
#include "range/controls/WeaponSway.h"

#include <cmath>
#include <numbers>

#include "catalogue/Ladder.h"
#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "range/replays/Recording.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"

namespace {

constexpr float Strength = 0.75f / 2;
constexpr float FramesPerSecond = 60;  // for which the strength is meant

}  // namespace

void WeaponSway::Sway() {
  const Weapon& weapon = *ActiveEquipment::ACTIVEWEAPON;
  amplitude_ = 0.02f * weapon.characteristics->weight / weapon.characteristics->barrelLength;
  frequency_ = 0.02f / Ratings::STABILITY[weapon.weaponID];
  // Must come before Sway(true), which notes the amplitude that SliderControl later scales.
  HandleBipod();
  Sway(true);
}

void WeaponSway::HandleBipod() {
  const bool isLying = GameFlow::CURRENTACTIVELADDER->ladderName == "Marksman";
  // Only whether the bonus is above zero matters; its size doesn't change the factors.
  if (!isLying || Ratings::BIPODSTABILITYBONUS[ActiveEquipment::ACTIVEWEAPON->weaponID] <= 0) return;
  amplitude_ *= 0.4f;
  frequency_ *= 2;
}

void WeaponSway::Sway(float newAmplitude, float newFrequency) {
  amplitude_ = newAmplitude;
  frequency_ = newFrequency;
  Sway(true);
}

void WeaponSway::Sway(bool sweigh) {
  swayTracker_ = amplitude_;
  for (const Ref<WeaponSway>& sway : FindAll<WeaponSway>()) {
    sway->swaying_ = sweigh && !Recording::PLAYBACK_isPlayback;
  }
}

void WeaponSway::Wake() {
  amplifyMultiplier_ = 1;
  if (GameFlow::CURRENTGAMEMODE != GameMode::MarksmanRange) Destroy(Ref<Component>(this));
}

void WeaponSway::EveryFrame() {
  if (!swaying_) return;
  MoveOffset();
  const float phase = 2 * std::numbers::pi_v<float> * frequency_ * (Time::now + randomOffset_);
  // The last two factors give 1 at 60 frames a second and 2 at 30, so the view drifts equally fast
  // at both.
  const float turn =
      amplitude_ * amplifyMultiplier_ * Strength * std::sin(phase) * FramesPerSecond * Time::frame;
  object->Turn(swayAxis == SwayAxis::up ? Vector3(0, turn, 0) : Vector3(turn, 0, 0));
}

// So that nobody learns the rhythm.
void WeaponSway::MoveOffset() {
  swing_ += Time::frame;
  // With a target of 5 the offset climbs to 5 seconds and returns to 0 within 10. The new target
  // is drawn there, so the phase doesn't jump; the first call draws one too, as both values start
  // at 0.
  if (swing_ >= 2 * offsetTarget_) {
    swing_ = 0;
    offsetTarget_ = Random::Range(1.0f, 10.0f);
  }
  randomOffset_ = PingPong(swing_, offsetTarget_);
}
