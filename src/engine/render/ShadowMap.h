// How far the light of a sun comes: a picture from its side, drawn anew only when something in it has
// changed.
#pragma once

#include <cstdint>
#include <vector>

#include "engine/math/Math.h"

class Light;
class Mesh;

class ShadowMap {
 public:
  struct Caster {
    const Mesh* mesh;
    std::uint32_t from, to;  // in the mesh's triangles
    Matrix4 place;
    Vector3 centre;
    float radius;
  };

  ShadowMap();

  void Update(const Light& sun, const std::vector<Caster>& all);
  // Makes it the one that is sampled at a unit.
  void Use(int unit) const;

  static Matrix4 ToMap(const Light& sun);

 private:
  // What the map shows.
  struct Drawn {
    std::uint64_t shape;  // the number of the mesh's buffers
    std::uint32_t from, to;
    Matrix4 place;
    friend bool operator==(const Drawn&, const Drawn&) = default;
  };

  void Resize(int side);

  unsigned program_ = 0, frameBuffer_ = 0, map_ = 0;
  int toPicture_ = 0, side_ = 0;
  Matrix4 toMap_{0};
  std::vector<Drawn> drawn_;
};
