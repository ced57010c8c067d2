// A place, a turn and a scale in a tree of such poses: the part of a scene object that says where it is.
// World values follow from the tree and are computed when somebody asks.
#pragma once

#include <vector>

#include "engine/math/Math.h"

class Pose {
 public:
  Pose(const Pose&) = delete;
  Pose& operator=(const Pose&) = delete;

  Vector3 LocalPosition() const { return localPosition_; }
  Quaternion LocalRotation() const { return localRotation_; }
  Vector3 LocalScale() const { return localScale_; }
  void SetLocalPosition(Vector3 position);
  void SetLocalRotation(Quaternion rotation);
  void SetLocalScale(Vector3 scale);

  Vector3 Position() const { return Vector3(ToWorldMatrix()[3]); }
  Quaternion Rotation() const;
  Vector3 Scale() const;  // as far as a skewed tree lets it be told
  void SetPosition(Vector3 position);
  void SetRotation(Quaternion rotation);

  // Angles are kept as they were written, so one can be read, changed and written back without disturbing
  // the others. When something else turns the pose, they follow from its rotation.
  Vector3 Angles() const;
  Vector3 LocalAngles() const;
  void SetAngles(Vector3 degrees);
  void SetLocalAngles(Vector3 degrees);

  Vector3 RightDirection() const { return Rotation() * Right; }
  Vector3 UpDirection() const { return Rotation() * Up; }
  Vector3 ForwardDirection() const { return Rotation() * Forward; }

  void LookAt(Vector3 point, Vector3 up = Up);
  void Turn(Vector3 degrees);         // about its own axes
  void TurnInWorld(Vector3 degrees);  // about the world's axes
  void TurnAround(Vector3 point, Vector3 axis, float degrees);
  void Move(Vector3 way) { SetPosition(Position() + Rotation() * way); }  // along its own axes
  void MoveInWorld(Vector3 way) { SetPosition(Position() + way); }

  const Matrix4& ToWorldMatrix() const;
  Vector3 ToWorld(Vector3 localPoint) const;
  Vector3 ToLocal(Vector3 worldPoint) const;
  Vector3 DirectionToWorld(Vector3 direction) const { return Rotation() * direction; }
  Vector3 DirectionToLocal(Vector3 direction) const { return glm::inverse(Rotation()) * direction; }

 protected:
  Pose() = default;
  ~Pose() = default;

  void CopyPose(const Pose& original);
  // Under another pose: the world pose stays, or the local one.
  void Attach(Pose* parent, bool keepWorld);

  // Called whenever a watched pose may have moved in the world, once until that pose is read again.
  virtual void Moved() = 0;
  void Watch();

  Pose* parent_ = nullptr;
  std::vector<Pose*> children_;

 private:
  enum Part : unsigned char { Place = 1, Direction = 2 };

  void Changed(unsigned char parts);
  void MarkStale(unsigned char parts);

  Vector3 localPosition_{0, 0, 0};
  Quaternion localRotation_{1, 0, 0, 0};
  Vector3 localScale_{1, 1, 1};
  Vector3 localAngles_{0, 0, 0};     // as written
  mutable Vector3 angles_{0, 0, 0};  // as written
  mutable Quaternion rotation_{1, 0, 0, 0};
  mutable Matrix4 world_{1};
  // Whoever stands below a stale pose is stale too, and written world angles are never stale.
  mutable unsigned char stale_ = Place | Direction;
  bool localAnglesWritten_ = true;
  mutable bool anglesWritten_ = false;
  bool watched_ = false;
};
