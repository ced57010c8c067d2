/*
 * Turns a mesh into two Bullet shapes: a triangle tree that rays search, and a convex hull that
 * stands in for it in a rigid body. Both copy the vertices under the object's scale, so a changed
 * mesh has to be set again. Enter lets Bullet walk the tree and leaves the triangles it finds to
 * TriangleRay.
 */
#include "engine/physics/MeshCollider.h"

#include "engine/physics/BulletTypes.h"
#include "engine/physics/TriangleRay.h"

namespace {

constexpr float HullMargin = 0.002f;  // metres that others keep away

}  // namespace

void MeshCollider::SetSurface(Shared<Mesh> mesh) {
  mesh_ = std::move(mesh);
  ShapeChanged();
}

std::shared_ptr<btCollisionShape> MeshCollider::MakeShape(Vector3 scale) const {
  if (!mesh_ || mesh_->triangles.empty()) return std::make_shared<btEmptyShape>();
  const auto triangles = std::make_shared<btTriangleMesh>();
  const auto corner = [&](size_t place) {
    return ToBullet(mesh_->vertices[mesh_->triangles[place]].position * scale);
  };
  for (size_t i = 0; i + 2 < mesh_->triangles.size(); i += 3) {
    triangles->addTriangle(corner(i), corner(i + 1), corner(i + 2));
  }
  auto* shape = new btBvhTriangleMeshShape(triangles.get(), true);
  shape->setMargin(0);
  // The tree refers to the triangles without owning them, so the deleter holds them until the
  // shape is gone.
  return std::shared_ptr<btCollisionShape>(shape, [triangles](btCollisionShape* old) { delete old; });
}

std::shared_ptr<btCollisionShape> MeshCollider::BodyShape() const {
  const auto hull = std::make_shared<btConvexHullShape>();
  if (mesh_) {
    for (const Mesh::Vertex& vertex : mesh_->vertices)
      hull->addPoint(ToBullet(vertex.position * ShapeScale()), false);
  }
  hull->optimizeConvexHull();
  hull->recalcLocalAabb();
  hull->setMargin(HullMargin);
  return hull;
}

std::optional<Collider::Entry> MeshCollider::Enter(const btCollisionShape& shape, const Ray& ray,
                                                   float length) const {
  // A collider without triangles has the empty shape, which must not be cast to a triangle tree
  // below.
  if (shape.getShapeType() != TRIANGLE_MESH_SHAPE_PROXYTYPE) return std::nullopt;
  // A scale such as (-1, 1, 1) turns the winding round, so fronts arrive as backs; two negative
  // axes cancel out.
  const bool isMirrored = ShapeScale().x * ShapeScale().y * ShapeScale().z < 0;
  TriangleRay search(ray, length, isMirrored ? TriangleRay::Backs : TriangleRay::Fronts);
  // Bullet only searches its tree, but has not declared that const.
  auto& triangles = const_cast<btBvhTriangleMeshShape&>(static_cast<const btBvhTriangleMeshShape&>(shape));
  triangles.performRaycast(&search, ToBullet(ray.origin), ToBullet(ray.At(length)));
  return search.First(*mesh_);
}
