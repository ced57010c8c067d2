// A sheet of cloth or paper that hangs by its upper edge, swings when pushed and calms down. Rays hit it from
// both sides, bodies fly through.
#pragma once

#include <vector>

#include "engine/physics/Collider.h"
#include "engine/physics/Uncopied.h"
#include "engine/render/Mesh.h"

class Cloth final : public Collider {
 public:
  // Metres per second squared along the world's axes, beside gravity.
  Vector3 externalAcceleration{0, 0, 0};

  Vector2 Size() const { return size_; }
  void SetSize(Vector2 size);  // flat again, around the object's place

  // The sheet as it hangs now, in the object's space, from waking on. A renderer on the same object draws it.
  Shared<Mesh> Surface() const { return mesh_; }

  void Wake() override;
  void FirstFrame() override;
  void PhysicsStep() override;

 protected:
  std::shared_ptr<btCollisionShape> MakeShape(Vector3 scale) const override;
  std::optional<Entry> Enter(const btCollisionShape& shape, const Ray& ray, float length) const override;
  bool IsSolid() const override { return false; }

 private:
  void Flatten();
  void Fall();
  void PullTogether();

  Vector2 size_{1, 1};
  Uncopied<Shared<Mesh>> mesh_;
  std::vector<Vector3> before_;  // where the vertices were one step ago
};
