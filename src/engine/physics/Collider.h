// A solid shape at its object's place: rays hit it, and bodies bump into it or, when it is a trigger, pass
// through and are noticed. The shapes derive from it.
#pragma once

#include <memory>
#include <optional>

#include "engine/math/Math.h"
#include "engine/object/Component.h"
#include "engine/object/Shared.h"
#include "engine/physics/Physics.h"

class btCollisionObject;
class btCollisionShape;
class RigidBody;

struct PhysicsMaterial {
  float bounciness = 0;  // 0 to 1; of two things that touch, the bouncier one counts
};

class Collider : public Component {
 public:
  const int id;  // unique and stable for the run
  Shared<PhysicsMaterial> material;

  void SetTrigger(bool isTrigger);

  // The one on this object or the nearest above it, which moves this collider. None when it stands still.
  Ref<RigidBody> Body() const { return body_; }

  // Where a ray from outside hits this collider, whatever else is in its way. It has to be working.
  std::optional<RayHit> Cast(const Ray& ray, float length);

  void Enabled() override;
  void Disabled() override;

  // Where a ray comes into a shape.
  struct Entry {
    float distance;
    Vector3 normal;
    Vector2 textureCoordinates{0, 0};
  };

 protected:
  Collider();
  Collider(const Collider& original);

  // Where the shape stands on the object, what it is under a scale, and where a ray enters it that comes from
  // outside. That ray is given from the shape's centre and along its axes.
  virtual Vector3 ShapeCentre() const { return Zero; }
  virtual std::shared_ptr<btCollisionShape> MakeShape(Vector3 scale) const = 0;
  virtual std::optional<Entry> Enter(const btCollisionShape& shape, const Ray& ray, float length) const = 0;
  void ShapeChanged();

  // What a body made of this collider bumps with, and whether anything bumps into it at all.
  virtual std::shared_ptr<btCollisionShape> BodyShape() const { return shape_; }
  virtual bool IsSolid() const { return !isTrigger_; }

  Vector3 ShapeScale() const { return shapeScale_; }

 private:
  friend class Simulation;
  friend class RigidBody;
  friend class BodyMotion;
  friend class Touches;

  void Follow();  // to where the object is now
  bool UpdateShape();
  Ref<RigidBody> FindBody() const;

  std::shared_ptr<btCollisionShape> shape_;
  std::shared_ptr<btCollisionObject> thing_;  // in the simulation; none while the collider isn't working
  Ref<RigidBody> body_;
  Vector3 shapeScale_{0, 0, 0};
  float shapeRadius_ = 0;
  bool isTrigger_ = false;
};
