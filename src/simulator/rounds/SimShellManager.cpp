/*
 * Keeps a fixed pool of physical cases that are thrown out in turn, and shows or hides the rounds
 * that stand in the feed, on the slide and at the loading place. FirstFrame builds them from one
 * cartridge template at the model's markers; after that EjectShell and its neighbours only move,
 * push and switch what exists. resetTransform_ is the shared starting place, to which a case
 * returns before it flies.
 */
#include "simulator/rounds/SimShellManager.h"

#include <algorithm>

#include "catalogue/CatalogueLookups.h"
#include "catalogue/EjectionProperty.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/Text.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "simulator/SimulatorModes.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"
#include "state/Tuning.h"

namespace {

constexpr int CasesOnRanges = 8, MostCases = 25;
constexpr int CaseLayer = 10, LandingCaseLayer = 16;

void Switch(const Ref<SceneObject>& object, bool on) {
  if (object) object->SetActive(on);
}

Ref<SceneObject> FirstChild(const Ref<SceneObject>& object) {
  return object && object->ChildCount() > 0 ? object->Child(0) : nullptr;
}

Ref<SceneObject> LastChild(const Ref<SceneObject>& object) {
  return object->ChildCount() > 0 ? object->Child(object->ChildCount() - 1) : nullptr;
}

// Draws each axis on its own: a middle of 2 with a deviation of 0.5 gives 1.5 to 2.5.
Vector3 Around(Vector3 middle, float deviation) {
  const auto draw = [&](float value) { return Random::Range(value - deviation, value + deviation); };
  return {draw(middle.x), draw(middle.y), draw(middle.z)};
}

// So that a case lies on the floor as it is long.
void AddBoxAround(const Ref<SceneObject>& round) {
  const auto shown = round->Get<MeshRenderer>();
  if (!shown || !shown->mesh) return;
  // Both corners start at the origin, so the box takes in the round's own zero point even if the
  // mesh lies off it.
  Vector3 low(0), high(0);
  for (const Mesh::Vertex& vertex : shown->mesh->vertices) {
    low = glm::min(low, vertex.position);
    high = glm::max(high, vertex.position);
  }
  const auto box = round->Add<BoxCollider>();
  box->SetCentre((low + high) / 2.0f);
  box->SetSize(high - low);
}

}  // namespace

void SimShellManager::Wake() { simMode_ = IsInSimulator(); }

// The cartridge and the number of cases must be known before anything is built, and the ejection
// marker must be looked for before AddSlideRound, which supplies a place when there is none.
void SimShellManager::FirstFrame() {
  ejection_ = ActiveEquipment::ACTIVEWEAPON->ejectionProperty;
  cartridge_ = CatalogueLookups::GetShellToUse(ejection_).value_or("");
  isShotgun_ = Contains(cartridge_, "RED");
  shellsToCreate_ = CasesToCreate();
  resetTransform_ = Find("Z_AmmoEjection");
  if (resetTransform_) GenerateRigidbodies();
  AddFeedRound();
  AddLoadingShells();
  AddSlideRound();
  AddStripperRounds();
  AddSounds();
}

// A cylinder gets a case for each round of its capacity. Otherwise the simulator makes one and a
// half times the capacity, cut to a whole number and capped: 7 gives 10, while 30 would give 45
// and is held at 25.
int SimShellManager::CasesToCreate() {
  const float capacity = ActiveEquipment::ACTIVEWEAPON->characteristics->capacity;
  if (Find("Z_Cylinder")) return std::max(0, Truncate(capacity));
  return simMode_ ? std::clamp(Truncate(capacity * 1.5f), 0, MostCases) : CasesOnRanges;
}

// The round becomes the marker's child and so moves with it. Null when no round could be made,
// which callers must expect.
Ref<SceneObject> SimShellManager::NewRound(const Ref<SceneObject>& marker, std::string_view suffix) const {
  const auto round = Instantiate(Resources::LoadTemplate("Ammunition/" + cartridge_), marker->Position(),
                                 marker->Rotation());
  if (!round) return nullptr;
  round->Rename(round->Name() + std::string(suffix));
  round->SetParent(marker);
  return round;
}

// Prepares one round with its layer and body, then copies it, so that the cases are alike; the
// pattern itself is destroyed. The copies stay switched off until they are thrown out.
void SimShellManager::GenerateRigidbodies() {
  resetTransform_->SetParent(simMode_ ? object : Find("Unsighted_Pivot"));
  const auto original = NewRound(resetTransform_, "_Ejection");
  if (!original) return;
  const bool lands = simMode_ && PlayerSettings::RENDERQUALITY == 3;
  if (lands) AddBoxAround(original);
  original->layer = lands ? LandingCaseLayer : CaseLayer;
  original->Add<RigidBody>();
  for (int i = 0; i < shellsToCreate_; ++i) {
    const auto round = Instantiate(original, resetTransform_);
    round->Rename(cartridge_);
    ammoCase.push_back(round->Get<RigidBody>());
    ammoSlug.push_back(LastChild(round));
    round->SetActive(false);
  }
  Destroy(original);
}

void SimShellManager::AddFeedRound() {
  const auto marker = Find("Z_AmmoFeed");
  if (!marker) return;
  feedShell = NewRound(marker, "_Feed");
  if (isShotgun_) Switch(FirstChild(feedShell), false);
}

void SimShellManager::AddLoadingShells() {
  if (!Find("Z_LoadingShell")) return;
  displayRounds.clear();
  for (const char* const name : {"Z_LoadingShell", "Z_LoadingShell2"}) {
    const auto marker = Find(name);
    if (!marker) continue;
    const auto shell = NewRound(marker, "");
    if (const auto mouth = FirstChild(shell)) Destroy(mouth);
    if (shell) displayRounds.push_back(shell);
  }
  ToggleShotgunLoading(false);
}

