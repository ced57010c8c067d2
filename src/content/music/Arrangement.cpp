/*
 * Turns a score into a list of notes, timed in eighths from the start of the piece. The
 * constructor goes through the sections: the chord names become bars, each moving the total length
 * on, and then every part is written over those bars in its musician's way. Notes are added part
 * by part, so the list isn't in order of time. Musicians get their channels when their first part
 * is written.
 */
#include "content/music/Arrangement.h"

#include <stdexcept>

using namespace Music;

namespace {

constexpr int Octave = 12;

// 0 is C.
int Tone(char letter) { return static_cast<int>(std::string_view("c d ef g a b").find(letter)); }

// Each character of `at` separates, and several in a row make no empty words. The words are views
// into the text, which has to outlive them.
std::vector<std::string_view> Split(std::string_view text, std::string_view at) {
  std::vector<std::string_view> words;
  while (!text.empty()) {
    const size_t end = std::min(text.find_first_of(at), text.size());
    if (end > 0) words.push_back(text.substr(0, end));
    text.remove_prefix(std::min(end + 1, text.size()));
  }
  return words;
}

struct Pair {
  std::string_view first, second;
};

// "c5:3" as "c5" and "3".
Pair Cut(std::string_view word, char at) {
  const size_t place = word.find(at);
  // The empty second half stands for a default: a chord without its own bass, or a tune's note of
  // one eighth.
  if (place == word.npos) return {word, ""};
  return {word.substr(0, place), word.substr(place + 1)};
}

int NumberIn(std::string_view text) { return std::stoi(std::string(text)); }

}  // namespace

// ---- Chords

Arrangement::Chord Arrangement::Chord::Named(std::string_view name) {
  // "Am7/G" has root 9, tones 9, 12, 16 and 19, and bass 7. Tones may go beyond 11, as About moves
  // them anyway.
  const auto [chordName, below] = Cut(name, '/');
  const int root = Tone(static_cast<char>(chordName.front() + 'a' - 'A'));
  const std::string_view kind = chordName.substr(1);
  // "maj7" begins with an m too, but has the major third.
  const bool isMinor = kind.starts_with("m") && !kind.starts_with("maj");
  Chord chord{below.empty() ? root : Tone(static_cast<char>(below.front() + 'a' - 'A')),
              {root, root + (isMinor ? 3 : 4), root + 7}};
  if (kind == "maj7") chord.tones.push_back(root + 11);
  if (kind == "m7") chord.tones.push_back(root + 10);
  return chord;
}

// Lifts each tone by octaves until it is at most half an octave below the middle. C major about 60
// gives 60, 64 and 55, so it takes sorting to have them from below.
std::vector<int> Arrangement::Chord::About(int middle) const {
  std::vector<int> keys;
  for (int key : tones) {
    while (key < middle - Octave / 2) key += Octave;
    keys.push_back(key);
  }
  std::ranges::sort(keys);
  return keys;
}

// ---- Parts

Arrangement::Arrangement(const Score& score) {
  for (const Section& section : score.sections) {
    std::vector<Bar> bars;
    for (const std::string_view name : Split(section.chords, " ")) {
      // "C_G" changes in the middle of the bar; without a "_", front and back are the same word
      // and both halves get the same chord.
      const auto halves = Split(name, "_");
      bars.push_back({length, Chord::Named(halves.front()), Chord::Named(halves.back())});
      length += BarLength;
    }
    for (const Part& part : section.parts) Write(part, bars);
  }
}

int Arrangement::ChannelOf(const Musician& musician) {
  if (musician.way == Musician::Beats) return channels[&musician] = DrumChannel;
  const auto others =
      std::ranges::count_if(channels, [](const auto& each) { return each.second != DrumChannel; });
  // Steps over the drums' channel: the tenth musician who doesn't drum finds nine others and gets
  // 10. Who already has a channel keeps it, as try_emplace changes nothing then. Musicians are
  // told apart by address.
  const int next = static_cast<int>(others) + (others >= DrumChannel ? 1 : 0);
  return channels.try_emplace(&musician, next).first->second;
}

void Arrangement::Write(const Part& part, const std::vector<Bar>& bars) {
  const Musician& musician = part.musician;
  const int channel = ChannelOf(musician);
  if (musician.way == Musician::Tune) return WriteTune(part.notes, bars, channel);
  // Patterns take turns, beginning anew in each section: of two, the first is for bars 0, 2, 4.
  // Beats and picked parts need at least one, as they divide by the number of patterns.
  const auto patterns = Split(part.notes, "/");
  for (size_t i = 0; i < bars.size(); ++i) {
    if (musician.way == Musician::Holds) {
      Hold(musician, bars[i], channel);
    } else if (musician.way == Musician::Beats) {
      Beat(patterns[i % patterns.size()], bars[i]);
    } else {
      Pick(musician, patterns[i % patterns.size()], bars[i], channel);
    }
  }
}

