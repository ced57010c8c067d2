/*
 * Builds the yard, the village and the valley from tables of coordinates, each of them once, when
 * it is first asked for. Things are placed in two steps: PutAt moves the ground to a spot, and the
 * calls after it add something there, so their order must stay. The yard and the village begin
 * with what stands at their posts and with the masts of their lamps, then get buildings and the
 * things from the tables. The valley sets its height function first.
 */
#include "content/ranges/Grounds.h"

#include <cmath>
#include <span>

#include "content/ranges/Furniture.h"

using enum Finish;
using namespace Furniture;

namespace {

struct Spot {
  float x, z;
  int quarters = 0;
  float floor = 0;  // metres over the ground
};
struct Painted : Spot {
  Finish finish;
};
struct Pile : Spot {
  int count;
};

// The last one is stacked: it stands at nearly the same place as the grey one before it, 0.4 m
// aside and 2.6 m higher.
constexpr Painted YardContainers[] = {
    {{-13.5f, 19, 1}, RedSheet},        {{-18, 27}, BlueSheet}, {{13.5f, 25}, GreySheet},
    {{18.5f, 31, 1}, RedSheet},         {{4, 34}, BlueSheet},   {{-7, 37.5f}, GreySheet},
    {{-7.4f, 37.5f, 0, 2.6f}, RedSheet}};
constexpr Pile YardCrates[] = {{{-3.5f, 20.5f}, 2}, {{5.5f, 27}, 3}, {{-14, 32}, 4},
                               {{12.5f, 10}, 3},    {{-21, 18}, 3},  {{21, 22}, 4}};
constexpr Spot YardBarriers[] = {{-6, 8},    {4, 9},    {-1.5f, 17}, {12.5f, 17}, {-8.5f, 21, 1},
                                 {-8, 29},   {9, 29},   {0, 29},     {-12, 36},   {10.5f, 36},
                                 {0.5f, 39}, {-16, 14}, {16, 15},    {6, 22, 1}};
constexpr Spot YardDrums[] = {{3.5f, 18.5f}, {-10, 25}, {17, 20}, {-20, 31}, {-2, 33}, {-12, 9}};
constexpr Spot YardTyres[] = {{9.5f, 20}, {-5, 33}, {-17.5f, 21}, {8, 40}, {20, 16}};
constexpr Spot VillageSandbags[] = {{-5, 8},    {4.5f, 8}, {-10, 14}, {10, 13}, {1.5f, 23}, {-4, 33},
                                    {2.5f, 36}, {-9, 36},  {10, 37},  {-1, 41}, {17, 29},   {-17, 30}};
constexpr Spot VillageFences[] = {{-12, 8.5f}, {12, 9}, {-8, 19}, {8.5f, 20, 1}, {-15, 33}, {18, 33}};
constexpr Spot VillageDrums[] = {{3, 12.5f}, {-11, 22}, {11, 24.5f}, {-2, 37}, {9, 43}};
constexpr Pile VillageCrates[] = {{{-4, 21}, 3}, {{8, 25}, 2},  {{-6, 41}, 3},
                                  {{5, 42}, 2},  {{18, 12}, 4}, {{-19, 11}, 3}};
constexpr Painted ValleyContainers[] = {
    {{-9, 168}, RedSheet},  {{13, 192}, GreySheet},  {{-22, 238}, BlueSheet}, {{6, 262}, RedSheet},
    {{30, 301}, GreySheet}, {{-31, 340}, BlueSheet}, {{10, 372}, RedSheet},   {{-12, 398}, GreySheet}};
constexpr Spot ValleySandbags[] = {{6, 165},  {-3, 186}, {-14, 205}, {9, 222},
                                   {20, 246}, {-6, 280}, {-24, 296}, {15, 325}};

// Hands the whole entry to add, which can so read a finish or a count as well. The ground has
// already been moved when add runs.
void PutEach(Ground& ground, const auto& spots, const auto& add) {
  for (const auto& spot : spots) {
    // The floor is added to what OnGround returns, so it counts from the ground at that spot and
    // not from zero.
    ground.PutAt(ground.OnGround({spot.x, 0, spot.z}) + Up * spot.floor, spot.quarters);
    add(spot);
  }
}

void AddContainers(Ground& ground, std::span<const Painted> containers) {
  PutEach(ground, containers, [&](const Painted& container) { Container(ground, container.finish); });
}

void AddCrates(Ground& ground, std::span<const Pile> piles) {
  PutEach(ground, piles, [&](const Pile& pile) { Crates(ground, pile.count); });
}

// The order of the posts matters: those at 0, 1 and 2 get a Stand and the other five a Cover, and
// the layouts name posts by the same index.
void AddStands(Grounds::Range& range) {
  for (size_t i = 0; i < range.posts.size(); ++i) {
    range.ground.PutAt({range.posts[i].x, 0, range.posts[i].y});
    i < Grounds::Stands ? Stand(range.ground) : Cover(range.ground);
  }
  for (const Vector3& lamp : range.lamps) Mast(range.ground, lamp);
}

Grounds::Range BuildYard() {
  Grounds::Range range{
      .ground = {},
      .posts = {{{0, 0}, {-10, 0.5f}, {10, 0.5f}, {-19, 8}, {19, 8}, {-5, 13}, {7, 14}, {0, 23}}},
      .lamps = {{{-11, 4.8f, 27.5f}, {11, 4.8f, 32.5f}, {-2.5f, 4.8f, 24.5f}, {3, 4.8f, 41.5f}}},
      .alarm = {-1.3f, 2.65f, 43.75f}};
  Ground& ground = range.ground;
  AddStands(range);

  ground.PutAt({-9.1f, 0, 44});
  Front(ground, Concrete, {"WDWWDWW", "W.WWW.W"});
  ground.PutAt({-22, 0, 35});
  Front(ground, Concrete, {"WDW"});
  ground.PutAt({13.5f, 0, 37});
  Front(ground, Concrete, {"WDW", "WWW"});

  ground.PutAt({0, 0, -6});  // the warehouse
  // Heights are given by the middle: 2.4 with a size of 4.8 reaches from 0 to 4.8, and the sheet
  // at 5.9 with 2.2 goes on from there to 7.
  ground.Add(Concrete, {0, 2.4f, 0}, {50, 4.8f, 0.4f});
  ground.Add(GreySheet, {0, 5.9f, 0}, {50, 2.2f, 0.5f});
  ground.AddDetail(BlueSheet, {0, 2.3f, 0.22f}, {6, 4.6f, 0.1f});

  AddContainers(ground, YardContainers);
  PutEach(ground, YardBarriers, [&](const Spot&) { Barrier(ground); });
  PutEach(ground, YardDrums, [&](const Spot&) { Drums(ground, YellowBarrel, 3); });
  PutEach(ground, YardTyres, [&](const Spot&) { Tyres(ground); });
  AddCrates(ground, YardCrates);
  ground.PutAt({-23.5f, 0, 47});
  Flag(ground);
  ground.PutAt(Zero);
  ground.AddPlaces({-21, 5}, {21.5f, 43}, 1.2f);
  return range;
}

Grounds::Range BuildVillage() {
  Grounds::Range range{
      .ground = {},
      .posts = {{{0, 0}, {-8, 1}, {8, 1}, {-16, 4}, {16, 5}, {-3, 12}, {3.5f, 18}, {-1, 26}}},
      .lamps = {{{-3.7f, 4.4f, 20}, {4.5f, 4.4f, 25}, {-3.5f, 4.4f, 34}, {4.2f, 4.4f, 44}}},
      .alarm = {1.3f, 2.65f, 46.75f}};
  Ground& ground = range.ground;
  AddStands(range);

  ground.PutAt({-19, 0, 15});
  House(ground, Stucco, {"WD", "WW"});
  ground.PutAt({-13, 0, 25});
  House(ground, Bricks, {"WDW", "W.W"});
  ground.PutAt({12, 0, 18});
  House(ground, Bricks, {"DW", "WW"});
  ground.PutAt({5.5f, 0, 29});
  House(ground, Stucco, {"WDW", "WWW"});
  ground.PutAt({14, 0, 37});
  House(ground, Bricks, {"WDW", "W.W"});
  ground.PutAt({-20, 0, 37});
  House(ground, Stucco, {"DWW", "WWW"});
  ground.PutAt({-7.8f, 0, 47});
  House(ground, Stucco, {"WWDWWW", "WWWWWW", "W.WW.W"});

  ground.PutAt({12, 0, 60});
  Church(ground);
  // With 58 m around z 23, these walls run from -6 to 52. They start at the ends of the barn's
  // wall, whose 45 m reach from x -22.5 to 22.5.
  for (const float side : {-22.5f, 22.5f}) {
    ground.PutAt({side, 0, 23});
    ground.Add(Cobbles, {0, 0.55f, 0}, {0.45f, 1.1f, 58});
  }
  ground.PutAt({0, 0, -6});  // a barn
  ground.Add(Bricks, {0, 2, 0}, {45, 4, 0.4f});  // up to the roof, which begins before it
  ground.Add(Tiles, {0, 5, -2.5f}, {46, 2.8f, 6.4f}, Ground::Shape::Roof);

  PutEach(ground, VillageSandbags, [&](const Spot&) { Sandbags(ground, 2.2f, 5); });
  PutEach(ground, VillageFences, [&](const Spot&) { Fence(ground, 4); });
  PutEach(ground, VillageDrums, [&](const Spot&) { Drums(ground, GreenBarrel, 3); });
  AddCrates(ground, VillageCrates);
  ground.AddPlaces({-19, 5}, {19.5f, 46}, 1.2f);
  return range;
}

// Falls from the stand and rises again, so that everything on it can be seen from there.
float ValleyAt(float x, float z) {
  // Both are zero behind the lookout. The second starts 60 m ahead of it, at z 122, and lifts the
  // far ground by its square: 8.8 m at 260 m away.
  const float away = std::max(0.0f, z - Grounds::Lookout.z), beyond = std::max(0.0f, away - 60);
  // Stays at 4.9 for the first 4 m, which is 0.1 below the lookout, then sinks to 2.2 at 49 m.
  const float fall = Lerp(Grounds::Lookout.y - 0.1f, 2.2f, Clamp01((away - 4) / 45));
  const float waves = std::sin(x * 0.045f + 1) * std::sin(z * 0.031f) * Clamp01(away / 80);
  // The floor reaches 14 m to each side at the lookout and 34 m at 100 m away; outside it the
  // sides climb 9 m over the next 70.
  const float beside = std::abs(x) - 14 - away * 0.2f;
  return fall + beyond * beyond * 0.00022f + 0.8f * waves + 9 * SmoothStep(0, 1, beside / 70);
}

// Posts, lamps and alarm get no values here, so nothing may read them from this range;
// Layout::Foot answers with the lookout instead.
Grounds::Range BuildValley() {
  Grounds::Range range;
  Ground& ground = range.ground;
  ground.heightAt = ValleyAt;
  ground.PutAt(Grounds::Lookout);
  Stand(ground);
  AddContainers(ground, ValleyContainers);
  PutEach(ground, ValleySandbags, [&](const Spot&) { Sandbags(ground, 3, 5); });
  constexpr float First = 102, Last = 345;  // metres
  // Rows 5 m deep that start 6 m apart, from 102 to 342 m away. They widen with the distance, from
  // 17.3 m to each side to 58.1, so they fill the same angle, a little under 10 degrees.
  for (float away = First; away < Last; away += 6) {
    const float half = away * 0.17f, z = Grounds::Lookout.z + away;
    ground.AddPlaces({-half, z}, {half, z + 5}, 5);
  }
  return range;
}

}  // namespace

// A static local is made once, even if several threads ask at the same time, and lives until the
// program ends, so callers may keep the reference.
const Grounds::Range& Grounds::Valley() {
  static const Range range = BuildValley();
  return range;
}

const Grounds::Range& Grounds::Yard() {
  static const Range range = BuildYard();
  return range;
}

const Grounds::Range& Grounds::Village() {
  static const Range range = BuildVillage();
  return range;
}
