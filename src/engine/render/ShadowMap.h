// How far the light of a sun comes: a picture from its side, drawn anew only when something in it has
// changed. What stands still is kept apart then, so that only what moves is drawn again.
#pragma once

#include <cstdint>
#include <vector>

#include "engine/math/Math.h"
#include "engine/render/Colouring.h"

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
  struct Shadow {
    std::uint64_t number;  // of the caster where it stands
    const Caster* caster;
  };
  struct Map {
    unsigned texture = 0, frameBuffer = 0;
    std::vector<std::uint64_t> shown;  // the numbers in order
  };

  std::vector<Shadow> On(const Light& sun, const std::vector<Caster>& all) const;
  void Resize(int side);
  void Draw(Map& map, const std::vector<Shadow>& shadows);

  unsigned program_ = 0;
  int toPicture_ = 0, side_ = 0;
  Matrix4 toMap_{0};
  Map whole_, still_;
  Colouring colouring_;
  size_t drawnAgain_ = 0;  // shadows that stood still, since those were kept
};
