/*
 * Lets a thing take hits and break. FirstFrame makes the gibs in advance and keeps them inactive.
 * Hit, Damage and a contact can each start FallApart, which goes through once: it counts the
 * break, tells the target, then either lets the piece come off whole or bursts it into the gibs,
 * and clears everything away after deathTime. Whether the piece hangs on a target is read from its
 * parent's name, so that question has to be asked before the piece moves to the container.
 */
#include "range/targets/DestructableHandler.h"

#include <algorithm>

#include "device/AudioHandler.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/SphereCollider.h"
#include "engine/render/MeshRenderer.h"
#include "range/HitScoring.h"
#include "range/targets/RoundPart.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/GameFlow.h"
#include "state/RangeRunState.h"

namespace {

bool IsFruit(DestructibleType type) {
  return type == DestructibleType::Apple || type == DestructibleType::Pineapple ||
         type == DestructibleType::Pumpkin || type == DestructibleType::Watermelon;
}

}  // namespace

// One holder for loose pieces, made when the search by name finds none. In it they no longer
// follow the parent that they had.
Ref<SceneObject> DestructableHandler::Container() {
  constexpr std::string_view Name = "DestructableGibContainer";
  const auto present = Find(fmt::format("/{}", Name));
  return present ? present : NewObject(Name);
}

// ---- Made ready

bool DestructableHandler::IsTargetPiece() const {
  const auto parent = object->Parent();
  return parent && parent->Name() == "Target";
}

void DestructableHandler::FirstFrame() {
  if (const auto body = object->Get<RigidBody>()) {
    body->solverIterations = solverIterations;
    // Holds the piece in place on its target until ComeOff lets go of it.
    if (IsTargetPiece()) body->isKinematic = true;
  }
  if (gibObject.empty()) return;
  SpawnGibs();
  if (!IsTargetPiece()) object->SetParent(Container());
}

// Needs at least one template, as one is picked by a random index; FirstFrame returns early
// without any. The gib stays inactive until Burst.
Ref<SceneObject> DestructableHandler::MakeGib(const std::vector<Ref<SceneObject>>& templates,
                                              const Ref<SceneObject>& whole, float distance) {
  const int kind = Random::Range(0, static_cast<int>(templates.size()));
  Vector3 aside;
  for (int axis = 0; axis < 3; ++axis) aside[axis] = Random::Range(-distance, distance);
  const auto gib = Instantiate(templates[static_cast<size_t>(kind)], whole);
  gib->SetActive(false);
  gib->SetPosition(whole->Position() + aside);
  gib->SetRotation(Random::Rotation());
  return gib;
}

void DestructableHandler::SpawnGibs() {
  constexpr float Smallest = 0.8f, Largest = 1.2f;
  const auto own = object->Get<Collider>();
  for (int i = 0; i < numberOfGibs; ++i) {
    const auto gib = MakeGib(gibObject, object, spawnDistance);
    gib->SetLocalScale(One * Random::Range(Smallest, Largest));
    // Burst pushes each gib's body without asking whether there is one, so each gets it here.
    AddBody(gib);
    const auto present = gib->Get<Collider>();
    const auto collider = present ? present : Ref<Collider>(gib->Add<BoxCollider>());
    if (own) collider->material = own->material;
    gibs_.push_back(gib);
  }
}

Ref<RigidBody> DestructableHandler::AddBody(const Ref<SceneObject>& piece) const {
  const auto present = piece->Get<RigidBody>();
  const auto body = present ? present : piece->Add<RigidBody>();
  body->solverIterations = solverIterations;
  return body;
}

// ---- Hits

bool DestructableHandler::Hit(Vector3 hitPoint) {
  constexpr float Push = 300;  // newtons, at most
  // Shots at what is already broken are let through as right, without score, sound or further
  // damage.
  if (isDestroyed_) return true;
  const auto body = object->Get<RigidBody>();
  if (body && !IsTargetPiece()) body->AddExplosion(Random::Range(0.0f, Push), hitPoint);
  health -= RangeGunState::CURRENT_AMMO_DAMAGE;
  if (!hitSound.empty()) {
    const int sound = Random::Range(0, static_cast<int>(hitSound.size()));
    AudioHandler::PlaySoundAtPoint(object->Position(), hitSound[static_cast<size_t>(sound)]);
  }
  const bool isRight = !target || HitTarget(hitPoint);
  // A head doesn't break by its health here, however low it sinks, and neither does what retains
  // its structure. Without a target, any hit is right.
  const bool breaks = role != Role::Head && health <= 0 && breakFreq != BreakFrequency::RetainStructure;
  if (breaks) Start(FallApart(hitPoint, true));
  return isRight;
}

// A head takes all that its target has left.
bool DestructableHandler::HitTarget(Vector3 hitPoint) const {
  constexpr float OfLimbs = 0.35f, MostOfLimbs = 25;
  const auto range = Range<HitScoring>();
  const int id = target->mainCollider->id;
  if (role == Role::Head) {
    // With a maxDamage of 100 and 30 taken, a hit on the head scores 70. The clamp keeps it at 0
    // if the target has taken more than its most.
    const float left = static_cast<float>(target->maxDamage) - target->damage;
    return range->HitHead(id, hitPoint, std::clamp(Truncate(left), 0, target->maxDamage));
  }
  const float damage = static_cast<float>(RangeGunState::CURRENT_AMMO_DAMAGE) * OfLimbs;
  // A round of 50 does 17 to the target through a limb, 17.5 being cut; one of 100 would do 35 and
  // is held to 25.
  return range->HitTarget(id, hitPoint, Truncate(std::clamp(damage, 0.0f, MostOfLimbs)));
}

