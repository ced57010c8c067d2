// Where sounds are heard. They are made dry themselves, so that none needs a version for each place, and a
// tail lives on after the voice that caused it.
#pragma once

struct Place {
  float ring;          // seconds in which it loses 60 dB
  float bright, deep;  // the same for high (5 kHz) and low tones (250 Hz), as a share of it
  float nearest;       // seconds until the first wall or tree answers, at most 0.1
  float walls;         // loudness of those answers; 1 is that of the sound itself
  float wash;          // loudness of all that follows
  float spread;        // 0 single echoes, 1 smooth
  float echo, every;   // how clearly it repeats, and after how many seconds, 0.075 to 0.25
  float air;           // what distance leaves of the high tones
};

namespace Places {

// clang-format off
//                              ring  bright deep  nearest walls  wash  spread echo  every  air
inline constexpr Place Workshop{0.4f, 0.8f,  0.9f, 0.004f, 0.15f, 0.3f, 1,     0,    0.1f,  0.9f};
inline constexpr Place Alley   {1.2f, 0.7f,  1.2f, 0.012f, 0.7f,  1.4f, 0.9f,  0.1f, 0.09f, 0.8f};
inline constexpr Place Field   {1.6f, 0.5f,  1.0f, 0.03f,  0.5f,  1.3f, 1,     0.2f, 0.2f,  0.75f};
// clang-format on

}  // namespace Places
