/*
 * Plays a range as a person would, within the limits of its Habits. In each frame Play lets
 * UseWeapon choose a mark, turn towards it and work the trigger through RangeHands, and then runs
 * the frame in which the game sees that input. Reaction, pace and misses rest on times and counts
 * kept from frame to frame.
 */
#include "app/Shooter.h"

#include <algorithm>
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
#include "simulator/weapon/RangeGunState.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"

namespace {

bool IsMode(GameMode mode) { return GameFlow::CURRENTGAMEMODE == mode; }

}  // namespace

Shooter::Shooter(Habits habits) : habits_(habits), luck_(habits.skill.luck) {
  if (habits.hasTouchScreen) {
    hands_ = std::make_unique<Thumbs>();
  } else {
    hands_ = std::make_unique<MouseAndKeys>();
  }
}

void Shooter::Play(const std::function<bool()>& hasHadEnough) {
  const float end = Time::now + habits_.leavesAfter;
  // The caller's question comes last, so it is asked only while the run is active, and it sees
  // what the frame before has done.
  while (Range()->run.rangeIsActive && !Range()->run.rangeIsEnding && Time::now < end && Time::scale > 0 &&
         !hasHadEnough()) {
    if (habits_.shoots) UseWeapon();
    Loop::Frame(habits_.frame);
  }
  LetGo();
}

void Shooter::TryOut() {
  for (int frame = 0; frame < 30; ++frame) {
    hands_->Turn({5, 0});
    // Frames 16 to 29 hold the trigger, and LetGo then frees it.
    hands_->HoldTrigger(frame > 15);
    Loop::Frame(habits_.frame);
  }
  LetGo();
}

void Shooter::LetGo() {
  hands_->LetGo();
  // The release needs a frame of its own to reach the game.
  Loop::Frame(habits_.frame);
}

Shooter::Mark Shooter::Choose() const {
  if (IsMode(GameMode::SideshowRange)) return ChooseAtFair();
  if (IsMode(GameMode::Zombie)) return ChooseZombie();
  constexpr float AwayFromHostage = 0.12f;  // metres
  const RangeLayout& layout = Range()->layout;
  for (const auto* const targets :
       {&layout.liveTargets, &layout.multiLiveTargets, &layout.hostageLiveTargets}) {
    for (const Ref<TargetHandler>& target : *targets) {
      // The alley's sheet is always there.
      if (!target || !(target->isReady || IsMode(GameMode::ShootingAlley))) continue;
      const bool isCivilian = target->targetType == TargetType::Civilian;
      // With the habit on, only civilians are chosen; with it off, only the others.
      if (isCivilian != habits_.shootsCivilians) continue;
      // A target that names a hostage is aimed at 12 centimetres off its middle, along its own
      // axes, as AimAt takes the point from there to the world.
      const Vector3 beside = target->hostageTargetName.empty() ? Zero : Right * AwayFromHostage;
      return {target->mainCollider->object, target->mainCollider->Centre() - beside, target->GetTime(),
              IsHostageToTheRightOf(*target)};
    }
  }
  return {};
}

// Within two steps of it.
bool Shooter::IsHostageToTheRightOf(const TargetHandler& target) {
  const auto eye = Camera::Main()->object;
  const Vector3 place = eye->ToLocal(target.object->Position());
  return std::ranges::any_of(Range()->layout.hostageLiveTargets, [&](const Ref<TargetHandler>& hostage) {
    const float right = eye->ToLocal(hostage->object->Position()).x - place.x;
    return hostage->isReady && right > 0 && right < 1.5f;
  });
}

// The nearest, and its head, since it takes many a round anywhere else.
Shooter::Mark Shooter::ChooseZombie() {
  const Vector3 eye = Camera::Main()->object->Position();
  Ref<TargetHandler> nearest;
  for (const Ref<TargetHandler>& zombie : Range()->layout.liveTargets) {
    const auto isNearer = [&] {
      return glm::distance(zombie->object->Position(), eye) < glm::distance(nearest->object->Position(), eye);
    };
    // The distance is compared only once there is a nearest one to compare with.
    if (zombie && zombie->isReady && (!nearest || isNearer())) nearest = zombie;
  }
  if (!nearest) return {};
  const auto head = nearest->object->Find("TargetStrut/Target/Head");
  return {head, head ? head->Get<BoxCollider>()->Centre() : Zero, nearest->GetTime()};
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
    // The line runs one metre past the middle, so that it doesn't end before it meets the target
    // itself.
    const auto seen = Physics::CastLine(eye, middle + Normalised(middle - eye));
    if (target->targetType == right && seen && seen->collider->object == target->object) {
      return {target->object};
    }
  }
  return {};
}

