/*
 * Synthesises sound into one buffer of floats. Push, Crack, Blow, Strike, Copy and Add sum into it
 * at a given second, whereas Narrow, Brighten, Drive, Level and Repeat rework whatever is on it so
 * far, so the order of calls shapes the result. Finish comes last, for it alters the buffer while
 * it brings it to the wanted loudness and to 16 bits. Two dice run through it all: one seeded by
 * the name, the other by name and take.
 */
#include "content/sounds/Tape.h"

#include <numbers>

#include "engine/math/Numbers.h"

namespace {

constexpr float Pi = std::numbers::pi_v<float>;
constexpr float Rate = Tape::SamplesPerSecond;

// Negative times count as 0, since a negative float can't be converted to size_t.
size_t SamplesIn(float seconds) { return static_cast<size_t>(std::max(Truncate(seconds * Rate), 0)); }

// How far a value follows its input at each sample, so that little above these hertz is left.
float Following(float hertz) { return 1 - std::exp(-2 * Pi * std::min(hertz, Rate / 2.2f) / Rate); }

// Tones of each shape beside its lowest, in the order of the shapes.
constexpr float Tones[][12] = {
    {1, 2.76f, 5.4f, 8.93f, 13.34f, 18.6f},
    {1, 1.59f, 2.14f, 2.65f, 3.16f, 3.65f, 4.15f, 5.4f, 6.7f, 8.2f},
    {1, 1.02f, 2.06f, 2.1f, 3.55f, 4.3f, 4.34f, 5.2f, 6.9f},
    {1, 1.47f, 2.09f, 2.56f, 3.9f},
    {1, 2, 3.002f, 4.006f, 5.012f, 6.02f, 7.03f, 8.05f},
    {1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1},
};

// Every call moves the dice on by one, so a draw added to a maker changes all that come after it.
float Draw(std::minstd_rand& dice, float low, float high) {
  return low + (high - low) * static_cast<float>(dice()) / static_cast<float>(std::minstd_rand::max());
}

}  // namespace

// At least one sample is kept, however short the time. The name "A" gives 1 * 31 + 65 = 96 for the
// common dice, and take 0 adds 7919 for the others, 8015. The same name and take always give the
// same sound.
Tape::Tape(float seconds, std::string_view name, int take)
    : seconds(seconds), samples_(std::max<size_t>(SamplesIn(seconds), 1)) {
  unsigned seed = 1;
  for (const char letter : name) seed = seed * 31 + static_cast<unsigned char>(letter);
  common_.seed(seed);
  chance_.seed(seed + static_cast<unsigned>(take + 1) * 7919);
  chance_.discard(3);  // the first draws of neighbouring seeds are alike
}

// Differs from take to take.
float Tape::Chance(float low, float high) { return Draw(chance_, low, high); }
// The same in every take, as long as each take makes these draws in the same order and number.
float Tape::Trait(float low, float high) { return Draw(common_, low, high); }

// A tape that loops gets an end beyond its last sample, so that tails go on. Otherwise the end is
// clamped, and what starts after it has an end before its beginning and adds nothing.
size_t Tape::End(size_t from, float length) const {
  const size_t end = from + SamplesIn(length);
  return loops ? end : std::min(end, samples_.size());
}

// ---- Air

template <typename Wave>
void Tape::Add(float at, float length, Wave wave) {
  const size_t from = SamplesIn(at);
  for (size_t i = from, end = End(from, length); i < end; ++i) {
    // Time is counted from the exact moment, not from the sample it was cut down to; the first
    // sample may lie a little before it, hence the 0.
    Sample(i) += wave(std::max(static_cast<float>(i) / Rate - at, 0.0f));
  }
}

// A blast: pressure falls from its peak through zero after the given time, then sucks back,
// deepest at twice that time with 0.135 of the peak, and is down to a thousandth at nine times.
// The last factor lets it rise over two samples. Negative loudness turns it over.
void Tape::Push(float at, float loudness, float milliseconds) {
  const float length = milliseconds / 1000;
  Add(at, length * 9, [=](float passed) {
    const float share = passed / length;
    return loudness * (1 - share) * std::exp(-share) * std::min(1.0f, passed * Rate / 2);
  });
}

