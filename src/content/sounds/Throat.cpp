#include "content/sounds/Throat.h"

#include <numbers>

namespace {

constexpr float Rate = Tape::SamplesPerSecond;
constexpr float Pi = std::numbers::pi_v<float>;

// One resonance of the mouth, which may move.
class Resonance {
 public:
  void Tune(float hertz, float width) {
    const float keeps = std::exp(-Pi * width / Rate);
    second_ = -keeps * keeps;
    first_ = 2 * keeps * std::cos(2 * Pi * hertz / Rate);
    share_ = 1 - first_ - second_;
  }
  float Next(float sample) {
    const float next = share_ * sample + first_ * last_ + second_ * previous_;
    previous_ = last_;
    return last_ = next;
  }

 private:
  float first_ = 0, second_ = 0, share_ = 1, last_ = 0, previous_ = 0;
};

float Eased(float share) { return 0.5f - 0.5f * std::cos(Pi * std::clamp(share, 0.0f, 1.0f)); }

// Neighbouring names begin with nearly the same traits, and all would be one.
void BecomeSomebody(Tape& sound) {
  for (int i = 0; i < 3; ++i) sound.Trait(0, 1);
}

}  // namespace

void Throat::Utter(Tape& sound, const Cry& cry, float size) {
  std::vector<float> samples(static_cast<size_t>(cry.seconds * Rate));
  Resonance resonances[4];
  float phase = 1, period = 1, strength = 1, wander = 0, tilt = 0, lip = 0, air = 0;
  bool isSecond = false;
  constexpr float Opens = 0.42f;
  const float shuts = Opens + std::lerp(0.17f, 0.025f, cry.strain);
  const float soft = std::exp(-2 * Pi * std::lerp(900, 6000, cry.strain) / Rate);
  for (size_t i = 0; i < samples.size(); ++i) {
    const float passed = static_cast<float>(i) / static_cast<float>(samples.size());
    if (phase >= 1) {  // the next pulse: none is like the last
      phase -= 1;
      isSecond = !isSecond;
      wander = wander * 0.9f + sound.Chance(-0.012f, 0.012f) * (1 + 2 * cry.rough);
      const float pitch = passed < cry.rises
                              ? std::lerp(cry.hertz, cry.peak, Eased(passed / cry.rises))
                              : std::lerp(cry.peak, cry.end, Eased((passed - cry.rises) / (1 - cry.rises)));
      period = Rate / pitch * (1 + wander) * (1 + 0.12f * cry.rough * (isSecond ? 1.0f : -1.0f));
      strength = sound.Chance(0.92f, 1) * (isSecond ? 1 - 0.6f * cry.rough : 1);
    }
    if (i % 32 == 0) {
      const float open = Eased(passed * 1.4f - 0.1f);
      constexpr float Widths[] = {90, 110, 170, 250};
      for (size_t k = 0; k < 4; ++k)
        resonances[k].Tune(std::lerp(cry.from.resonances[k], cry.to.resonances[k], open) * size,
                           Widths[k] * (1 + cry.rough));
    }
    // The folds open slowly and shut at once; what the mouth radiates is how fast the stream of air changes.
    const float flow = phase < Opens   ? Eased(phase / Opens)
                       : phase < shuts ? std::cos(Pi / 2 * (phase - Opens) / (shuts - Opens))
                                       : 0;
    phase += 1 / period;
    air += (sound.Chance(-1, 1) - air) * 0.5f;
    float sample = strength * flow * 6 + air * cry.breath * (0.35f + flow);
    const float change = sample - lip;
    lip = sample;
    tilt = change + (tilt - change) * soft;
    sample = tilt;
    for (Resonance& resonance : resonances) sample = resonance.Next(sample);
    const float at = static_cast<float>(i) / Rate;
    samples[i] = sample * std::min(at / cry.swell, 1.0f) * Eased((cry.seconds - at) / (0.35f * cry.seconds)) *
                 cry.loudness;
  }
  sound.Add(cry.at, samples);
}

// ---- The undead: low, torn, and each its own

