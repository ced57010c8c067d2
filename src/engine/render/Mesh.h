// Triangles to draw and to hit.
#pragma once

#include <cstdint>
#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Shared.h"

class Mesh {
 public:
  struct Vertex {
    Vector3 position;
    Vector3 normal{0, 0, -1};
    Vector2 texture;
    Colour colour{1, 1, 1, 1};
  };

  std::vector<Vertex> vertices;
  std::vector<std::uint32_t> triangles;  // three vertices each, clockwise seen from the front

  // Tells the renderer that the vertices were changed after they were drawn.
  void Changed() { ++version; }
  std::uint32_t version = 0;

  static Shared<Mesh> Box();  // all shapes fit into a cube of size 1 around the origin
  static Shared<Mesh> Sphere();
  static Shared<Mesh> Cylinder();  // along y
  static Shared<Mesh> Quad();      // in the x-y plane, seen from -z
  void ComputeNormals();
};
