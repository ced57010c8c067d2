// One sound while it is being made. Everything is put together from two things: air that is pushed, and
// bodies that are struck. No place is in it: that answers while the sound plays.
#pragma once

#include <cstdint>
#include <random>
#include <span>
#include <string_view>
#include <vector>

// Noise that swells evenly, then dies away and grows duller.
struct Gust {
  float at = 0;          // seconds
  float loudness = 1;    // beside the rest of the sound
  float swell = 0;       // seconds to its full loudness
  float fading = 0.02f;  // seconds in which it loses 20 dB
  float below = 8000;    // hertz: there is nothing much above it
  float settles = 0;     // hertz to which `below` sinks while it fades; 0 stays
  float above = 20;      // hertz: nothing much lies beneath
};

// What rings when it is hit. Its tones are `hertz` times those of its shape.
struct Body {
  enum Shape { Bar, Plate, Shell, Block, String, Loose };

  Shape shape;    // loose is a handful of parts, with other tones at each hit
  float hertz;    // the lowest tone
  float ring;     // seconds in which that loses 60 dB
  float dull;     // how much sooner the higher ones do: 0 alike, 1 in proportion to their height
  float contact;  // milliseconds of touch: 0.03 steel on steel, 0.2 wood, 1 a shoe
  float grit;     // loudness of the surfaces' noise beside the ringing
};

class Tape {
 public:
  static constexpr int SamplesPerSecond = 44100;

  // Draws depend on the name and the take only, and leave the game's own dice alone.
  Tape(float seconds, std::string_view name, int take = 0);

  const float seconds;  // at most: what can't be heard is cut off
  bool loops = false;   // keeps its length, and what reaches beyond the end goes on at the beginning

  void Push(float at, float loudness, float milliseconds);   // the wave of a blast; this long above rest
  void Crack(float at, float loudness, float milliseconds);  // of a bullet faster than sound
  void Blow(const Gust& gust);
  void Strike(const Body& body, float at, float strength = 1, float pitch = 1);
  // Hits that follow each other ever sooner and softer, until they can't be told apart.
  void Bounce(const Body& body, float at, float strength, float gap, float keeps);
  void Copy(std::span<const short> samples, int samplesPerSecond, float at = 0);  // from elsewhere
  void Add(float at, std::span<const float> samples);

  void Narrow(float above, float below);                  // to these tones, as small loudspeakers do
  void Brighten(float above, float by);                   // adds so much of these tones
  void Drive(float by);                                   // as an overloaded microphone does
  void Level(float seconds);                              // loud and soft come nearer, so quickly
  void Repeat(float after, float loudness, float below);  // a single, duller echo
  float LastHeard() const;                                // seconds until nothing more can be heard

  float Chance(float low, float high);  // differs from take to take
  float Trait(float low, float high);   // the same in all takes: they are siblings, not strangers

  std::vector<std::int16_t> Finish(float decibels);  // scaled to this loudness, below full scale

  // Nothing is cut off: what is loud bends towards the top.
  static std::int16_t Bent(float sample);

  // Of the loudest 50 ms as ears weigh it, in decibels below full scale.
  static float Loudness(std::span<const float> samples);

 private:
  template <typename Wave>
  void Add(float at, float length, Wave wave);  // of the seconds since then
  float& Sample(size_t place) { return samples_[loops ? place % samples_.size() : place]; }
  size_t End(size_t from, float length) const;
  float Loudest() const;
  void CutSilence(float gain);

  std::vector<float> samples_;
  std::minstd_rand chance_, common_;
};
