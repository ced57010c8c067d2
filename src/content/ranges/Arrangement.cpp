#include "content/ranges/Arrangement.h"

#include <algorithm>

#include "range/RangeLayout.h"

using Target = Arrangement::Target;

namespace {

constexpr int Targets = 30;  // in each layout
constexpr int Near = 8;      // of them, with which every ladder begins

}  // namespace

Arrangement::Arrangement(const Ground& ground, Vector3 foot, const Layouts::Layout& layout)
    : ground_(ground), eye_(foot + Up * Layouts::EyeHeight), layout_(layout) {
  for (const Ground::Place& place : ground.Places()) {
    const Vector3 way = place.foot - foot;
    const float away = std::hypot(way.x, way.z);
    const float aside = glm::degrees(std::atan2(way.x, way.z)) - layout.yaw;
    if (away < layout.nearest || away > layout.farthest || std::abs(aside) > layout.spread) continue;
    const bool isBehind = !ground.IsClear(eye_, place.foot + Up * 0.4f);
    candidates_.push_back({place, aside, away, place.isOpening ? 0.8f : isBehind ? 0.45f : 0});
  }
}

Quaternion Arrangement::Facing(Vector3 foot) const { return LookRotation(WithY(eye_ - foot, 0)); }

// ---- The order of the targets

// Now left, now right, now near, now far, but farther and farther in the end, since harder events use later
// places. Each time it is the best one that is left.
std::vector<Target> Arrangement::Choose() {
  std::vector<Target> chosen;
  const auto first = static_cast<float>(layout_.post + 2) * 0.29f + layout_.yaw * 0.013f;
  for (int i = 0; i < Targets * 2 && chosen.size() < Targets; ++i) {
    const auto turn = static_cast<float>(i);
    const float late = Clamp01((static_cast<float>(chosen.size()) - Near) / (Targets - 1 - Near));
    const float aside = (Repeat(first + turn * 0.7549f, 1) * 2 - 1) * layout_.spread * Lerp(0.5f, 1, late);
    const float chance = Repeat(first + turn * 0.5698f, 1);
    const float away = layout_.nearest * std::pow(layout_.farthest / layout_.nearest,
                                                  Lerp(0.3f * chance, 0.4f + 0.6f * chance, late));
    const auto cost = [&](const Candidate& each) {
      return std::abs(each.aside - aside) / layout_.spread + 2 * std::abs(std::log(each.away / away)) -
             each.charm;
    };
    std::ranges::stable_sort(candidates_, {}, cost);
    const std::optional<Target> next = TakeBest(chosen.empty() ? nullptr : &chosen.back());
    if (next) chosen.push_back(*next);
  }
  return chosen;
}

// None in line with the target before it, where others are left.
std::optional<Target> Arrangement::TakeBest(const Target* before) {
  std::optional<Target> best;
  size_t at = 0;
  for (size_t i = 0; i < candidates_.size();) {
    const std::optional<Target> target = Complete(candidates_[i].place);
    if (!target) {
      candidates_.erase(candidates_.begin() + static_cast<long>(i));
      continue;
    }
    const bool isFree = !before || !IsInLineWith(*before, *target);
    if (isFree || !best) best = target, at = i;
    if (isFree) break;
    ++i;
  }
  if (!best) return std::nullopt;
  best->isInFront = IsInFront(candidates_[at]);
  candidates_.erase(candidates_.begin() + static_cast<long>(at));
  return best;
}

bool Arrangement::IsInFront(const Candidate& candidate) {
  constexpr float Aside = 20, Away = 16;  // degrees and metres
  return !candidate.place.isOpening && std::abs(candidate.aside) < Aside && candidate.away < Away;
}

// ---- Who is with it

std::optional<Target> Arrangement::Complete(Ground::Place place) const {
  const Quaternion facing = Facing(place.foot);
  if (place.isOpening) place.foot -= facing * Right * 0.45f;  // a hostage has to fit in, too
  if (!Sees(place.foot)) return std::nullopt;
  Vector3 beside = RangeLayout().hostageDefaultPosition;
  beside.x = std::max(beside.x, RoomAt(place.foot));
  Vector3 hostage = place.foot + facing * beside;
  if (!place.isOpening) hostage = ground_.OnGround(hostage);
  if (!ground_.IsClear(eye_, hostage + Up * 1.25f) || !ground_.IsClear(eye_, hostage + Up * 1.6f)) {
    return std::nullopt;
  }
  for (const Vector3& way : WaysFrom(place, hostage)) {
    const std::vector<Vector3> companions = CompanionsOf(place, hostage, way);
    if (companions.size() == 2) return Target{place.foot, hostage, way, companions};
  }
  return std::nullopt;
}

