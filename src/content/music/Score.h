// Music as text: chords by name, tunes note by note, and for each accompanying player a pattern that follows
// the chords. Everything keeps to the white keys, as the interface's sounds do, so that they never quarrel.
#pragma once

#include <string_view>
#include <vector>

namespace Music {

inline constexpr float BarLength = 8;  // eighths

struct Musician {
  enum Way {
    Tune,   // "a4:2 c5 -:5": notes with their lengths in eighths; "-" is a rest, "|" is for the eye
    Picks,  // a bar: 0 the bass note, q its fifth, 1 2 3 … the chord from below, x all of it; "." goes on
    Holds,  // the chord of each bar, every tone going to the nearest one of the next; no pattern
    Beats,  // a bar for each drum: its key, ":" and how hard it is hit, 1 to 9; "." is silence
  };
  Way way;
  int program;      // of General MIDI, from 0; of a drummer: the kit
  float side;       // -1 left to 1 right
  float loudness;   // 0 to 1
  float room;       // how much of the hall is heard, 0 to 1
  int middle = 60;  // the key about which the chord lies
};

struct Part {
  const Musician& musician;
  std::string_view notes;  // patterns of several bars are separated by "/" and go round
};

struct Section {
  std::string_view chords;  // one a bar; two that share it are joined by "_"
  std::vector<Part> parts;
};

enum class Use {
  Background,  // without end: what rings on at its end is heard at its beginning
  Piece,       // once, to its last chord
  Signal,      // so short that it is heard over everything else, which plays softer meanwhile
};

struct Score {
  std::string_view path;
  float beatsPerMinute;
  float swing;  // how late every second eighth comes, as a share of one
  Use use;
  float loudness;  // LUFS
  std::vector<Section> sections;
};

}  // namespace Music
