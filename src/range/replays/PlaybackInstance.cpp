#include "range/replays/PlaybackInstance.h"

#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/math/Numbers.h"
#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"
#include "range/RangeState.h"
#include "range/replays/Recording.h"
#include "range/targets/TargetHandler.h"
#include "range/weapon/Firing.h"
#include "range/weapon/Launchers.h"
#include "range/weapon/Reloading.h"
#include "range/weapon/ShotResolution.h"
#include "range/weapon/Sighting.h"

namespace {

constexpr double Rounding = 0.001;  // of recorded times, which are whole milliseconds

const ReplayFile& Record() { return Recording::PLAYBACK_replay; }

template <typename Entry>
const Entry* At(const std::vector<Entry>& section, int index) {
  const auto i = static_cast<size_t>(index);
  return i < section.size() ? &section[i] : nullptr;
}

}  // namespace

void PlaybackInstance::Wake() {
  started_ = Time::exactNow;
  Log::Info("Playback(): Starting playback of {} frames - duration = {}", Record().views.size(),
            Record().duration);
}

// Never before its time, or a target that rises after the last one would go down before it is hit.
bool PlaybackInstance::IsDue(float time) const { return time <= Time::exactNow - started_ + Rounding; }

const ReplayFile::Hit* PlaybackInstance::NextHit() const {
  return nextHit_ < hitsUntil_ ? At(Record().hits, nextHit_) : nullptr;
}

// What the player did until then comes first, and may have brought it down.
bool PlaybackInstance::IsDropDue(const ReplayFile::Drop& drop) const {
  const auto* const hit = At(Record().hits, nextHit_);
  const auto* const action = At(Record().actions, nextAction_);
  return IsDue(drop.time) && !(hit && hit->time <= drop.time) && !(action && action->time <= drop.time);
}

bool PlaybackInstance::HasDropped(const TargetHandler& target) const {
  return std::ranges::any_of(Record().drops, [&](const ReplayFile::Drop& drop) {
    return drop.type == target.thisTargetTypeID && drop.id == target.thisTargetArrayID && IsDropDue(drop);
  });
}

// A reload may end a frame later than it did in the run.
bool PlaybackInstance::AwaitsRounds(const ReplayFile::Action& action) {
  return action.action == GunAction::Fire && RangeGun()->isReloading && RangeGun()->ammo < 1;
}

void PlaybackInstance::EveryFrame() {
  constexpr int MostHits = 500;  // more than of any weapon; a file from elsewhere may hold a million
  TurnView();
  const auto weapon = RangeGun<ShotResolution>();
  if (!weapon) return;
  hitsUntil_ = nextHit_ + MostHits;
  const ReplayFile::Action* const action = At(Record().actions, nextAction_);
  for (const ReplayFile::Hit* hit = NextHit(); hit && IsDue(hit->time); hit = NextHit()) {
    if (action && action->time <= hit->time) break;
    weapon->PlaybackHit(nextHit_++);  // by a round that was on its way
  }
  if (action && IsDue(action->time) && !AwaitsRounds(*action)) PerformGunAction(nextAction_++);
  // It ends by itself where the recording does. A run that the player had to leave early would go on without
  // him.
  constexpr float Grace = 2;  // seconds
  if (IsDue(Record().duration + Grace) && Range()->run.rangeIsActive) Range()->EndRun();
}

void PlaybackInstance::LateFrame() {
  const ReplayFile::Drop* const drop = At(Record().drops, nextDrop_);
  if (drop && IsDropDue(*drop)) DropTarget(nextDrop_++);
  KeepPace();
}

void PlaybackInstance::Destroyed() { Loop::longestStep = std::numeric_limits<double>::infinity(); }

// Frames end when the next thing happened, and are no longer than those of a usual run.
void PlaybackInstance::KeepPace() const {
  constexpr double Longest = 0.018, Shortest = 0.005;  // seconds
  const double now = Time::exactNow - started_;
  double step = Longest;
  const auto stopAt = [&](const auto* next) {
    if (next) step = std::min(step, next->time - now + Rounding);
  };
  stopAt(NextHit());
  stopAt(At(Record().actions, nextAction_));
  stopAt(At(Record().drops, nextDrop_));
  Loop::longestStep = std::max(step, Shortest);
}

// Each view is reached when the next one is due.
void PlaybackInstance::TurnView() {
  const auto& views = Record().views;
  const auto passed = static_cast<float>(Time::exactNow - started_);
  const float progress = passed / Record().duration * static_cast<float>(views.size());
  const int present = Floor(progress);
  if (present >= std::ssize(views)) {
    if (!std::exchange(hasTurned_, true)) Log::Info("Playback completed!");
    return;
  }
  const Vector3 from = At(views, std::max(present - 1, 0))->angles, to = At(views, present)->angles;
  Vector3 angles;
  for (int axis = 0; axis < 3; ++axis) {
    angles[axis] = LerpAngle(from[axis], to[axis], progress - static_cast<float>(present));
  }
  object->SetAngles(angles);
}

void PlaybackInstance::PerformGunAction(int currentIndex) {
  const ReplayFile::Action& recorded = *At(Record().actions, currentIndex);
  const auto gun = RangeGun();  // what it does ends with it
  switch (recorded.action) {
    case GunAction::Fire: {
      const int before = RangeGunState::ammo;
      RangeGun<Firing>()->Fire();
      const auto weapon = RangeGun<ShotResolution>();
      const bool isShot = RangeGunState::ammo < before;
      if (isShot) weapon->BeginShot();
      for (const ReplayFile::Hit* hit = NextHit(); hit && hit->time == recorded.time; hit = NextHit()) {
        weapon->PlaybackHit(nextHit_++);
      }
      if (isShot) weapon->CountStreak();
      return;
    }
    case GunAction::Reload:
      gun->Start(gun->As<Reloading>()->Reload());
      return;
    case GunAction::Sight:
      gun->Start(gun->As<Sighting>()->Sight(true));
      return;
    case GunAction::Grenade:
      return RangeGun<Launchers>()->FireGrenade();
    case GunAction::LoadLauncher:
      gun->Start(gun->As<Launchers>()->ReloadLauncher());
      return;
    case GunAction::PerfectReload:
      return RangeGun<Reloading>()->ReloadPerfect();
    case GunAction::EndReload:
      gun->Start(gun->As<Reloading>()->InterruptAgain());
      return;
  }
}

void PlaybackInstance::DropTarget(int currentIndex) {
  const ReplayFile::Drop& recorded = *At(Record().drops, currentIndex);
  const RangeLayout& layout = Range()->layout;
  const std::vector<Ref<TargetHandler>>* const lists[] = {&layout.liveTargets, &layout.multiLiveTargets,
                                                          &layout.hostageLiveTargets};
  if (recorded.type >= std::ssize(lists)) return;
  const auto* const target = At(*lists[recorded.type], recorded.id);
  if (target && *target && (*target)->object->IsActive()) (*target)->TargetDrop();
}
