// Plays a run as a player does: turns to what is up, raises the weapon, fires and reloads.
#pragma once

#include <cmath>
#include <functional>
#include <limits>
#include <memory>

#include "app/MouseAndKeys.h"
#include "app/Thumbs.h"
#include "engine/Loop.h"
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
    bool hasTouchScreen = false;                                 // or a mouse
    bool raisesWeapon = true;                                    // or shoots from the hip
    float leavesAfter = std::numeric_limits<float>::infinity();  // seconds of the run
  };

  Shooter() : Shooter(Habits{}) {}
  explicit Shooter(Habits habits) : habits_(habits) {
    if (habits.hasTouchScreen) {
      hands_ = std::make_unique<Thumbs>();
    } else {
      hands_ = std::make_unique<MouseAndKeys>();
    }
  }

  // Until the run has ended, stands still for a lesson, or the player has had enough of it.
  void Play(const std::function<bool()>& hasHadEnough = [] { return false; }) {
    const float end = Time::now + habits_.leavesAfter;
    while (Range()->run.rangeIsActive && !Range()->run.rangeIsEnding && Time::now < end && Time::scale > 0 &&
           !hasHadEnough()) {
      if (habits_.shoots) UseWeapon();
      Loop::Frame(1.0 / 60);
    }
    LetGo();
  }

  // Turns a little and fires, as somebody who has just been told how.
  void TryOut() {
    for (int frame = 0; frame < 30; ++frame) {
      hands_->Turn({5, 0});
      hands_->HoldTrigger(frame > 15);
      Loop::Frame(1.0 / 60);
    }
    LetGo();
  }

 private:
  void LetGo() {
    hands_->LetGo();
    Loop::Frame(1.0 / 60);
  }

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
    if (std::exchange(target_, mark.object) != mark.object) firedBefore_ = Range()->run.totalShotsFired;
    const bool fires = IsAimedAt(mark) && Time::now > lastShot_ + Pace;
    if (fires) lastShot_ = Time::now;
    hands_->HoldTrigger(fires);
    if (weapon->isReloading || weapon->isSighting) return;
    if (weapon->ammo == 0) return hands_->Reload();
    if (weapon->isSighted != habits_.raisesWeapon) hands_->SwitchSights();
  }

  // On far ranges rounds fall, so each one goes a little higher than the last.
  bool IsAimedAt(const Mark& mark) const {
    constexpr float Near = 0.15f, Higher = 0.25f;  // metres
    if (!mark.object) return hands_->Turn({0, 0}), false;
    const auto eye = Camera::Main();
    const int fired = Range()->run.totalShotsFired - firedBefore_;
    const float rise = IsMode(GameMode::MarksmanRange) ? Higher * static_cast<float>(fired % 12) : 0;
    const Vector3 way = eye->object->ToLocal(mark.object->ToWorld(mark.middle) + Up * rise);
    hands_->Turn(glm::degrees(Vector2(std::atan2(way.x, way.z), std::atan2(way.y, way.z))));
    return glm::length(Vector2(way)) < Near;
  }

  Habits habits_;
  std::unique_ptr<Hands> hands_;
  Ref<SceneObject> target_;
  int firedBefore_ = 0;  // in the run, at other targets
  float lastShot_ = 0;
};
