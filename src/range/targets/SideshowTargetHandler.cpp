/*
 * Turns a hit on a fairground target into damage, a message and, if it falls, a burst of pieces.
 * Init() makes the pieces in advance and sets health and readiness. The sequencer opens a target
 * to hits through SetReadiness(), and Damage() closes it again. A target that falls reports to the
 * sequencer first and then breaks up in FallApart(), which ends with RemoveAll().
 */
#include "range/targets/SideshowTargetHandler.h"

#include <algorithm>

#include "device/AudioHandler.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/RigidBody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/ui/SpriteText.h"
#include "range/HitScoring.h"
#include "range/targets/DestructableHandler.h"
#include "range/targets/SideshowBullseyeUIHandler.h"
#include "range/targets/SideshowMechanismMotor.h"
#include "range/targets/SideshowMechanismSpawner.h"
#include "range/targets/SideshowSequencer.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"

void SideshowTargetHandler::Init(int newID, SideshowTargetTriggerType newTriggerType) {
  targetID_ = newID;
  currentHealth_ = health;
  // It lies hidden until the sequencer raises it and makes it ready; the other kinds can be hit
  // from the start.
  if (newTriggerType == SideshowTargetTriggerType::popUp) isReady_ = false;
  InitGibs();
}

Ref<SideshowMechanismMotor> SideshowTargetHandler::GetMotor() const {
  // The motor sits on the parent, so a target directly on the mechanism without one there gives
  // none.
  const auto parent = object->Parent();
  return parent ? parent->Get<SideshowMechanismMotor>() : nullptr;
}

// ---- Pieces

int SideshowTargetHandler::CountGibs() const {
  switch (PlayerSettings::RENDERQUALITY) {
    case 1:
      return 1;
    case 2:
      return 2;
    case 3:
      return 5;
    default:
      return numberOfGibs;
  }
}

void SideshowTargetHandler::InitGibs() {
  if (gibObject.empty()) return;
  // A copy, so that dropping the last template leaves the target's own list whole.
  auto templates = gibObject;
  if (templates.size() > 1) templates.pop_back();  // the last one only serves alone
  for (int i = CountGibs(); i > 0; --i) {
    const auto gib = DestructableHandler::MakeGib(templates, object, gibsSpawnDistance);
    gib->Get<RigidBody>()->solverIterations = solverIterations;
    gibs_.push_back(gib);
  }
}

void SideshowTargetHandler::RemoveAll() {
  // FallApart() moves the pieces out to a common container, so they would not go with the object
  // and are destroyed one by one.
  for (const auto& gib : gibs_) Destroy(gib);
  object->SetActive(false);  // another may take its place at once
  Destroy(object);
}

// ---- Hits

bool SideshowTargetHandler::IsWrong() const {
  // A target marked as not to be hit is wrong in any mode. In designated mode only the green one
  // is right, so standard and red ones are wrong too.
  const bool isNominated = targetType == SideshowTargetType::green;
  const sideshowTargetMode mode = SideshowMechanismSpawner::reference->GetSequencer()->GetTargetMode();
  return targetType == SideshowTargetType::dontHit ||
         (mode == sideshowTargetMode::designated && !isNominated);
}

int SideshowTargetHandler::Damage(int damage, Vector3 hitPos) {
  constexpr float Bullseye = 0.08f;  // metres from the middle
  if (!isReady_) return 0;
  // Cleared before anything else, so further pellets of the same shot count for nothing, on a
  // wrong target as well.
  isReady_ = false;
  if (IsWrong()) {
    feedMessage_ = "WRONG TARGET!";
    SayNo(hitPos);
    return 0;
  }
  const bool isBullseye = glm::distance(object->Position(), hitPos) < Bullseye;
  feedMessage_ = isBullseye ? "BULLSEYE!" : "TARGET HIT!";
  if (isBullseye) Range<HitScoring>()->RegisterBullseye();

  // A hit brings it down to what a whole target would have left.
  const int left = std::clamp(health - damage, 0, health);
  // With health 20, a hit of 15 leaves 5 and deals 15. A later one of 12 would leave 8, more than
  // the 5 it has, and deals 0; one of 18 leaves 2 and deals 3.
  const int dealt = std::clamp(currentHealth_ - left, 0, health);
  currentHealth_ -= dealt;
  if (currentHealth_ > 0 && !oneShotKill) return dealt;
  // Told before the target breaks up, because the sequencer still looks it up by its index.
  SideshowMechanismSpawner::reference->GetSequencer()->TargetHit(targetID_);
  RangeRunState::CountTarget();
  HitScoring::CountDailyObject();
  // A red target counts as fallen but stays whole.
  if (targetType != SideshowTargetType::red) Start(FallApart(hitPos));
  return dealt;
}

// In front of the target, towards the player.
void SideshowTargetHandler::SayNo(Vector3 hitPos) const {
  constexpr float Before = 1, Size = 4;  // metres, times the template's
  AudioHandler::PlayUISound(AudioHandler::aUIBuzzer);
  // Only the camera's turn about the vertical is used, so the word stays upright when the player
  // looks up or down.
  const Quaternion view = AroundAxis(Up, Range()->playerCamera->Angles().y);
  const auto text = Instantiate(bullseyeUIText, Range()->layout.bullseyeTextParent);
  text->SetPosition(hitPos - view * Forward * Before);
  text->SetRotation(view);
  text->SetLocalScale(One * Size);
  const auto word = text->Get<SpriteText>();
  word->SetColour({1, 0.14f, 0.12f, 0.75f});
  word->SetText("NO!");
  text->Get<SideshowBullseyeUIHandler>()->Init();
}

Routine SideshowTargetHandler::FallApart(Vector3 hitPoint) {
  constexpr float Force = 100;  // newtons
  // Bursts once, however often it is started.
  if (std::exchange(isDestroyed_, true)) co_return;
  for (const auto& gib : gibs_) {
    gib->SetActive(true);
    // Away from the mechanism, so that the pieces do not ride along with it.
    gib->SetParent(DestructableHandler::Container());
    const float strength = Random::Range(minMaxChildVelocity.x, minMaxChildVelocity.y);
    gib->Get<RigidBody>()->AddExplosion(strength * Force, hitPoint);
  }
  if (gibsParticleSystem) gibsParticleSystem->Play();
  if (breakSound) AudioHandler::PlaySoundAtPoint(object->Position(), breakSound);
  // The object is only hidden and put out of play here, since it has to live on until the wait is
  // over and its remains are cleared.
  object->Get<MeshRenderer>()->SetEnabled(false);
  object->Get<RigidBody>()->isKinematic = true;
  object->Get<Collider>()->SetEnabled(false);
  co_await Seconds(deathTime);
  RemoveAll();
}
