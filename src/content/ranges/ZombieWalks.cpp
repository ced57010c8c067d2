#include "content/ranges/ZombieWalks.h"

#include <fmt/format.h>

#include <algorithm>

#include "catalogue/RangePacks.h"
#include "content/ranges/Grounds.h"
#include "content/ranges/Layouts.h"
#include "content/ranges/Walks.h"
#include "engine/animation/Animation.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/targets/ZombieHandler.h"
#include "state/RangePack.h"

using Layouts::EyeHeight;

namespace {

constexpr float LastSteps = 1;  // metres

// Where they stop: rows before the player, in which nobody stands in another one's way.
class Places {
 public:
  Places(const Ground& ground, Vector3 player) {
    constexpr struct {
      float away, from, apart;  // metres and degrees
      int count;
    } Rows[] = {{2.4f, -35, 14, 6}, {3.2f, -36, 12, 7}, {4, -35, 10, 8}};
    for (const auto& row : Rows) {
      for (int i = 0; i < row.count; ++i) {
        const float aside = row.from + row.apart * static_cast<float>(i);
        const Vector3 way = AroundAxis(Up, aside) * Forward, end = player + way * row.away;
        const Place place{aside, row.away, end + way * LastSteps, end};
        if (ground.HasWay(place.before, place.end, 0.3f)) free_.push_back(place);
      }
    }
  }

  struct Place {
    float aside, away;    // from the player, in degrees and metres
    Vector3 before, end;  // of the last steps, which lead straight at the player
  };
  // The nearest row comes first, and in it whatever is straightest for somebody who comes from that side.
  Place Next(float aside) const {
    return *std::ranges::min_element(
        free_, {}, [aside](const Place& place) { return 40 * place.away + std::abs(place.aside - aside); });
  }
  bool AreTaken() const { return free_.empty(); }
  void Take(const Place& taken) {
    std::erase_if(free_, [&](const Place& place) { return place.end == taken.end; });
  }

 private:
  std::vector<Place> free_;
};

// They come out from behind whatever stands before the player.
Ref<SceneObject> BuildZombies(int pack, int number) {
  constexpr int Paths = 18, EarlyPaths = 12;  // the others are for harder events
  constexpr int Posts[] = {0, 5, 6};
  const Grounds::Range& range = Grounds::Of(pack);
  const Vector2 post = range.posts.at(static_cast<size_t>(Posts[number]));
  const Vector3 player(post.x, 0, post.y);
  const auto root = NewObject();
  root->Add<ZombieHandler>();
  const auto paths = root->Add<Animation>();
  Places places(range.ground, player);
  for (int i = 0; i < 100 * Paths && std::ssize(paths->Names()) < Paths && !places.AreTaken(); ++i) {
    const bool isEarly = std::ssize(paths->Names()) < EarlyPaths;
    const auto turn = static_cast<float>(i);
    const float aside = (Repeat(turn * 0.618f + 0.3f, 1) * 2 - 1) * (isEarly ? 24.0f : 60.0f);
    const float away = 16 + Repeat(turn * 0.755f, 1) * 16;
    const Vector3 start = player + AroundAxis(Up, aside) * Forward * away;
    const Places::Place place = places.Next(aside * 0.6f);
    const bool isInSight = range.ground.IsClear(player + Up * EyeHeight, start + Up * 1.3f);
    if (isInSight || !range.ground.HasRoom(start, 0.5f)) continue;
    std::vector<Vector3> way = Walks::On(pack).Find(start, place.before);
    if (way.empty()) continue;
    way.push_back(place.end);
    places.Take(place);
    const auto clip = Walks::Walk(way, {.stagger = 0.2f});
    clip->name = fmt::format("Path_{:02}", std::ssize(paths->Names()) + 1);
    for (const float part : {0.3f, 0.42f, 0.62f, 0.78f}) {  // it stumbles, and walks on
      clip->events.push_back({part * clip->length, "ChangeAnimSpeed", 0.0f});
    }
    paths->Add(clip);
  }
  Layouts::AddEye(root, player, 0, 55);
  return root;
}

}  // namespace

void ZombieWalks::Register() {
  for (const int pack : {RangePack::Default, RangePack::Allied}) {
    const std::string& prefix = RangePacks::rangePrefix[static_cast<size_t>(pack)];
    const std::string& level = RangePacks::rangeLevels[static_cast<size_t>(pack)];
    for (int number = 0; number < 3; ++number) {
      Resources::RegisterTemplate(
          fmt::format("RangePrefabs/Targets/{}/Zombie/Zombie_{}_{:02}", level, prefix, number + 1),
          [pack, number](const std::string&) { return BuildZombies(pack, number); });
    }
  }
}
