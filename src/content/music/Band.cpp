/*
 * Plays scores with FluidSynth into 16-bit stereo samples. Play returns a sound whose length is
 * worked out beforehand, with a recorder that does the slow work when it is called. That recorder
 * waits for its turn in the Studio, arranges the score, makes the notes a little uneven, and lets
 * the synthesizer run from event to event. Then the ending is folded back or faded, and the whole
 * is brought to the score's loudness. Scores are held by reference and queue by address, so they
 * must stay in place as long as their sounds may be recorded.
 */
#include "content/music/Band.h"

#include <fluidsynth.h>

#include <chrono>
#include <condition_variable>
#include <filesystem>
#include <mutex>
#include <random>
#include <set>

#include "content/music/Arrangement.h"
#include "content/music/MeanLoudness.h"
#include "content/sounds/Tape.h"
#include "engine/audio/SoundOutput.h"
#include "engine/math/Numbers.h"
#include "engine/platform/Processors.h"

using namespace Music;

namespace {

constexpr const char* Instruments = "/usr/share/fluidr3mono-gm-soundfont/FluidR3Mono_GM.sf3";
constexpr int SamplesPerSecond = 32000;

// All times are in frames: a sample for each ear.
struct Event {
  int at, channel, key, velocity;  // 0 ends the note
};

// A beat is two eighths, so an eighth lasts 30 / beatsPerMinute seconds: at 120 that is 0.25 s, or
// 8000 frames.
int FramesOf(const Score& score, float eighths) {
  return Truncate(eighths * 30 / score.beatsPerMinute * SamplesPerSecond);
}

int RingingOf(const Score& score) {
  // Indexed by the value of Use, so the order must follow that enum, and a new use needs an entry.
  constexpr int Seconds[] = {4, 2, 1};  // by use
  return Seconds[static_cast<int>(score.use)] * SamplesPerSecond;
}

// Has to agree with what Record leaves after End: a background piece loses its ringing, the others
// keep it.
int LengthOf(const Score& score, const Arrangement& arrangement) {
  const int written = FramesOf(score, arrangement.length);
  return score.use == Use::Background ? written : written + RingingOf(score);
}

// Nobody plays like a machine: all drag and rush a little, and come back.
std::vector<Event> Performed(const Score& score, std::vector<Note> notes) {
  // Ahead is added to every note. As it exceeds Latest, the first note of a channel can't fall
  // before its written time.
  constexpr float Latest = 0.0035f, Ahead = 0.004f;  // seconds
  // The fixed seed makes a score sound the same each time it is recorded.
  std::minstd_rand dice(1);
  const auto chance = [&](float low, float high) {
    return low + (high - low) * static_cast<float>(dice()) / static_cast<float>(std::minstd_rand::max());
  };
  std::map<int, float> drift;
  std::vector<Event> events;
  std::ranges::stable_sort(notes, {}, &Note::at);
  for (const Note& note : notes) {
    float& late = drift[note.channel];
    // Each note keeps four fifths of the lateness before it, so the drift wanders but stays within
    // 0.0035 / (1 - 0.8) = 0.0175 seconds.
    late = late * 0.8f + chance(-Latest, Latest);
    // Delays whatever lies in the second eighth of a pair. The limit is a little below 1, so that
    // rounding can't leave a note out.
    const float swung = std::fmod(note.at, 2) >= 0.99f ? score.swing : 0;
    const int begin =
        std::max(0, FramesOf(score, note.at + swung) + Truncate((late + Ahead) * SamplesPerSecond));
    // At least 1, because 0 would end the note instead of starting it.
    const int velocity = std::clamp(Truncate(127 * note.strength * chance(0.9f, 1.08f)), 1, 127);
    events.push_back({begin, note.channel, note.key, velocity});
    events.push_back({begin + FramesOf(score, note.length), note.channel, note.key, 0});
  }
  // At the same frame, ends come before beginnings. Otherwise a key that is struck again at once
  // would be silenced by the end of its previous note.
  std::ranges::stable_sort(events, {},
                           [](const Event& event) { return std::pair(event.at, event.velocity); });
  return events;
}

class Synthesizer {
 public:
  Synthesizer() {
    const std::scoped_lock alone(sharing_);
    fluid_set_log_function(FLUID_WARN, nullptr, nullptr);  // it tells the terminal of each font's oddities
    // Settings come before new_fluid_synth, which reads the sample rate and others as it creates
    // the synthesizer.
    fluid_settings_setnum(settings_.get(), "synth.sample-rate", SamplesPerSecond);
    fluid_settings_setnum(settings_.get(), "synth.gain", 0.5);
    fluid_settings_setint(settings_.get(), "synth.dynamic-sample-loading", 1);  // only instruments that play
    fluid_settings_setint(settings_.get(), "synth.chorus.active", 0);
    fluid_settings_setnum(settings_.get(), "synth.reverb.room-size", 0.62);
    fluid_settings_setnum(settings_.get(), "synth.reverb.damp", 0.35);
    fluid_settings_setnum(settings_.get(), "synth.reverb.width", 1);
    fluid_settings_setnum(settings_.get(), "synth.reverb.level", 0.7);
    synth_.reset(new_fluid_synth(settings_.get()));
    constexpr int NobodySitsYet = 0;  // or every channel would load a piano
    fluid_synth_sfload(synth_.get(), Instruments, NobodySitsYet);
  }
  ~Synthesizer() {
    const std::scoped_lock alone(sharing_);
    // Done here rather than left to the member's own destructor, which would run after the lock is
    // released.
    synth_.reset();
  }

