#include "app/Shooter.h"

#include <cmath>
#include <utility>

#include "app/MouseAndKeys.h"
#include "app/Thumbs.h"
#include "engine/Loop.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/time/Time.h"
#include "range/RangeState.h"
#include "range/targets/SideshowTargetHandler.h"
#include "range/targets/TargetHandler.h"
#include "simulator/RangeGunState.h"
#include "state/GameFlow.h"

namespace {

constexpr double FrameLength = 1.0 / 60;

bool IsMode(GameMode mode) { return GameFlow::CURRENTGAMEMODE == mode; }

}  // namespace

Shooter::Shooter(Habits habits) : habits_(habits) {
  if (habits.hasTouchScreen) {
    hands_ = std::make_unique<Thumbs>();
  } else {
    hands_ = std::make_unique<MouseAndKeys>();
  }
}

void Shooter::Play(const std::function<bool()>& hasHadEnough) {
  const float end = Time::now + habits_.leavesAfter;
  while (Range()->run.rangeIsActive && !Range()->run.rangeIsEnding && Time::now < end && Time::scale > 0 &&
         !hasHadEnough()) {
    if (habits_.shoots) UseWeapon();
    Loop::Frame(FrameLength);
  }
  LetGo();
}

void Shooter::TryOut() {
  for (int frame = 0; frame < 30; ++frame) {
    hands_->Turn({5, 0});
    hands_->HoldTrigger(frame > 15);
    Loop::Frame(FrameLength);
  }
  LetGo();
}

void Shooter::LetGo() {
  hands_->LetGo();
  Loop::Frame(FrameLength);
}

Shooter::Mark Shooter::Choose() const {
  if (IsMode(GameMode::SideshowRange)) return ChooseAtFair();
  const RangeLayout& layout = Range()->layout;
  for (const auto* const targets :
       {&layout.liveTargets, &layout.multiLiveTargets, &layout.hostageLiveTargets}) {
    for (const Ref<TargetHandler>& target : *targets) {
      // The alley's sheet is always there.
      if (!target || !(target->isReady || IsMode(GameMode::ShootingAlley))) continue;
      const bool isCivilian = target->targetType == TargetType::Civilian;
      if (isCivilian != habits_.shootsCivilians) continue;
      // Zombies take many a round anywhere else.
      if (IsMode(GameMode::Zombie)) return {target->object->Find("TargetStrut/Target/Head")};
      return {target->mainCollider->object, target->mainCollider->Centre()};
    }
  }
  return {};
}

// Something that counts and isn't behind another thing.
Shooter::Mark Shooter::ChooseAtFair() {
  const RangeLayout& layout = Range()->layout;
  const bool isDesignated = layout.sideShow_TargetMode == sideshowTargetMode::designated;
  const auto right = isDesignated ? SideshowTargetType::green : SideshowTargetType::standard;
  const Vector3 eye = Camera::Main()->object->Position();
  for (const auto& target : layout.sideshowLiveTargets) {
    if (!target || !target->GetReadiness()) continue;
    const Vector3 middle = target->object->Position();
    const auto seen = Physics::CastLine(eye, middle + Normalised(middle - eye));
    if (target->targetType == right && seen && seen->collider->object == target->object) {
      return {target->object};
    }
  }
  return {};
}

void Shooter::UseWeapon() {
  constexpr float Pace = 0.25f;  // seconds between shots, or they spread
  const auto weapon = RangeGun();
  const Mark mark = Choose();
  if (std::exchange(target_, mark.object) != mark.object) firedBefore_ = Range()->run.totalShotsFired;
  const bool fires = AimAt(mark) && Time::now > lastShot_ + Pace;
  if (fires) lastShot_ = Time::now;
  hands_->HoldTrigger(fires);
  if (weapon->isReloading || weapon->isSighting) return;
  if (weapon->ammo == 0) return hands_->Reload();
  if (weapon->isSighted != habits_.raisesWeapon) hands_->SwitchSights();
}

// Turns towards it, and says whether it would be hit. On far ranges rounds fall, so each one goes a little
// higher than the last.
bool Shooter::AimAt(const Mark& mark) {
  constexpr float Near = 0.15f, Higher = 0.25f;  // metres
  if (!mark.object) return hands_->Turn({0, 0}), false;
  const auto eye = Camera::Main();
  const int fired = Range()->run.totalShotsFired - firedBefore_;
  const float rise = IsMode(GameMode::MarksmanRange) ? Higher * static_cast<float>(fired % 12) : 0;
  const Vector3 way = eye->object->ToLocal(mark.object->ToWorld(mark.middle) + Up * rise);
  hands_->Turn(glm::degrees(Vector2(std::atan2(way.x, way.z), std::atan2(way.y, way.z))));
  return glm::length(Vector2(way)) < Near;
}
