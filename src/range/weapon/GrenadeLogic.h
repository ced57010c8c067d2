// A grenade on its way. On a range it flies unseen and hurts whatever stands around the place that it hits.
// In the simulator it flies as a body, and explodes at the walls around.
#pragma once

#include <vector>

#include "engine/object/Component.h"
#include "engine/physics/RigidBody.h"

class ParticleSystem;

class GrenadeLogic final : public Component {
 public:
  void FirstFrame() override;
  void ContactBegan(const Contact& contact) override;

  void DamageSurroundings(const std::vector<Ref<Collider>>& colliders);

 private:
  Routine FireBallisticRound();
  void PushAway(const Collider& collider) const;
  bool Damage(const Collider& part) const;  // whether it may be shot
  Routine ExplodeGrenade();

  bool useSimCollisions_ = false;
  bool hasHit_ = false;  // which ends its flight
  Ref<ParticleSystem> myParticle_;
  Ref<RigidBody> myRigidbody_;
};
