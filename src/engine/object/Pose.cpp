/*
 * Works out world matrices and rotations on demand, from the local values up through the parents.
 * Setters store local values and mark the pose and those below it stale; reading the matrix or the
 * rotation clears its own bit once the parents have been read. World setters convert through the
 * parent and end in the local setters. Written angles are kept beside the rotation until another
 * turn makes them invalid.
 */
#include "engine/object/Pose.h"

namespace {

// Divides axis by axis, and a divisor of 0 yields 0 rather than infinity or NaN: {6, 5, 2} by {2,
// 0, 4} gives {3, 0, 0.5}.
Vector3 Divide(Vector3 a, Vector3 b) {
  return {b.x == 0 ? 0 : a.x / b.x, b.y == 0 ? 0 : a.y / b.y, b.z == 0 ? 0 : a.z / b.z};
}

}  // namespace

void Pose::SetLocalPosition(Vector3 position) {
  localPosition_ = position;
  Changed(Place);
}

void Pose::SetLocalRotation(Quaternion rotation) {
  localRotation_ = glm::normalize(rotation);
  localAnglesWritten_ = false;
  Changed(Place | Direction);
}

void Pose::SetLocalScale(Vector3 scale) {
  localScale_ = scale;
  Changed(Place);
}

Quaternion Pose::Rotation() const {
  if (stale_ & Direction) {
    rotation_ = parent_ ? glm::normalize(parent_->Rotation() * localRotation_) : localRotation_;
    stale_ &= static_cast<unsigned char>(~Direction);
  }
  return rotation_;
}

Vector3 Pose::Scale() const {
  // Undoing the rotation leaves the scale on the diagonal; what skew adds beside it is dropped.
  const glm::mat3 unturned = glm::mat3_cast(glm::inverse(Rotation())) * glm::mat3(ToWorldMatrix());
  return {unturned[0][0], unturned[1][1], unturned[2][2]};
}

void Pose::SetPosition(Vector3 position) {
  SetLocalPosition(parent_ ? parent_->ToLocal(position) : position);
}

void Pose::SetRotation(Quaternion rotation) {
  // The world rotation is the parent's times the local one, hence the inverse on the left.
  SetLocalRotation(parent_ ? glm::inverse(parent_->Rotation()) * rotation : rotation);
}

Vector3 Pose::LocalAngles() const { return localAnglesWritten_ ? localAngles_ : ToAngles(localRotation_); }

void Pose::SetLocalAngles(Vector3 degrees) {
  SetLocalRotation(FromAngles(degrees));
  // Stored after SetLocalRotation, which clears localAnglesWritten_.
  localAngles_ = WrapAngles(degrees);
  localAnglesWritten_ = true;
}

Vector3 Pose::Angles() const {
  if (!parent_) return LocalAngles();
  return anglesWritten_ ? angles_ : ToAngles(Rotation());
}

void Pose::SetAngles(Vector3 degrees) {
  if (!parent_) return SetLocalAngles(degrees);
  SetRotation(FromAngles(degrees));
  Rotation();  // no longer stale, so a turn further up forgets the angles written here
  angles_ = WrapAngles(degrees);
  anglesWritten_ = true;
}

void Pose::LookAt(Vector3 point, Vector3 up) {
  const Vector3 way = point - Position();
  // A point at the pose's own position gives no direction, so the rotation stays.
  if (Normalised(way) != Zero) SetRotation(LookRotation(way, up));
}

void Pose::Turn(Vector3 degrees) { SetLocalRotation(localRotation_ * FromAngles(degrees)); }
void Pose::TurnInWorld(Vector3 degrees) { SetRotation(FromAngles(degrees) * Rotation()); }

void Pose::TurnAround(Vector3 point, Vector3 axis, float degrees) {
  const Quaternion turn = AroundAxis(axis, degrees);
  SetPosition(point + turn * (Position() - point));
  SetRotation(turn * Rotation());
}

const Matrix4& Pose::ToWorldMatrix() const {
  if (stale_ & Place) {
    world_ = PoseMatrix(localPosition_, localRotation_, localScale_);
    if (parent_) world_ = parent_->ToWorldMatrix() * world_;
    stale_ &= static_cast<unsigned char>(~Place);
  }
  return world_;
}

Vector3 Pose::ToWorld(Vector3 localPoint) const { return Vector3(ToWorldMatrix() * Vector4(localPoint, 1)); }

Vector3 Pose::ToLocal(Vector3 worldPoint) const {
  const glm::mat3 axes(ToWorldMatrix());
  const Vector3 way = worldPoint - Position();
  if (std::abs(glm::determinant(axes)) > 1e-20f) return glm::inverse(axes) * way;
  return Divide(glm::inverse(Rotation()) * way, Scale());  // flattened along some axis
}

void Pose::CopyPose(const Pose& original) {
  localPosition_ = original.localPosition_;
  localRotation_ = original.localRotation_;
  localScale_ = original.localScale_;
  localAngles_ = original.localAngles_;
  localAnglesWritten_ = original.localAnglesWritten_;
}

void Pose::Attach(Pose* parent, bool keepWorld) {
  // Read before the parent changes, since world values come through it.
  const Vector3 position = Position(), scale = Scale(), angles = Angles();
  const Quaternion rotation = Rotation();
  if (parent_) std::erase(parent_->children_, this);
  parent_ = parent;
  if (parent_) parent_->children_.push_back(this);
  if (!keepWorld) return Changed(Place | Direction);
  SetPosition(position);
  SetRotation(rotation);
  SetLocalScale(parent_ ? Divide(scale, parent_->Scale()) : scale);
  if (parent_) {
    angles_ = angles;
    // Clears the Direction bit, so a later turn further up gets past MarkStale and drops these
    // angles.
    Rotation();
    anglesWritten_ = true;
  } else {
    localAngles_ = angles;
    localAnglesWritten_ = true;
  }
}

void Pose::Watch() {
  watched_ = true;
  Moved();
}

void Pose::Changed(unsigned char parts) {
  if (parts & Direction) anglesWritten_ = false;
  stale_ |= parts;
  if (watched_) Moved();
  for (Pose* child : children_) child->MarkStale(parts);
}

void Pose::MarkStale(unsigned char parts) {
  // Reading a pose reads its parents first, so a part that is fresh here is fresh above as well.
  // With just Place stale, a change of both parts still goes down.
  if ((stale_ & parts) == parts) return;  // and so is everything below
  Changed(parts);
}
