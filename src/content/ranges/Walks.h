// Ways that lead around the things of a range, and clips that carry an object along them.
#pragma once

#include <vector>

#include "content/ranges/Ground.h"
#include "engine/animation/Clip.h"
#include "engine/object/Shared.h"

class Walks {
 public:
  Walks(const Ground& ground, Vector2 low, Vector2 high);  // x and z
  static const Walks& On(int pack);                        // the ground of its events

  // On the ground, from corner to corner; empty where nothing leads there.
  std::vector<Vector3> Find(Vector3 from, Vector3 to) const;

  struct Gait {
    float speed = 1;    // metres a second
    float height = 0;   // of the object over the ground
    float bob = 0;      // metres that it rises and falls with each step
    float step = 1;     // metres that each one takes
    float stagger = 0;  // metres to each side
    float startYaw = 0, endYaw = 0;
    float turning = 0;  // seconds in which it turns from the first one and to the last one; 0: all the way
                        // it looks where it goes
  };
  static Shared<Clip> Walk(const std::vector<Vector3>& way, const Gait& gait);

 private:
  struct Cell {
    int x, z;
  };
  Cell CellAt(Vector3 point) const;
  Vector3 PointAt(int cell) const;
  std::vector<Vector3> Straighten(const std::vector<Vector3>& way) const;

  const Ground& ground_;
  Vector2 low_;
  int columns_, rows_;
  std::vector<bool> isFree_;
};
