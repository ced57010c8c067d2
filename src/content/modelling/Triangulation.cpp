/*
 * Fills a polygon with triangles that index its points. A single convex ring takes a short way, a
 * zigzag between its two sides. Anything else first becomes one closed loop, with a bridge to each
 * hole, and then loses its corners one by one until two entries are left. The sign of an area
 * tells inside from outside, so the outline has to be counter-clockwise and the holes clockwise.
 */
#include "content/modelling/Triangulation.h"

#include <algorithm>

namespace {

using Ring = std::vector<std::uint32_t>;

constexpr float Flat = 1e-6f;

float Cross(Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; }

// Twice the signed area, positive if a, b and c turn counter-clockwise: (0,0), (1,0), (0,1) gives
// 1. Flat is a limit for this doubled value.
float Area(Vector2 a, Vector2 b, Vector2 c) { return Cross(b - a, c - a); }

bool IsInside(Vector2 point, Vector2 a, Vector2 b, Vector2 c) {
  return Area(a, b, point) > Flat && Area(b, c, point) > Flat && Area(c, a, point) > Flat;
}

class EarCutter {
 public:
  explicit EarCutter(const std::vector<Vector2>& points) : points_(points) {}

  bool IsConvex(const Ring& loop) const {
    for (size_t i = 0; i < loop.size(); ++i) {
      const size_t next = (i + 1) % loop.size(), after = (i + 2) % loop.size();
      if (Area(points_[loop[i]], points_[loop[next]], points_[loop[after]]) < -Flat) return false;
    }
    return true;
  }

  // Goes back and forth between both sides of a convex polygon.
  Ring Weave(const Ring& loop) const {
    // Both ends close in by turns: five points give (0,1,4), (1,3,4) and (1,2,3).
    Ring triangles;
    triangles.reserve(loop.size() * 3);
    size_t low = 0, high = loop.size() - 1;
    while (high - low > 1) {
      triangles.insert(triangles.end(), {loop[low], loop[low + 1], loop[high]});
      ++low;
      if (high - low < 2) break;
      triangles.insert(triangles.end(), {loop[low], loop[high - 1], loop[high]});
      --high;
    }
    return triangles;
  }

  // Holes become part of the outline, each by a bridge from its rightmost point.
  Ring Join(std::vector<Ring> rings) const {
    for (size_t i = 1; i < rings.size(); ++i) {
      std::ranges::rotate(rings[i],
                          std::ranges::max_element(rings[i], {}, [&](auto at) { return points_[at].x; }));
    }
    // From right to left: holes still to come then reach no further right than the start of the
    // current bridge, so only the loop can be in its way.
    std::stable_sort(rings.begin() + 1, rings.end(), [&](const Ring& a, const Ring& b) {
      return points_[a.front()].x > points_[b.front()].x;
    });
    Ring loop = std::move(rings.front());
    for (size_t i = 1; i < rings.size(); ++i) {
      const size_t shore = NearestVisible(loop, points_[rings[i].front()]);
      // The loop goes over to the hole, round it and back, so both ends of the bridge occur twice:
      // a square hole in a square makes 4 + 4 + 2 = 10 entries.
      rings[i].push_back(rings[i].front());
      rings[i].push_back(loop[shore]);
      loop.insert(loop.begin() + static_cast<std::ptrdiff_t>(shore) + 1, rings[i].begin(), rings[i].end());
    }
    return loop;
  }

  Ring Cut(Ring loop) const {
    Ring triangles;
    triangles.reserve(loop.size() * 3);
    size_t at = 0, idle = 0;
    while (loop.size() > 2) {
      const size_t count = loop.size();
      at %= count;
      const std::uint32_t a = loop[(at + count - 1) % count], b = loop[at], c = loop[(at + 1) % count];
      const float area = Area(points_[a], points_[b], points_[c]);
      // After a full round without an ear, the corner is cut anyway. Otherwise the loop would
      // never get shorter and this would go on forever.
      const bool isFlat = std::abs(area) <= Flat, isStuck = idle > count;
      if (!isFlat && !isStuck && !IsEar(loop, a, b, c)) {
        ++at;
        ++idle;
        continue;
      }
      if (!isFlat) triangles.insert(triangles.end(), {a, b, c});
      loop.erase(loop.begin() + static_cast<std::ptrdiff_t>(at));
      ++at;  // goes on elsewhere, which avoids fans of slivers
      idle = 0;
    }
    return triangles;
  }

 private:
  size_t NearestVisible(const Ring& loop, Vector2 from) const {
    size_t nearest = 0;
    float shortest = std::numeric_limits<float>::max();
    for (size_t i = 0; i < loop.size(); ++i) {
      const Vector2 to = points_[loop[i]];
      const float distance = glm::distance(from, to);
      // The hole's rightmost point looks only to the right, so the bridge can't cross its own
      // hole. IsBlocked goes round the whole loop and is therefore asked last.
      if (to.x < from.x || distance >= shortest || IsBlocked(loop, from, to)) continue;
      nearest = i;
      shortest = distance;
    }
    return nearest;
  }

  bool IsBlocked(const Ring& loop, Vector2 from, Vector2 to) const {
    for (size_t i = 0; i < loop.size(); ++i) {
      const Vector2 a = points_[loop[i]], b = points_[loop[(i + 1) % loop.size()]];
      if (a == to || b == to) continue;
      if (Area(from, to, a) * Area(from, to, b) < 0 && Area(a, b, from) * Area(a, b, to) < 0) return true;
    }
    return false;
  }

  bool IsEar(const Ring& loop, std::uint32_t a, std::uint32_t b, std::uint32_t c) const {
    if (Area(points_[a], points_[b], points_[c]) <= Flat) return false;
    // Compared by index, as the ends of bridges are in the loop twice and would otherwise be
    // tested against their own corner.
    return std::ranges::none_of(loop, [&](std::uint32_t other) {
      return other != a && other != b && other != c &&
             IsInside(points_[other], points_[a], points_[b], points_[c]);
    });
  }

  const std::vector<Vector2>& points_;
};

}  // namespace

std::vector<std::uint32_t> Triangulate(const std::vector<Vector2>& points,
                                       std::vector<std::vector<std::uint32_t>> rings) {
  const EarCutter cutter(points);
  if (rings.size() == 1 && cutter.IsConvex(rings.front())) return cutter.Weave(rings.front());
  return cutter.Cut(cutter.Join(std::move(rings)));
}
