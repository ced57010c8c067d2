/*
 * Turns the tables of layouts into the objects that mark where targets and player stand. Register
 * ties each resource path to a function that builds its layout. Build picks the ground, lets an
 * Arrangement choose the targets and makes a spawn point for each, with points for companions and
 * a hostage below it; BuildAlley does so from a fixed list of sheets. Both end with the eye, whose
 * camera carries the player's view.
 */
#include "content/ranges/Layouts.h"

#include <fmt/format.h>

#include "catalogue/RangePacks.h"
#include "content/ranges/AlleyRange.h"
#include "content/ranges/Arrangement.h"
#include "content/ranges/Grounds.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "range/targets/SpawnHandler.h"
#include "state/RangePack.h"

using Layouts::EyeHeight, Layouts::Layout;

namespace {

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
    {"_13", 3, 14, 7, 38, 30},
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
// Targets shoot back there, so the way from one to the next is shorter.
constexpr Layout AlliedLayouts[] = {
    {"_01", 4, -20, 7, 34, 23},
    {"_02", 4, -34, 7, 38, 21},
    {"_03", 0, 0, 6, 28, 29},
    {"_04", 0, -8, 7, 42, 21},
    {"_05", 7, 6, 6, 22, 29},
    {"_06", 7, -14, 6, 24, 27},
    {"_07", 7, 20, 6, 23, 25},
    {"_08", 1, 10, 7, 36, 23},
    {"_09", 5, -14, 6, 32, 25},
    {"_10", 0, 9, 7, 45, 19},
    {"_11", 2, -4, 6, 30, 27},
    {"_12", 5, 14, 7, 34, 23},
    {"_13", 6, -14, 6, 28, 27},
    {"_14", 2, -11, 7, 40, 21},
    {"_15", 5, 0, 6, 28, 23},
    {"_16", 2, 6, 7, 34, 25},
    {"_17", 6, 8, 6, 28, 27},
    {"_18", 1, -6, 7, 32, 25},
    {"_19", 1, 4, 7, 42, 21},
    {"_20", 3, 18, 7, 36, 23},
    {"_21", 6, -26, 6, 28, 23},
    {"_22", 3, 32, 7, 34, 21},
    {"_Marksman_1", -1, 1, 100, 350, 10},
};

Ref<SceneObject> AddPoint(const Ref<SceneObject>& parent, std::string_view name, Vector3 place,
                          Quaternion turn) {
  const auto point = NewObject(name, parent);
  // The place is set in the range's own space, not the parent's, so companions and hostages land
  // where the arrangement put them although their parent is moved and turned.
  point->SetPosition(place);
  point->SetRotation(turn);
  return point;
}

// Plates are small, so they only stand in front.
TargetType KindOf(const Arrangement::Target& target, int number) {
  constexpr int Every = 5;
  // The first five are plain, then the pattern repeats every five: 5 and 10 are Random, 8 and 13
  // are Precision. The number counts all targets, so one that isn't in front uses up its turn and
  // stays plain.
  if (!target.isInFront || number < Every) return TargetType::Default;
  return number % Every == 0   ? TargetType::Random
         : number % Every == 3 ? TargetType::Precision
                               : TargetType::Default;
}

Ref<SceneObject> Build(int pack, const Layout& layout) {
  constexpr int EveryMoving = 8;  // moves in any event
  const auto root = NewObject();
  // A negative post leads to the valley whatever the pack is, and Foot makes the same choice, so
  // ground and player stay together.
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
    // Counts up only here, after the name and the kind have used the number. Targets 7, 15, 23 and
    // so on must move, but only if their way is longer than 1 m; otherwise that turn is lost.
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
    // The sheet on the player's own lane must stay first in the list, since only number 0 becomes
    // Clamp.
    point->Add<SpawnHandler>()->targetType = number++ == 0 ? TargetType::Clamp : TargetType::Clamp2;
  }
  // The sheets hang at negative z, so the player is turned around to face them.
  Layouts::AddEye(root, {0, 0, 0.5f}, 180, 50);
  return root;
}

}  // namespace

Vector3 Layout::Foot(int pack) const {
  // Must come before the cast: -1 would become a huge index, and at() would throw.
  if (post < 0) return Grounds::Lookout;
  const Vector2 place = Grounds::Of(pack).posts.at(static_cast<size_t>(post));
  return {place.x, 0, place.y};
}

std::span<const Layout> Layouts::Of(int pack) {
  // The tables hold 26 and 23 layouts and so differ in type; both are made spans, because the two
  // sides of the choice need a common one.
  return pack == RangePack::Allied ? std::span<const Layout>(AlliedLayouts)
                                   : std::span<const Layout>(DefaultLayouts);
}

std::string Layouts::PathOf(int pack, std::string_view name) {
  // The pack is the index into both lists of names, so it has to be a valid one.
  const auto at = static_cast<size_t>(pack);
  return fmt::format("RangePrefabs/Targets/{}/{}_Targets_{}{}", RangePacks::rangeLevels[at],
                     pack == RangePack::Alley ? "Prefab" : "Static/Static", RangePacks::rangePrefix[at],
                     name);
}

void Layouts::AddEye(const Ref<SceneObject>& layout, Vector3 foot, float yaw, float fieldOfView) {
  const auto eye =
      AddPoint(layout, "SPAWNPOINT_StaticRangeCamera", foot + Up * EyeHeight, FromAngles({0, yaw, 0}));
  const auto camera = eye->Add<Camera>();
  // Switched off, so it draws nothing itself and only holds the place and the field of view.
  camera->SetEnabled(false);
  camera->fieldOfView = fieldOfView;
}

void Layouts::Register() {
  // Events whose targets are no part of their layout.
  for (const int pack : {RangePack::Default, RangePack::Allied}) {
    const auto at = static_cast<size_t>(pack);
    const std::string name = "Prefab_Targets_" + RangePacks::rangePrefix[at],
                      folder = "RangePrefabs/Targets/" + RangePacks::rangeLevels[at] + "/";
    for (const std::string& path :
         {folder + name + "_NomTarget_*", "RangePrefabs/Targets/" + name + "_Wave_*"}) {
      Resources::RegisterTemplate(path, [pack](const std::string&) {
        const auto root = NewObject();
        // These events get only an eye, at the post of the pack's first layout: post 6 at x 7 and
        // z 14 for the default pack, post 4 at x 16 and z 5 for the allied one. Reordering a table
        // moves them.
        AddEye(root, Of(pack).front().Foot(pack), 0, 55);
        return root;
      });
    }
  }
  Resources::RegisterTemplate(PathOf(0, "_01"), [](const std::string&) { return BuildAlley(); });
  for (const int pack : {RangePack::Default, RangePack::Allied}) {
    for (const Layout& layout : Of(pack)) {
      // The address of the layout may be kept, since it points into a constant table that lasts as
      // long as the program. The pack is a loop variable and must be copied.
      Resources::RegisterTemplate(PathOf(pack, layout.name),
                                  [pack, &layout](const std::string&) { return Build(pack, layout); });
    }
  }
}
