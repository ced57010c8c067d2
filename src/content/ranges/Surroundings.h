// What makes the air of a range sound alive: nothing of it comes again at the same time or in the same way.
#pragma once

#include "engine/math/Random.h"
#include "engine/object/Component.h"

// Lets the sound on its object swell and sink as wind does. A loop that had its own gusts would soon be
// known.
class Gusts final : public Component {
 public:
  float every = 2;  // seconds

  void EveryFrame() override;

 private:
  float heardFor_ = 0;  // seconds, up to the time that it takes to fade in
};

// Somebody else shoots behind the hill: a few rounds now and then.
class FarShots final : public Component {
 public:
  void FirstFrame() override { Start(Shoot()); }

 private:
  Routine Shoot();

  static inline SeededRandom dice{1};  // goes on from range to range, and leaves the game's own alone
};
