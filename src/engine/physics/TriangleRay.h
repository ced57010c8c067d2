// Finds the first triangle of a mesh that a ray meets.
#pragma once

#include "engine/physics/BulletTypes.h"
#include "engine/physics/Collider.h"
#include "engine/render/Mesh.h"

class TriangleRay : public btTriangleCallback {
 public:
  enum Sides { Fronts = 1, Backs = 2, Both = 3 };

  TriangleRay(const Ray& ray, float length, Sides sides) : ray_(ray), length_(length), sides_(sides) {}

  void processTriangle(btVector3* corners, int part, int triangle) override;

  // With the normal of the side that the ray comes from.
  std::optional<Collider::Entry> First(const Mesh& mesh) const;

 private:
  const Ray& ray_;
  float length_;
  Sides sides_;
  int triangle_ = -1;
  Vector3 normal_{0, 0, 0};
  Vector2 place_{0, 0};  // along the triangle's edges to its second and third corner
};
