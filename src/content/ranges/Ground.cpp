/*
 * Keeps the boxes and target places of a range and answers what stands in the way. Boxes are
 * turned and moved as they are added, so that their sides always follow the axes and Meets can
 * test them by simple intervals. Sight and walking both come down to that test, on the boxes as
 * they are or grown by the walker's size.
 */
#include "content/ranges/Ground.h"

#include <algorithm>

#include "content/places/Dice.h"
#include "engine/math/Numbers.h"

namespace {

constexpr float Tall = 1.8f;  // somebody who stands, in metres

// Where a line enters and leaves the space between two planes on each axis.
bool Meets(const Ground::Thing& thing, Vector3 from, Vector3 way) {
  // The part of the line, from 0 to 1, that lies inside the box on all axes so far. When from and
  // to are the same, every axis takes the parallel branch, which asks whether the point is inside.
  float first = 0, last = 1;
  for (int axis = 0; axis < 3; ++axis) {
    if (std::abs(way[axis]) < 1e-6f) {
      if (from[axis] < thing.low[axis] || from[axis] > thing.high[axis]) return false;
      continue;
    }
    const float low = (thing.low[axis] - from[axis]) / way[axis],
                high = (thing.high[axis] - from[axis]) / way[axis];
    first = std::max(first, std::min(low, high));
    last = std::min(last, std::max(low, high));
  }
  return first <= last;
}

}  // namespace

void Ground::PutAt(Vector3 origin, int quarters) {
  origin_ = origin;
  quarters_ = quarters & 3;
}

Vector3 Ground::Turned(Vector3 way) const {
  for (int i = 0; i < quarters_; ++i) way = {way.z, way.y, -way.x};
  return way;
}

void Ground::Put(Thing thing, Vector3 middle, Vector3 size) {
  // A quarter turn makes (2, 1, 0.6) into (0.6, 1, -2), so the sign has to go before low and high
  // are taken.
  const Vector3 at = origin_ + Turned(middle), half = glm::abs(Turned(size)) / 2.0f;
  thing.low = at - half, thing.high = at + half;
  thing.round = round;
  things_.push_back(thing);
}

void Ground::Add(Finish finish, Vector3 middle, Vector3 size, Shape shape) {
  Put({.finish = finish, .shape = shape}, middle, size);
}

void Ground::AddDetail(Finish finish, Vector3 middle, Vector3 size, Shape shape) {
  Put({.finish = finish, .shape = shape, .isSolid = false}, middle, size);
}

void Ground::AddOpening(Vector3 foot) { places_.push_back({origin_ + Turned(foot), true}); }

void Ground::AddPlaces(Vector2 low, Vector2 high, float apart) {
  constexpr float Room = 0.55f;
  Dice dice(23);
  for (float z = low.y; z < high.y; z += apart) {
    for (float x = low.x; x < high.x; x += apart) {
      const float right = (dice.Next() - 0.5f) * apart * 0.6f, away = (dice.Next() - 0.5f) * apart * 0.6f;
      // Only things added so far are checked, so places come after whatever they should avoid.
      const Vector3 foot = OnGround({x + right, 0, z + away});
      if (HasRoom(foot, Room)) places_.push_back({foot});
    }
  }
}

float Ground::NearestTo(float x, float z) const {
  constexpr float Low = 0.3f;
  // This is a squared distance, so the result is never more than 10 m.
  float nearest = 100;
  for (const Thing& thing : things_) {
    if (!thing.isSolid || thing.low.y > Low) continue;
    const float right = std::max({thing.low.x - x, x - thing.high.x, 0.0f}),
                away = std::max({thing.low.z - z, z - thing.high.z, 0.0f});
    nearest = std::min(nearest, right * right + away * away);
  }
  return std::sqrt(nearest);
}

bool Ground::IsClear(Vector3 from, Vector3 to) const {
  constexpr int Steps = 60;
  for (int i = 1; heightAt && i < Steps; ++i) {
    const Vector3 point = Lerp(from, to, static_cast<float>(i) / Steps);
    if (point.y < OnGround(point).y) return false;
  }
  return std::ranges::none_of(
      things_, [&](const Thing& thing) { return thing.isSolid && Meets(thing, from, to - from); });
}

bool Ground::HasRoom(Vector3 foot, float around) const { return HasWay(foot, foot, around); }

bool Ground::HasWay(Vector3 from, Vector3 to, float around) const {
  constexpr float Step = 0.1f;  // that nobody stumbles over
  return std::ranges::none_of(things_, [&](Thing thing) {
    if (!thing.isSolid) return false;
    // The walker shrinks to the point at his feet and the box grows instead: one from 1 to 2 m
    // high stops feet between -0.8 and 1.9.
    thing.low -= Vector3(around, Tall, around);
    thing.high += Vector3(around, -Step, around);
    return Meets(thing, from, to - from);
  });
}
