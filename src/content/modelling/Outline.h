// Polygons whose corners are rounded, in millimetres: what plates are cut from and round parts are turned
// from.
#pragma once

#include <vector>

#include "engine/math/Math.h"

struct Corner {
  float x, y;
  float round = 0.4f;  // the radius of its arc
};
using Outline = std::vector<Corner>;

Outline Circle(float x, float y, float radius);
Outline Box(float left, float bottom, float right, float top, float round = 0.4f);
// A ring's part, the shape of bent magazines: degrees count from the ring's left end downwards.
Outline Bow(Vector2 middle, float inner, float outer, float from, float to, float round);

// An outline with its arcs in place. At every distance inside itself it has equally many points, in the same
// order, so that rings join without a search. Flat edges stay flat: an arc ends with their normals.
class RoundedOutline {
 public:
  // A hole winds the other way, which turns its normals into it. An open outline has two loose ends.
  enum class Kind { Solid, Hole, Open };
  explicit RoundedOutline(Outline outline, Kind kind = Kind::Solid);

  struct Point {
    Vector2 corner, mitre, normal;
    float radius;    // less than 0 at corners that turn inwards
    float worn = 0;  // in the middle of a sharp edge
  };
  const std::vector<Point>& Points() const { return points_; }
  static Vector2 Place(const Point& point, float inside);

 private:
  void AddCorner(const Corner& corner, Vector2 before, Vector2 after, float longest);

  std::vector<Point> points_;
};

// The angle between neighbouring points of an arc, in radians: none of its chords is farther than 0.06 mm
// off.
float ArcStep(float radius);
