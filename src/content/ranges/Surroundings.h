// What makes the air of a range alive: nothing of it comes again at the same time or in the same way.
#pragma once

#include "engine/math/Random.h"
#include "engine/object/Component.h"
#include "engine/render/Wind.h"

// Lets the sound on its object swell and sink as wind does. A loop that had its own gusts would soon be
// known.
class Gusts final : public Component {
 public:
  static constexpr float InField = 2.3f, InLeaves = 1.7f;  // seconds from one to the next
  static constexpr float Calm = 0.2f;
  static float Strength();  // of the wind that is heard at present: from there up to 1

  float every = InField;

  void EveryFrame() override;

 private:
  float heardFor_ = 0;  // seconds, up to the time that it takes to fade in
};

// The same wind where it is seen.
class Breeze final : public Component {
 public:
  static constexpr Vector2 Way{0.96f, 0.28f};  // to the right of the players, and a little away from them

  void EveryFrame() override { object->Get<Wind>()->strength = Gusts::Strength(); }
};

// Somebody else shoots behind the hill: a few rounds now and then.
class FarShots final : public Component {
 public:
  void FirstFrame() override { Start(Shoot()); }

 private:
  Routine Shoot();

  static inline SeededRandom dice{1};  // goes on from range to range, and leaves the game's own alone
};
