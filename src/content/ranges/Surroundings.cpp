/*
 * Makes the wind's sound swell and fade, and fires single shots in the distance. A gust's strength
 * follows from its number alone, so whoever asks at the same moment gets the same wind without any
 * shared state.
 */
#include "content/ranges/Surroundings.h"

#include <cmath>

#include "engine/audio/SoundSource.h"
#include "engine/math/Scatter.h"
#include "engine/object/SceneObject.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "state/PlayerSettings.h"

namespace {

float StrengthOf(std::uint32_t gust) {
  const float drawn = static_cast<float>(Scatter::Mixed(gust * Scatter::AlongX)) / Scatter::Most;
  return std::lerp(Gusts::Calm, 1.0f, drawn * drawn);  // strong ones are rare
}

// They stand still with the game, as all that they move does.
float StrengthNow(float every) {
  // With a gust every 8 seconds, second 20 gives 2.5: halfway from gust 2 to gust 3.
  const double gusts = Time::exactNow / every;
  const auto last = static_cast<std::uint32_t>(gusts);
  const auto passed = static_cast<float>(gusts - last);
  return std::lerp(StrengthOf(last), StrengthOf(last + 1), passed * passed * (3 - 2 * passed));
}

}  // namespace

void Gusts::EveryFrame() {
  constexpr float FadesIn = 3;  // seconds
  const auto source = object->Get<SoundSource>();
  // Starts again from silence whenever the source has stopped.
  heardFor_ = source->IsPlaying() ? std::min(heardFor_ + Time::realFrame, FadesIn) : 0;
  source->volume = StrengthNow(every) * heardFor_ / FadesIn;
}

float Gusts::Strength() { return (StrengthNow(InField) + StrengthNow(InLeaves)) / 2; }

Routine FarShots::Shoot() {
  const auto source = object->Add<SoundSource>();
  const auto shot = Resources::Load<Sound>("Audio/Ambience/FarShot");
  while (true) {
    co_await Seconds(dice.Range(3.0f, 20.0f));
    for (int rounds = dice.Range(1, 5); rounds > 0; --rounds) {
      // The pauses go on while effects are off, so shots return in the midst of their rhythm.
      if (!PlayerSettings::AUDIO_DISABLE_SFX) source->PlayOnce(shot, dice.Range(0.4f, 1.0f));
      co_await Seconds(dice.Range(0.5f, 2.0f));
    }
  }
}