  void Seat(const Musician& musician, int channel) {
    // MIDI controller numbers. A side of -1 to 1 becomes 1 to 127, with 64 in the middle.
    constexpr int Volume = 7, Side = 10, Room = 91;
    const std::scoped_lock alone(sharing_);
    // With dynamic loading, this is where an instrument's samples are loaded, hence the lock.
    fluid_synth_program_change(synth_.get(), channel, musician.program);
    fluid_synth_cc(synth_.get(), channel, Volume, Truncate(127 * musician.loudness));
    fluid_synth_cc(synth_.get(), channel, Side, Truncate(64 + 63 * musician.side));
    fluid_synth_cc(synth_.get(), channel, Room, Truncate(127 * musician.room));
  }

  void Take(const Event& event) {
    if (event.velocity > 0) {
      fluid_synth_noteon(synth_.get(), event.channel, event.key, event.velocity);
    } else {
      fluid_synth_noteoff(synth_.get(), event.channel, event.key);
    }
  }

  void Record(std::span<float> samples) {
    // Both ears go into one buffer, left at even places and right at odd ones. Each call goes on
    // where the last one stopped.
    fluid_synth_write_float(synth_.get(), static_cast<int>(samples.size() / 2), samples.data(), 0, 2,
                            samples.data(), 1, 2);
  }

 private:
  // All synthesizers share their instruments' samples. If two load or drop some at once, one may be left with
  // samples that are gone.
  static inline std::mutex sharing_;

  // Declared before the synthesizer, and so destroyed after it, since the synthesizer uses them
  // until its end.
  std::unique_ptr<fluid_settings_t, decltype(&delete_fluid_settings)> settings_{new_fluid_settings(),
                                                                                delete_fluid_settings};
  std::unique_ptr<fluid_synth_t, decltype(&delete_fluid_synth)> synth_{nullptr, delete_fluid_synth};
};

// What rings on beyond the end of a piece that goes round is heard at its beginning; any other fades out.
void End(std::vector<float>& samples, const Score& score, size_t length) {
  if (score.use == Use::Background) {
    for (size_t i = length; i < samples.size(); ++i) samples[i - length] += samples[i];
    return samples.resize(length);
  }
  // Counted in samples of both ears. The fade takes the last three quarters of the ringing: 1.5 of
  // 2 seconds. The written part stays as it is.
  const auto fade = static_cast<float>(2 * RingingOf(score)) * 0.75f;
  for (size_t i = 0; i < samples.size(); ++i)
    samples[i] *= std::min(1.0f, static_cast<float>(samples.size() - i) / fade);
}

// One piece is recorded after the other, since each takes much memory until it is finished. Of all that are
// expected, the first among the scores is the next, even if its thread comes last.
class Studio {
 public:
  // Each call needs a Studio for the same score later on, which crosses it off. Until then, scores
  // at higher addresses wait.
  static void Expect(const Score& score) {
    const std::scoped_lock lock(door_);
    expected_.insert(&score);
  }

