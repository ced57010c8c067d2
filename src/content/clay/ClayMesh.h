// Clay for things in the world: parts of it as meshes, and the pictures that lie on them.
#pragma once

#include <cstdint>
#include <vector>

#include "content/clay/Clay.h"

namespace ClayMesh {

struct Casting {
  struct Vertex {
    Vector3 place, normal, colour;  // the colour as light, darkened where something is near
    float open = 1;                 // by how much: for surfaces with colours of their own
  };
  std::vector<Vertex> vertices;
  std::vector<std::uint32_t> triangles;  // their corners turn around their normals
  Vector3 low, high;
};
// Its detail ends at cells so large, in centimetres. Where a picture shows what is finer, normals are those
// of the broad form.
Casting Cast(const Clay& clay, int part, float cell, bool isBroad = false);

// How little is near there, as far as a hand's width: 1 if nothing is.
float OpenAt(const Clay& clay, Vector3 place, Vector3 normal, Clay::List& around);

struct Sheet {
  int width, height;
  std::vector<std::uint8_t> rgba;  // rows from the bottom up, as a texture takes them
};
// What parts, as bits, look like from the front (the left half) and from behind, seen from the front as well,
// without any light. Each half takes so many pixels.
Sheet Unlit(const Clay& clay, unsigned parts, Vector2 low, Vector2 high, glm::ivec2 half);

struct Box {
  Vector3 low, high;
};
Box Around(const Clay& clay, int part);

}  // namespace ClayMesh
