#include "content/sounds/Things.h"

#include "content/sounds/Struck.h"

using namespace Struck;

namespace {

// Splinters, drops, crumbs: ever fewer.
void Scatter(Tape& sound, const Body& body, float from, float until, float strength) {
  for (float at = from; at < until; at += sound.Chance(0.004f, 0.03f) * (1 + 3 * at / until)) {
    sound.Strike(body, at, strength * sound.Chance(0.1f, 1) * (1 - at / until), sound.Chance(0.7f, 1.6f));
  }
}

// On boards, soil or stone: each time it meets them differently, and what it lies on soon stops its ringing.
void Land(Tape& sound, const Body& brass, float at = 0) {
  Body stopped = brass;
  stopped.ring *= sound.Chance(0.16f, 0.34f);
  stopped.dull = 0.35f, stopped.grit = 0.6f, stopped.contact = 0.05f;
  float gap = sound.Chance(0.13f, 0.24f);
  for (float strength = 1; strength > 0.05f; strength *= sound.Chance(0.35f, 0.6f)) {
    sound.Strike(stopped, at, strength, sound.Chance(0.9f, 1.12f));
    sound.Strike(Plank, at, strength * 0.25f, sound.Chance(1.6f, 2.4f));
    at += gap;
    gap *= sound.Chance(0.4f, 0.7f);
  }
}

void StepOnGravel(Tape& sound, float begin) {
  const float roll = sound.Chance(0.07f, 0.1f);  // from heel to toe
  for (const float at : {begin, begin + roll}) {
    sound.Strike(Sole, at, at > begin ? 0.5f : 1, sound.Chance(0.85f, 1.15f));
    sound.Blow({.at = at, .loudness = 0.12f, .swell = 0.012f, .fading = 0.04f, .below = 4000, .above = 200});
  }
  Scatter(sound, Pebble, begin, begin + roll * 2.5f, 0.3f);
}

// Dry steel sticks and slips, many hundred times a second.
void Squeak(Tape& sound, float from) {
  const float until = from + sound.Chance(0.07f, 0.2f), strength = sound.Chance(1, 3);
  float apart = 1 / sound.Chance(1100, 1900);
  for (float at = from; at < until; at += apart *= sound.Chance(0.99f, 1.012f))
    sound.Push(at, strength * std::min(at - from, until - at) / (until - from), 0.2f);
}

}  // namespace

void Things::Move(Tape& sound, const Motion& motion, float at) {
  const float stop = at + motion.seconds;
  if (motion.loose > 0) sound.Strike(motion.body, at, motion.loose, 1 / motion.pitch);
  if (motion.rubs > 0) {
    for (float rub = at + 0.006f; rub < stop; rub += sound.Chance(0.002f, 0.007f))
      sound.Strike(motion.body, rub, motion.rubs * sound.Chance(0.2f, 1), sound.Chance(1, 2));
  }
  sound.Bounce(motion.body, stop, 1, 0.009f, 0.65f);  // no stop is a single hit: everything else rattles
}

void Things::PistolCase(Tape& sound) { Land(sound, PistolBrass); }

void Things::Cases(Tape& sound) {
  for (const float at : {0.0f, 0.05f, 0.09f, 0.16f, 0.26f})
    Land(sound, PistolBrass, at * sound.Chance(0.8f, 1.2f));
}

// ---- What bullets meet

void Things::Wood(Tape& sound) {
  sound.Push(0, 0.5f, 1.2f);
  sound.Strike(Plank, 0, 1, sound.Chance(0.85f, 1.2f));
  sound.Blow({.loudness = 0.25f, .fading = 0.03f, .below = 4500, .settles = 1200, .above = 300});
  Scatter(sound, Pebble, 0.04f, 0.25f, 0.05f);
}

void Things::Steel(Tape& sound) {
  sound.Strike(TargetSteel, 0, 1, sound.Chance(0.9f, 1.15f));
  sound.Blow({.loudness = 0.4f, .fading = 0.012f, .below = 9000, .above = 800});
}

void Things::Sheet(Tape& sound) {
  sound.Push(0, 0.4f, 1);
  sound.Strike(SheetSteel, 0, 1, sound.Chance(0.7f, 0.9f));
  sound.Blow({.loudness = 0.3f, .fading = 0.02f, .below = 5000, .above = 300});
}

void Things::Concrete(Tape& sound) {
  sound.Push(0, 0.6f, 0.5f);
  sound.Blow({.loudness = 0.5f, .fading = 0.035f, .below = 7000, .settles = 1500, .above = 350});
  Scatter(sound, Pebble, 0.05f, 0.5f, 0.2f);
}

