// What Bullet does with a rigid body while it works, and how its object follows.
#pragma once

#include <memory>
#include <vector>

#include "engine/object/SceneObject.h"
#include "engine/physics/BulletTypes.h"
#include "engine/physics/Collider.h"
#include "engine/physics/RigidBody.h"

class BodyMotion {
 public:
  Vector3 force{0, 0, 0}, torque{0, 0, 0};  // for the next step

  explicit BodyMotion(RigidBody& body);
  ~BodyMotion();
  BodyMotion(const BodyMotion&) = delete;

  void PartsChanged() { isBuilt_ = false; }

  // Where the game has put the object since it was last left, it stays. What the game left alone goes on.
  void TakeGameMove();

  // Around a step: the game's will goes in, and the outcome comes back.
  void Prepare();
  void TakeOutcome();

  // Puts the object on its way from the place before the last step to the one after it. Remember follows when
  // all objects are in place.
  void Show(float part);
  void Remember() { shown_ = ObjectPlacement(); }

  bool IsAwake() const { return thing_ && thing_->isActive(); }
  int SolverIterations() const { return body_->solverIterations; }
  float Bounciness() const;
  Ref<Collider> Part(int index) const;

  struct View {
    Vector3 middle, nearest;
  };
  View SeenFrom(Vector3 point);

 private:
  struct Placement {
    Vector3 place{0, 0, 0};
    Quaternion turn{1, 0, 0, 0};
    bool operator==(const Placement&) const = default;
  };
  struct BuiltAs {
    float mass = 0;
    bool isKinematic = false, isContinuous = false;
    bool operator==(const BuiltAs&) const = default;
  };

  void Update();
  void Build();
  btVector3 ShapeParts(float mass);
  btVector3 ShapeManyParts(float mass);
  bool PartsMoved() const;
  void Push();

  Placement ObjectPlacement() const { return {body_->object->Position(), body_->object->Rotation()}; }
  btTransform OnObject(const Collider& part) const;

  Ref<RigidBody> body_;
  std::vector<Ref<Collider>> parts_;
  std::vector<btTransform> partPlaces_;                    // on the object
  std::vector<std::shared_ptr<btCollisionShape>> shapes_;  // that Bullet refers to
  std::unique_ptr<btRigidBody> thing_;
  btTransform centre_ = btTransform::getIdentity();  // of mass, on the object
  bool isBuilt_ = false;
  BuiltAs builtAs_;

  Placement before_, now_;                     // the object's places around the last step
  Placement target_;                           // where the object was last put
  Placement shown_;                            // what it made of that
  Vector3 velocity_{0, 0, 0}, spin_{0, 0, 0};  // as they were last left
};
