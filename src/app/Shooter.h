// Plays a run as a player at a desk does: turns to what is up by mouse, raises the weapon, fires and reloads.
#pragma once

#include <cmath>
#include <limits>

#include "engine/Loop.h"
#include "engine/input/InputSource.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/time/Time.h"
#include "range/RangeState.h"
#include "range_modes/SideshowTargetHandler.h"
#include "range_weapon/RangeGunState.h"
#include "state/GameFlow.h"
#include "targets/TargetHandler.h"

class Shooter {
 public:
  struct Habits {
    bool shoots = true;
    bool shootsCivilians = false;                                // and nobody else
    float leavesAfter = std::numeric_limits<float>::infinity();  // seconds of the run
  };

  Shooter() = default;
  explicit Shooter(Habits habits) : habits_(habits) {}

  // Until the run has ended, stands still for a lesson, or the player has had enough of it.
  void Play() {
    const float end = Time::now + habits_.leavesAfter;
    while (Range()->run.rangeIsActive && !Range()->run.rangeIsEnding && Time::now < end && Time::scale > 0) {
      if (habits_.shoots) UseWeapon();
      Loop::Frame(1.0 / 60);
    }
    HoldTrigger(false);
    Loop::Frame(1.0 / 60);
  }

 private:
  enum MouseButton { Left, Right };

  // What the shooter aims at.
  struct Mark {
    Ref<SceneObject> object;
    Vector3 middle{0, 0, 0};
  };

  Mark Choose() const {
    if (IsMode(GameMode::SideshowRange)) return ChooseAtFair();
    const RangeLayout& layout = Range()->layout;
    for (const auto* const targets :
         {&layout.liveTargets, &layout.multiLiveTargets, &layout.hostageLiveTargets}) {
      for (const Ref<TargetHandler>& target : *targets) {
        // The alley's sheet is always there.
        if (!target || !(target->isReady || IsMode(GameMode::ShootingAlley))) continue;
        const bool isCivilian = target->targetType == TargetType::Civilian;
        if (isCivilian != habits_.shootsCivilians) continue;
        // The undead take many a round anywhere else.
        if (IsMode(GameMode::Zombie)) return {target->object->Find("TargetStrut/Target/Head")};
        return {target->mainCollider->object, target->mainCollider->Centre()};
      }
    }
    return {};
  }

  // Something that counts and isn't behind another thing.
  static Mark ChooseAtFair() {
    const RangeLayout& layout = Range()->layout;
    const bool isDesignated = layout.sideShow_TargetMode == sideshowTargetMode::designated;
    const Vector3 eye = Camera::Main()->object->Position();
    for (const auto& target : layout.sideshowLiveTargets) {
      if (!target || !target->GetReadiness()) continue;
      const auto right = isDesignated ? SideshowTargetType::green : SideshowTargetType::standard;
      const Vector3 middle = target->object->Position();
      const auto seen = Physics::CastLine(eye, middle + Normalised(middle - eye));
      if (target->targetType == right && seen && seen->collider->object == target->object) {
        return {target->object};
      }
    }
    return {};
  }

  static bool IsMode(GameMode mode) { return GameFlow::CURRENTGAMEMODE == mode; }

  void UseWeapon() {
    constexpr float Pace = 0.25f;  // seconds between shots, or they spread
    const auto weapon = RangeGun();
    const Mark mark = Choose();
    if (std::exchange(target_, mark.object) != mark.object) shotsAtTarget_ = 0;
    const bool fires = mark.object && IsAimedAt(mark) && Time::now > lastShot_ + Pace;
    if (fires) lastShot_ = Time::now, ++shotsAtTarget_;
    HoldTrigger(fires);
    if (weapon->isReloading || weapon->isSighting) return;
    if (weapon->ammo == 0) return Tap("r");
    if (!weapon->isSighted) Click(Right);
  }

  // On far ranges rounds fall, so each one goes a little higher than the last.
  bool IsAimedAt(const Mark& mark) const {
    constexpr float PixelsPerDegree = 8, Near = 0.15f, Higher = 0.25f;  // metres
    const bool isFar = IsMode(GameMode::MarksmanRange);
    const auto eye = Camera::Main();
    const float rise = isFar ? Higher * static_cast<float>(shotsAtTarget_ % 12) : 0;
    const Vector3 way = eye->object->ToLocal(mark.object->ToWorld(mark.middle) + Up * rise);
    const Vector2 missing = glm::degrees(Vector2(std::atan2(way.x, way.z), std::atan2(way.y, way.z)));
    // The view turns slower through a scope.
    const float zoom = RangeRunState::CURRENTRANGEFOV / eye->fieldOfView;
    InputSource::MouseMovedBy(missing * PixelsPerDegree * (isFar ? std::max(5.0f, zoom) : zoom));
    return glm::length(Vector2(way)) < Near;
  }

  void HoldTrigger(bool holds) {
    if (holds != holdsTrigger_) InputSource::MouseButton(Left, holds);
    holdsTrigger_ = holds;
  }
  static void Click(MouseButton button) {
    InputSource::MouseButton(button, true);
    InputSource::MouseButton(button, false);
  }
  static void Tap(std::string_view key) {
    InputSource::Key(key, true);
    InputSource::Key(key, false);
  }

  Habits habits_;
  Ref<SceneObject> target_;
  int shotsAtTarget_ = 0;
  float lastShot_ = 0;
  bool holdsTrigger_ = false;
};