void Things::Dirt(Tape& sound) {
  sound.Push(0, 0.7f, 2.5f);
  sound.Blow(
      {.loudness = 0.5f, .swell = 0.002f, .fading = 0.06f, .below = 1300, .settles = 400, .above = 70});
  Scatter(sound, Pebble, 0.08f, 0.45f, 0.04f);  // crumbs rain down
}

void Things::Paper(Tape& sound) {
  sound.Strike(Cardboard, 0);
  sound.Blow({.loudness = 0.3f, .fading = 0.012f, .below = 5000, .above = 500});
}

void Things::Glass(Tape& sound) {
  sound.Strike(Pane, 0);
  sound.Blow({.loudness = 0.5f, .fading = 0.25f, .below = 12000, .settles = 4000, .above = 900});
  Scatter(sound, Shard, 0.005f, 0.5f, 0.8f);
  for (int i = 0; i < 9; ++i)  // and on the floor
    sound.Strike(Shard, sound.Chance(0.25f, 1), sound.Chance(0.2f, 0.7f), sound.Chance(0.6f, 1.8f));
}

void Things::Fruit(Tape& sound) {
  sound.Push(0, 0.8f, 1.5f);
  sound.Blow(
      {.loudness = 0.5f, .swell = 0.003f, .fading = 0.09f, .below = 4500, .settles = 1200, .above = 250});
  for (float at = 0.015f; at < 0.5f; at += sound.Chance(0.004f, 0.04f)) {  // drops
    sound.Blow({.at = at,
                .loudness = sound.Chance(0.2f, 0.9f) * (0.55f - at),
                .swell = 0.002f,
                .fading = sound.Chance(0.006f, 0.02f),
                .below = sound.Chance(1500, 6000),
                .above = 700});
  }
}

// A slap on clothes, and dull beneath.
void Things::Flesh(Tape& sound) {
  sound.Push(0, 0.4f, 1.2f);
  sound.Strike(Sole, 0, 0.7f, sound.Chance(1.1f, 1.5f));
  sound.Blow({.loudness = 0.5f, .fading = 0.04f, .below = 3000, .settles = 700, .above = 200});
}

// Its back comes down, then all that is loose.
void Things::BodyFalls(Tape& sound) {
  constexpr float Down = 0.37f;
  sound.Blow({.at = 0.05f, .loudness = 0.08f, .swell = 0.25f, .fading = 0.1f, .below = 2500, .above = 400});
  for (const auto& [after, strength] : {std::pair(0.0f, 1.0f), {0.07f, 0.4f}, {0.15f, 0.25f}}) {
    const float at = Down + after * sound.Chance(0.85f, 1.2f);
    sound.Push(at, strength * 0.3f, 3);
    sound.Strike(Sole, at, strength, sound.Chance(0.7f, 0.9f));
    sound.Blow({.at = at, .loudness = 0.4f * strength, .fading = 0.08f, .below = 1000, .above = 90});
  }
  Scatter(sound, Pebble, Down, Down + 0.3f, 0.05f);
}

// Dull, and it takes the breath away.
void Things::Hurt(Tape& sound) {
  sound.Push(0, 1, 3);
  sound.Strike(Sole, 0, 1, 0.8f);
  sound.Blow({.loudness = 0.4f, .fading = 0.04f, .below = 900, .above = 90});
  sound.Blow({.at = 0.07f, .loudness = 0.25f, .swell = 0.05f, .fading = 0.12f, .below = 1800, .above = 500});
}

// ---- Fire

void Things::Launch(Tape& sound) {
  constexpr Body Tube{Body::String, 190, 0.16f, 0.9f, 0.6f, 0.1f};
  sound.Push(0, 0.7f, 3.5f);
  sound.Strike(Tube, 0.001f, 0.7f, sound.Chance(0.96f, 1.04f));
  sound.Blow(
      {.loudness = 0.35f, .swell = 0.002f, .fading = 0.09f, .below = 1100, .settles = 300, .above = 60});
  sound.Drive(1.5f);
}

void Things::Explosion(Tape& sound) {
  sound.Push(0, 1, 6);
  sound.Push(0.012f, 0.5f, 9);  // back from the ground
  sound.Blow({.loudness = 0.5f, .swell = 0.002f, .fading = 0.3f, .below = 5000, .settles = 300, .above = 60});
  sound.Blow({.loudness = 0.3f, .swell = 0.02f, .fading = 0.5f, .below = 160, .above = 40});
  sound.Drive(3);
  Scatter(sound, Pebble, 0.2f, sound.seconds * 0.7f, 0.15f);
}