std::vector<Vector3> Arrangement::WaysFrom(const Ground::Place& place, Vector3 hostage) const {
  const Vector3 side = Facing(place.foot) * Right;
  if (place.isOpening) return {side * 0.25f};
  std::vector<Vector3> ways;
  for (const float length : {3.2f, -3.2f, 2.2f, -2.2f, 1.3f, -1.3f}) {
    const Vector3 end = ground_.OnGround(place.foot + side * length), way = end - place.foot;
    const bool isFree =
        ground_.HasWay(place.foot, end, 0.35f) && ground_.HasWay(hostage, hostage + way, 0.2f);
    if (isFree && Sees(end)) ways.push_back(way);
  }
  return ways;
}

// In the next windows, or beside it on the ground, where none hides another.
std::vector<Vector3> Arrangement::CompanionsOf(const Ground::Place& place, Vector3 hostage,
                                               Vector3 way) const {
  constexpr Vector2 Beside[] = {{-0.9f, 0},    {1.5f, 0},      {-1.3f, 0}, {1.8f, 0.8f}, {-1.8f, 0.8f},
                                {2.4f, -0.6f}, {-2.4f, -0.6f}, {1.2f, 2},  {-1.2f, 2},   {2.2f, 2.2f},
                                {-2.2f, 2.2f}, {3.4f, 0},      {-3.4f, 0}};
  std::vector<Vector3> options;
  if (place.isOpening) {
    for (const Ground::Place& other : ground_.Places()) {
      if (other.isOpening && glm::distance(other.foot, place.foot) < 4.5f) options.push_back(other.foot);
    }
  }
  const Quaternion facing = Facing(place.foot);
  for (const Vector2& aside : Beside) {
    const Vector3 foot = ground_.OnGround(place.foot + facing * Vector3(aside.x, 0, aside.y));
    if (ground_.HasRoom(foot, 0.4f)) options.push_back(foot);
  }
  std::vector<Vector3> companions, all{place.foot};
  for (const Vector3& option : options) {
    const bool isApart = std::ranges::all_of(all, [&](Vector3 other) {
      constexpr float Apart = 0.85f;  // metres, as the player sees it
      return AngleBetween(option - eye_, other - eye_) > glm::degrees(Apart / glm::distance(option, eye_));
    });
    // The hostage stays wherever the captor has taken it when he falls.
    if (!isApart || IsMet(option, hostage, way) || !Sees(option)) continue;
    all.push_back(option), companions.push_back(option);
    if (companions.size() == 2) break;
  }
  return companions;
}

// ---- What the player sees and hits

bool Arrangement::Sees(Vector3 foot) const {
  const Vector3 side = Facing(foot) * Right * 0.2f, chest = foot + Up * 1.25f;
  return ground_.IsClear(eye_, foot + Up * 1.6f) && ground_.IsClear(eye_, chest + side) &&
         ground_.IsClear(eye_, chest - side);
}

// Metres to the next innocent. Shots stray farther the farther they fly, and nobody should lose for what a
// weapon scatters.
float Arrangement::RoomAt(Vector3 place) const {
  constexpr float Least = 0.6f, Most = 1.4f;
  return std::clamp(0.4f + 0.03f * glm::distance(place, eye_), Least, Most);
}

// Whether shots at somebody there would meet somebody who walks this way, or the other way about.
bool Arrangement::IsMet(Vector3 foot, Vector3 walker, Vector3 way) const {
  constexpr int Steps = 16;
  const float room = glm::degrees(RoomAt(foot) / glm::distance(foot, eye_));
  for (int i = 0; i <= Steps; ++i) {
    const Vector3 present = walker + way * (static_cast<float>(i) / Steps);
    if (AngleBetween(present - eye_, foot - eye_) < room) return true;
  }
  return false;
}

// Whoever comes next may be innocent, and rises while the player still fires at those before.
bool Arrangement::IsInLineWith(const Target& before, const Target& next) const {
  const auto isMet = [&](Vector3 innocent) {
    return IsMet(innocent, before.foot, before.way) ||
           std::ranges::any_of(before.companions,
                               [&](Vector3 companion) { return IsMet(innocent, companion, Zero); });
  };
  return isMet(next.foot) || isMet(next.hostage);
}
