// Lets its object fall, fly and bump: the colliders on it and below it are its body. The game may still place
// the object wherever it likes. Between two steps of the simulation the object is shown on its way.
#pragma once

#include <memory>

#include "engine/math/Math.h"
#include "engine/object/Component.h"
#include "engine/physics/Uncopied.h"

class BodyMotion;

enum class Axes { World, Own };

class RigidBody final : public Component {
 public:
  float mass = 1;             // kilograms
  float drag = 0;             // the part of its speed that it loses in a second
  float angularDrag = 0.05f;  // the same of its spin
  bool usesGravity = true;
  bool isKinematic = false;   // goes where the game takes it and nowhere else, and pushes others away
  bool isContinuous = false;  // doesn't skip thin things, however fast; for bodies of one collider
  int solverIterations = 6;   // of all bodies that are awake, the highest counts

  Vector3 velocity{0, 0, 0};  // metres per second
  Vector3 spin{0, 0, 0};      // degrees per second about the world's axes

  // Forces and torques act during the next physics step, an impulse changes the velocity at once. A body that
  // is kinematic or not working feels none of them.
  void AddForce(Vector3 newtons, Axes axes = Axes::World);
  void AddTorque(Vector3 newtonMetres, Axes axes = Axes::World);
  void AddImpulse(Vector3 newtonSeconds, Axes axes = Axes::World);

  // A force away from a point that fades towards the radius. Radius 0 means full force at any distance. The
  // lift is how many metres lower the explosion seems to be than it is.
  void AddExplosion(float newtons, Vector3 centre, float radius = 0, float lift = 0);

  void Enabled() override;
  void Disabled() override;

 private:
  friend class Collider;

  void PartsChanged();
  Vector3 InWorld(Vector3 vector, Axes axes) const;

  Uncopied<std::shared_ptr<BodyMotion>> motion_;  // none while the body isn't working
};
