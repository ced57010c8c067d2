/*
 * Turns text into speech with flite and makes it sound as it would on a range. Speak yields raw
 * samples and the rate at which to play them; these are copied to a Tape, coloured as a
 * loudspeaker or a radio, and finished. Led wraps such a recorder into a Sound with its takes.
 * Utter skips the library and sends a cry, made directly on the Tape, over the same radio.
 */
#include "content/sounds/Speech.h"

#include <flite/flite.h>

#include <algorithm>
#include <mutex>

#include "content/sounds/Struck.h"
#include "content/sounds/Tape.h"
#include "engine/math/Numbers.h"

extern "C" cst_voice* register_cmu_us_rms(const char* folder);  // no header of the library declares them
extern "C" cst_voice* register_cmu_us_awb(const char* folder);

namespace {

using Speech::Speaker;

// With take 0 that makes three, as many as the entries of Takes in Speak, which the take indexes
// unchecked. Raise both together.
constexpr int FurtherTakes = 2;

// Everybody reads a little more slowly and is played faster: throat and tone rise together, as when one
// calls.
const struct Manner {
  // The rows stand in the order of Speaker, whose value is the index.
  cst_voice* (*voice)(const char* folder);
  // Multiplies both the stretch and the playing rate, so it cancels out of the length and leaves
  // only the higher pitch.
  float raised;
  // What remains of the length: with 1.1 and 0.98 the words are stretched by 1.078 and played 1.1
  // times as fast, so they last 0.98 of their usual time.
  float pace;  // beside that
} Manners[] = {{register_cmu_us_rms, 1.1f, 0.98f}, {register_cmu_us_awb, 1.06f, 0.95f}};

struct Spoken {
  std::vector<short> samples;
  int rate;

