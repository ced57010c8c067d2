/*
 * Computes sounds from sine tones and filtered noise. Register ties each path pattern in Table to
 * a function that makes a Recording for the requested path, lets the row's kind add strokes to it
 * and returns what Finish turns into 16-bit samples. The strokes add up in one shared buffer, and
 * Finish scales the sum, so loudness counts only in relation to the other strokes. Random choices
 * come from a generator seeded by the path, so a path sounds the same each time. A kind that loops
 * must set loops before its first stroke.
 */
#include "content/Sounds.h"

#include <cmath>
#include <numbers>
#include <numeric>
#include <random>

#include "engine/audio/Sound.h"
#include "engine/math/Numbers.h"
#include "engine/resources/Resources.h"

namespace {

// Also sets the size of the buffer: 0.08 seconds make 1764 samples.
constexpr int SamplesPerSecond = 22050;

// Every sound is put together from these. Each swells evenly and then dies away.
struct Stroke {
  float at = 0;           // seconds
  float hertz = 440;      // noise has nothing much above it
  float loudness = 1;     // beside the other strokes
  float swell = 0.002f;   // seconds to its full loudness
  float fading = 0.025f;  // seconds in which it loses half of it, again and again
};

class Recording {
 public:
  // The seed is 1 plus the sum of the path's characters, so two paths with the same letters in
  // another order get the same dice.
  Recording(std::string_view path, float seconds)
      : seconds(seconds),
        samples_(static_cast<size_t>(RoundHalfEven(seconds * SamplesPerSecond))),
        chance_(std::accumulate(path.begin(), path.end(), 1u)) {}

  const float seconds;
  float volume = 0.25f;  // of its loudest moment
  bool loops = false;    // what reaches beyond the end goes on at the beginning

  // Makes the sine without calling sin for each sample: the next value is 2 cos(turn) times the
  // last one, less the one before it. It starts from sin(0) and sin(-turn), so the first sample is
  // 0 and the wave begins without a jump.
  void Tone(const Stroke& stroke) {
    const double turn = 2 * std::numbers::pi * stroke.hertz / SamplesPerSecond;
    const double factor = 2 * std::cos(turn);
    double last = 0, previous = -std::sin(turn);
    Add(stroke, [&] {
      previous = std::exchange(last, factor * last - previous);
      return static_cast<float>(previous);
    });
  }

  // A low-pass filter: each sample moves the value by a fixed share towards a new random number.
  // At 5000 hertz the share is about 0.76, which stays rough; at 900 it is about 0.23, which
  // sounds dull. Every sample draws from chance_, so a longer or added noise changes all later
  // results of Chance.
  void Noise(const Stroke& stroke) {
    const float share = 1 - std::exp(-2 * std::numbers::pi_v<float> * stroke.hertz / SamplesPerSecond);
    float value = 0;
    Add(stroke, [&] { return value += (Chance(-1, 1) - value) * share; });
  }

  // Depends on the path only, and leaves the game's own dice alone.
  float Chance(float low, float high) {
    return low + (high - low) * static_cast<float>(chance_()) / static_cast<float>(decltype(chance_)::max());
  }

  // Brings the loudest sample to volume, whatever the strokes added up to. With a volume of 0.25
  // the peak becomes 8191 of 32767, unless it falls into the closing ramp.
  Shared<Sound> Finish() {
    constexpr size_t Ramp = 100;  // samples over which the end fades, or it would click
    // Not zero, so that a silent recording can be divided by it.
    float loudest = 1e-6f;
    for (const float sample : samples_) loudest = std::max(loudest, std::abs(sample));
    std::vector<std::int16_t> finished(samples_.size());
    for (size_t i = 0; i < samples_.size(); ++i) {
      const size_t left = samples_.size() - i;
      // A loop gets no ramp, since its end runs on into its beginning. Otherwise the last sample
      // keeps a hundredth of its value.
      const float ramp = loops || left > Ramp ? 1 : static_cast<float>(left) / Ramp;
      finished[i] = static_cast<std::int16_t>(Truncate(samples_[i] / loudest * volume * ramp * 32767));
    }
    return Shared<Sound>::Make(std::move(finished), 1, SamplesPerSecond);
  }

