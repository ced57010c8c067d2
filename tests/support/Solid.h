// A mesh as a body that others can reach into: what lies across the weapon behind each cell of its side view.
#pragma once

#include <algorithm>
#include <cmath>
#include <span>
#include <tuple>
#include <vector>

#include "content/armoury/Measures.h"

// Turns a triangle mesh into intervals of x over a square grid in z and y. The constructor moves
// the vertices by the given matrix and sizes the grid, Cross collects where a line through each
// cell meets a triangle, and Fill sorts these meetings into spans_. The spans of all cells lie in
// one list, and begins_ tells where those of a cell start. Across reads both, and Has and
// ForEachCell go through Across, while IsNear looks at the bounds alone.
class Solid {
 public:
  static constexpr float Cell = 0.015f;  // decimetres
  struct Span {
    float from, to;  // the weapon's left side is at +x
  };

  Solid(const Mesh& mesh, const Matrix4& place) {
    std::vector<Vector3> points;
    points.reserve(mesh.vertices.size());
    for (const Mesh::Vertex& vertex : mesh.vertices)
      points.push_back(Vector3(place * Vector4(vertex.position, 1)));
    for (const Vector3& point : points) bounds.Take(point);
    // Without vertices the grid keeps its size of 0 by 0, so Across returns before it would read
    // the empty begins_.
    if (bounds.IsEmpty()) return;
    // One spare cell is kept on each side. For z from 0.1 to 0.2 the cells are 6 to 13, so firstZ_
    // is 5 and wide_ is 13 + 2 - 5 = 10, which covers 5 to 14. The sizes need the first cells, so
    // these are set before.
    firstZ_ = CellOf(bounds.low.z) - 1, firstY_ = CellOf(bounds.low.y) - 1;
    wide_ = CellOf(bounds.high.z) + 2 - firstZ_, high_ = CellOf(bounds.high.y) + 2 - firstY_;
    for (size_t i = 0; i + 2 < mesh.triangles.size(); i += 3) {
      Cross(points[mesh.triangles[i]], points[mesh.triangles[i + 1]], points[mesh.triangles[i + 2]]);
    }
    Fill();
  }

  // Rounds down below zero too: -0.01 lies in cell -1, where a bare cast would put it into cell 0
  // with the small positive places.
  static int CellOf(float place) { return static_cast<int>(std::floor(place / Cell)); }
  static float MiddleOf(int cell) { return (static_cast<float>(cell) + 0.5f) * Cell; }

  std::span<const Span> Across(int z, int y) const {
    z -= firstZ_, y -= firstY_;
    if (z < 0 || z >= wide_ || y < 0 || y >= high_) return {};
    const size_t cell = static_cast<size_t>(y * wide_ + z);
    return {spans_.data() + begins_[cell], begins_[cell + 1] - begins_[cell]};
  }
  // In z and y the answer is as coarse as a cell; in x a point exactly on the surface is outside.
  bool Has(Vector3 point) const {
    return std::ranges::any_of(Across(CellOf(point.z), CellOf(point.y)),
                               [&](const Span& span) { return point.x > span.from && point.x < span.to; });
  }
  // Hands out cell numbers as Across and MiddleOf take them, not counted from the grid's corner.
  // The step must be positive, or the loops don't end.
  template <typename Action>
  void ForEachCell(const Action& act, int step = 1) const {
    for (int y = firstY_; y < firstY_ + high_; y += step) {
      for (int z = firstZ_; z < firstZ_ + wide_; z += step) {
        if (!Across(z, y).empty()) act(z, y);
      }
    }
  }
  // Touching boxes count as near. True means that the bodies may meet, not that they do.
  bool IsNear(const Solid& other, float distance = 0) const {
    return glm::all(glm::lessThanEqual(bounds.low, other.bounds.high + distance)) &&
           glm::all(glm::lessThanEqual(other.bounds.low, bounds.high + distance));
  }

  Bounds bounds;

