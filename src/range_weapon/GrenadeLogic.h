// A grenade on its way. In the simulator it flies as a body, and explodes at the walls around.
#pragma once

#include "engine/object/Component.h"
#include "engine/physics/RigidBody.h"

class ParticleSystem;

class GrenadeLogic final : public Component {
 public:
  void FirstFrame() override;
  void ContactBegan(const Contact& contact) override;

 private:
  Routine ExplodeGrenade();

  bool useSimCollisions_ = false;
  bool hasHit_ = false;  // which ends its flight
  Ref<ParticleSystem> myParticle_;
  Ref<RigidBody> myRigidbody_;
};
