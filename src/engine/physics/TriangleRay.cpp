/*
 * Bullet hands over the triangles near a ray one at a time. The nearest hit so far is kept, and
 * First turns it into an entry with the help of the mesh.
 */
#include "engine/physics/TriangleRay.h"

#include <glm/gtx/intersect.hpp>

void TriangleRay::processTriangle(btVector3* corners, int /*part*/, int triangle) {
  const Vector3 a = FromBullet(corners[0]), b = FromBullet(corners[1]), c = FromBullet(corners[2]);
  const Vector3 normal = glm::cross(b - a, c - a);
  const bool isFront = glm::dot(normal, ray_.direction) < 0;
  if (!(sides_ & (isFront ? Fronts : Backs))) return;
  Vector2 place;
  float distance = 0;
  if (!glm::intersectRayTriangle(ray_.origin, ray_.direction, a, b, c, place, distance)) return;
  if (distance < 0 || distance > length_) return;
  // The hit becomes the new limit, so triangles may come in any order: after a hit at 3, one at 5
  // is turned down.
  length_ = distance;
  triangle_ = triangle;
  normal_ = isFront ? normal : -normal;
  place_ = place;
}

std::optional<Collider::Entry> TriangleRay::First(const Mesh& mesh) const {
  if (triangle_ < 0) return std::nullopt;
  // Triangle 2 has its corners at 6, 7 and 8 of the mesh's list.
  const auto texture = [&](size_t corner) {
    return mesh.vertices.at(mesh.triangles.at(static_cast<size_t>(triangle_) * 3 + corner)).texture;
  };
  const Vector2 first = texture(0);
  return Collider::Entry{length_, Normalised(normal_),
                         first + (texture(1) - first) * place_.x + (texture(2) - first) * place_.y};
}
