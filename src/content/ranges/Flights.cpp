#include "content/ranges/Flights.h"

#include <fmt/format.h>

#include <algorithm>

#include "catalogue/LadderEvents.h"
#include "catalogue/Ladders.h"
#include "catalogue/RangePacks.h"
#include "content/ranges/Grounds.h"
#include "content/ranges/Layouts.h"
#include "content/ranges/Walks.h"
#include "engine/animation/Animation.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "range/PlayerAnimationEventHandler.h"
#include "range/targets/ZombieHandler.h"

using Layouts::EyeHeight, Layouts::Layout;

namespace {

const Walks& WalksOn(int pack) {
  constexpr Vector2 Low{-23, -3}, High{23, 50};
  static const Walks yard(Grounds::Yard().ground, Low, High), village(Grounds::Village().ground, Low, High);
  return pack == 2 ? village : yard;
}

const Layout* FindLayout(int pack, std::string_view name) {
  const auto found = std::ranges::find(Layouts::Of(pack), name, &Layout::name);
  return found == Layouts::Of(pack).end() ? nullptr : &*found;
}

// From each event to the one that may follow it.
void AddFlights(Animation& flights, int pack, const LadderEvents::Events& events) {
  const std::string& prefix = RangePacks::rangePrefix[static_cast<size_t>(pack)];
  for (int i = 1; i < events.Length(); ++i) {
    const Layout* const from = FindLayout(pack, events[i - 1]->eventRange);
    const Layout* const to = FindLayout(pack, events[i]->eventRange);
    if (!from || !to) continue;
    const std::string name = fmt::format("{}{}-{}{}", prefix, from->name, prefix, to->name);
    if (flights.Has(name)) continue;
    const auto clip =
        Walks::Walk(WalksOn(pack).Find(from->Foot(pack), to->Foot(pack)), {.speed = 4.2f,
                                                                           .height = EyeHeight,
                                                                           .bob = 0.06f,
                                                                           .startYaw = from->yaw,
                                                                           .endYaw = to->yaw,
                                                                           .turning = 1});
    clip->name = name;
    clip->events = {{0.15f, "RequestLoopingSound", PlayerSounds::Running},
                    {clip->length - 0.8f, "RequestSound", PlayerSounds::Sliding},
                    {clip->length - 0.05f, "StopSound"}};
    flights.Add(clip);
  }
}

Ref<SceneObject> BuildFlights(int pack) {
  const auto holder = NewObject();
  const auto flights = holder->Add<Animation>();
  AddFlights(*flights, pack, LadderEvents::actionSequence[pack]);
  for (const Row<Ladder> ladder : Ladders::LADDERS[pack]) {
    if (ladder->ladderNameShort == "Competition") AddFlights(*flights, pack, ladder->ladderEvents);
  }
  return holder;
}

// ---- The undead

// They come out from behind whatever stands before the player, and stop within reach.
Ref<SceneObject> BuildZombies(int pack, int number) {
  constexpr int Paths = 16;
  constexpr float Reach = 2.6f;
  constexpr int Posts[] = {0, 5, 6};
  const Grounds::Range& range = Grounds::Of(pack);
  const Vector2 post = range.posts.at(static_cast<size_t>(Posts[number]));
  const Vector3 player(post.x, 0, post.y);
  const auto root = NewObject();
  root->Add<ZombieHandler>();
  const auto paths = root->Add<Animation>();
  for (int i = 0; i < 30 * Paths && std::ssize(paths->Names()) < Paths; ++i) {
    const auto turn = static_cast<float>(i);
    const float aside = Repeat(turn * 0.618f + 0.3f, 1) * 110 - 55, away = 12 + Repeat(turn * 0.755f, 1) * 12;
    const Vector3 start = player + AroundAxis(Up, aside) * Forward * away;
    const Vector3 end = player + AroundAxis(Up, aside * 0.3f) * Forward * Reach;
    const bool isInSight = range.ground.IsClear(player + Up * EyeHeight, start + Up * 1.3f);
    if (isInSight || !range.ground.HasRoom(start, 0.5f)) continue;
    const std::vector<Vector3> way = WalksOn(pack).Find(start, end);
    if (way.empty()) continue;
    const auto clip = Walks::Walk(way, {.speed = 1, .stagger = 0.2f});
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

void Flights::Register() {
  for (const int pack : {1, 2}) {
    const std::string& prefix = RangePacks::rangePrefix[static_cast<size_t>(pack)];
    Resources::RegisterTemplate(fmt::format("RangePrefabs/CameraAnimations/{}_CameraAnims", prefix),
                                [pack](const std::string&) { return BuildFlights(pack); });
    for (int number = 0; number < 3; ++number) {
      const std::string& level = RangePacks::rangeLevels[static_cast<size_t>(pack)];
      Resources::RegisterTemplate(
          fmt::format("RangePrefabs/Targets/{}/Zombie/Zombie_{}_{:02}", level, prefix, number + 1),
          [pack, number](const std::string&) { return BuildZombies(pack, number); });
    }
  }
}
