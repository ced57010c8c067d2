/*
 * Owns Bullet's world and answers for what stands in it. Colliders enter through Place and bodies
 * through Add, and the group given on entry decides who bumps into whom. Queries let the
 * broadphase find boxes, pass over the bodies and test the colliders inside. Step lets Bullet
 * advance the bodies, moves the colliders after them and has Touches report what met.
 */
#include "engine/physics/Simulation.h"

#include "engine/object/World.h"
#include "engine/physics/BodyMotion.h"
#include "engine/physics/Collider.h"

namespace {

// Rigid bodies bump into each other and into solid colliders. Everything else is only there for queries.
enum Group { Solid = 1, Bodies = 2, Seen = 4 };

bool IsBody(const btBroadphaseProxy& proxy) { return proxy.m_collisionFilterGroup == Bodies; }

// Not for bodies: their user pointer leads to a BodyMotion, so callers ask IsBody first.
Collider& ColliderOf(const btBroadphaseProxy& proxy) {
  const auto* thing = static_cast<const btCollisionObject*>(proxy.m_clientObject);
  return *static_cast<Collider*>(thing->getUserPointer());
}

bool IsOn(const Collider& collider, Layers layers) {
  return (layers & OnlyLayer(collider.object->layer)) != 0;
}

float Bounciness(const btCollisionObject& thing) {
  if (btRigidBody::upcast(&thing)) return static_cast<BodyMotion*>(thing.getUserPointer())->Bounciness();
  const auto& material = static_cast<Collider*>(thing.getUserPointer())->material;
  return material ? material->bounciness : 0;
}

// Bullet's search for the boxes along a ray, with the colliders' own test of what is in them.
template <typename Found>
class RayWalk : public btBroadphaseRayCallback {
 public:
  RayWalk(const Ray& ray, float length, Layers layers, const Found& found)
      : ray_(ray), length_(length), layers_(layers), found_(found) {
    // Bullet's box test reads these fields from the callback. A ray along x has no y or z part and
    // gets a huge number there in place of a division by zero.
    for (int i = 0; i < 3; ++i) {
      const float part = ray.direction[i];
      m_rayDirectionInverse[i] = part == 0 ? btScalar(BT_LARGE_FLOAT) : 1 / part;
      m_signs[i] = m_rayDirectionInverse[i] < 0;
    }
    m_lambda_max = length;
  }

  bool process(const btBroadphaseProxy* proxy) override {
    if (IsBody(*proxy)) return true;
    Collider& collider = ColliderOf(*proxy);
    if (!IsOn(collider, layers_)) return true;
    // length_ goes by reference, so found_ can shorten the ray for the colliders still to come.
    if (const auto hit = collider.Cast(ray_, length_)) found_(*hit, length_);
    return true;
  }

 private:
  const Ray& ray_;
  float length_;
  Layers layers_;
  const Found& found_;
};

template <typename Visit>
struct BoxWalk : btBroadphaseAabbCallback {
  const Visit& visit;
  explicit BoxWalk(const Visit& visit) : visit(visit) {}
  bool process(const btBroadphaseProxy* proxy) override {
    visit(*proxy);
    return true;
  }
};

struct TouchTest : btCollisionWorld::ContactResultCallback {
  bool isTouching = false;
  btScalar addSingleResult(btManifoldPoint& point, const btCollisionObjectWrapper*, int, int,
                           const btCollisionObjectWrapper*, int, int) override {
    // Bullet also reports points that are still a gap apart, with a positive distance; one point
    // at 0 or below is enough.
    isTouching |= point.getDistance() <= 0;
    return 0;
  }
};

// Contacts beyond these get their memory one by one.
btDefaultCollisionConstructionInfo RoomForAFew() {
  constexpr int Contacts = 256;
  btDefaultCollisionConstructionInfo room;
  room.m_defaultMaxPersistentManifoldPoolSize = Contacts;
  room.m_defaultMaxCollisionAlgorithmPoolSize = Contacts;
  return room;
}

}  // namespace

Simulation& Simulation::Get() {
  static Simulation simulation;
  return simulation;
}

Simulation::Simulation() : configuration_(RoomForAFew()) {
  // Bullet then renews only the boxes of active things in a step, so Place has to renew that of a
  // collider that moved.
  world_.setForceUpdateAllAabbs(false);
  // Replaces Bullet's product of the two: 0.2 against 0.8 gives 0.8, not 0.16.
  gCalculateCombinedRestitutionCallback = [](const btCollisionObject* a, const btCollisionObject* b) {
    return std::max(Bounciness(*a), Bounciness(*b));
  };
}

Simulation& Simulation::UpToDate() {
  for (const Ref<SceneObject>& object : World::TakeMoved()) {
    for (const Ref<Collider>& collider : object->GetAll<Collider>()) collider->Follow();
  }
  return Get();
}

// ---- What stands in the world

void Simulation::Place(Collider& collider) {
  btCollisionObject& thing = *collider.thing_;
  // FindEntered looks for new trigger meetings only around the colliders noted here.
  changed_[collider.id] = &collider;
  if (!thing.getBroadphaseHandle()) {
    // A collider that belongs to a body is there for queries only, since the body bumps in its
    // place. The mask 0 keeps such a thing out of Bullet's pairs.
    const bool isSolid = collider.IsSolid() && !collider.body_;
    thing.forceActivationState(ISLAND_SLEEPING);  // as Bullet likes what stands still
    world_.addCollisionObject(&thing, isSolid ? Solid : Seen, isSolid ? Bodies : 0);
  } else {
    WakeAround(thing);  // where it was
    world_.updateSingleAabb(&thing);
  }
  WakeAround(thing);
}

