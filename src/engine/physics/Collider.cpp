/*
 * Keeps a Bullet collision object in step with its scene object. Enabled makes it, Follow brings
 * shape, place and owning body up to date and hands the result to the Simulation, and Disabled
 * takes it out again. ShapeChanged drops the shape and goes through Follow, which does nothing
 * while there is no collision object. Cast carries a ray into the shape's own space, where the
 * derived class's Enter finds the hit.
 */
#include "engine/physics/Collider.h"

#include "engine/object/SceneObject.h"
#include "engine/physics/RigidBody.h"
#include "engine/physics/Simulation.h"

namespace {

int NextId() {
  static int last = 0;
  return ++last;
}

}  // namespace

Collider::Collider() : id(NextId()) {}
Collider::Collider(const Collider& original)
    : Component(original), id(NextId()), material(original.material), isTrigger_(original.isTrigger_) {}

void Collider::SetTrigger(bool isTrigger) {
  isTrigger_ = isTrigger;
  ShapeChanged();
}

void Collider::Enabled() {
  thing_ = std::make_shared<btCollisionObject>();
  thing_->setUserPointer(this);
  object->Watch();
  Follow();
}

void Collider::Disabled() {
  // Remove still reads thing_, so the object can only be dropped afterwards.
  Simulation::Get().Remove(*this);
  thing_.reset();
  shape_.reset();
  if (body_) body_->PartsChanged();
  body_ = nullptr;
}

void Collider::ShapeChanged() {
  shape_.reset();
  Follow();
}

void Collider::Follow() {
  if (!thing_) return;
  const Ref<RigidBody> body = FindBody();
  // UpdateShape has to stand on the left: after a change of body, || would skip it and could leave
  // an outdated shape.
  const bool isOther = UpdateShape() || body != body_;
  thing_->setWorldTransform(ToBullet(object->ToWorld(ShapeCentre()), object->Rotation()));
  if (isOther) {
    if (body_) body_->PartsChanged();
    if (body) body->PartsChanged();
    body_ = body;
    // Place picks the collision group only when it adds, and the group depends on the body and the
    // trigger flag, so the collider goes out and in again.
    Simulation::Get().Remove(*this);
  }
  Simulation::Get().Place(*this);
}

// True when there is a new one.
bool Collider::UpdateShape() {
  const Vector3 scale = object->Scale();
  // A turned object's scale is only nearly the same after every turn.
  if (shape_ && glm::distance(scale, shapeScale_) <= 1e-5f * glm::length(scale)) return false;
  shape_ = MakeShape(scale);
  shapeScale_ = scale;
  btVector3 centre;
  shape_->getBoundingSphere(centre, shapeRadius_);
  shapeRadius_ += centre.length();
  thing_->setCollisionShape(shape_.get());
  return true;
}

Ref<RigidBody> Collider::FindBody() const {
  if (!Simulation::Get().HasBodies()) return nullptr;
  for (Ref<SceneObject> above = object; above; above = above->Parent()) {
    const Ref<RigidBody> body = above->Get<RigidBody>();
    if (body && body->IsWorking()) return body;
  }
  return nullptr;
}

std::optional<RayHit> Collider::Cast(const Ray& ray, float length) {
  const btTransform& place = thing_->getWorldTransform();
  const btVector3 from = place.invXform(ToBullet(ray.origin));
  const btVector3 direction = ToBullet(ray.direction) * place.getBasis();
  // From close by, since distances lose their precision with their length.
  const float nearest = -from.dot(direction);
  // With shapeRadius_ 0.5 and the shape 100 m ahead, the ray starts at 99 and has at most 2 m to
  // go; a length of 50 leaves -49, which is a miss.
  const float skipped = std::max(0.0f, nearest - 2 * shapeRadius_);
  const Ray own{FromBullet(from + direction * skipped), FromBullet(direction)};
  const float ownLength = std::min(length, nearest + 2 * shapeRadius_) - skipped;
  if (ownLength < 0) return std::nullopt;
  const auto entry = Enter(*shape_, own, ownLength);
  if (!entry) return std::nullopt;
  return RayHit{.collider = this,
                .point = FromBullet(place * ToBullet(own.At(entry->distance))),
                .normal = FromBullet(place.getBasis() * ToBullet(entry->normal)),
                .textureCoordinates = entry->textureCoordinates,
                .distance = skipped + entry->distance};
}
