/*
 * Collects what pushes a rigid body. Forces and torques add up in its BodyMotion, which exists
 * only while the component is enabled, whereas an impulse alters the velocity directly. Turning
 * the body on or off makes the colliders below look again for the body they belong to.
 */
#include "engine/physics/RigidBody.h"

#include "engine/object/SceneObject.h"
#include "engine/physics/BodyMotion.h"
#include "engine/physics/Collider.h"

void RigidBody::Enabled() {
  motion_ = std::make_shared<BodyMotion>(*this);
  for (const Ref<Collider>& collider : object->GetAllBelow<Collider>()) collider->Follow();
}

void RigidBody::Disabled() {
  motion_.reset();
  if (!object->IsActive()) return;  // the colliders stop working too
  for (const Ref<Collider>& collider : object->GetAllBelow<Collider>()) collider->Follow();
}

void RigidBody::PartsChanged() {
  if (motion_) motion_->PartsChanged();
}

Vector3 RigidBody::InWorld(Vector3 vector, Axes axes) const {
  return axes == Axes::World ? vector : object->DirectionToWorld(vector);
}

void RigidBody::AddForce(Vector3 newtons, Axes axes) {
  if (motion_) motion_->force += InWorld(newtons, axes);
}

void RigidBody::AddTorque(Vector3 newtonMetres, Axes axes) {
  if (motion_) motion_->torque += InWorld(newtonMetres, axes);
}

void RigidBody::AddImpulse(Vector3 newtonSeconds, Axes axes) {
  if (motion_ && !isKinematic) velocity += InWorld(newtonSeconds, axes) / mass;
}

void RigidBody::AddExplosion(float newtons, Vector3 centre, float radius, float lift) {
  if (!motion_) return;
  const auto [middle, nearest] = motion_->SeenFrom(centre);
  // With radius 10 and the nearest point 4 m away, 0.6 of the force is left; from the radius on
  // there is none.
  const float part = radius == 0 ? 1 : 1 - glm::distance(centre, nearest) / radius;
  if (part <= 0) return;
  const Vector3 force = Normalised(middle - centre + Up * lift) * newtons * part;
  motion_->force += force;
  // The force acts at the nearest point, so it also turns the body unless its line passes through
  // the middle.
  motion_->torque += glm::cross(nearest - middle, force);
}
