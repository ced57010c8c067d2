#include "engine/physics/Collider.h"

#include "engine/object/SceneObject.h"
#include "engine/physics/Simulation.h"

namespace {

int NextId() {
  static int last = 0;
  return ++last;
}

}  // namespace

Collider::Collider() : id(NextId()) {}
Collider::Collider(const Collider& original)
    : Component(original), id(NextId()), isTrigger_(original.isTrigger_) {}
Collider::~Collider() = default;

void Collider::SetTrigger(bool isTrigger) { isTrigger_ = isTrigger; }

void Collider::Enabled() {
  thing_ = std::make_unique<btCollisionObject>();
  thing_->setUserPointer(this);
  object->Watch();
  Place();
  Simulation::Get().Add(*thing_);
}

void Collider::Disabled() {
  Simulation::Get().Remove(*thing_);
  thing_.reset();
  shape_.reset();
}

void Collider::ShapeChanged() {
  if (!thing_) return;
  shape_.reset();
  Follow();
}

void Collider::Follow() {
  if (!thing_) return;
  Place();
  Simulation::Get().Moved(*thing_);
}

void Collider::Place() {
  const Vector3 scale = object->Scale();
  // A turned object's scale is only nearly the same after every turn.
  if (!shape_ || glm::distance(scale, shapeScale_) > 1e-5f * glm::length(scale)) {
    std::unique_ptr<btCollisionShape> shape = MakeShape(scale);
    thing_->setCollisionShape(shape.get());
    shape_ = std::move(shape);
    shapeScale_ = scale;
    btVector3 centre;
    shape_->getBoundingSphere(centre, shapeRadius_);
  }
  thing_->setWorldTransform(
      btTransform(ToBullet(object->Rotation()), ToBullet(object->ToWorld(ShapeCentre()))));
}

std::optional<RayHit> Collider::Cast(const Ray& ray, float length) const {
  const btTransform& place = thing_->getWorldTransform();
  const btVector3 from = place.invXform(ToBullet(ray.origin));
  const btVector3 direction = ToBullet(ray.direction) * place.getBasis();
  // From close by, since distances lose their precision with their length.
  const float nearest = -from.dot(direction);
  const float skipped = std::max(0.0f, nearest - 2 * shapeRadius_);
  const Ray own{FromBullet(from + direction * skipped), FromBullet(direction)};
  const float ownLength = std::min(length, nearest + 2 * shapeRadius_) - skipped;
  if (ownLength < 0) return std::nullopt;
  const auto entry = Enter(*shape_, own, ownLength);
  if (!entry) return std::nullopt;
  return RayHit{.collider = const_cast<Collider*>(this),
                .point = FromBullet(place * ToBullet(own.At(entry->distance))),
                .normal = FromBullet(place.getBasis() * ToBullet(entry->normal)),
                .textureCoordinates = entry->textureCoordinates,
                .distance = skipped + entry->distance};
}