 private:
  struct Crossing {
    int cell;
    float x;
    int way;  // into the body or out of it
  };

  // A line through each cell meets one of two neighbouring triangles, never both: their common edge gives
  // both the same answer.
  void Cross(Vector3 a, Vector3 b, Vector3 c) {
    constexpr double Within = 0.37139;  // the cell, so that no line runs along an edge
    const auto side = [](Vector3 p, Vector3 q, double z, double y) {
      // Both triangles at an edge reckon it from the same end and differ in the sign alone.
      // Otherwise rounding could let a line slip between them or meet both.
      const bool isSwapped = std::tie(p.z, p.y, p.x) > std::tie(q.z, q.y, q.x);
      if (isSwapped) std::swap(p, q);
      const double value = (double{q.z} - p.z) * (y - p.y) - (double{q.y} - p.y) * (z - p.z);
      return isSwapped ? -value : value;
    };
    // Twice the signed area as seen along x. Its sign tells which way the triangle faces, and a
    // triangle seen edge-on has none and is left out.
    const double area = (double{b.z} - a.z) * (double{c.y} - a.y) - (double{b.y} - a.y) * (double{c.z} - a.z);
    if (area == 0) return;
    const int lastZ = CellOf(std::max({a.z, b.z, c.z})), lastY = CellOf(std::max({a.y, b.y, c.y}));
    for (int row = CellOf(std::min({a.y, b.y, c.y})); row <= lastY; ++row) {
      for (int column = CellOf(std::min({a.z, b.z, c.z})); column <= lastZ; ++column) {
        const double z = (column + Within) * Cell, y = (row + Within) * Cell;
        const double ofA = side(b, c, z, y), ofB = side(c, a, z, y), ofC = side(a, b, z, y);
        const bool isMet = area > 0 ? std::min({ofA, ofB, ofC}) >= 0 : std::max({ofA, ofB, ofC}) <= 0;
        if (!isMet) continue;
        // Each value belongs to the edge opposite its corner and serves as that corner's weight.
        // With weights 2, 1 and 1, x is (2a + b + c) / 4.
        const double x = (ofA * a.x + ofB * b.x + ofC * c.x) / (ofA + ofB + ofC);
        crossings_.push_back(
            {(row - firstY_) * wide_ + column - firstZ_, static_cast<float>(x), area > 0 ? 1 : -1});
      }
    }
  }

  // Where a mesh isn't closed, nothing is.
  void Fill() {
    // The pass below goes through cells and crossings together without turning back, so crossings
    // must come by cell and, within it, by rising x.
    std::ranges::sort(crossings_, [](const Crossing& a, const Crossing& b) {
      return std::tie(a.cell, a.x) < std::tie(b.cell, b.x);
    });
    auto next = crossings_.begin();
    for (int cell = 0; cell < wide_ * high_; ++cell) {
      begins_.push_back(spans_.size());
      int depth = 0;
      float from = 0;
      for (; next != crossings_.end() && next->cell == cell; ++next) {
        // Overlapping parts melt into one span: ways +1, +1, -1, -1 at x = 1, 2, 3, 4 give the
        // depths 1, 2, 1, 0 and the span from 1 to 4. A mesh turned inside out works as well, as
        // its depth goes below 0 and comes back.
        if (depth == 0) from = next->x;
        depth += next->way;
        if (depth == 0 && next->x > from) spans_.push_back({from, next->x});
      }
      // Drops the spans already stored for this cell too, since begins_.back() is where they
      // started.
      if (depth != 0) spans_.resize(begins_.back());
    }
    // One entry more than there are cells, so that Across finds the end of the last cell at
    // begins_[cell + 1].
    begins_.push_back(spans_.size());
    crossings_ = {};
  }

  int firstZ_ = 0, firstY_ = 0, wide_ = 0, high_ = 0;
  std::vector<size_t> begins_;
  std::vector<Span> spans_;
  std::vector<Crossing> crossings_;
};