void Simulation::Remove(Collider& collider) {
  // changed_ holds bare pointers, so the entry goes even when the thing was never added.
  changed_.erase(collider.id);
  if (!collider.thing_->getBroadphaseHandle()) return;
  // Waking needs the box, which is lost with the removal.
  WakeAround(*collider.thing_);
  world_.removeCollisionObject(collider.thing_.get());
}

void Simulation::Add(btRigidBody& body) { world_.addRigidBody(&body, Bodies, Solid | Bodies); }

void Simulation::Remove(btRigidBody& body) {
  WakeAround(body);
  world_.removeRigidBody(&body);
}

// Bodies asleep would not notice that what they lie on has gone.
void Simulation::WakeAround(const btCollisionObject& thing) {
  // A thing that is only seen carries no body, so nobody has to wake for it.
  if (motions_.empty() || thing.getBroadphaseHandle()->m_collisionFilterGroup == Seen) return;
  const auto wake = [](const btBroadphaseProxy& proxy) {
    if (IsBody(proxy)) static_cast<btCollisionObject*>(proxy.m_clientObject)->activate();
  };
  BoxWalk walk(wake);
  const btBroadphaseProxy& proxy = *thing.getBroadphaseHandle();
  broadphase_.aabbTest(proxy.m_aabbMin, proxy.m_aabbMax, walk);
}

// ---- Queries

std::optional<RayHit> Simulation::Nearest(const Ray& ray, float length, Layers layers) {
  std::optional<RayHit> nearest;
  const auto found = [&](const RayHit& hit, float& lengthLeft) {
    // Of two at the same distance the older one counts, whatever way the search took.
    if (nearest && nearest->distance == hit.distance && nearest->collider->id < hit.collider->id) return;
    // After a hit at 30 m, Cast turns down whatever lies farther, so the last hit kept is the
    // nearest.
    nearest = hit;
    lengthLeft = hit.distance;
  };
  RayWalk walk(ray, length, layers, found);
  broadphase_.rayTest(ToBullet(ray.origin), ToBullet(ray.At(length)), walk);
  return nearest;
}

std::vector<RayHit> Simulation::Along(const Ray& ray, float length, Layers layers) {
  std::vector<RayHit> hits;
  const auto found = [&](const RayHit& hit, float) { hits.push_back(hit); };
  RayWalk walk(ray, length, layers, found);
  broadphase_.rayTest(ToBullet(ray.origin), ToBullet(ray.At(length)), walk);
  return hits;
}

std::vector<Ref<Collider>> Simulation::Within(Vector3 centre, float radius, Layers layers) {
  btSphereShape ball(radius);
  // This object never enters the world; it only lends its shape and place to the two tests, first
  // by box and then by shape.
  btCollisionObject thing;
  thing.setCollisionShape(&ball);
  thing.setWorldTransform(ToBullet(centre, NoTurn));
  std::vector<Ref<Collider>> touching;
  for (Collider* collider : Around(thing)) {
    if (IsOn(*collider, layers) && Touch(thing, *collider->thing_)) touching.emplace_back(collider);
  }
  return touching;
}

// Colliders whose boxes overlap the thing's, the oldest first.
std::vector<Collider*> Simulation::Around(const btCollisionObject& thing) {
  std::vector<Collider*> colliders;
  const auto note = [&](const btBroadphaseProxy& proxy) {
    if (!IsBody(proxy)) colliders.push_back(&ColliderOf(proxy));
  };
  BoxWalk walk(note);
  btVector3 low, high;
  // Worked out here rather than read from the broadphase, because the thing may not stand in the
  // world.
  thing.getCollisionShape()->getAabb(thing.getWorldTransform(), low, high);
  broadphase_.aabbTest(low, high, walk);
  // The tree gives no dependable order; sorting by id makes the result independent of it.
  std::ranges::sort(colliders, {}, [](const Collider* collider) { return collider->id; });
  return colliders;
}

bool Simulation::Touch(btCollisionObject& a, btCollisionObject& b) {
  TouchTest test;
  world_.contactPairTest(&a, &b, test);
  return test.isTouching;
}

// ---- Steps

void Simulation::Step() {
  UpToDate();
  if (HasBodies()) {
    int iterations = 1;
    for (BodyMotion* motion : motions_) {
      motion->Prepare();
      if (motion->IsAwake()) iterations = std::max(iterations, motion->SolverIterations());
    }
    world_.getSolverInfo().m_numIterations = iterations;
    // With 0 substeps Bullet makes one step of just this length and carries no time over.
    world_.stepSimulation(Physics::StepLength, 0);
    for (BodyMotion* motion : motions_) motion->TakeOutcome();
    Show(1);
    // The colliders catch up with their bodies before Touches tests them.
    UpToDate();
  }
  // Without bodies too, since colliders that the game moves can enter and leave triggers.
  touches_.Tell(*this);
}

void Simulation::ShowBetweenSteps(float part) {
  for (BodyMotion* motion : motions_) motion->TakeGameMove();
  Show(part);
}

void Simulation::Show(float part) {
  for (BodyMotion* motion : motions_) motion->Show(part);
  for (BodyMotion* motion : motions_) motion->Remember();
}