void Throat::Moan(Tape& sound) {
  BecomeSomebody(sound);
  using namespace Mouths;
  constexpr Mouth Open[] = {A, O, Uh, E};
  const float pitch = sound.Trait(68, 118), size = sound.Trait(0.82f, 1.02f),
              rough = sound.Trait(0.35f, 0.95f);
  const Mouth& opens = Open[static_cast<size_t>(sound.Trait(0, 3.99f))];
  const float first = sound.Trait(0.5f, 1.25f) * sound.Chance(0.9f, 1.1f);
  const float bend = sound.Chance(1.15f, 1.5f);
  Utter(sound,
        {.at = 0,
         .seconds = first,
         .hertz = pitch,
         .peak = pitch * bend,
         .end = pitch * 0.8f,
         .from = U,
         .to = opens,
         .rises = sound.Chance(0.25f, 0.6f),
         .rough = rough,
         .breath = 0.9f,
         .strain = 0.75f,
         .swell = 0.12f},
        size);
  const float rest = sound.seconds - first - 0.12f;
  if (rest > 0.35f)  // and once more, out of breath
    Utter(sound,
          {.at = first + 0.08f,
           .seconds = rest,
           .hertz = pitch * 0.95f,
           .peak = pitch * 1.1f,
           .end = pitch * 0.7f,
           .from = opens,
           .to = Closed,
           .rises = 0.2f,
           .rough = std::min(1.0f, rough * 1.3f),
           .breath = 1.4f,
           .strain = 0.55f,
           .loudness = 0.6f,
           .swell = 0.05f},
          size);
  sound.Brighten(900, 1.5f);
  sound.Drive(1.6f);
}

void Throat::Scream(Tape& sound) {
  BecomeSomebody(sound);
  const float pitch = sound.Trait(230, 330), size = sound.Trait(0.95f, 1.12f);
  Utter(sound,
        {.at = 0,
         .seconds = sound.seconds * sound.Chance(0.8f, 0.98f),
         .hertz = pitch * 0.7f,
         .peak = pitch * sound.Chance(1.35f, 1.6f),
         .end = pitch * 0.9f,
         .from = Mouths::Uh,
         .to = Mouths::A,
         .rises = 0.25f,
         .rough = 0.55f,
         .breath = 1.6f,
         .strain = 1,
         .swell = 0.04f},
        size);
  sound.Brighten(1100, 2.5f);
  sound.Drive(2.5f);
}

// ---- The living

void Throat::Laugh(Tape& sound) {
  BecomeSomebody(sound);
  const float pitch = sound.Trait(125, 165), apart = sound.Trait(0.17f, 0.21f);
  const int number = static_cast<int>(sound.Trait(3, 6.99f));
  for (int i = 0; i < number; ++i) {
    const float spent = static_cast<float>(i) / static_cast<float>(number),
                at = static_cast<float>(i) * apart * sound.Chance(0.95f, 1.05f);
    sound.Blow({.at = at,
                .loudness = 0.05f * (1.2f - spent),
                .swell = 0.04f,
                .fading = 0.05f,
                .below = 3200,
                .above = 700});
    Utter(sound, {.at = at + 0.055f,
                  .seconds = apart * 0.72f,
                  .hertz = pitch * (1.35f - 0.4f * spent),
                  .peak = pitch * (1.5f - 0.5f * spent),
                  .end = pitch * (1.05f - 0.3f * spent),
                  .from = Mouths::A,
                  .to = Mouths::Uh,
                  .rises = 0.25f,
                  .rough = 0.1f,
                  .breath = 0.5f,
                  .strain = 0.5f,
                  .loudness = 1 - 0.55f * spent,
                  .swell = 0.015f});
  }
}

void Throat::Grunt(Tape& sound) {
  BecomeSomebody(sound);
  const float pitch = sound.Trait(95, 120);
  Utter(sound, {.at = 0,
                .seconds = 0.32f,
                .hertz = pitch * 1.25f,
                .peak = pitch * 1.35f,
                .end = pitch * 0.75f,
                .from = Mouths::Uh,
                .to = Mouths::U,
                .rises = 0.15f,
                .rough = 0.4f,
                .breath = 0.5f,
                .strain = 0.45f,
                .swell = 0.012f});
}

void Throat::Hum(Tape& sound) {
  BecomeSomebody(sound);
  const float pitch = sound.Trait(95, 115);
  Utter(sound, {.at = 0,
                .seconds = 0.5f,
                .hertz = pitch * 1.15f,
                .peak = pitch * 1.2f,
                .end = pitch * 0.8f,
                .from = Mouths::Closed,
                .to = Mouths::Closed,
                .rises = 0.2f,
                .breath = 0.05f,
                .strain = 0.05f,
                .swell = 0.05f});
}
