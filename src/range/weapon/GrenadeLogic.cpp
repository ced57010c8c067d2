/*
 * Carries a grenade to the place where it bursts, in one of two ways that the game mode read in
 * the first frame decides. Either a routine casts lines along a computed path, piece by piece, or
 * the physics move the body until it touches a wall. Both ways end in the same explosion, which
 * destroys the object. Only the first way does damage here, and it moves the object to the point
 * of the hit beforehand, because pushes and hits are reckoned from the object's position.
 */
#include "range/weapon/GrenadeLogic.h"

#include <set>

#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "engine/Log.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/HitScoring.h"
#include "range/targets/RangeExtrasHandler.h"
#include "range/targets/WholeTarget.h"
#include "range/weapon/BallisticPath.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"

namespace {

constexpr float BlastRadius = 4;  // metres
constexpr int Power = 1000;       // newtons, and the damage to the fairground's targets
constexpr int BlastDamage = 50;   // to all others

// "RangeExtra" is not in the list: a blast damages extras as well, but they don't count as
// targets.
bool IsTarget(std::string_view tag) {
  return tag == "Target" || tag == "TargetHead" || tag == "Destructable" || tag == "DestructableChild" ||
         tag == "SideshowTarget" || tag == "Fruit" || tag == "Misc";
}

}  // namespace

void GrenadeLogic::FirstFrame() {
  object->SetParent(nullptr);
  useSimCollisions_ = GameFlow::CURRENTGAMEMODE == GameMode::Simulator;
  const auto effect = Resources::LoadTemplate("Particles/PS_Grenade_Large2");
  if (const auto explosion = Instantiate(effect, object->Position(), object->Rotation())) {
    // As a child, the effect moves along to the place of the hit and goes when the grenade goes.
    explosion->SetParent(object);
    myParticle_ = explosion->Get<ParticleSystem>();
  }
  myRigidbody_ = object->Get<RigidBody>();
  myRigidbody_->solverIterations = 1;
  if (useSimCollisions_) return;
  // From here on the routine alone places the object, and the physics must not move it.
  myRigidbody_->isKinematic = true;
  if (const auto shell = object->Get<Collider>()) shell->SetEnabled(false);  // it would stop shots unseen
  if (const auto renderer = object->GetBelow<MeshRenderer>()) renderer->SetEnabled(false);
  Start(FireBallisticRound());
}

// ---- On a range

Routine GrenadeLogic::FireBallisticRound() {
  constexpr float PieceLength = 25;  // metres
  const float accuracy = Ratings::ACCURACY[ActiveEquipment::ACTIVEWEAPON->weaponID];
  // Chance comes in twice: first for the width of the spread, then for each axis within it. If
  // Lack gives 0.4, the width is at most 2, and each part of the offset stays within 0.2 after the
  // division by ten.
  const float most = Random::Range(0.0f, Ratings::Lack(accuracy)) * 5;
  const float x = Random::Range(-most, most), y = Random::Range(-most, most), z = Random::Range(-most, most);
  const BallisticPath path(*Camera::Main()->object, PieceLength, Vector3(x, y, z) / 10.0f);
  for (int piece = 0; piece < BallisticPath::Pieces; ++piece) {
    if (const auto hit = Physics::CastLine(path.Start(piece), path.End(piece))) {
      object->SetPosition(hit->point);
      DamageSurroundings(Physics::OverlapSphere(hit->point, BlastRadius));
      co_return co_await ExplodeGrenade();
    }
    // The next piece is cast only after this wait, so a target that moves meanwhile is met where
    // it is by then.
    co_await Seconds(BallisticPath::SecondsAfter(piece));
  }
  // Nothing was met on the whole path, so it goes without a blast.
  Destroy(object);
}