void Things::Firework(Tape& sound) {
  sound.Push(0, 0.6f, 1.5f);
  sound.Blow({.loudness = 0.35f, .fading = 0.07f, .below = 4000, .settles = 700, .above = 120});
  for (float at = 0.08f; at < sound.seconds * 0.9f; at += sound.Chance(0.004f, 0.03f)) {  // its stars crackle
    sound.Blow({.at = at,
                .loudness = sound.Chance(0.1f, 0.6f) * (1 - at / sound.seconds),
                .fading = 0.003f,
                .below = 11000,
                .above = 2500});
  }
}

void Things::Fuse(Tape& sound) {
  for (float at = 0; at < sound.seconds; at += sound.Chance(0.002f, 0.015f)) {
    sound.Blow(
        {.at = at, .loudness = sound.Chance(0.1f, 1), .fading = 0.004f, .below = 11000, .above = 1500});
  }
}

void Things::Burst(Tape& sound) {
  for (const float at : {0.0f, 0.09f, 0.18f}) {
    sound.Push(at, 1, 0.5f);
    sound.Blow({.at = at, .loudness = 0.35f, .fading = 0.04f, .below = 5000, .settles = 500, .above = 150});
  }
  sound.Drive(3);
}

// ---- Steps and surroundings

void Things::Walk(Tape& sound) {
  for (const float at : {0.0f, sound.seconds / 2}) StepOnGravel(sound, at);
}

void Things::Vault(Tape& sound) {
  sound.Strike(Plank, 0, 0.6f);
  sound.Blow({.at = 0.05f, .loudness = 0.2f, .swell = 0.15f, .fading = 0.1f, .below = 3000, .above = 400});
  StepOnGravel(sound, 0.45f);
}

void Things::SlideOnGravel(Tape& sound) {
  sound.Blow(
      {.loudness = 0.4f, .swell = 0.05f, .fading = 0.5f, .below = 5000, .settles = 1500, .above = 250});
  Scatter(sound, Pebble, 0, sound.seconds * 0.9f, 0.6f);
}

// A small steel carriage on its rail. Neither wheels nor rail are quite even, and no stretch is like another.
void Things::Roll(Tape& sound) {
  for (float at = 0; at < sound.seconds; at += sound.Chance(0.2f, 0.5f)) {
    sound.Blow({.at = at, .loudness = 0.3f, .swell = 0.3f, .fading = 0.4f, .below = 260, .above = 90});
    sound.Blow({.at = at, .loudness = 0.15f, .swell = 0.3f, .fading = 0.4f, .below = 4000, .above = 1000});
  }
  for (float at = 0; at < sound.seconds; at += sound.Chance(0.02f, 0.12f)) {
    const float bump = sound.Chance(0.3f, 1);
    sound.Blow({.at = at,
                .loudness = 0.8f * bump,
                .swell = 0.02f,
                .fading = 0.06f,
                .below = sound.Chance(400, 1300),
                .above = 200});
    sound.Strike(Rail, at + 0.02f, 0.12f * bump * bump, sound.Chance(0.7f, 1.4f));
  }
  for (float at = 0.7f; at < sound.seconds - 1; at += sound.Chance(1.2f, 3.6f)) {  // joints, by both axles
    const float step = sound.Chance(0.3f, 0.8f);
    sound.Strike(Rail, at, step, 0.9f);
    sound.Strike(Rail, at + 0.21f, step * sound.Chance(0.4f, 0.9f), 0.95f);
  }
  for (float at = sound.Chance(1, 2); at < sound.seconds - 0.5f; at += sound.Chance(1, 4)) Squeak(sound, at);
}

// Both are even: gusts come while they play.
void Things::Wind(Tape& sound) {
  for (float at = 0; at < sound.seconds; at += 0.5f)
    sound.Blow({.at = at, .swell = 1, .fading = 2, .below = 350, .above = 60});
}

void Things::Leaves(Tape& sound) {
  for (float at = 0; at < sound.seconds; at += 0.5f)
    sound.Blow({.at = at, .swell = 0.5f, .fading = 1, .below = 5000, .above = 1800});
}

void Things::FarShot(Tape& sound) { sound.Blow({.swell = 0.01f, .fading = 0.5f, .below = 260, .above = 60}); }

void Things::Rotor(Tape& sound) {
  for (float at = 0; at < sound.seconds - 0.1f; at += 0.085f) {
    const float nearness = std::sin(at / sound.seconds * 3);
    sound.Push(at, nearness, 4);
    sound.Blow(
        {.at = at, .loudness = nearness * 0.5f, .swell = 0.015f, .fading = 0.05f, .below = 900, .above = 80});
  }
}

void Things::Conveyor(Tape& sound) {
  constexpr Body Motor{Body::String, 100, 1, 1, 0, 0};
  for (float at = 0; at < sound.seconds - 0.01f;
       at += sound.seconds / 16) {  // from link to link of its chain
    sound.Strike(Motor, at, 0.1f);
    sound.Strike(SmallSteel, at, 0.2f);
  }
}