void Shooter::UseWeapon() {
  constexpr float Pace = 0.25f;  // seconds from pull to pull, or shots spread
  const auto weapon = RangeGun();
  const Mark mark = Choose();
  // Must come before AimAt, which waits for the time that Notice sets.
  if (mark.object != target_) Notice(mark);
  if (AimAt(mark) && Time::now > lastPull_ + Pace) lastPull_ = Time::now;
  // A pull lasts for skill.pull seconds from its start. At 0.1 the trigger is free for at least
  // 0.15 seconds before the next one.
  const bool pulls = Time::now <= lastPull_ + habits_.skill.pull;
  const int fired = Range()->run.totalShotsFired;
  const bool hasLetGo = std::exchange(pulls_, pulls) && !pulls;
  // Luck is drawn once for each pull that fired, not in every frame. With hits at 0.8, about one
  // pull in five is followed by an aim that is off.
  if (hasLetGo && std::exchange(firedInAll_, fired) != fired) {
    isOff_ = luck_.Range(0.0f, 1.0f) > habits_.skill.hits;
  }
  // Comes before the returns below, so the trigger is let go during a reload too.
  hands_->HoldTrigger(pulls);
  if (weapon->isReloading || weapon->isSighting) return;
  if (weapon->ammo == 0) return hands_->Reload();
  const bool areSightsLocked = TutorialFlags::SHOOTTUTORIALON && !TutorialFlags::RELOADTUTSHOT;
  if (weapon->isSighted != habits_.raisesWeapon && !areSightsLocked) hands_->SwitchSights();
}

// The reaction counts from when the target came up: with 0.4 seconds to react and a target up for
// 0.1, the wait is 0.3.
void Shooter::Notice(const Mark& mark) {
  target_ = mark.object;
  firedBefore_ = Range()->run.totalShotsFired;
  // Nobody turns away before the finger has left the trigger.
  noticedAt_ = std::max(Time::now + habits_.skill.reaction - mark.upFor, lastPull_ + habits_.skill.pull);
}

// Turns towards it, slower in the end, and says whether it would be hit. On far ranges rounds fall, so each
// one goes a little higher than the last.
bool Shooter::AimAt(const Mark& mark) {
  constexpr float Near = 0.15f, Higher = 0.25f, Beside = 0.6f;  // metres
  constexpr float Braking = 10;                                 // degrees
  // The hands expect a call in every frame, even with nothing to turn to.
  if (!mark.object || Time::now < noticedAt_) return hands_->Turn({0, 0}), false;
  const auto eye = Camera::Main();
  const int fired = Range()->run.totalShotsFired - firedBefore_;
  // The third round at a mark aims 0.5 metres higher; after twelve the climb starts again from
  // nothing.
  const float rise = IsMode(GameMode::MarksmanRange) ? Higher * static_cast<float>(fired % 12) : 0;
  // A miss goes to the side away from the hostage.
  const float beside = !isOff_ ? 0 : mark.isHostageToTheRight ? -Beside : Beside;
  const Vector3 way = eye->object->ToLocal(mark.object->ToWorld(mark.middle) + Up * rise) + Right * beside;
  const Vector2 missing = glm::degrees(Vector2(std::atan2(way.x, way.z), std::atan2(way.y, way.z)));
  // At 180 degrees a second and 60 frames, a step is 3 degrees while 30 are missing, but 1.5 when
  // 5 are.
  const float atOnce = habits_.skill.turning * Time::frame / std::max(glm::length(missing), Braking);
  hands_->Turn(missing * std::min(1.0f, atOnce));
  // Measured across the line of sight in metres, so it is as strict far away as near. It concerns
  // the spot aimed at, which for a miss lies beside the target, so those rounds are fired too.
  return glm::length(Vector2(way)) < Near;
}
