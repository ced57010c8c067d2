/*
 * Finds ways over a ground and turns them into clips that carry an object along. A grid of
 * half-metre cells is filled once with where a walker has room; Find searches it for the shortest
 * way, and Straighten drops the points that can be passed by in a straight line. Walk then samples
 * such a way at even times, with smoothed corners, gentle ends and a heading that looks ahead.
 * Find may return nothing, and Walk needs at least one point, so the result must be checked in
 * between.
 */
#include "content/ranges/Walks.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <limits>
#include <queue>

#include "content/ranges/Grounds.h"
#include "engine/math/Numbers.h"
#include "state/RangePack.h"

namespace {

constexpr float Side = 0.5f;     // of a cell, in metres
constexpr float Around = 0.42f;  // that a walker needs

float LengthOf(const std::vector<Vector3>& way) {
  float length = 0;
  for (size_t i = 1; i < way.size(); ++i) length += glm::distance(way[i - 1], way[i]);
  return length;
}

// Past the end it stays at the last point. A piece of no length gives its end instead of dividing
// by zero.
Vector3 Along(const std::vector<Vector3>& way, float distance) {
  for (size_t i = 1; i < way.size(); ++i) {
    const float piece = glm::distance(way[i - 1], way[i]);
    if (distance <= piece) return Lerp(way[i - 1], way[i], piece > 0 ? distance / piece : 1);
    distance -= piece;
  }
  return way.back();
}

// Cuts a way's corners a little.
Vector3 Smoothly(const std::vector<Vector3>& way, float distance, float length) {
  constexpr int Steps = 3;
  constexpr float Apart = 0.14f;
  // The seven samples shrink together near the ends, so none falls outside the way and both ends
  // are met exactly. At 0.3 m from the start they are 0.1 apart and reach from 0 to 0.6.
  const float reach = std::min({Apart, distance / Steps, (length - distance) / Steps});
  Vector3 sum = Zero;
  for (int i = -Steps; i <= Steps; ++i) sum += Along(way, distance + reach * static_cast<float>(i));
  return sum / (2.0f * Steps + 1);
}

// From 0 to 1, beginning and ending gently.
float Eased(float part, float ramp) {
  // Makes the curves meet the straight middle in height and slope. With a ramp of 0.25 it is
  // 0.375, and both give 1/6 at 0.25. The ramp may be 0.5 at most, or the two ends would overlap.
  const float gentle = 2 * ramp * (1 - ramp);
  if (part < ramp) return part * part / gentle;
  if (part > 1 - ramp) return 1 - (1 - part) * (1 - part) / gentle;
  return (part - ramp / 2) / (1 - ramp);
}

}  // namespace

const Walks& Walks::On(int pack) {
  constexpr Vector2 Low{-23, -3}, High{23, 50};
  // Both grids are built at the first call, whichever pack is asked for. They keep references to
  // their grounds, which must outlive them.
  static const Walks yard(Grounds::Yard().ground, Low, High), village(Grounds::Village().ground, Low, High);
  return pack == RangePack::Allied ? village : yard;
}

Walks::Walks(const Ground& ground, Vector2 low, Vector2 high)
    : ground_(ground),
      low_(low),
      columns_(Ceil((high.x - low.x) / Side)),
      rows_(Ceil((high.y - low.y) / Side)) {
  // Row by row, in the numbering that PointAt and Find use. Changes to the ground afterwards don't
  // reach this list.
  for (int cell = 0; cell < columns_ * rows_; ++cell) {
    isFree_.push_back(ground.HasRoom(PointAt(cell), Around));
  }
}

Walks::Cell Walks::CellAt(Vector3 point) const {
  // A point outside the grid counts as in the nearest cell at its edge.
  return {std::clamp(Floor((point.x - low_.x) / Side), 0, columns_ - 1),
          std::clamp(Floor((point.z - low_.y) / Side), 0, rows_ - 1)};
}

Vector3 Walks::PointAt(int cell) const {
  const auto x = static_cast<float>(cell % columns_), z = static_cast<float>(cell / columns_);
  return {low_.x + (x + 0.5f) * Side, 0, low_.y + (z + 0.5f) * Side};
}