void SimShellManager::AddSlideRound() {
  auto marker = Find("Z_AmmoSlide");
  if (!marker) marker = Find("Z_AmmoSlide_Range");
  if (!marker) return;
  slideShell = NewRound(marker, "_Slide");
  if (slideShell) {
    slideShell->SetLocalPosition(Zero);
    slideSlug_ = FirstChild(slideShell);
    if (isShotgun_) Switch(slideSlug_, false);
    slideShell->SetActive(false);
  }
  if (resetTransform_) return;
  // Without an ejection marker one is made at the slide's place. GenerateRigidbodies gives its
  // marker a new parent, and the slide's own marker must keep the one it has.
  resetTransform_ = NewObject("Z_AmmoEjection", object);
  resetTransform_->SetPosition(marker->Position());
  resetTransform_->SetRotation(marker->Rotation());
  GenerateRigidbodies();
  // From now on cases begin at the slide's marker, wherever it then stands.
  resetTransform_ = marker;
}

void SimShellManager::AddStripperRounds() {
  const auto magazine = Find("Z_AmmoMag") ? Find("Z_Magazine") : nullptr;
  if (!magazine) return;
  std::vector<Ref<SceneObject>> rounds;
  for (const auto& marker : magazine->Children()) {
    if (!Contains(marker->Name(), "Z_AmmoMag")) continue;
    if (const auto round = NewRound(marker, "_Stripper")) rounds.push_back(round);
  }
  // Rounds in the magazine replace the loading shells in the list, so ToggleShotgunLoading then
  // switches them instead; if there are none, the list stays as it was.
  if (!rounds.empty()) displayRounds = std::move(rounds);
}

void SimShellManager::AddSounds() {
  soundDrop_ = Resources::Load<Sound>("Audio/Shell_Bounce_01");
  const auto holder = NewObject("ShellSoundSource", object);
  // Half as many sources as cases, rounded down: 25 cases give 12, a single one gives none.
  for (int i = 0; i < shellsToCreate_ / 2; ++i) {
    shellAudioSources.push_back(holder->Add<SoundSource>());
    shellAudioSources.back()->volume = Tuning::VOLUMESOUND;
  }
}

void SimShellManager::EjectShell(ChamberState shellState) {
  if (ammoCase.empty()) return;
  // Goes round the pool, so a case can be taken back while it still lies about: with 10 cases the
  // eleventh ejection uses index 0 again.
  currentIndex_ = (currentIndex_ + 1) % static_cast<int>(ammoCase.size());
  ReinitAmmo();
  const auto current = static_cast<size_t>(currentIndex_);
  const bool isSpent = shellState == ChamberState::Fired;
  // A bullet shows on a round that was not fired, a shotgun's opened mouth on one that was;
  // comparing the two flags covers both.
  Switch(ammoSlug[current], isSpent == isShotgun_);
  Switch(slideShell, false);
  const EjectionProperty& way = *ejection_;
  ammoCase[current]->AddForce(Around(way.shellVelocity, way.velocityDeviation), Axes::Own);
  const auto spin = [](float most) { return Random::Range(0.0f, most); };
  ammoCase[current]->AddTorque(
      {spin(way.randomRotSpeed.x), spin(way.randomRotSpeed.y), spin(way.randomRotSpeed.z)}, Axes::Own);
  Start(PlayShellDropSound());
}

void SimShellManager::ReinitAmmo() {
  const Ref<RigidBody> body = ammoCase[static_cast<size_t>(currentIndex_)];
  // Motion left from the last flight would otherwise add to the new push, so this has to come
  // before the force.
  body->velocity = body->spin = Zero;
  body->object->SetPosition(resetTransform_->Position());
  body->object->SetRotation(resetTransform_->Rotation());
  body->object->SetActive(true);
}

Routine SimShellManager::PlayShellDropSound() {
  co_await Seconds(Time::scale < 1 ? 3 * Time::scale : 1);  // 3 by the player's own clock
  const auto source = GetNextAudioSource();
  if (!source) co_return;
  constexpr float SlowMotionPitch = 0.7f;
  // GetNextAudioSource has just set the pitch back to 1, so the factor does not pile up from case
  // to case.
  if (Time::scale < 1) source->pitch *= SlowMotionPitch;
  source->Hold(soundDrop_);
  if (!PlayerSettings::AUDIO_DISABLE_SFX) source->Play();
}

Ref<SoundSource> SimShellManager::GetNextAudioSource() {
  if (shellAudioSources.empty()) return nullptr;
  audioCurrentSource_ = (audioCurrentSource_ + 1) % static_cast<int>(shellAudioSources.size());
  const auto source = shellAudioSources[static_cast<size_t>(audioCurrentSource_)];
  source->pitch = 1;
  return source;
}

void SimShellManager::HideAllShells() {
  for (const auto& body : ammoCase) Switch(body->object, false);
  for (const auto& slug : ammoSlug) Switch(slug, false);
}

void SimShellManager::OnMagEmpty() { Switch(feedShell, false); }

void SimShellManager::OnMagReload() { Switch(feedShell, true); }

void SimShellManager::OnFeedComplete() {
  Switch(slideShell, true);
  if (isShotgun_) Switch(slideSlug_, false);
}

void SimShellManager::ToggleShotgunLoading(bool enable) {
  for (const auto& round : displayRounds) Switch(round, enable);
}

OPERATIONS(SimShellManager, ToggleShotgunLoading)