void Arrangement::WriteTune(std::string_view tune, const std::vector<Bar>& bars, int channel) {
  const float begin = bars.front().at, end = bars.back().at + BarLength;
  float at = begin;
  for (const std::string_view word : Split(tune, " |")) {
    const auto [name, eighths] = Cut(word, ':');
    const auto lasts = static_cast<float>(eighths.empty() ? 1 : NumberIn(eighths));
    if (name != "-") {
      // Goes from 0 to 1 over four bars, so the strength climbs from 0.66 to 0.86 in their middle
      // and returns.
      const float phrase = std::fmod(at - begin, 4 * BarLength) / (4 * BarLength);
      // The digit is the octave, with c5 as key 0 + 12 * (5 + 1) = 72.
      notes.push_back({.at = at,
                       .length = lasts * 0.95f,
                       .channel = channel,
                       .key = Tone(name[0]) + Octave * (name[1] - '0' + 1),
                       .strength = 0.66f + 0.2f * std::sin(3.1f * phrase)});  // swells and sinks
    }
    at += lasts;
  }
  if (at != end) throw std::invalid_argument("a tune doesn't fill its bars: " + std::string(tune));
}

void Arrangement::Hold(const Musician& musician, const Bar& bar, int channel) {
  // Only the tones count, since About ignores the bass: "C_C/G" is held through the whole bar.
  const bool changes = bar.chord.tones != bar.second.tones;
  const auto write = [&](const Chord& chord, float at, float length) {
    for (const int key : chord.About(musician.middle)) notes.push_back({at, length, channel, key, 0.55f});
  };
  write(bar.chord, bar.at, changes ? BarLength / 2 : BarLength);
  if (changes) write(bar.second, bar.at + BarLength / 2, BarLength / 2);
}

void Arrangement::Pick(const Musician& musician, std::string_view pattern, const Bar& bar, int channel) {
  const float step = BarLength / static_cast<float>(pattern.size());
  constexpr float BetweenStrings = 0.05f;  // eighths, in a strum
  for (size_t i = 0; i < pattern.size(); ++i) {
    if (pattern[i] == '.') continue;
    // Dots prolong what was struck before them, to the end of the pattern at most: in "0..x" the
    // bass lasts three steps. It keeps its chord even if the bar changes meanwhile.
    const size_t next = std::min(pattern.find_first_not_of('.', i + 1), pattern.size());
    const float length = static_cast<float>(next - i) * step * 0.97f;
    const bool isSecondHalf = i * 2 >= pattern.size();
    const float strength = i == 0 ? 0.8f : i * 2 == pattern.size() ? 0.72f : i % 4 == 0 ? 0.66f : 0.56f;
    float at = bar.at + static_cast<float>(i) * step;
    for (const int key : Picked(pattern[i], isSecondHalf ? bar.second : bar.chord, musician.middle)) {
      notes.push_back({at, length, channel, key, strength});
      at += BetweenStrings;
    }
  }
}

std::vector<int> Arrangement::Picked(char what, const Chord& chord, int middle) {
  const std::vector<int> keys = chord.About(middle);
  if (what == 'x') return keys;
  const int lowest = middle - 19;
  int bass = chord.bass;
  while (bass < lowest) bass += Octave;
  if (what == '0') return {bass};
  if (what == 'q') {
    // The fifth above the root, taken on the nearer side of the bass. For A minor about 60, the
    // bass is 45 and the fifth 7 above it, so 5 below is nearer; but 40 is under the lowest key,
    // 41, and it becomes 52.
    const int up = (chord.tones.front() + 7 - bass % Octave + Octave) % Octave;
    const int nearer = bass + (up > Octave / 2 ? up - Octave : up);
    return {nearer < lowest ? nearer + Octave : nearer};
  }
  // Strings beyond the chord's tones start over an octave higher: on a triad, '4' is the lowest
  // key plus 12.
  const auto string = static_cast<size_t>(what - '1');
  return {keys[string % keys.size()] + Octave * static_cast<int>(string / keys.size())};
}

void Arrangement::Beat(std::string_view drums, const Bar& bar) {
  for (const std::string_view drum : Split(drums, " ")) {
    // "36:9..5" strikes key 36 at full strength, and at 5/9 in the last quarter of the bar. Each
    // drum divides the bar by its own number of signs.
    const auto [key, hits] = Cut(drum, ':');
    const float step = BarLength / static_cast<float>(hits.size());
    for (size_t i = 0; i < hits.size(); ++i) {
      if (hits[i] == '.') continue;
      notes.push_back({bar.at + static_cast<float>(i) * step, step, DrumChannel, NumberIn(key),
                       static_cast<float>(hits[i] - '0') / 9});
    }
  }
}
