/*
 * Builds the sounds of menus, money, signals and the people one deals with. Each method writes
 * strikes, bounces and blows onto the Tape it is given, at times in seconds from its start.
 * Pitches are factors, often reckoned by Semitones, and Chance varies some of them within limits.
 * Several sounds scale with the tape's length.
 */
#include "content/sounds/Interface.h"

#include "content/sounds/Struck.h"
#include "content/sounds/Things.h"

using namespace Struck;

namespace {

// The factor for a step in pitch: 12 gives 2, -12 gives 0.5, 7 gives about 1.5 and 0 leaves the
// pitch alone.
float Semitones(float number) { return std::exp2(number / 12); }

// Strikes a bell and a tine together for each step. {0, 7, 12} at 0.09 apart sounds at 0, 0.09 and
// 0.18 with pitches 1, 1.5 and 2.
void Ring(Tape& sound, std::initializer_list<float> steps, float apart) {
  float at = 0;
  for (const float step : steps) {
    sound.Strike(Bell, at, 0.7f, Semitones(step));
    sound.Strike(Tine, at, 0.5f, Semitones(step));
    at += apart;
  }
}

}  // namespace

// ---- Taps and handles

void Interface::Tap(Tape& sound) { sound.Strike(Walnut, 0, 1, Semitones(2)); }
// The strike of Tap, five semitones lower, so that the two are heard as a pair.
void Interface::Back(Tape& sound) { sound.Strike(Walnut, 0, 1, Semitones(-3)); }

void Interface::Knock(Tape& sound) {
  sound.Strike(Plank, 0, 1, sound.Chance(0.9f, 1.1f));
  sound.Strike(Walnut, 0, 0.6f, Semitones(-12));
}

void Interface::Stamp(Tape& sound) {
  sound.Strike(Cardboard, 0);
  sound.Strike(Walnut, 0.004f, 0.8f, Semitones(-5));
}

void Interface::Fitted(Tape& sound) {
  sound.Strike(SmallSteel, 0, 0.3f);
  sound.Strike(Walnut, 0.05f);
  sound.Strike(SlideSteel, 0.05f, 0.4f);
}

// Roughly Fitted backwards: the slide comes first and the wood last, lower and softer.
void Interface::Removed(Tape& sound) {
  sound.Strike(SlideSteel, 0, 0.4f);
  sound.Strike(SmallSteel, 0.06f, 0.3f);
  sound.Strike(Walnut, 0.09f, 0.6f, Semitones(-3));
}

void Interface::Latches(Tape& sound) {
  // The list is made once, so both strikes of the second latch share one delay.
  for (const float at : {0.0f, sound.Chance(0.07f, 0.1f)}) {
    sound.Strike(SmallSteel, at, 0.4f);
    sound.Bounce(Polymer, at + 0.012f, 1, 0.009f, 0.5f);
  }
}

void Interface::CaseOpens(Tape& sound) {
  Latches(sound);
  // Begins after the second latch, which comes at 0.1 at the latest. Swell and fading add up to
  // 0.36, when the lid lands.
  sound.Blow({.at = 0.15f, .loudness = 0.15f, .swell = 0.15f, .fading = 0.06f, .below = 2500, .above = 300});
  sound.Bounce(Polymer, 0.36f, 0.8f, 0.02f, 0.6f);
}

void Interface::Shutter(Tape& sound) {
  sound.Strike(SmallSteel, 0);
  sound.Blow({.at = 0.005f, .loudness = 0.2f, .swell = 0.02f, .fading = 0.02f, .below = 6000, .above = 1500});
  sound.Strike(SmallSteel, 0.055f, 0.8f, 0.8f);
}

void Interface::Spray(Tape& sound) {
  // The second puff starts before the first has gone: on a tape of 1 second at 0.4, each with a
  // fading of 0.25.
  for (const float at : {0.0f, sound.seconds * 0.4f})
    sound.Blow({.at = at, .swell = 0.06f, .fading = sound.seconds / 4, .below = 12000, .above = 2500});
}

void Interface::Swish(Tape& sound) {
  sound.Blow({.swell = sound.seconds * 0.4f,
              .fading = sound.seconds * 0.2f,
              .below = 3500,
              .settles = 800,
              .above = 350});
}

// ---- Money and cartridges

void Interface::Round(Tape& sound) {
  // Drawn once for both strikes, so that they keep their ratio and sound like the same round.
  const float pitch = sound.Chance(0.9f, 1.1f);
  sound.Strike(Cartridge, 0, 0.5f, pitch * 1.2f);
  sound.Strike(Cartridge, 0.05f, 1, pitch);
}