std::vector<Vector3> Walks::Find(Vector3 from, Vector3 to) const {
  const auto numberOf = [&](Cell cell) { return cell.z * columns_ + cell.x; };
  const int start = numberOf(CellAt(from)), goal = numberOf(CellAt(to));
  constexpr float Unknown = std::numeric_limits<float>::max();
  std::vector<float> costs(isFree_.size(), Unknown);
  std::vector<int> before(isFree_.size(), -1);
  using Step = std::pair<float, int>;
  std::priority_queue<Step, std::vector<Step>, std::greater<>> open;
  open.push({0, start});
  costs[static_cast<size_t>(start)] = 0;
  while (!open.empty() && open.top().second != goal) {
    const int here = open.top().second;
    open.pop();
    const Cell cell{here % columns_, here / columns_};
    for (int z = -1; z <= 1; ++z) {
      for (int x = -1; x <= 1; ++x) {
        const Cell next{cell.x + x, cell.z + z};
        if (next.x < 0 || next.z < 0 || next.x >= columns_ || next.z >= rows_) continue;
        const auto there = static_cast<size_t>(numberOf(next));
        const float cost =
            costs[static_cast<size_t>(here)] + std::hypot(static_cast<float>(x), static_cast<float>(z));
        // This also skips the cell itself, whose cost is equal. The start is never tested for
        // room, but the goal must have it unless both share a cell.
        if (!isFree_[there] || cost >= costs[there]) continue;
        costs[there] = cost, before[there] = here;
        // The straight distance to the goal, in cells like the cost, never exceeds what is left to
        // walk, so the goal is first taken out by a shortest way. Older entries of a cell stay
        // queued and improve nothing.
        open.push({cost + glm::distance(PointAt(numberOf(next)), PointAt(goal)) / Side, numberOf(next)});
      }
    }
  }
  if (open.empty()) return {};
  std::vector<Vector3> way{to};
  // The exact ends replace the centres of the first and last cells. If both are in one cell, the
  // way is just those two points.
  for (int cell = before[static_cast<size_t>(goal)]; cell >= 0 && cell != start;
       cell = before[static_cast<size_t>(cell)]) {
    way.push_back(PointAt(cell));
  }
  way.push_back(from);
  std::ranges::reverse(way);
  return Straighten(way);
}

std::vector<Vector3> Walks::Straighten(const std::vector<Vector3>& way) const {
  std::vector<Vector3> corners{way.front()};
  for (size_t here = 0; here + 1 < way.size();) {
    // Tries the farthest point first and moves back. The very next one is taken untested, so the
    // loop always gets on.
    size_t next = way.size() - 1;
    while (next > here + 1 && !ground_.HasWay(way[here], way[next], Around)) --next;
    corners.push_back(way[next]);
    here = next;
  }
  return corners;
}

Shared<Clip> Walks::Walk(const std::vector<Vector3>& way, const Gait& gait) {
  constexpr float Ahead = 0.9f, Start = 0.7f;       // seconds and metres
  const float every = gait.bob > 0 ? 0.03f : 0.1f;  // seconds; steps are short
  // The added time pays for the slow ends, so the middle runs at just the speed asked for: 7 m at
  // 1 m/s take 7.7 s. Speed and step must be above 0.
  const float length = LengthOf(way), seconds = length / gait.speed + Start;
  const int keys = std::max(2, Ceil(seconds / every));
  const auto clip = Shared<Clip>::Make();
  clip->length = seconds;
  Clip::Part part;
  float yaw = gait.startYaw;
  for (int i = 0; i <= keys; ++i) {
    const float done = static_cast<float>(i) / static_cast<float>(keys), time = done * seconds;
    const float gone = length * Eased(done, std::min(0.5f, Start / seconds));
    const Vector3 here = Smoothly(way, gone, length);
    // From a little behind to well ahead, so that it begins to turn before it reaches a corner.
    const Vector3 heading =
        Along(way, std::min(length, gone + Ahead)) - Along(way, std::max(0.0f, gone - 0.2f));
    float wanted = glm::length(heading) > 0.01f ? glm::degrees(std::atan2(heading.x, heading.z)) : yaw;
    if (gait.turning > 0) {
      wanted = LerpAngle(gait.startYaw, wanted, SmoothStep(0, 1, time / gait.turning));
      wanted = LerpAngle(wanted, gait.endYaw, SmoothStep(0, 1, 1 - (seconds - time) / gait.turning));
    }
    // The angle runs on past 360 instead of jumping: from 350 to 10 it becomes 370, so the keys
    // blend over 20 degrees and not back over 340.
    yaw += Repeat(wanted - yaw + 180, 360) - 180;  // the shorter way round
    // Fades bob and stagger in over the first metre and out over the last, so the ends stay on the
    // way.
    const float atEnds = Clamp01(std::min(gone, length - gone));
    const float step = std::sin(gone / gait.step * glm::pi<float>());
    const Vector3 aside = AroundAxis(Up, yaw) * Right * (gait.stagger * atEnds * std::sin(gone * 1.3f));
    // The squared sine dips once for every step's length, from the full height down by bob and
    // back.
    part.positions.push_back({time, here + aside + Up * (gait.height - gait.bob * atEnds * step * step)});
    part.angles.push_back({time, {0, yaw, 0}});
  }
  clip->parts.push_back(std::move(part));
  return clip;
}
