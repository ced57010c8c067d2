#include "content/ranges/Layouts.h"

#include <fmt/format.h>

#include <algorithm>
#include <optional>

#include "catalogue/RangePacks.h"
#include "content/ranges/AlleyRange.h"
#include "content/ranges/Grounds.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "range/RangeLayout.h"
#include "range/targets/SpawnHandler.h"

using Layouts::EyeHeight, Layouts::Layout;

namespace {

constexpr int Targets = 30;  // in each layout
constexpr int Near = 8;      // of them, with which every ladder begins

// Name, post, yaw, nearest and farthest target, and how far they spread. Stages that follow each other in an
// event are shot from different posts.
constexpr Layout DefaultLayouts[] = {
    {"_01", 6, -4, 6, 30, 30},
    {"_02", 1, 11, 7, 34, 30},
    {"_03", 0, 0, 6, 26, 34},
    {"_04", 3, 28, 7, 32, 28},
    {"_05", 6, -22, 7, 36, 26},
    {"_06", 6, 14, 7, 27, 28},
    {"_07", 5, 4, 6, 30, 32},
    {"_08", 0, -9, 7, 42, 26},
    {"_09", 5, -16, 6, 30, 28},
    {"_10", 5, 22, 7, 36, 26},
    {"_11", 1, -8, 7, 40, 28},
    {"_12", 2, -10, 6, 30, 32},
    {"_13", 3, 14, 7, 38, 26},
    {"_14", 7, 0, 6, 22, 36},
    {"_15", 4, -24, 7, 34, 28},
    {"_16", 2, 7, 7, 44, 24},
    {"_17", 7, -22, 6, 24, 30},
    {"_18", 1, 2, 6, 28, 28},
    {"_19", 4, -12, 7, 38, 26},
    {"_20", 0, 9, 7, 45, 24},
    {"_21", 3, 34, 7, 30, 26},
    {"_22", 7, 20, 6, 23, 32},
    {"_23", 2, 0, 7, 42, 26},
    {"_24", 4, -34, 7, 36, 26},
    {"_Marksman_1", -1, 0, 100, 350, 7},
    {"_MultiTarget_1", 0, 0, 8, 20, 24},
};
constexpr Layout AlliedLayouts[] = {
    {"_01", 4, -20, 7, 34, 28},
    {"_02", 4, -34, 7, 38, 26},
    {"_03", 0, 0, 6, 28, 34},
    {"_04", 0, -8, 7, 42, 26},
    {"_05", 7, 6, 6, 22, 34},
    {"_06", 7, -14, 6, 24, 32},
    {"_07", 7, 20, 6, 23, 30},
    {"_08", 1, 10, 7, 36, 28},
    {"_09", 5, -14, 6, 32, 30},
    {"_10", 0, 9, 7, 45, 24},
    {"_11", 2, -4, 6, 30, 32},
    {"_12", 5, 14, 7, 34, 28},
    {"_13", 6, -14, 6, 28, 32},
    {"_14", 2, -11, 7, 40, 26},
    {"_15", 5, 0, 6, 28, 28},
    {"_16", 2, 6, 7, 34, 30},
    {"_17", 6, 8, 6, 28, 32},
    {"_18", 1, -6, 7, 32, 30},
    {"_19", 1, 4, 7, 42, 26},
    {"_20", 3, 18, 7, 36, 28},
    {"_21", 6, -26, 6, 28, 28},
    {"_22", 3, 32, 7, 34, 26},
    {"_Marksman_1", -1, 1, 100, 350, 10},
};

// Finds places for a layout's targets, so that the player can see all that may ever stand there.
class Arrangement {
 public:
  struct Target {
    Vector3 foot, hostage, way;  // the way that it may move
    std::vector<Vector3> companions;
    bool isInFront = false;  // where the player looks anyway
  };

  Arrangement(const Ground& ground, Vector3 foot, const Layout& layout)
      : ground_(ground), eye_(foot + Up * EyeHeight), layout_(layout) {
    for (const Ground::Place& place : ground.Places()) {
      const Vector3 way = place.foot - foot;
      const float away = std::hypot(way.x, way.z);
      const float aside = glm::degrees(std::atan2(way.x, way.z)) - layout.yaw;
      if (away < layout.nearest || away > layout.farthest || std::abs(aside) > layout.spread) continue;
      const bool isBehind = !ground.IsClear(eye_, place.foot + Up * 0.4f);
      candidates_.push_back({place, aside, away, place.isOpening ? 0.8f : isBehind ? 0.45f : 0});
    }
  }

