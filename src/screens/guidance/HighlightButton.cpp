/*
 * Runs particles along the edges of a button's box at an even speed, with a looping sound. The
 * first frame starts the setup unless a caller has already begun it with a box of its own. Setup
 * is a routine, as the box may take some frames to appear, and EveryFrame does nothing until it
 * has ended. After that, phase_ tells which edge each particle is on and the running times tell
 * how far along it is.
 */
#include "screens/guidance/HighlightButton.h"

#include "engine/Log.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "engine/ui/Control.h"
#include "state/PlayerSettings.h"

void HighlightButton::PutOn(const Ref<SceneObject>& button) {
  // A button that already has a highlight is left alone, so repeated calls don't pile up sparks
  // and sounds.
  if (!button || button->Get<HighlightButton>()) return;
  const auto control = button->Get<Control>();
  if (!control || control->IsEnabled()) button->Add<HighlightButton>();
}

void HighlightButton::Show(bool isShown) {
  for (const Ref<SceneObject>& particles : particleObjects) {
    particles->SetActive(isShown);
    if (const auto system = particles->GetBelow<ParticleSystem>()) system->Play();
  }
  if (sound_) sound_->muted = !isShown;
}

void HighlightButton::FirstFrame() {
  if (!hasBegun_) Init();
}

void HighlightButton::Init() {
  automaticOperation = true;
  Start(Init(nullptr));
}

Routine HighlightButton::Init(Ref<BoxCollider> collider) {
  // Set before the first wait, so that FirstFrame can't start a second setup while this one is
  // looking for the box.
  hasBegun_ = true;
  buttonCollider = collider;
  if (!buttonCollider) co_await FindCollider();
  const int quality = PlayerSettings::RENDERQUALITY;
  if (PlayerSettings::LOWMEMORYDEVICE || quality < 2) amountOfParticles = 1;
  SetExtents();
  AddSound();
  const auto sparks =
      Resources::LoadTemplate(quality == 3 ? "Particles/ButtonHighlight" : "Particles/ButtonHighlight_LowQ");
  for (int i = 0; sparks && i < amountOfParticles; ++i) {
    const auto particles = Instantiate(sparks, object);
    particles->SetLocalPosition({corners_[0], 0});
    if (const auto system = particles->GetBelow<ParticleSystem>()) system->Play();
    particleObjects.push_back(particles);
  }
  // The corners are measured in the given box's own space, so this object has to move to the
  // origin of the box's object.
  if (collider && collider->object != object) {
    object->SetParent(collider->object);
    object->SetLocalPosition(Zero);
  }
  isInit_ = false;
}

Routine HighlightButton::FindCollider() {
  for (int tries = 0; tries < 5; ++tries) {
    buttonCollider = object->Get<BoxCollider>();
    if (buttonCollider) co_return;
    co_await NextFrame();
  }
}

void HighlightButton::SetExtents() {
  if (!buttonCollider) return;
  const Vector2 centre(buttonCollider->Centre()), size(buttonCollider->Size()), half = size / 2.0f;
  corners_ = {centre + Vector2(-half.x, half.y), centre + half, centre + Vector2(half.x, -half.y),
              centre - half};
  // Dividing by an edge's length gives the same speed on long and short edges: at 1 unit a second,
  // 0.1 seconds cover half of an edge 0.2 long. Even phases take the first particle along a
  // vertical edge, hence the height comes first.
  lengthMultipliers_ = {1 / size.y, 1 / size.x};
}

void HighlightButton::AddSound() {
  sound_ = object->Add<SoundSource>();
  sound_->volume = 0.5f;
  sound_->loops = true;
  sound_->Hold(Resources::Load<Sound>("audio/Fuse"));
  if (!PlayerSettings::AUDIO_DISABLE_SFX) sound_->Play();
}

Routine HighlightButton::HoldForAutomaticOperation() {
  co_await NextFrame();
  co_await Seconds(0.05f);
  if (buttonCollider) {
    Log::Info(" no need for auto operation");
    co_return;
  }
  Init();
}

void HighlightButton::EveryFrame() {
  if (isInit_) return;
  const float way = speedMultiplier * Time::frame;
  runningTime_ += lengthMultipliers_[phase_ % 2] * way;
  alternateRunningTime_ += lengthMultipliers_[(phase_ + 1) % 2] * way;
  const auto placeFrom = [&](int corner, float time) {
    return Lerp(corners_[corner % 4], corners_[(corner + 1) % 4], time);
  };
  // Two run along opposite edges, a second pair along the edges between.
  constexpr int StartOf[] = {3, 1, 2, 0};  // the corner, counted from the phase
  // StartOf has four entries, so there may be no more than four particles. In phase 0 the first
  // runs from corner 3 to 0 and the second from 1 to 2.
  for (size_t i = 0; i < particleObjects.size(); ++i) {
    const float time = i < 2 ? runningTime_ : alternateRunningTime_;
    particleObjects[i]->SetLocalPosition({placeFrom(phase_ + StartOf[i], time), 0});
  }
  // The first particle alone decides: once it is within 0.001 of its corner on both axes, all
  // begin their next edge.
  const Vector2 left = glm::abs(placeFrom(phase_ + StartOf[0], runningTime_) - corners_[phase_]);
  if (left.x > 0.001f || left.y > 0.001f) return;
  runningTime_ = alternateRunningTime_ = 0;
  phase_ = (phase_ + 1) % 4;
}

// A highlight that was started by itself ends for good when its object is switched off, since the
// component goes too; PutOn must add a new one. Otherwise the particles stay and only the sound is
// destroyed.
void HighlightButton::Disabled() {
  Destroy(sound_);
  if (!automaticOperation) return;
  for (const Ref<SceneObject>& particles : particleObjects) Destroy(particles);
  Destroy(Ref<Component>(this));
}
