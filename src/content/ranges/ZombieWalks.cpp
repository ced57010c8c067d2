#include "content/ranges/ZombieWalks.h"

#include <fmt/format.h>

#include "catalogue/RangePacks.h"
#include "content/ranges/Grounds.h"
#include "content/ranges/Layouts.h"
#include "content/ranges/Walks.h"
#include "engine/animation/Animation.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/targets/ZombieHandler.h"

using Layouts::EyeHeight;

namespace {

// They come out from behind whatever stands before the player, and stop within reach.
Ref<SceneObject> BuildZombies(int pack, int number) {
  constexpr int Paths = 18, EarlyPaths = 12;  // the others are for harder events
  constexpr float Pace = 1;                   // metres a second
  constexpr float Reach = 2.6f;
  constexpr int Posts[] = {0, 5, 6};
  const Grounds::Range& range = Grounds::Of(pack);
  const Vector2 post = range.posts.at(static_cast<size_t>(Posts[number]));
  const Vector3 player(post.x, 0, post.y);
  const auto root = NewObject();
  root->Add<ZombieHandler>();
  const auto paths = root->Add<Animation>();
  for (int i = 0; i < 100 * Paths && std::ssize(paths->Names()) < Paths; ++i) {
    const bool isEarly = std::ssize(paths->Names()) < EarlyPaths;
    const auto turn = static_cast<float>(i);
    const float aside = (Repeat(turn * 0.618f + 0.3f, 1) * 2 - 1) * (isEarly ? 24.0f : 60.0f);
    const float away = 16 + Repeat(turn * 0.755f, 1) * 16;
    const Vector3 start = player + AroundAxis(Up, aside) * Forward * away;
    const Vector3 end = player + AroundAxis(Up, aside * 0.3f) * Forward * Reach;
    const bool isInSight = range.ground.IsClear(player + Up * EyeHeight, start + Up * 1.3f);
    if (isInSight || !range.ground.HasRoom(start, 0.5f)) continue;
    const std::vector<Vector3> way = Walks::On(pack).Find(start, end);
    if (way.empty()) continue;
    const auto clip = Walks::Walk(way, {.speed = Pace, .stagger = 0.2f});
    clip->name = fmt::format("Path_{:02}", std::ssize(paths->Names()) + 1);
    for (const float part : {0.3f, 0.42f, 0.62f, 0.78f}) {  // it stumbles, and finds its pace again
      clip->events.push_back({part * clip->length, "ChangeAnimSpeed", 0.0f});
    }
    paths->Add(clip);
  }
  Layouts::AddEye(root, player, 0, 55);
  return root;
}

}  // namespace

void ZombieWalks::Register() {
  for (const int pack : {1, 2}) {
    const std::string& prefix = RangePacks::rangePrefix[static_cast<size_t>(pack)];
    const std::string& level = RangePacks::rangeLevels[static_cast<size_t>(pack)];
    for (int number = 0; number < 3; ++number) {
      Resources::RegisterTemplate(
          fmt::format("RangePrefabs/Targets/{}/Zombie/Zombie_{}_{:02}", level, prefix, number + 1),
          [pack, number](const std::string&) { return BuildZombies(pack, number); });
    }
  }
}