// One blast is one hit on each whole target, however many of its parts are near.
void GrenadeLogic::DamageSurroundings(const std::vector<Ref<Collider>>& colliders) {
  std::set<const SceneObject*> hit;
  int targets = 0;
  bool scores = false;
  const auto range = Range<HitScoring>();
  for (const Ref<Collider>& collider : colliders) {
    if (!collider) continue;  // what it stood on broke before
    const std::string tag = collider->object->Tag();
    DebugLog("HitTag is {}", tag);
    // This stands before the tests of the tag and the set, so whatever has a body is pushed, even
    // if it is no target or its target was already counted.
    PushAway(*collider);
    if (!IsTarget(tag) && tag != "RangeExtra") continue;
    // The part that comes first in the list stands for the whole target, and its tag decides how
    // the damage is done.
    if (!hit.insert(WholeTarget(*collider).Get()).second) continue;
    targets += IsTarget(tag);
    // Damage has to stand on the left: behind the scores it would be skipped for all targets after
    // the first that scores.
    scores = Damage(*collider) || scores;
  }
  range->GrenadeHitThisManyTargets(targets);
  if (hit.empty()) return;
  if (scores) range->CountShotThatHit();
  range->run.lastRayKnown = false;  // no round took the last target
}

void GrenadeLogic::PushAway(const Collider& collider) const {
  constexpr float Lift = 3;  // metres
  if (const auto body = collider.object->Get<RigidBody>()) {
    body->AddExplosion(Power, object->Position(), BlastRadius, Lift);
  }
}

bool GrenadeLogic::Damage(const Collider& part) const {
  const auto range = Range<HitScoring>();
  const Vector3 from = object->Position();
  const std::string tag = part.object->Tag();
  if (const auto figure = part.object->GetAbove<TargetHandler>()) {
    // The figure takes the blast once, at its main collider, whichever part was near. Its limbs
    // are then hit one by one.
    const bool isRight = range->HitTarget(figure->mainCollider->id, from, BlastDamage);
    for (const auto& part : figure->object->GetAllBelow<DestructableHandler>()) {
      if (part->role == DestructableHandler::Role::Limb) part->Hit(from);
    }
    range->run.lastHitByGrenade = true;
    return isRight;
  }
  if (tag == "SideshowTarget") return range->HitTarget(part.id, from, Power, "", TypeOfTargetHit::SideShow);
  if (tag == "Fruit" || tag == "Misc") {
    return range->HitTarget(part.id, BlastDamage, tag, TypeOfTargetHit::Destructable);
  }
  if (tag == "RangeExtra") {
    const auto extra = part.object->Get<RangeExtrasHandler>();
    if (!extra) Log::Warning("PROBLEM - COULDN'T FIND THE EXTRAS HANDLER ON THIS EXTRA OBJECT");
    if (extra) extra->Hit(true);
    return true;
  }
  const auto thing = part.object->GetAbove<DestructableHandler>();
  return !thing || thing->Hit(from);
}

// ---- In the simulator

void GrenadeLogic::ContactBegan(const Contact& contact) {
  // The exchange comes last, so only a contact with a wall sets the flag. A second one then
  // returns here and starts no second explosion.
  if (!useSimCollisions_ || contact.other->object->Name() != "SimWall" || std::exchange(hasHit_, true))
    return;
  // Without its body the grenade stays at the point of contact while the effect plays.
  myRigidbody_->SetEnabled(false);
  Destroy(myRigidbody_);
  object->SetPosition(contact.point);
  Start(ExplodeGrenade());
}

// The effect is a child of the object, so the object has to outlast it: the mesh vanishes at once,
// the rest after three seconds.
Routine GrenadeLogic::ExplodeGrenade() {
  constexpr float Burns = 3;  // seconds
  AudioHandler::PlaySoundAtPoint(object->Position(), AudioHandler::aUIGrenade);
  if (const auto renderer = object->GetBelow<MeshRenderer>()) renderer->SetEnabled(false);
  if (myParticle_) myParticle_->Play();
  co_await Seconds(Burns);
  Destroy(object);
}