  // The rate already includes the raising, so this is the time as heard.
  float Length() const { return static_cast<float>(samples.size()) / static_cast<float>(rate); }
};

Spoken Speak(const std::string& words, Speaker speaker, int take) {
  static std::mutex oneAtATime;  // the library has a single memory
  const std::scoped_lock lock(oneAtATime);
  // Made once, under the lock. The comma runs flite_init before the first voice is registered, and
  // the braces keep the order from left to right.
  static cst_voice* const voices[] = {(flite_init(), Manners[0].voice(nullptr)), Manners[1].voice(nullptr)};
  constexpr float Takes[] = {1, 0.965f, 1.03f};
  const auto number = static_cast<size_t>(speaker);
  const float raised = Manners[number].raised * Takes[take];
  // Set before every synthesis, because the voices are kept and would still hold the last
  // speaker's or take's value.
  feat_set_float(voices[number]->features, "duration_stretch", raised * Manners[number].pace);
  const std::unique_ptr<cst_wave, decltype(&delete_wave)> said(
      flite_text_to_wave(words.c_str(), voices[number]), delete_wave);
  // Rate 1 keeps Length at 0 rather than dividing by zero.
  if (!said || said->num_samples <= 0) return {{}, 1};
  return {{said->samples, said->samples + said->num_samples},
          Truncate(static_cast<float>(said->sample_rate) * raised)};
}

// ---- How it is heard

std::vector<std::int16_t> ThroughLoudspeaker(const Spoken& spoken, const std::string& words, int take) {
  // Longer than the later echo's 0.235 seconds, so that the last word's echoes still fit on the
  // tape.
  constexpr float Echoes = 0.3f;  // seconds
  Tape sound(spoken.Length() + Echoes, words, take);
  sound.Copy(spoken.samples, spoken.rate);
  sound.Brighten(1400, 1.6f);  // raised voices are bright
  sound.Narrow(330, 5200);
  // Levelled before it is driven, or only the loudest syllables would be distorted. The echoes
  // come after both and stay weaker copies.
  sound.Level(0.012f);
  sound.Drive(2);
  sound.Repeat(0.115f, 0.16f, 1500);  // from the next pole, and from the wood's edge
  sound.Repeat(0.235f, 0.09f, 900);
  return sound.Finish(-15);
}

constexpr float Key = 0.07f, Tail = 0.16f;  // seconds in which the radio opens and closes

// Expects the voice on the tape already, ending at the given second. Voice first, noises second:
// the click and the two gusts are neither narrowed nor driven, and their loudness counts beside a
// voice that Drive has brought to nearly 1.
void OverRadio(Tape& sound, float until) {
  const Gust noise{.swell = 0.004f, .below = 4200, .above = 700};
  Gust opens = noise, closes = noise;
  opens.at = 0.02f, opens.loudness = 0.09f, opens.fading = 0.05f;
  closes.at = until, closes.loudness = 0.3f, closes.fading = 0.07f;
  sound.Brighten(1400, 1.3f);
  sound.Narrow(380, 3800);
  sound.Level(0.008f);
  sound.Drive(2.6f);
  sound.Strike(Struck::SmallSteel, 0.005f, 0.25f);
  sound.Blow(opens);
  sound.Blow(closes);
}

std::vector<std::int16_t> SayOnce(const std::string& words, Speaker speaker, int take) {
  const Spoken spoken = Speak(words, speaker, take);
  // Without words there is no sound at all, not a radio that opens and closes on nothing.
  if (spoken.samples.empty()) return {};
  if (speaker == Speaker::Instructor) return ThroughLoudspeaker(spoken, words, take);
  Tape sound(Key + spoken.Length() + Tail, words, take);
  sound.Copy(spoken.samples, spoken.rate, Key);
  OverRadio(sound, Key + spoken.Length());
  return sound.Finish(-15);
}

// People hear a word where its vowel begins, and that is when the sign has come in.
Spoken WithSign(Spoken word) {
  constexpr float ComesIn = 0.2f;  // seconds
  int loudest = 0;
  for (const short sample : word.samples) loudest = std::max(loudest, std::abs(sample));
  // Above a fifth of the loudest: if that is 20000, the first sample beyond 4000 either way.
  const auto isVowel = [=](short sample) { return std::abs(sample) * 5 > loudest; };
  const auto begin = word.samples.begin(), vowel = std::ranges::find_if(word.samples, isVowel);
  const auto before = Truncate(ComesIn * static_cast<float>(word.rate));
  // Only a longer beginning is cut. At 16000 samples a second 3200 stay before the vowel; a word
  // that reaches it sooner is left alone.
  if (vowel - begin > before) word.samples.erase(begin, vowel - before);
  return word;
}

// Gives each word its own second, so the tape lasts as many seconds as there are words. The list
// must not be empty, as the last word names the tape.
std::vector<std::int16_t> CountOnce(const std::vector<std::string>& words, int take) {
  Tape sound(static_cast<float>(words.size()), words.back(), take);
  float second = 0, end = 0;
  for (const std::string& word : words) {
    const Spoken spoken = WithSign(Speak(word, Speaker::Watch, take));
    sound.Copy(spoken.samples, spoken.rate, second);
    // Uses the second before it is counted up: a third word of 0.6 seconds ends at 2.6, where the
    // radio closes if it is the last.
    end = second++ + spoken.Length();
  }
  OverRadio(sound, end);
  return sound.Finish(-15);
}

// Nobody understands words that the place answers in full, nor any among shots as loud as ever.
Shared<Sound> Led(const std::function<std::vector<std::int16_t>(int take)>& record, float answered) {
  const auto make = [=](int take) {
    return Shared<Sound>::Make([=] { return record(take); }, 1, Tape::SamplesPerSecond);
  };
  const Shared<Sound> line = make(0);
  line->AddTakes(FurtherTakes, make);
  line->answered = answered;
  line->leads = true;
  return line;
}

}  // namespace

Shared<Sound> Speech::Say(const std::string& words, Speaker speaker) {
  return Led([=](int take) { return SayOnce(words, speaker, take); },
             speaker == Speaker::Instructor ? 0.05f : 0);
}

Shared<Sound> Speech::Count(const std::vector<std::string>& words) {
  return Led([=](int take) { return CountOnce(words, take); }, 0);
}

Shared<Sound> Speech::Utter(void (*cry)(Tape& sound), const std::string& path) {
  const auto record = [=](int take) {
    constexpr float Longest = 1.5f;  // seconds
    Tape sound(Longest, path, take);
    cry(sound);
    // The end is measured before the radio adds its own noise to the tape.
    OverRadio(sound, sound.LastHeard());
    return sound.Finish(-17);
  };
  return Led(record, 0);
}