void Interface::Coin(Tape& sound) {
  const float pitch = sound.Chance(0.97f, 1.03f);
  sound.Strike(GoldCoin, 0, 1, pitch);
  sound.Strike(GoldCoin, sound.Chance(0.02f, 0.035f), 0.5f, pitch * Semitones(3));
}

void Interface::Coins(Tape& sound) {
  // The gaps widen from their drawn length to 2.4 times that at the end of the loop. Stopping at
  // 70% leaves the last coins time to ring.
  for (float at = 0; at < sound.seconds * 0.7f;
       at += sound.Chance(0.02f, 0.07f) * (1 + 2 * at / sound.seconds))
    sound.Strike(GoldCoin, at, sound.Chance(0.3f, 1), sound.Chance(0.85f, 1.2f));
}

void Interface::Notes(Tape& sound) {
  sound.Blow({.loudness = 0.4f, .swell = 0.02f, .fading = 0.012f, .below = 7000, .above = 1500});
  sound.Strike(Cardboard, 0.024f, 0.5f, sound.Chance(1.8f, 2.2f));
}

void Interface::Till(Tape& sound) {
  sound.Strike(SmallSteel, 0, 0.4f);
  sound.Strike(Bell, 0.06f, 0.8f, Semitones(7));
  Things::Move(sound, {SheetSteel, 0.3f, 0.04f, 0.22f, 0.8f}, 0.1f);
  for (const float at : {0.36f, 0.41f, 0.48f}) sound.Strike(GoldCoin, at, 0.25f, sound.Chance(0.9f, 1.2f));
}

// A great plate is struck, and gold rains from it.
void Interface::Promotion(Tape& sound) {
  constexpr Body Plate{Body::Plate, 110, 1.4f, 0.4f, 0.3f, 0.2f};
  sound.Push(0, 0.5f, 7);
  sound.Strike(Plate, 0);
  sound.Blow({.loudness = 0.15f, .swell = 0.12f, .fading = 0.35f, .below = 9000, .above = 2500});
  // The rain thins in loudness from about 0.25 to 0.1 and ends at 60% of the tape, so the plate's
  // ringing has the end to itself.
  for (float at = 0.1f; at < sound.seconds * 0.6f; at += sound.Chance(0.04f, 0.1f))
    sound.Strike(GoldCoin, at, 0.25f * (1 - at / sound.seconds), sound.Chance(0.9f, 1.3f));
}

// ---- Signals

void Interface::Beep(Tape& sound) { sound.Strike(Bell, 0); }

// A hammer that beats a plate 110 times a second.
void Interface::Buzzer(Tape& sound) {
  // A strike every 9 milliseconds, the last one at least 0.03 before the end. The name needs its
  // Struck::, as Buzzer alone would mean this function.
  for (float at = 0; at < sound.seconds - 0.03f; at += 1 / 110.0f) sound.Strike(Struck::Buzzer, at);
}

void Interface::Gong(Tape& sound) {
  // One pitch for steel and bell, so that they sound as a single body.
  const float pitch = sound.Trait(0.5f, 0.8f);
  sound.Strike(TargetSteel, 0, 1, pitch);
  sound.Strike(Bell, 0, 0.5f, pitch);
}

void Interface::Better(Tape& sound) { Ring(sound, {0, 7}, 0.09f); }
void Interface::Reward(Tape& sound) { Ring(sound, {0, 7, 12}, 0.09f); }

// ---- Those who speak: one hears what they do

void Interface::Marksman(Tape& sound) {
  Things::Move(sound, {BoltSteel, 0.6f, 0.12f, 0.16f, 0.9f});
  Things::Move(sound, {BoltSteel, 0.2f, 0.12f, 0.12f, 1}, 0.35f);
}

void Interface::Mechanic(Tape& sound) {
  // Chance stretches the whole time, so later teeth stray more: the last by 0.0135 around 0.27,
  // too little to change places with its neighbour.
  for (int tooth = 0; tooth < 7; ++tooth)  // of a ratchet
    sound.Strike(SmallSteel, static_cast<float>(tooth) * 0.045f * sound.Chance(0.95f, 1.05f), 0.5f);
  sound.Bounce(SheetSteel, 0.42f, 1, 0.03f, 0.6f);
}

void Interface::Instructor(Tape& sound) {
  for (const float at : {0.0f, 0.22f}) {  // stands to attention
    // Sole and floor sound at the same moment, which makes one step of them.
    sound.Strike(Sole, at);
    sound.Strike(Plank, at, 0.6f);
  }
}
