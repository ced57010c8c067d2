// Something that breaks when it has been hit enough: fruit, a bottle, a box, or the head or a limb of a
// target.
#pragma once

#include "engine/animation/ParticleSystem.h"
#include "engine/object/Component.h"
#include "engine/physics/Collider.h"
#include "state/BrassmoorEnums.h"

class DestructableHandler final : public Component {
 public:
  int health = 100;
  DestructibleType destructableType = DestructibleType::Apple;
  Shared<PhysicsMaterial> physicMaterial;  // that lets it bounce
  bool destroyOnCollision = false;
  Ref<ParticleSystem> myParticleSystem;  // plays when it bursts

  void Hit(Vector3 hitPoint);                     // by a shot
  int Damage(float damageGiven, Vector3 hitPos);  // how much of that it had left
};
