/*
 * Takes a grenade from launch to explosion. FirstFrame frees it from its parent, readies the
 * effect and the body, and notes whether the game is in the simulator. There, the first contact
 * with a SimWall stops the body and starts ExplodeGrenade, which plays the effect and at last
 * removes the object.
 */
#include "range_weapon/GrenadeLogic.h"

#include "engine/Log.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "shell/AudioHandler.h"
#include "state/GameFlow.h"

void GrenadeLogic::FirstFrame() {
  // Once detached, the grenade no longer moves along with whatever it was fired from.
  object->SetParent(nullptr);
  useSimCollisions_ = GameFlow::CURRENTGAMEMODE == GameMode::Simulator;
  const auto effect = Resources::LoadTemplate("Particles/PS_Grenade_Large2");
  if (const auto explosion = Instantiate(effect, object->Position(), object->Rotation())) {
    // As a child, the effect follows the grenade to the point of impact and goes when the grenade
    // is destroyed.
    explosion->SetParent(object);
    myParticle_ = explosion->Get<ParticleSystem>();
  }
  myRigidbody_ = object->Get<RigidBody>();
  myRigidbody_->solverIterations = 1;
  if (!useSimCollisions_) NotBuilt("GrenadeLogic::FireBallisticRound");
}

void GrenadeLogic::ContactBegan(const Contact& contact) {
  // The order matters: hasHit_ is set only when the first two tests have let a wall contact
  // through. Touching something else first leaves it false, and a second wall contact finds it
  // true and returns, so there is one explosion.
  if (!useSimCollisions_ || contact.other->object->Name() != "SimWall" || std::exchange(hasHit_, true))
    return;
  myRigidbody_->SetEnabled(false);
  Destroy(myRigidbody_);
  // Moved before the routine starts, because the sound is played at the object's position.
  object->SetPosition(contact.point);
  Start(ExplodeGrenade());
}

Routine GrenadeLogic::ExplodeGrenade() {
  constexpr float Burns = 3;  // seconds
  AudioHandler::PlaySoundAtPoint(object->Position(), AudioHandler::aUIGrenade);
  if (const auto renderer = object->GetBelow<MeshRenderer>()) renderer->SetEnabled(false);
  if (myParticle_) myParticle_->Play();
  // The effect is a child of this object, so destroying it sooner would cut the explosion short;
  // only the mesh is hidden at once.
  co_await Seconds(Burns);
  Destroy(object);
}
