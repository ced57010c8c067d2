/*
 * Keeps a Bullet body and a scene object in step, in both directions. Before a physics step,
 * Prepare takes over what the game did to the object, rebuilds the Bullet body if its settings or
 * parts changed, and hands in speeds and forces; after it, TakeOutcome reads the result back. Show
 * places the object between the last two outcomes, and Remember notes where it ended up, so that
 * the next TakeGameMove can tell the game's moves from those made here.
 */
#include "engine/physics/BodyMotion.h"

#include "engine/object/SceneObject.h"
#include "engine/physics/Simulation.h"

namespace {

constexpr float Friction = 0.8f;
// Metres and radians per second. Without a limit, a torque that turns a barrel would make a cartridge whirl.
constexpr float TopSpin = 7, SleepSpeed = 0.1f, SleepSpin = 0.2f;

// Of the box around the shape. The floor keeps ShapeManyParts from dividing by 0 when the parts
// are flat.
float Volume(const btCollisionShape& shape) {
  btVector3 low, high;
  shape.getAabb(btTransform::getIdentity(), low, high);
  const btVector3 size = high - low;
  return std::max(size.x() * size.y() * size.z(), 1e-9f);
}

bool AboutTheSame(const btTransform& a, const btTransform& b) {
  return a.getOrigin().distance(b.getOrigin()) < 1e-3f &&
         a.getRotation().angleShortestPath(b.getRotation()) < 1e-2f;
}

// The share of speed left after a step: a drag of 2 over 0.02 seconds would leave 0.96. Ending at
// 0 keeps a huge drag from reversing the motion.
float Kept(float lostPerSecond) { return std::max(0.0f, 1 - lostPerSecond * Physics::StepLength); }

}  // namespace

BodyMotion::BodyMotion(RigidBody& body) : body_(&body) {
  before_ = now_ = shown_ = ObjectPlacement();
  Simulation::Get().Join(*this);
}

BodyMotion::~BodyMotion() {
  if (thing_) Simulation::Get().Remove(*thing_);
  Simulation::Get().Leave(*this);
}

float BodyMotion::Bounciness() const {
  float most = 0;
  for (const Ref<Collider>& part : parts_) {
    if (part && part->material) most = std::max(most, part->material->bounciness);
  }
  return most;
}

// Counts like the children of the compound shape. A lone part has no compound around it, so its
// index is ignored.
Ref<Collider> BodyMotion::Part(int index) const {
  if (parts_.empty()) return nullptr;
  return parts_[parts_.size() == 1 || index < 0 ? 0 : static_cast<size_t>(index)];
}

BodyMotion::View BodyMotion::SeenFrom(Vector3 point) {
  Simulation::UpToDate();
  Update();
  btVector3 low, high;
  thing_->getAabb(low, high);
  return {FromBullet(thing_->getCenterOfMassPosition()),
          glm::clamp(point, FromBullet(low), FromBullet(high))};
}

// ---- Building

void BodyMotion::Update() {
  TakeGameMove();
  const BuiltAs wanted{body_->mass, body_->isKinematic, body_->isContinuous};
  if (isBuilt_ && wanted == builtAs_ && !PartsMoved()) return;
  builtAs_ = wanted;
  Build();
}

void BodyMotion::Build() {
  // The old body leaves the simulation before ShapeParts drops the shapes it points to.
  if (thing_) Simulation::Get().Remove(*thing_);
  // Bullet takes a mass of 0 for an immovable body, so it is kept above that.
  const float mass = std::max(builtAs_.mass, 1e-6f);
  const btVector3 inertia = ShapeParts(mass);
  btRigidBody::btRigidBodyConstructionInfo info(mass, nullptr, shapes_.back().get(), inertia);
  info.m_startWorldTransform = ToBullet(now_.place, now_.turn) * centre_;
  info.m_friction = Friction;
  info.m_linearSleepingThreshold = SleepSpeed;
  info.m_angularSleepingThreshold = SleepSpin;
  thing_ = std::make_unique<btRigidBody>(info);
  thing_->setUserPointer(this);
  if (builtAs_.isKinematic) {
    thing_->setCollisionFlags(thing_->getCollisionFlags() | btCollisionObject::CF_KINEMATIC_OBJECT);
  } else if (builtAs_.isContinuous) {
    btVector3 middle;
    btScalar radius = 0;
    shapes_.back()->getBoundingSphere(middle, radius);
    thing_->setCcdMotionThreshold(radius / 2);
    thing_->setCcdSweptSphereRadius(radius / 4);
  }
  Simulation::Get().Add(*thing_);
  isBuilt_ = true;
}

// Finds the colliders that make up the body, its shape and its centre of mass. Returns its inertia.
btVector3 BodyMotion::ShapeParts(float mass) {
  parts_.clear();
  partPlaces_.clear();
  shapes_.clear();
  for (const Ref<Collider>& part : body_->object->GetAllBelow<Collider>(false)) {
    if (part->Body() != body_ || !part->IsSolid()) continue;
    parts_.push_back(part);
    partPlaces_.push_back(OnObject(*part));
    shapes_.push_back(part->BodyShape());
  }
  if (parts_.size() != 1) return ShapeManyParts(mass);
  // Bullet has a body's origin at its centre of mass, so a lone shape needs no compound, just its
  // own place as the centre.
  centre_ = partPlaces_.front();
  btVector3 inertia;
  shapes_.front()->calculateLocalInertia(mass, inertia);
  return inertia;
}

