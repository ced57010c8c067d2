/*
 * Makes a Bullet sphere from the radius and the object's scale, and finds by formula where a ray
 * enters it. The setters go through ShapeChanged, so an enabled collider has its new shape at
 * once.
 */
#include "engine/physics/SphereCollider.h"

#include <glm/gtx/intersect.hpp>

#include "engine/physics/BulletTypes.h"

void SphereCollider::SetCentre(Vector3 centre) {
  centre_ = centre;
  ShapeChanged();
}

void SphereCollider::SetRadius(float radius) {
  radius_ = radius;
  ShapeChanged();
}

std::shared_ptr<btCollisionShape> SphereCollider::MakeShape(Vector3 scale) const {
  // Radius 0.5 under (1, -3, 2) gives 1.5; a mirrored axis counts by its size.
  const Vector3 size = glm::abs(radius_ * scale);
  return std::make_shared<btSphereShape>(std::max({size.x, size.y, size.z}));
}

std::optional<Collider::Entry> SphereCollider::Enter(const btCollisionShape& shape, const Ray& ray,
                                                     float length) const {
  const float radius = static_cast<const btSphereShape&>(shape).getRadius();
  float distance = 0;
  // From inside, the formula below would give the way out as a hit.
  if (glm::dot(ray.origin, ray.origin) <= radius * radius) return std::nullopt;
  if (!glm::intersectRaySphere(ray.origin, ray.direction, Zero, radius * radius, distance))
    return std::nullopt;
  if (distance > length) return std::nullopt;
  return Entry{distance, Normalised(ray.At(distance))};
}