  explicit Studio(const Score& score) {
    constexpr std::chrono::milliseconds Patience{50};  // nobody calls when the program ends
    const auto isNext = [&] {
      return !isTaken_ && (expected_.empty() || *expected_.begin() >= &score || Processors::hasEnded);
    };
    std::unique_lock lock(door_);
    while (!opens_.wait_for(lock, Patience, isNext)) continue;
    // Erases one entry by its place, not by its value, as the same score may be expected more than
    // once.
    if (const auto place = expected_.find(&score); place != expected_.end()) expected_.erase(place);
    isTaken_ = true;
  }
  ~Studio() {
    const std::scoped_lock lock(door_);
    isTaken_ = false;
    // Wakes all, because each waiting thread has to see for itself whether it is next.
    opens_.notify_all();
  }
  Studio(const Studio&) = delete;

 private:
  static inline std::mutex door_;
  static inline std::condition_variable opens_;
  static inline std::multiset<const Score*> expected_;
  static inline bool isTaken_ = false;
};

std::vector<std::int16_t> Record(const Score& score) {
  Processors::StandBack();
  // Declared before the large buffers, so that the next piece gets in only after they are freed.
  const Studio studio(score);
  if (Processors::hasEnded) return {};  // while others were recorded
  const Arrangement arrangement(score);
  Synthesizer synthesizer;
  for (const auto& [musician, channel] : arrangement.channels) synthesizer.Seat(*musician, channel);
  const auto written = static_cast<size_t>(FramesOf(score, arrangement.length));
  std::vector<float> samples(2 * (written + static_cast<size_t>(RingingOf(score))));
  size_t done = 0;
  // Plays up to an event's frame before the event is taken, so that it acts from there on. Places
  // beyond the buffer are cut to its end, and events at the same frame record nothing in between.
  const auto recordUntil = [&](size_t place) {
    place = std::min(place, samples.size());
    if (place <= done) return;
    synthesizer.Record(std::span(samples).subspan(done, place - done));
    done = place;
  };
  for (const Event& event : Performed(score, arrangement.notes)) {
    // Asked at every event, so that a long piece doesn't hold up the end of the program.
    if (Processors::hasEnded) return {};
    recordUntil(2 * static_cast<size_t>(event.at));
    synthesizer.Take(event);
  }
  recordUntil(samples.size());
  End(samples, score, 2 * written);

  // Measured after End, which changes the sum. The difference is in decibels: 6 too quiet makes a
  // gain of about 2.
  const float gain = std::pow(10.0f, (score.loudness - MeanLoudness(samples)) / 20);
  std::vector<std::int16_t> finished;
  finished.reserve(samples.size());
  for (const float sample : samples) finished.push_back(Tape::Bent(sample * gain));
  return finished;
}

bool HasInstruments() {
  // Looked up once, so the warning appears once, and instruments installed later count only after
  // a restart.
  static const bool has = [] {
    if (std::filesystem::exists(Instruments)) return true;
    Log::Warning("No music can be played: {} is missing", Instruments);
    return false;
  }();
  return has;
}

}  // namespace

Shared<Sound> Music::Play(const Score& score) {
  // Arranges the score a first time just for its length. A tune that doesn't fill its bars
  // therefore throws here, at the caller, and not in the recorder.
  const auto length = static_cast<float>(LengthOf(score, Arrangement(score))) / SamplesPerSecond;
  const auto record = [&score] { return Record(score); };
  // Without instruments there is still a sound of the right length, only with nothing recorded.
  const auto rest = [] { return std::vector<std::int16_t>(); };
  const Sound::Recorder recorder = HasInstruments() ? Sound::Recorder(record) : Sound::Recorder(rest);
  // Announced only with instruments, since the silent recorder never enters the Studio to cross
  // the score off. It comes before Make, which is handed the recorder.
  if (HasInstruments() && SoundOutput::IsOpen()) Studio::Expect(score);  // it is recorded right now
  const auto music = Shared<Sound>::Make(recorder, 2, SamplesPerSecond, length);
  music->answered = 0;
  music->leads = score.use == Use::Signal;
  return music;
}
