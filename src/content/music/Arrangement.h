// Who plays which note when, as a score says.
#pragma once

#include <map>
#include <vector>

#include "content/music/Score.h"

namespace Music {

struct Note {
  float at, length;  // eighths
  int channel, key;
  float strength;  // 0 to 1
};

inline constexpr int DrumChannel = 9;

class Arrangement {
 public:
  std::vector<Note> notes;
  std::map<const Musician*, int> channels;
  float length = 0;  // eighths

  explicit Arrangement(const Score& score);  // throws when a tune doesn't fill its bars

 private:
  struct Chord {
    int bass;  // 0 is C
    std::vector<int> tones;

    static Chord Named(std::string_view name);
    std::vector<int> About(int middle) const;  // as keys, from below
  };
  struct Bar {
    float at;
    Chord chord, second;  // in its second half
  };

  int ChannelOf(const Musician& musician);
  void Write(const Part& part, const std::vector<Bar>& bars);
  void WriteTune(std::string_view tune, const std::vector<Bar>& bars, int channel);
  void Hold(const Musician& musician, const Bar& bar, int channel);
  void Pick(const Musician& musician, std::string_view pattern, const Bar& bar, int channel);
  static std::vector<int> Picked(char what, const Chord& chord, int middle);
  void Beat(std::string_view drums, const Bar& bar);
};

}  // namespace Music
