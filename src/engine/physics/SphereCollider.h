// A ball. Under a scale that differs by axis, the largest counts.
#pragma once

#include "engine/physics/Collider.h"

class SphereCollider final : public Collider {
 public:
  Vector3 Centre() const { return centre_; }
  float Radius() const { return radius_; }
  void SetCentre(Vector3 centre);
  void SetRadius(float radius);  // before the object's scale

 protected:
  Vector3 ShapeCentre() const override { return centre_; }
  std::shared_ptr<btCollisionShape> MakeShape(Vector3 scale) const override;
  std::optional<Entry> Enter(const btCollisionShape& shape, const Ray& ray, float length) const override;

 private:
  Vector3 centre_{0, 0, 0};
  float radius_ = 0.5f;
};