  // Now left, now right, now near, now far, but farther and farther in the end, since harder events use later
  // places. Each time it is the best one that is left.
  std::vector<Target> Choose() {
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
      for (auto each = candidates_.begin(); each != candidates_.end();) {
        std::optional<Target> target = Complete(each->place);
        if (target) target->isInFront = IsInFront(*each);
        each = candidates_.erase(each);
        if (!target) continue;
        chosen.push_back(*target);
        break;
      }
    }
    return chosen;
  }

  Quaternion Facing(Vector3 foot) const { return LookRotation(WithY(eye_ - foot, 0)); }

 private:
  struct Candidate {
    Ground::Place place;
    float aside, away;  // degrees and metres
    float charm;        // of windows, roofs and places behind cover
  };

  static bool IsInFront(const Candidate& candidate) {
    constexpr float Aside = 20, Away = 16;  // degrees and metres
    return !candidate.place.isOpening && std::abs(candidate.aside) < Aside && candidate.away < Away;
  }

  bool Sees(Vector3 foot) const {
    const Vector3 side = Facing(foot) * Right * 0.2f, chest = foot + Up * 1.25f;
    return ground_.IsClear(eye_, foot + Up * 1.6f) && ground_.IsClear(eye_, chest + side) &&
           ground_.IsClear(eye_, chest - side);
  }

  std::optional<Target> Complete(const Ground::Place& place) const {
    const Quaternion facing = Facing(place.foot);
    Target target{.foot = place.foot,
                  .hostage = place.foot + facing * RangeLayout().hostageDefaultPosition,
                  .way = Zero,
                  .companions = {}};
    if (!Sees(place.foot) || !ground_.IsClear(eye_, target.hostage + Up * 1.3f)) return std::nullopt;
    target.way = place.isOpening ? facing * Right * 0.25f : WayFrom(place.foot, facing * Right);
    target.companions = CompanionsOf(place);
    if (target.way == Zero || target.companions.size() < 2) return std::nullopt;
    return target;
  }

  Vector3 WayFrom(Vector3 foot, Vector3 side) const {
    for (const float length : {3.2f, -3.2f, 2.2f, -2.2f, 1.3f, -1.3f}) {
      const Vector3 end = ground_.OnGround(foot + side * length);
      if (ground_.HasWay(foot, end, 0.35f) && Sees(end)) return end - foot;
    }
    return Zero;
  }

  // In the next windows, or beside it on the ground, where none hides another.
  std::vector<Vector3> CompanionsOf(const Ground::Place& place) const {
    // The first two leave room for a hostage.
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
    for (const Vector2& way : Beside) {
      const Vector3 foot = ground_.OnGround(place.foot + facing * Vector3(way.x, 0, way.y));
      if (ground_.HasRoom(foot, 0.4f)) options.push_back(foot);
    }
    std::vector<Vector3> companions, all{place.foot};
    for (const Vector3& option : options) {
      const bool isApart = std::ranges::all_of(all, [&](Vector3 other) {
        constexpr float Apart = 0.85f;  // metres, as the player sees it
        return AngleBetween(option - eye_, other - eye_) > glm::degrees(Apart / glm::distance(option, eye_));
      });
      if (!isApart || !Sees(option)) continue;
      all.push_back(option), companions.push_back(option);
      if (companions.size() == 2) break;
    }
    return companions;
  }

  const Ground& ground_;
  Vector3 eye_;
  const Layout& layout_;
  std::vector<Candidate> candidates_;
};

Ref<SceneObject> AddPoint(const Ref<SceneObject>& parent, std::string_view name, Vector3 place,
                          Quaternion turn) {
  const auto point = NewObject(name, parent);
  point->SetPosition(place);
  point->SetRotation(turn);
  return point;
}

// Plates are small, so they only stand in front.
TargetType KindOf(const Arrangement::Target& target, int number) {
  constexpr int Every = 5;
  if (!target.isInFront || number < Every) return TargetType::Default;
  return number % Every == 0   ? TargetType::Random
         : number % Every == 3 ? TargetType::Precision
                               : TargetType::Default;
}