// Falls in a straight line from loudness to minus loudness, with a sharp edge at both ends.
void Tape::Crack(float at, float loudness, float milliseconds) {
  const float length = milliseconds / 1000;
  Add(at, length, [=](float passed) { return loudness * (1 - 2 * passed / length); });
}

void Tape::Blow(const Gust& gust) {
  const size_t from = SamplesIn(gust.at);
  // Fading is the time to drop to a tenth, so the 3.5 of them that are played below end at about
  // 1/3000.
  const float fade = std::pow(0.1f, 1 / (gust.fading * Rate)), step = 1 / std::max(gust.swell * Rate, 1.0f);
  // Where settles is given, the noise grows duller as it fades: from 3600 to 900 hertz, at half
  // loudness it stands at 3600 * (0.25 + 0.75 * 0.5) = 2250.
  const float deep = Following(gust.above), sinks = gust.settles > 0 ? gust.settles / gust.below : 1;
  float first = 0, second = 0, low = 0, swell = 0, loudness = 1, flutter = 1, share = Following(gust.below);
  for (size_t i = from, end = End(from, gust.swell + gust.fading * 3.5f); i < end; ++i) {
    if ((i - from) % 32 == 0) {
      // Goes half of the way to a new target each time, and so stays between 0.3 and 1.7.
      flutter += (Trait(0.3f, 1.7f) - flutter) * 0.5f;  // gas tears; even noise sounds like a tap
      if (sinks < 1) share = Following(gust.below * (sinks + (1 - sinks) * loudness));
    }
    // The squares of 0.8 and 0.6 add up to 1, so the mixture is as strong as a single noise, while
    // most of it is shared by all takes.
    first += (0.8f * Trait(-1, 1) + 0.6f * Chance(-1, 1) - first) * share;
    second += (first - second) * share;
    low += (second - low) * deep;
    // Dull noise is weaker by nature: keep its energy.
    Sample(i) += (second - low) * gust.loudness * swell * loudness * flutter / std::sqrt(share);
    // Fading begins only when the swell is complete.
    if (swell < 1) {
      swell = std::min(swell + step, 1.0f);
    } else {
      loudness *= fade;
    }
  }
}

// ---- Bodies

void Tape::Strike(const Body& body, float at, float strength, float pitch) {
  const size_t from = SamplesIn(at);
  const bool isString = body.shape == Body::String;
  for (float tone : Tones[body.shape]) {
    // Shorter rows are filled up with zeros, which end them.
    if (tone == 0) break;
    // The row of ones only counts the tones. Each is drawn anew at every strike, between 1 and
    // about 12 times the lowest, evenly in pitch.
    if (body.shape == Body::Loose) tone = std::exp(Chance(0, 2.5f));
    const float hertz = body.hertz * tone * pitch * (isString ? 1 : Chance(0.99f, 1.01f));
    // Tones close to half the sample rate can't be represented and are left out.
    if (hertz > Rate * 0.45f) continue;
    // Higher tones die sooner: with a ring of 1.1 seconds and a dull of 0.9, a tone of 2.76 rings
    // for 0.44.
    const float ring = body.ring / std::pow(tone, body.dull);
    // How many periods pass while the bodies touch. A touch of half a period halves the tone, so
    // soft contacts sound dull.
    const float touch = hertz * body.contact / 1000;
    float loudness = strength / (1 + 4 * touch * touch);
    loudness *= isString ? 1 / std::sqrt(tone) : Chance(0.35f, 1);        // depends on where it was hit
    if (body.shape == Body::Shell) loudness *= std::min(tone / 4, 1.0f);  // the wall sings, the tube hardly
    // Each value of a damped tone follows from the two before it.
    const float turn = 2 * Pi * hertz / Rate, keeps = std::pow(0.001f, 1 / (ring * Rate));
    const float factor = 2 * keeps * std::cos(turn), loss = keeps * keeps;
    // Chosen so that the tone starts as a sine from zero. At any other start it would click.
    float last = 0, previous = -loudness * std::sin(turn) / keeps;
    for (size_t i = from, end = End(from, ring); i < end; ++i) {
      const float next = factor * last - loss * previous;
      previous = last;
      Sample(i) += last = next;
    }
  }
  // Grit is the noise of the contact itself, blown on top of the tones.
  if (body.grit <= 0) return;
  Blow({.at = at,
        .loudness = strength * body.grit,
        .swell = body.contact / 1000,
        .fading = 0.002f + body.contact * 0.01f,
        .below = 1000 / std::max(body.contact, 0.08f),
        .above = body.hertz * 0.4f});
}