btVector3 BodyMotion::ShapeManyParts(float mass) {
  const auto whole = std::make_shared<btCompoundShape>();
  std::vector<btScalar> masses;
  float volume = 0;
  for (const auto& shape : shapes_) volume += Volume(*shape);
  for (size_t i = 0; i < parts_.size(); ++i) {
    whole->addChildShape(partPlaces_[i], shapes_[i].get());
    // Mass goes by volume: parts of volume 1 and 3 share a mass of 8 as 2 and 6.
    masses.push_back(mass * Volume(*shapes_[i]) / volume);
  }
  centre_.setIdentity();
  btVector3 inertia(mass, mass, mass);  // without colliders, as if the mass were about a metre away
  if (!parts_.empty()) whole->calculatePrincipalAxisTransform(masses.data(), centre_, inertia);
  // The centre is known only now, so the children are shifted to make it the compound's origin.
  for (int i = 0; i < whole->getNumChildShapes(); ++i) {
    whole->updateChildTransform(i, centre_.inverse() * partPlaces_[static_cast<size_t>(i)]);
  }
  // The compound goes last, where Build takes it with back(). The parts stay listed before it
  // because it holds only bare pointers to them.
  shapes_.push_back(whole);
  return inertia;
}

btTransform BodyMotion::OnObject(const Collider& part) const {
  const auto [place, turn] = ObjectPlacement();
  return ToBullet(place, turn).inverse() * part.thing_->getWorldTransform();
}

bool BodyMotion::PartsMoved() const {
  for (size_t i = 0; i < parts_.size(); ++i) {
    const Collider& part = *parts_[i];
    if (part.object != body_->object && !AboutTheSame(OnObject(part), partPlaces_[i])) return true;
  }
  return false;
}

// ---- Steps

void BodyMotion::TakeGameMove() {
  const Placement present = ObjectPlacement();
  if (present == shown_) return;
  for (int i = 0; i < 3; ++i) {
    // Each axis counts alone: if the object was left at (1, 2, 3) and is now at (1, 5, 3), just
    // the height is taken over. Setting before_ as well keeps Show from gliding across the jump.
    if (present.place[i] != shown_.place[i]) before_.place[i] = now_.place[i] = present.place[i];
  }
  if (present.turn != shown_.turn) before_.turn = now_.turn = present.turn;
  shown_ = present;
  if (!thing_) return;
  thing_->setCenterOfMassTransform(ToBullet(now_.place, now_.turn) * centre_);
  thing_->activate(true);
}

void BodyMotion::Prepare() {
  Update();
  if (!builtAs_.isKinematic) Push();
  force = torque = Zero;
}

void BodyMotion::Push() {
  const btVector3 gravity = ToBullet(body_->usesGravity ? Physics::gravity : Zero);
  // velocity_ and spin_ hold what TakeOutcome wrote, so a difference means that the game has set a
  // new value. With nothing stirred, a sleeping body stays asleep.
  const bool isStirred = force != Zero || torque != Zero || body_->velocity != velocity_ ||
                         body_->spin != spin_ || gravity != thing_->getGravity();
  if (isStirred) thing_->activate(true);
  if (!thing_->isActive()) return;
  btVector3 spin = ToBullet(glm::radians(body_->spin) * Kept(body_->angularDrag));
  // Torque is added by hand so that the limit covers it too: 14 radians per second become 7.
  spin += thing_->getInvInertiaTensorWorld() * ToBullet(torque) * Physics::StepLength;
  if (spin.length() > TopSpin) spin *= TopSpin / spin.length();
  thing_->setGravity(gravity);
  thing_->setLinearVelocity(ToBullet(body_->velocity * Kept(body_->drag)));
  thing_->setAngularVelocity(spin);
  thing_->applyCentralForce(ToBullet(force));
}

void BodyMotion::TakeOutcome() {
  before_ = now_;
  if (builtAs_.isKinematic) return;
  body_->velocity = velocity_ = FromBullet(thing_->getLinearVelocity());
  body_->spin = spin_ = glm::degrees(FromBullet(thing_->getAngularVelocity()));
  // Bullet moves the centre of mass; undoing centre_ gives the object's own place.
  const btTransform outcome = thing_->getWorldTransform() * centre_.inverse();
  const Placement next{FromBullet(outcome.getOrigin()), FromBullet(outcome.getRotation())};
  // A body at rest stays exactly where it was put, without the errors of reckoning there and back.
  const bool isAtRest = velocity_ == Zero && spin_ == Zero && glm::distance(next.place, now_.place) < 1e-4f;
  if (!isAtRest) now_ = next;
}

// TakeGameMove has to see a move by the game first, or it is overwritten here.
void BodyMotion::Show(float part) {
  if (builtAs_.isKinematic) return;
  const Placement present = ObjectPlacement();
  const Placement target = before_ == now_ ? now_
                                           : Placement{Lerp(before_.place, now_.place, part),
                                                       Slerp(before_.turn, now_.turn, part)};
  if (target == target_ && present == shown_) return;
  target_ = target;
  if (target.turn != present.turn) body_->object->SetRotation(target.turn);
  if (target.place != present.place) body_->object->SetPosition(target.place);
}
