// Something that breaks when it has been hit enough: fruit, a bottle, a box, or the head or a limb of a
// target.
#pragma once

#include <vector>

#include "engine/animation/ParticleSystem.h"
#include "engine/audio/Sound.h"
#include "engine/physics/Collider.h"
#include "engine/physics/RigidBody.h"
#include "range/targets/TargetHandler.h"

class DestructableHandler final : public Component {
 public:
  // ---- Set on the template

  int health = 100;
  DestructibleType destructableType = DestructibleType::Apple;
  std::vector<Ref<SceneObject>> gibObject;  // templates of its pieces
  int numberOfGibs = 5;
  float spawnDistance = 0.5f;  // of pieces from its middle, along each axis
  std::vector<Shared<Sound>> hitSound;
  Shared<Sound> breakSound;
  Shared<PhysicsMaterial> physicMaterial;  // that lets it bounce
  int solverIterations = 1;                // of its body and its pieces
  float deathTime = 6;                     // seconds that its remains lie there

  // Of a target's parts, the children of "Target". Their hits are the target's.
  Ref<TargetHandler> target;
  enum class Role { None, Head, Limb } role = Role::None;
  Ref<SceneObject> joint;                // of a limb, which is stretched once it has come off
  std::vector<Ref<SceneObject>> wounds;  // to be seen from then on
  // Whether a part bursts or comes off whole.
  enum class BreakFrequency { Never, Sometimes, Always, RetainStructure } breakFreq = BreakFrequency::Never;

  // ---- Set by the range

  bool destroyOnCollision = false;
  Ref<ParticleSystem> myParticleSystem;  // plays when it bursts

  static Ref<SceneObject> Container();  // of all that lies about; the range removes it behind a run
  // A hidden piece of what may break, no farther from its middle along any axis.
  static Ref<SceneObject> MakeGib(const std::vector<Ref<SceneObject>>& templates,
                                  const Ref<SceneObject>& whole, float distance);

  bool Hit(Vector3 hitPoint);                     // by a shot; whether it may be shot
  int Damage(float damageGiven, Vector3 hitPos);  // how much of that it had left

  void FirstFrame() override;
  void ContactBegan(const Contact& contact) override;

 private:
  bool IsTargetPiece() const;
  void SpawnGibs();
  Ref<RigidBody> AddBody(const Ref<SceneObject>& piece) const;
  bool HitTarget(Vector3 hitPoint) const;

  Routine FallApart(Vector3 hitPoint, bool byPlayer);
  void Count(bool byPlayer) const;
  void TellTarget() const;
  bool StaysWhole() const;
  void ComeOff(Vector3 hitPoint, float force);
  void Burst(Vector3 hitPoint, float force);

  std::vector<Ref<SceneObject>> gibs_;
  int damageTaken_ = 0;  // by Damage
  bool isDestroyed_ = false;
};