Ref<SceneObject> Build(int pack, const Layout& layout) {
  constexpr int EveryMoving = 8;  // moves in any event
  const auto root = NewObject();
  const bool isForMarksman = layout.post < 0;
  const Grounds::Range& range = isForMarksman ? Grounds::Valley() : Grounds::Of(pack);
  Arrangement arrangement(range.ground, layout.Foot(pack), layout);
  int number = 0;
  for (const Arrangement::Target& target : arrangement.Choose()) {
    const auto point = AddPoint(root, fmt::format("SPAWNPOINT_Target_{:02}", number), target.foot,
                                arrangement.Facing(target.foot));
    const auto handler = point->Add<SpawnHandler>();
    handler->targetType = KindOf(target, number);
    handler->targetMoveOffset = target.way;
    handler->targetMustMove = number++ % EveryMoving == EveryMoving - 1 && glm::length(target.way) > 1;
    for (const Vector3& companion : target.companions) {
      AddPoint(point, "Multi_Target", companion, arrangement.Facing(companion))->Retag("Multi_Target");
    }
    AddPoint(point, "Hostage_Target", target.hostage, arrangement.Facing(target.hostage))
        ->Retag("Hostage_Target");
  }
  Layouts::AddEye(root, layout.Foot(pack), layout.yaw, isForMarksman ? 45.0f : 55.0f);
  return root;
}

// The player's own sheet and those on the lanes beside it.
Ref<SceneObject> BuildAlley() {
  constexpr Vector2 Sheets[] = {{0, -5}, {-2, -12}, {-1, -18}, {1, -9}, {2, -15}, {3, -24}};  // lane and z
  const auto root = NewObject();
  int number = 0;
  for (const Vector2& sheet : Sheets) {
    const auto point = AddPoint(root, fmt::format("SPAWNPOINT_Target_{:02}", number),
                                {sheet.x * AlleyRange::LaneApart, 0, sheet.y}, NoTurn);
    point->Add<SpawnHandler>()->targetType = number++ == 0 ? TargetType::Clamp : TargetType::Clamp2;
  }
  Layouts::AddEye(root, {0, 0, 0.5f}, 180, 50);
  return root;
}

}  // namespace

Vector3 Layout::Foot(int pack) const {
  if (post < 0) return Grounds::Lookout;
  const Vector2 place = Grounds::Of(pack).posts.at(static_cast<size_t>(post));
  return {place.x, 0, place.y};
}

std::span<const Layout> Layouts::Of(int pack) {
  return pack == 2 ? std::span<const Layout>(AlliedLayouts) : std::span<const Layout>(DefaultLayouts);
}

std::string Layouts::PathOf(int pack, std::string_view name) {
  const auto at = static_cast<size_t>(pack);
  return fmt::format("RangePrefabs/Targets/{}/{}_Targets_{}{}", RangePacks::rangeLevels[at],
                     pack == 0 ? "Prefab" : "Static/Static", RangePacks::rangePrefix[at], name);
}

void Layouts::AddEye(const Ref<SceneObject>& layout, Vector3 foot, float yaw, float fieldOfView) {
  const auto eye =
      AddPoint(layout, "SPAWNPOINT_StaticRangeCamera", foot + Up * EyeHeight, FromAngles({0, yaw, 0}));
  const auto camera = eye->Add<Camera>();
  camera->SetEnabled(false);
  camera->fieldOfView = fieldOfView;
}

void Layouts::Register() {
  // Events whose targets are no part of their layout.
  for (const int pack : {1, 2}) {
    const auto at = static_cast<size_t>(pack);
    const std::string name = "Prefab_Targets_" + RangePacks::rangePrefix[at],
                      folder = "RangePrefabs/Targets/" + RangePacks::rangeLevels[at] + "/";
    for (const std::string& path :
         {folder + name + "_NomTarget_*", "RangePrefabs/Targets/" + name + "_Wave_*"}) {
      Resources::RegisterTemplate(path, [pack](const std::string&) {
        const auto root = NewObject();
        AddEye(root, Of(pack).front().Foot(pack), 0, 55);
        return root;
      });
    }
  }
  Resources::RegisterTemplate(PathOf(0, "_01"), [](const std::string&) { return BuildAlley(); });
  for (const int pack : {1, 2}) {
    for (const Layout& layout : Of(pack)) {
      Resources::RegisterTemplate(PathOf(pack, layout.name),
                                  [pack, &layout](const std::string&) { return Build(pack, layout); });
    }
  }
}
