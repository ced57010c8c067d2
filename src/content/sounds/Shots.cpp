#include "content/sounds/Shots.h"

#include <numbers>

#include "catalogue/Ammunition.h"
#include "catalogue/WeaponCharacteristics.h"
#include "content/sounds/Struck.h"

namespace {

constexpr float LoudBullet = 360;   // metres a second; slower ones make no crack
constexpr int FastestSingly = 400;  // rounds a minute; what is faster fires in bursts

// The bullet's own wave comes back from everything that it passes: posts, the ground, the target's frame.
void CrackAlong(Tape& sound, float bore, float loudness) {
  const float length = 0.1f + bore * 0.012f;  // milliseconds
  for (float at = 0.002f; at < 0.09f; at += sound.Trait(0.001f, 0.004f) + at * 0.08f) {
    sound.Crack(at, loudness * sound.Trait(0.3f, 1) * std::exp(-at / 0.03f),
                length * sound.Chance(0.8f, 1.6f));
  }
}

// The action throws the case out and closes again.
void Cycle(Tape& sound, float strength) {
  sound.Strike(Struck::SlideSteel, 0.02f * sound.Chance(0.9f, 1.1f), strength * 0.8f);
  sound.Strike(Struck::SlideSteel, 0.05f * sound.Chance(0.9f, 1.1f), strength, 0.85f);
}

}  // namespace

std::vector<std::int16_t> Shots::Fired(std::string_view weapon, const WeaponCharacteristics& data, int take) {
  constexpr float PressureOfAPistol = 0.06f;  // grams of powder for each cubic centimetre of its barrel
  const Ammunition& cartridge = *data.ammunition;
  const float bore = cartridge.diameter / 10;
  const float barrel = std::numbers::pi_v<float> / 4 * bore * bore * data.barrelLength;  // cubic centimetres
  const float pressure = cartridge.chargeMass / barrel / PressureOfAPistol;  // of the gas that leaves
  const float size = std::cbrt(cartridge.chargeMass);
  const float length = 0.65f * size * size * std::pow(pressure, -0.3f);  // milliseconds

  Tape sound(0.7f, weapon, take);
  sound.Push(0, 1, length);
  sound.Push(0.0055f * sound.Chance(0.9f, 1.1f), 0.5f, length * 1.3f);  // back from the ground
  sound.Push(0.011f * sound.Chance(0.8f, 1.2f), -0.25f, length * 1.5f);
  const Body airInBarrel{Body::String, 16000 / data.barrelLength, 0.02f, 0.5f, 0, 0};
  sound.Strike(airInBarrel, 0.0003f, 0.2f);
  sound.Blow({.loudness = 0.35f,
              .swell = 0.0005f,
              .fading = 0.042f * size * std::sqrt(size),
              .below = std::clamp(3600 * std::pow(pressure, 0.8f), 1100.0f, 12000.0f),
              .settles = 500,
              .above = 150});
  sound.Blow({.loudness = 0.16f, .swell = 0.004f, .fading = 0.12f * size, .below = 160, .above = 45});
  if (data.muzzleVelocity > LoudBullet) CrackAlong(sound, cartridge.diameter, 0.65f);
  sound.Drive(3);
  if (WorksItself(data)) Cycle(sound, 0.05f);
  const float softer = data.rpm > FastestSingly ? 3 : 0;  // a burst adds up, and would be too loud as a whole
  const float louder = 5 * std::log10(pressure) + 20 * std::log10(size) - softer;
  return sound.Finish(-10 + std::clamp(louder, -4.0f, 4.0f));
}

std::vector<std::int16_t> Shots::Suppressed(int strength, bool worksItself, int take) {
  const float size = 0.7f + static_cast<float>(strength) * 0.09f;

  Tape sound(0.5f, "suppressed", take);
  sound.Push(0.0004f, 0.35f, 0.8f * size);
  sound.Blow({.loudness = 0.3f,
              .swell = 0.0015f,
              .fading = 0.045f * size,
              .below = 3600 / size,
              .settles = 900,
              .above = 250});
  sound.Blow({.loudness = 0.06f, .swell = 0.003f, .fading = 0.08f * size, .below = 200, .above = 60});
  if (strength > 1) CrackAlong(sound, 6, 0.05f * static_cast<float>(std::min(strength, 6)));
  sound.Drive(1.5f);
  if (worksItself) Cycle(sound, 0.12f);
  return sound.Finish(-24 + static_cast<float>(strength) * 0.6f);
}

bool Shots::WorksItself(const WeaponCharacteristics& data) {
  constexpr int FastestByHand = 170;  // rounds a minute
  return data.rpm > FastestByHand;
}
