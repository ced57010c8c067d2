// The triangles of a mesh, hit from their front. As part of a body it bumps with its convex hull.
#pragma once

#include "engine/physics/Collider.h"
#include "engine/render/Mesh.h"

class MeshCollider final : public Collider {
 public:
  const Shared<Mesh>& Surface() const { return mesh_; }
  void SetSurface(Shared<Mesh> mesh);  // again after its vertices were changed

 protected:
  std::shared_ptr<btCollisionShape> MakeShape(Vector3 scale) const override;
  std::shared_ptr<btCollisionShape> BodyShape() const override;
  std::optional<Entry> Enter(const btCollisionShape& shape, const Ray& ray, float length) const override;

 private:
  Shared<Mesh> mesh_;
};