// Both gap and strength shrink by keeps, which should lie below 1 for this to end. With a gap of
// 0.1 and keeps of 0.5 there are seven strikes at most, as the eighth gap would be 0.0008.
void Tape::Bounce(const Body& body, float at, float strength, float gap, float keeps) {
  while (strength > 0.02f && gap > 0.001f) {
    Strike(body, at, strength, Chance(0.985f, 1.015f));
    at += gap * Chance(0.85f, 1.1f);
    gap *= keeps;
    strength *= keeps * Chance(0.6f, 1.1f);
  }
}

// ---- The whole

void Tape::Copy(std::span<const short> samples, int samplesPerSecond, float at) {
  // Source samples for each one of the tape: at half the tape's rate it is 0.5, and every second
  // value lies midway between two neighbours.
  const float step = static_cast<float>(samplesPerSecond) / Rate;
  const size_t from = SamplesIn(at);
  for (size_t i = 0; from + i < samples_.size(); ++i) {
    const float place = static_cast<float>(i) * step;
    const auto left = static_cast<size_t>(Truncate(place));
    // Interpolation needs a right neighbour, so the last sample is never reached, and an empty
    // span returns at once.
    if (left + 1 >= samples.size()) return;
    const float share = place - static_cast<float>(left);
    samples_[from + i] += std::lerp(static_cast<float>(samples[left]), samples[left + 1], share) / 32768;
  }
}

void Tape::Add(float at, std::span<const float> samples) {
  const size_t from = SamplesIn(at);
  for (size_t i = 0; i < samples.size() && (loops || from + i < samples_.size()); ++i)
    Sample(from + i) += samples[i];
}

// Keeps what lies between the two frequencies. Each filter runs twice in a row, the second time on
// the output of the first, for a steeper edge.
void Tape::Narrow(float above, float below) {
  const float deep = Following(above), high = Following(below);
  float low[2] = {}, smooth[2] = {};
  for (float& sample : samples_) {
    for (float& value : low) sample -= value += (sample - value) * deep;
    for (float& value : smooth) sample = value += (sample - value) * high;
  }
}

// Adds the part above the frequency once more, by times: 1.6 makes it 2.6 times as strong and
// leaves the lows nearly as they were.
void Tape::Brighten(float above, float by) {
  const float share = Following(above);
  float low = 0;
  for (float& sample : samples_) {
    low += (sample - low) * share;
    sample += (sample - low) * by;
  }
}

float Tape::Loudest() const {
  // Not zero, because Drive and Level divide by it.
  float loudest = 1e-6f;
  for (const float sample : samples_) loudest = std::max(loudest, std::abs(sample));
  return loudest;
}

// Measures the tape first, so only the shape matters and not how loud it was. Driven by 3, the
// peak becomes 0.995 and a tenth of it 0.29. What is added later stands beside these values.
void Tape::Drive(float by) {
  const float loudest = Loudest();
  for (float& sample : samples_) sample = std::tanh(sample / loudest * by);
}

void Tape::Level(float seconds) {
  constexpr float Silence = 0.03f;  // beside the loudest: no noise is made of it
  // Follows the loudness quickly upwards and slowly downwards: for 0.012 seconds, over 2.4 and 96
  // milliseconds.
  const float rises = 1 - std::exp(-1 / (seconds * 0.2f * Rate)),
              falls = 1 - std::exp(-1 / (seconds * 8 * Rate)), loudest = Loudest();
  float present = 0;
  for (float& sample : samples_) {
    const float now = std::abs(sample) / loudest;
    present += (now - present) * (now > present ? rises : falls);
    // A passage at a quarter of the loudest is doubled. The floor limits the gain to about 5.8.
    sample /= std::sqrt(std::max(present, Silence));  // half the difference
  }
}

