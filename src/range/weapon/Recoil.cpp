/*
 * Adds to the spread with each shot while an endless routine lets it shrink, and turns the view a
 * little in a few frames. CalculateRecoil has to come first, as it sets both speeds.
 */
#include "range/weapon/Recoil.h"

#include <algorithm>

#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/math/Random.h"
#include "engine/object/Flag.h"
#include "engine/time/Time.h"
#include "state/ActiveEquipment.h"

void Recoil::CalculateRecoil() {
  const Weapon& weapon = *ActiveEquipment::ACTIVEWEAPON;
  // A stability of 0.5 adds 0.01 for each shot; for a shotgun BallisticRecoil makes 0.002 of it.
  // Neither this rating nor the weight below may be zero.
  recoilIncreaseSpeed_ = 0.005f / Ratings::STABILITY[weapon.weaponID];
  recoilRecoverySpeed_ = 1 / weapon.characteristics->weight + 1;
}

void Recoil::BallisticRecoil() {
  constexpr float Widest = 5, OfShotguns = 0.2f;
  const bool isShotgun = ActiveEquipment::ACTIVEWEAPON->weaponType == WeaponType::Shotgun;
  const float wider = recoilIncreaseSpeed_ * (isShotgun ? OfShotguns : 1);
  currentBallisticSpread = std::clamp(currentBallisticSpread + wider, 0.0f, Widest);
}

Routine Recoil::RecoilShrink() {
  constexpr float Sighted = 2.5f, TriggerFree = 3;
  while (true) {
    // Sighting is tested first, so a sighted weapon stays at 2.5 even with the trigger free.
    const float faster = isSighted ? Sighted : isTriggerFree_ ? TriggerFree : 1;
    currentBallisticSpread = Lerp(currentBallisticSpread, 0, Time::frame * recoilRecoverySpeed_ * faster);
    co_await NextFrame();
  }
}

// The player takes the view back himself.
Routine Recoil::NudgeRecoil() {
  constexpr int Steps = 4;
  // A shot during the shake adds none of its own.
  if (isNudging_) co_return;
  const Flag nudging(isNudging_);
  const float most = Ratings::Lack(Ratings::STABILITY[ActiveEquipment::ACTIVEWEAPON->weaponID]);  // degrees
  const float up = Random::Range(-most, 0.0f), aside = Random::Range(-most, most);
  const Vector3 aim = scopeCam->object->LocalAngles() + Vector3(up, aside, 0);
  for (int step = 0; step <= Steps && scopeCam; ++step) {
    const float t = static_cast<float>(step) / Steps;
    const Vector3 now = scopeCam->object->LocalAngles();
    // Each step starts from where the view is now. What is left of the way goes from 1 to 0.75,
    // 0.375, about 0.09 and 0.
    scopeCam->object->SetLocalAngles({LerpAngle(now.x, aim.x, t), LerpAngle(now.y, aim.y, t), 0});
    co_await NextFrame();
  }
}
