// Bullet's world. Every working collider stands in it for rays, and either as itself or as a part of its
// rigid body for others to bump into. Only the files of this folder use it.
#pragma once

#include <map>
#include <vector>

#include "engine/physics/BulletTypes.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Touches.h"

class BodyMotion;

class Simulation {
 public:
  static Simulation& Get();

  // With every collider at the place that its object has now.
  static Simulation& UpToDate();

  // Adds it, or tells that it has moved.
  void Place(Collider& collider);
  void Remove(Collider& collider);

  void Add(btRigidBody& body);
  void Remove(btRigidBody& body);
  void Join(BodyMotion& motion) { motions_.push_back(&motion); }
  void Leave(BodyMotion& motion) { std::erase(motions_, &motion); }
  bool HasBodies() const { return !motions_.empty(); }

  std::optional<RayHit> Nearest(const Ray& ray, float length, Layers layers);
  std::vector<RayHit> Along(const Ray& ray, float length, Layers layers);  // in no order
  std::vector<Ref<Collider>> Within(Vector3 centre, float radius, Layers layers);

  void Step();
  // Shows the bodies on their way through the last step, from 0 to 1.
  void ShowBetweenSteps(float part);

 private:
  friend class Touches;

  Simulation();

  void Show(float part);

  std::vector<Collider*> Around(const btCollisionObject& thing);
  bool Touch(btCollisionObject& a, btCollisionObject& b);
  void WakeAround(const btCollisionObject& thing);

  btDefaultCollisionConfiguration configuration_;
  btCollisionDispatcher dispatcher_{&configuration_};
  btDbvtBroadphase broadphase_;
  btSequentialImpulseConstraintSolver solver_;
  btDiscreteDynamicsWorld world_{&dispatcher_, &broadphase_, &solver_, &configuration_};

  std::vector<BodyMotion*> motions_;
  std::map<int, Collider*> changed_;  // since the last step, by id
  Touches touches_;
};
