/*
 * Loads one sound for each surface and plays it at the place of the hit, through a small ring of
 * sources that Load has to create first.
 */
#include "range/weapon/ImpactSounds.h"

#include "engine/audio/Distance.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "state/PlayerSettings.h"

void ImpactSounds::Load() {
  // In the order of HitSurface, whose value is the index in Play: Metal is 2 and gets "Sheet".
  constexpr std::array Names = {"Concrete", "Dirt", "Sheet", "Wood", "Flesh", "Paper"};
  std::ranges::transform(Names, sounds_.begin(), [](const char* name) {
    return Resources::Load<Sound>(fmt::format("Audio/Hits/{}", name));
  });
  constexpr float BesideTargets = 0.7f;
  const auto parent = NewObject("Impact Sounds");
  for (Ref<SoundSource>& source : sources_) {
    source = NewObject("Impact", parent)->Add<SoundSource>();
    source->positional = true;
    source->maximumDistance = Distance::Earshot;
    source->volume = BesideTargets;
  }
}

void ImpactSounds::Play(HitSurface surface, Vector3 place) {
  const Ref<SoundSource> source = sources_.at(next_);
  if (!source || PlayerSettings::AUDIO_DISABLE_SFX) return;
  // After the last source comes the first again, (2 + 1) % 3 = 0, so a fourth hit takes over the
  // source of the first.
  next_ = (next_ + 1) % sources_.size();
  source->object->SetPosition(Distance::WithinEarshot(place));
  source->Hold(sounds_.at(static_cast<size_t>(surface)));
  source->Play();
}