 private:
  // Adds one stroke to what the buffer already holds. The wave is called once for each sample
  // written, in order, because it carries its own state from call to call.
  template <typename Wave>
  void Add(const Stroke& stroke, Wave wave) {
    // At least one sample, so that a swell of 0 doesn't divide by zero.
    const float swell = std::max(stroke.swell * SamplesPerSecond, 1.0f);
    // The factor for one sample. With a fading of 0.025 seconds, about 551 of these steps halve
    // the loudness.
    const float fading = std::exp2(-1 / (stroke.fading * SamplesPerSecond));
    float loudness = stroke.loudness, passed = 0;
    auto place = static_cast<size_t>(Truncate(stroke.at * SamplesPerSecond));
    // Ends the stroke at a 250th of its loudness, about eight halvings after the swell; without a
    // limit a looping stroke would go round for a very long time.
    for (; loudness > stroke.loudness / 250; ++place, ++passed) {
      // Without loops the rest of the stroke is cut off. With them one subtraction is enough,
      // provided that the stroke starts less than one length beyond the end.
      if (place >= samples_.size()) {
        if (!loops) return;
        place -= samples_.size();
      }
      samples_[place] += wave() * loudness * std::min(passed / swell, 1.0f);
      // Fading waits for the swell to finish, so both never work on the same sample.
      if (passed > swell) loudness *= fading;
    }
  }