void Tape::Repeat(float after, float loudness, float below) {
  const size_t later = SamplesIn(after);
  const float share = Following(below);
  // Echoes are taken from a copy, or each would be repeated again and again. A second call does
  // repeat the echoes of the first.
  const std::vector<float> first = samples_;
  float dull = 0;
  for (size_t i = later; i < samples_.size(); ++i) {
    dull += (first[i - later] - dull) * share;
    samples_[i] += dull * loudness;
  }
}

// Judges the samples as they are, before Finish scales them; a silent tape gives 0.
float Tape::LastHeard() const {
  constexpr float Audible = 1e-3f;
  size_t length = samples_.size();
  while (length > 0 && std::abs(samples_[length - 1]) < Audible) --length;
  return static_cast<float>(length) / Rate;
}

float Tape::Loudness(std::span<const float> samples) {
  // Two steps stand for the ear: weaker below 300 hertz, stronger above 1,500.
  constexpr size_t Window = SamplesPerSecond / 20;
  const float low = Following(300), high = Following(1500);
  float deep = 0, middle = 0;
  // Keeps the logarithm finite for silence.
  double sum = 0, most = 1e-12;
  std::vector<float> squares(samples.size());
  for (size_t i = 0; i < samples.size(); ++i) {
    deep += (samples[i] - deep) * low;
    middle += (samples[i] - middle) * high;
    const float heard = samples[i] - deep + (samples[i] - middle) * 0.4f;
    sum += squares[i] = heard * heard;
    // The sum slides along: the square that leaves the window is taken out, so each step costs the
    // same. Sounds shorter than the window are still divided by all of it and count as softer.
    if (i >= Window) sum -= squares[i - Window];
    most = std::max(most, sum);
  }
  return 10 * static_cast<float>(std::log10(most / Window));
}

void Tape::CutSilence(float gain) {
  constexpr float Audible = 0.0007f;
  size_t length = samples_.size();
  while (length > 0 && std::abs(samples_[length - 1] * gain) < Audible) --length;
  // Leaves a hundredth of a second after the last audible sample, just what Finish needs for its
  // fade.
  samples_.resize(std::min(samples_.size(), length + SamplesPerSecond / 100));
}

// Up to 0.6 nothing changes; 1.0 becomes about 0.885, and however loud the sample, it stays within
// 0.95, so the conversion can't overflow.
std::int16_t Tape::Bent(float sample) {
  constexpr float Knee = 0.6f, Top = 0.95f;  // above the first it bends towards the second
  const float over = std::abs(sample) - Knee;
  if (over > 0) sample = std::copysign(Knee + (Top - Knee) * std::tanh(over / (Top - Knee)), sample);
  return static_cast<std::int16_t>(RoundHalfEven(sample * 32767));
}

std::vector<std::int16_t> Tape::Finish(float decibels) {
  if (!loops) {  // what is slower than 25 hertz only takes room
    const float share = Following(25);
    float rest = 0;
    for (float& sample : samples_) sample -= rest += (sample - rest) * share;
  }
  // Measured after the rumble is gone, which would otherwise count. A tape at -5 that should be at
  // -25 gets a gain of 0.1.
  const float gain = std::pow(10.0f, (decibels - Loudness(samples_)) / 20);
  if (!loops) CutSilence(gain);

  constexpr float Swell = 4, Fade = Rate / 100;  // samples at its ends, or it would click
  std::vector<std::int16_t> finished(samples_.size());
  for (size_t i = 0; i < finished.size(); ++i) {
    const auto passed = static_cast<float>(i), left = static_cast<float>(finished.size() - 1 - i);
    // A loop keeps its ends as they are, since a fade would be heard at each round.
    const float ends = loops ? 1 : std::min(passed / Swell, 1.0f) * std::min(left / Fade, 1.0f);
    finished[i] = Bent(samples_[i] * gain * ends);
  }
  return finished;
}
