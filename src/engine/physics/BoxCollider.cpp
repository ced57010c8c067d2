/*
 * Makes Bullet's box shape for a collider and finds where a ray enters it, the box being centred
 * on the origin of the ray's space.
 */
#include "engine/physics/BoxCollider.h"

#include "engine/physics/BulletTypes.h"

void BoxCollider::SetCentre(Vector3 centre) {
  centre_ = centre;
  ShapeChanged();
}

void BoxCollider::SetSize(Vector3 size) {
  size_ = size;
  ShapeChanged();
}

std::shared_ptr<btCollisionShape> BoxCollider::MakeShape(Vector3 scale) const {
  // Bullet wants half the edges, and abs evens out a mirrored scale: size 2 at scale -3 gives 3.
  return std::make_shared<btBoxShape>(ToBullet(glm::abs(size_ * scale) / 2.0f));
}

// Bullet's own ray test of a box may be 0.01 off.
std::optional<Collider::Entry> BoxCollider::Enter(const btCollisionShape& shape, const Ray& ray,
                                                  float length) const {
  const btVector3 corner = static_cast<const btBoxShape&>(shape).getHalfExtentsWithMargin();
  const btVector3 from = ToBullet(ray.origin), to = ToBullet(ray.At(length));
  // A ray that starts inside the box doesn't enter it.
  if (btOutcode(from, corner) == 0) return std::nullopt;
  btScalar part = 1;
  btVector3 normal;
  if (!btRayAabb(from, to, -corner, corner, part, normal)) return std::nullopt;
  return Entry{part * length, FromBullet(-normal)};  // Bullet's points inwards
}