  std::vector<float> samples_;
  std::minstd_rand chance_;
};

// ---- What the sounds stand for

void Click(Recording& sound) {
  sound.Noise({.hertz = 5000, .swell = 0, .fading = 0.002f});
  sound.Tone({.hertz = sound.Chance(1100, 1700), .loudness = 0.4f, .fading = 0.006f});
}

// Of a case, a mount, a magazine: it slides and snaps in.
void Latch(Recording& sound) {
  // The first noise swells until this moment, and the snap falls on its peak.
  const float snap = sound.seconds * 0.5f;
  sound.Noise({.hertz = 2500, .loudness = 0.4f, .swell = snap, .fading = 0.01f});
  sound.Noise({.at = snap, .hertz = 5000, .swell = 0, .fading = 0.004f});
  sound.Tone({.at = snap, .hertz = sound.Chance(250, 400), .loudness = 0.8f, .fading = 0.015f});
}

void Knock(Recording& sound) {
  const float hertz = sound.Chance(140, 220);
  sound.Noise({.hertz = 900, .swell = 0, .fading = 0.008f});
  sound.Tone({.hertz = hertz, .fading = 0.03f});
  sound.Tone({.hertz = hertz * 1.6f, .loudness = 0.5f, .fading = 0.015f});
}

// The upper tone isn't a whole multiple of the lower one, which gives the metallic ring, and it
// dies twice as fast.
void Bell(Recording& sound, float at, float hertz, float fading) {
  sound.Tone({.at = at, .hertz = hertz, .fading = fading});
  sound.Tone({.at = at, .hertz = hertz * 2.76f, .loudness = 0.3f, .fading = fading / 2});
}

void Chime(Recording& sound) {
  const float hertz = sound.Chance(700, 1000);
  Bell(sound, 0, hertz, sound.seconds / 8);
  Bell(sound, sound.seconds * 0.15f, hertz * 1.5f, sound.seconds / 8);
}

void Coins(Recording& sound) {
  // The bells keep their spacing whatever the length, so a longer sound has more of them: 0.12
  // seconds hold two, 0.9 seconds eight. Each has its own pitch.
  for (float at = 0; at < sound.seconds * 0.6f; at += 0.07f) Bell(sound, at, sound.Chance(2200, 3200), 0.03f);
}

void Beep(Recording& sound) { sound.Tone({.hertz = 880, .swell = 0.005f, .fading = sound.seconds / 3}); }

void Buzz(Recording& sound) {
  sound.volume = 0.1f;
  // Odd overtones at 1, 1/3, 1/5 and 1/7 of the loudness come close to a square wave. They only
  // halve over the whole length, so the buzz stops rather than dies away.
  for (const float overtone : {1.0f, 3.0f, 5.0f, 7.0f})
    sound.Tone({.hertz = 110 * overtone, .loudness = 1 / overtone, .fading = sound.seconds});
}

void Swish(Recording& sound) {
  sound.Noise({.hertz = 1800, .swell = sound.seconds * 0.4f, .fading = sound.seconds / 10});
}

void Blast(Recording& sound) {
  sound.Noise({.hertz = 700, .fading = sound.seconds / 8});
  sound.Noise({.hertz = 5000, .loudness = 0.3f, .swell = 0, .fading = 0.02f});
  sound.Tone({.hertz = 55, .loudness = 0.5f, .fading = sound.seconds / 10});
}

// Burns on and on.
void Fuse(Recording& sound) {
  // Set before the crackles are added, so that those near the end carry on at the beginning.
  sound.loops = true;
  sound.volume = 0.1f;
  for (float at = 0; at < sound.seconds; at += sound.Chance(0.005f, 0.04f))
    sound.Noise({.at = at, .hertz = 6000, .loudness = sound.Chance(0.2f, 1), .swell = 0, .fading = 0.003f});
}

// Somebody speaks in the next room.
void Murmur(Recording& sound) {
  const float voice = sound.Chance(95, 135);
  // Each round is one syllable. None starts in the last 0.2 seconds, which leaves the final one
  // time to die away.
  for (float at = 0; at < sound.seconds - 0.2f; at += sound.Chance(0.13f, 0.26f)) {
    const float hertz = voice * sound.Chance(0.9f, 1.15f);
    const float vowel = sound.Chance(2, 6);  // the overtone that it brings out
    // The nearer an overtone is to the vowel, the louder it is: with a vowel of 3 the third has 1,
    // the second and fourth 1/2, the first 1/5.
    for (float overtone = 1; overtone <= 7; ++overtone) {
      const float distance = overtone - vowel;
      sound.Tone({.at = at,
                  .hertz = hertz * overtone,
                  .loudness = 1 / (1 + distance * distance),
                  .swell = 0.04f,
                  .fading = 0.03f});
    }
  }
}

// The factor on a frequency: 12 doubles it, 7 makes it about 1.5 times as high, and a negative
// number lowers it.
constexpr float Semitones(float number) { return std::exp2(number / 12); }

// Something was won: up the chord, which then stands.
void Fanfare(Recording& sound) {
  const float key = sound.Chance(240, 300);
  float at = 0;
  // A major chord up to the octave. The notes start 0.18 seconds apart and fade slowly enough to
  // sound together.
  for (const float step : {0.0f, 4.0f, 7.0f, 12.0f}) {
    for (const float overtone : {1.0f, 2.0f, 3.0f})
      sound.Tone({.at = at,
                  .hertz = key * Semitones(step) * overtone,
                  .loudness = 1 / (overtone * overtone),
                  .swell = 0.02f,
                  .fading = sound.seconds / 6});
    at += 0.18f;
  }
}

// Four soft chords that follow each other without end, and a few plucked notes above them.
void Music(Recording& sound) {
  sound.loops = true;
  sound.volume = 0.08f;
  // In semitones from the key, one row for each bar.
  constexpr float Chords[][3] = {{0, 7, 16}, {-3, 4, 12}, {-7, 5, 9}, {-5, 2, 11}};
  constexpr float Plucked[] = {12, 16, 19, 24, 26};
  const float key = sound.Chance(120, 150), bar = sound.seconds / 4;
  for (size_t i = 0; i < std::size(Chords); ++i) {
    const float at = static_cast<float>(i) * bar;
    for (const float step : Chords[i])
      sound.Tone({.at = at, .hertz = key * Semitones(step), .swell = bar / 2, .fading = bar / 6});
    // Parts of the bar: in one of 4 seconds the notes fall at 1, 2 and 3.5 seconds.
    for (const float beat : {0.25f, 0.5f, 0.875f}) {
      // Chance can return its upper bound itself, so the bound stays just under 5 and the index
      // never passes 4.
      const float step = Plucked[Truncate(sound.Chance(0, std::size(Plucked) - 0.01f))];
      sound.Tone({.at = at + beat * bar, .hertz = key * Semitones(step), .loudness = 0.4f, .fading = 0.15f});
    }
  }
}

const struct Row {
  std::string_view path;  // with '*' for any text
  // Sets up the recording and adds its strokes; finishing is left to Register.
  void (*kind)(Recording&);
  // The whole length. Many kinds take their timing from it, so a change here also stretches
  // swells, fadings or bars.
  float seconds;
} Table[] = {
    {"Audio/UI/Back_Cancel", Click, 0.08f},
    {"Audio/UI/RegularNavigation_click", Click, 0.06f},
    {"Audio/UI/EnterStoreCashRegister01", Coins, 0.9f},
    {"Audio/UI/0021_props_plastic_case_open_slide_large_01", Latch, 0.5f},
    {"Audio/UI/0021_props_plastic_case_latch_open_double_fast_02", Latch, 0.3f},
    {"Audio/UI/ChangeWeapon", Latch, 0.6f},
    {"Audio/UI/Case_Open", Latch, 0.8f},
    {"Audio/UI/camera-shutter-click-03", Latch, 0.2f},
    {"Audio/UI/Upgrade_point_02", Chime, 0.6f},
    {"Audio/UI/Sim_attach", Latch, 0.3f},
    {"Audio/UI/Sim_remove", Latch, 0.25f},
    {"Audio/UI/Start_Range", Knock, 0.5f},
    {"Audio/UI/CamouflaguePaintJob", Swish, 0.9f},
    {"Audio/UI/impactwood02_ui", Knock, 0.3f},
    {"Audio/UI/0022achieveplopper", Knock, 0.2f},
    {"Audio/UI/sliderb", Swish, 0.6f},
    {"Audio/UI/polop", Knock, 0.25f},
    {"Audio/UI/bingbing", Coins, 0.4f},
    {"Audio/UI/sheeen", Chime, 1},
    {"Audio/UI/WinSound_LQ", Fanfare, 2},
    {"Audio/UI/Explosion", Blast, 1.5f},

    {"RangeAudio/ShortBeep", Beep, 0.15f},
    {"RangeAudio/MoneyUp", Coins, 0.12f},
    {"RangeAudio/Achievement", Chime, 1.2f},
    {"RangeAudio/Whoosh", Swish, 0.4f},

    {"Audio/ReloadSound", Latch, 0.4f},
    {"Audio/BulletPopout", Click, 0.15f},
    {"Audio/Buzzer", Buzz, 0.6f},
    {"Audio/GrenadeExplode", Blast, 2},
    {"Audio/Hurt2", Murmur, 0.4f},
    {"Audio/PokieNoise", Coins, 0.12f},
    {"Audio/CoinExplosion", Coins, 1.2f},
    {"Audio/FireWorkPop1", Blast, 0.7f},
    {"Audio/FireWorkPop2", Blast, 0.9f},
    {"Audio/Fuse", Fuse, 2},
    {"Audio/Equip", Latch, 0.4f},
    {"Audio/BuyGunChime", Chime, 1},
    {"Audio/UpgradePlopper2", Knock, 0.3f},

    {"Audio/DefaultBGM", Music, 16},
    {"Audio/DefaultRRM", Music, 12},
    {"Audio/AlliedBGM", Music, 16},
    {"Audio/AlliedRRM", Music, 12},
    {"Audio/AlliedIRM", Music, 12},
    {"Audio/Music_RangeComplete", Fanfare, 4},
    {"Audio/Music_FullyUpgraded", Fanfare, 5},
    {"Audio/Music_Defeated", Fanfare, 4},

    {"Audio/Character_*", Murmur, 1.5f},
    {"Audio/Radio_*", Murmur, 1.2f},
    {"Audio/Brom_*", Murmur, 2},
    {"Audio/FailSound_2", Buzz, 1},
};

}  // namespace

void Sounds::Register() {
  for (const Row& row : Table) {
    // The row is captured by reference, which holds because Table lives as long as the program.
    // The path is the one asked for, so the sounds behind one '*' pattern differ by their seeds.
    Resources::Register<Sound>(row.path, [&row](const std::string& path) {
      Recording sound(path, row.seconds);
      row.kind(sound);
      return sound.Finish();
    });
  }
}
