// Bullet's world, where every working collider stands. Only the files of this folder use it.
#pragma once

#include <vector>

#include "engine/physics/BulletTypes.h"
#include "engine/physics/Physics.h"

class Simulation {
 public:
  static Simulation& Get();

  // With every collider at the place that its object has now.
  static Simulation& UpToDate();

  void Add(btCollisionObject& thing) { world_.addCollisionObject(&thing); }
  void Remove(btCollisionObject& thing) { world_.removeCollisionObject(&thing); }
  void Moved(btCollisionObject& thing) { world_.updateSingleAabb(&thing); }

  // Every collider that a ray enters, in no order.
  std::vector<RayHit> Along(const Ray& ray, float length, Layers layers);
  std::vector<Ref<Collider>> Within(Vector3 centre, float radius, Layers layers);

 private:
  btDefaultCollisionConfiguration configuration_;
  btCollisionDispatcher dispatcher_{&configuration_};
  btDbvtBroadphase broadphase_;
  btCollisionWorld world_{&dispatcher_, &broadphase_, &configuration_};
};