int DestructableHandler::Damage(float damageGiven, Vector3 hitPos) {
  // This way of taking damage adds up in damageTaken_ and leaves health alone, while Hit lowers
  // health itself; both shrink what is left. With health 50 and 30 taken, 40 more returns 20, the
  // part that there was still room for, and the sum of 70 breaks it.
  const int given = Truncate(damageGiven), left = health - damageTaken_;
  damageTaken_ += given;
  if (damageTaken_ > health) Start(FallApart(hitPos, true));
  return std::max(0, std::min(given, left));
}

void DestructableHandler::ContactBegan(const Contact&) {
  if (destroyOnCollision) Start(FallApart(object->Position(), false));
}

// ---- Breaking

Routine DestructableHandler::FallApart(Vector3 hitPoint, bool byPlayer) {
  constexpr float Weakest = 0.5f, Strongest = 2;
  // Several hits or contacts may start this routine; the first sets the flag and the others end
  // here, so nothing is counted twice.
  if (std::exchange(isDestroyed_, true)) co_return;
  Count(byPlayer);
  TellTarget();
  const float force = Random::Range(Weakest, Strongest);
  // StaysWhole reads the parent's name, and both branches change the parent, so it is asked first.
  StaysWhole() ? ComeOff(hitPoint, force) : Burst(hitPoint, force);
  co_await Seconds(deathTime);
  // The gibs aren't below the object once they lie in the container, so they are destroyed one by
  // one. Those that were never shown go too.
  for (const auto& gib : gibs_) Destroy(gib);
  Destroy(object);
}

void DestructableHandler::Count(bool byPlayer) const {
  RangeRun& run = Range()->run;
  // A break that wasn't the player's raises this one counter and nothing else.
  if (!byPlayer) {
    ++run.rangeTarget_DestructableDestroyed;
    return;
  }
  ++run.rangeTarget_DestructableHit;
  RangeRunState::CountDestructible();
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  if (mode == GameMode::Destruction || mode == GameMode::FlyingFruitRange) {
    RangeRunState::CountTarget();
  }
  // Fruit that belongs to a target doesn't count towards the daily objects.
  if (IsFruit(destructableType) && !target) HitScoring::CountDailyObject();
}

void DestructableHandler::TellTarget() const {
  if (!target) return;
  if (role == Role::Limb) target->LimbHit();
  if (role == Role::Head) target->TargetDrop();
}

bool DestructableHandler::StaysWhole() const {
  if (!IsTargetPiece()) return false;
  // Never means that it doesn't burst, not that it stays on. Sometimes comes off whole for 3, 4
  // and 5 out of 0 to 5, half of the time.
  return breakFreq == BreakFrequency::Never ||
         (breakFreq == BreakFrequency::Sometimes && Random::Range(0, 6) >= 3);
}

// What is smaller than the gap that it leaves isn't held by its neighbours, and a round end doesn't stand.
void DestructableHandler::ComeOff(Vector3 hitPoint, float force) {
  constexpr float Smaller = 0.75f, End = 0.06f;
  for (const auto& wound : wounds) wound->SetActive(true);
  if (joint) joint->SetLocalRotation({});
  for (const auto& part : object->GetAllBelow<RoundPart>()) part->ComeOff();
  if (const auto box = object->Get<BoxCollider>()) {
    box->SetSize(box->Size() * Smaller);
    const auto end = object->Add<SphereCollider>();
    // Size is read after the shrinking, so the ball sits on the new lower face: a box 0.4 high
    // becomes 0.3, and the ball's centre lies 0.15 below the box's.
    end->SetCentre(box->Centre() - Up * (box->Size().y / 2));
    end->SetRadius(End);
  }
  const auto body = AddBody(object);
  // Undoes what FirstFrame set on target pieces; a kinematic body wouldn't answer the push below.
  body->isKinematic = false;
  object->SetParent(Container());
  body->AddExplosion(force * 35, hitPoint);
}

void DestructableHandler::Burst(Vector3 hitPoint, float force) {
  object->SetParent(Container());
  for (const auto& gib : gibs_) {
    gib->SetActive(true);
    gib->SetParent(Container());
    gib->Get<RigidBody>()->AddExplosion(force * 40, hitPoint);
  }
  if (myParticleSystem && !gibs_.empty()) myParticleSystem->Play();
  // From here on the thing is only hidden and out of the way of collisions. It isn't destroyed
  // yet, because FallApart still has to wait and clear away the gibs.
  if (const auto body = object->Get<RigidBody>()) body->isKinematic = true;
  if (breakSound) AudioHandler::PlaySoundAtPoint(object->Position(), breakSound);
  for (const auto& renderer : object->GetAllBelow<MeshRenderer>()) renderer->SetEnabled(false);
  for (const auto& collider : object->GetAll<Collider>()) collider->SetEnabled(false);
}
