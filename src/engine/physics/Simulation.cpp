#include "engine/physics/Simulation.h"

#include "engine/object/World.h"
#include "engine/physics/Collider.h"

namespace {

Collider* ColliderOf(const btBroadphaseProxy* proxy) {
  const auto* thing = static_cast<const btCollisionObject*>(proxy->m_clientObject);
  return static_cast<Collider*>(thing->getUserPointer());
}

bool IsOn(const Collider& collider, Layers layers) {
  return (layers & OnlyLayer(collider.object->layer)) != 0;
}

// Bullet's search for the boxes along a ray, with our own test of what is in them.
class RayWalk : public btBroadphaseRayCallback {
 public:
  RayWalk(const Ray& ray, float length, Layers layers) : ray_(ray), length_(length), layers_(layers) {
    for (int i = 0; i < 3; ++i) {
      const float part = ray.direction[i];
      m_rayDirectionInverse[i] = part == 0 ? btScalar(BT_LARGE_FLOAT) : 1 / part;
      m_signs[i] = m_rayDirectionInverse[i] < 0;
    }
    m_lambda_max = length;
  }

  std::vector<RayHit> hits;

  bool process(const btBroadphaseProxy* proxy) override {
    Collider& collider = *ColliderOf(proxy);
    if (!IsOn(collider, layers_)) return true;
    if (const auto hit = collider.Cast(ray_, length_)) hits.push_back(*hit);
    return true;
  }

 private:
  const Ray& ray_;
  float length_;
  Layers layers_;
};

struct BoxWalk : btBroadphaseAabbCallback {
  std::vector<Collider*> found;
  bool process(const btBroadphaseProxy* proxy) override {
    found.push_back(ColliderOf(proxy));
    return true;
  }
};

struct Touch : btCollisionWorld::ContactResultCallback {
  bool found = false;
  btScalar addSingleResult(btManifoldPoint& point, const btCollisionObjectWrapper*, int, int,
                           const btCollisionObjectWrapper*, int, int) override {
    found |= point.getDistance() <= 0;
    return 0;
  }
};

}  // namespace

Simulation& Simulation::Get() {
  static Simulation simulation;
  return simulation;
}

Simulation& Simulation::UpToDate() {
  for (const Ref<SceneObject>& object : World::TakeMoved()) {
    for (const Ref<Collider>& collider : object->GetAll<Collider>()) collider->Follow();
  }
  return Get();
}

std::vector<RayHit> Simulation::Along(const Ray& ray, float length, Layers layers) {
  RayWalk walk(ray, length, layers);
  broadphase_.rayTest(ToBullet(ray.origin), ToBullet(ray.At(length)), walk);
  return std::move(walk.hits);
}

std::vector<Ref<Collider>> Simulation::Within(Vector3 centre, float radius, Layers layers) {
  btSphereShape ball(radius);
  btCollisionObject thing;
  thing.setCollisionShape(&ball);
  thing.setWorldTransform(btTransform(btQuaternion::getIdentity(), ToBullet(centre)));
  BoxWalk walk;
  broadphase_.aabbTest(ToBullet(centre - radius), ToBullet(centre + radius), walk);
  std::vector<Ref<Collider>> touching;
  for (Collider* collider : walk.found) {
    Touch touch;
    if (!IsOn(*collider, layers)) continue;
    world_.contactPairTest(&thing, collider->thing_.get(), touch);
    if (touch.found) touching.emplace_back(collider);
  }
  std::ranges::sort(touching, {}, [](const Ref<Collider>& collider) { return collider->id; });
  return touching;
}
