// A box along its object's axes.
#pragma once

#include "engine/physics/Collider.h"

class BoxCollider final : public Collider {
 public:
  Vector3 Centre() const { return centre_; }
  Vector3 Size() const { return size_; }
  void SetCentre(Vector3 centre);
  void SetSize(Vector3 size);  // edge to edge, before the object's scale

 protected:
  Vector3 ShapeCentre() const override { return centre_; }
  std::shared_ptr<btCollisionShape> MakeShape(Vector3 scale) const override;
  std::optional<Entry> Enter(const btCollisionShape& shape, const Ray& ray, float length) const override;

 private:
  Vector3 centre_{0, 0, 0};
  Vector3 size_{1, 1, 1};
};
