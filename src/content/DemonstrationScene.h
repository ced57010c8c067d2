// A shooting stall with a little of everything that the engine can do: a shutter that a button opens, a bell
// that its clip rings, a target to hit and a ball that falls.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/Operations.h"

// Slides up when told to.
class Shutter final : public Component {
 public:
  static constexpr float Height = 2.2f;  // metres that it goes up

  Routine Open();
  OPERATIONS(Shutter, Open)

 private:
  bool isOpening_ = false;
};

// Sounds at each "Strike" of the clip that swings it.
class Bell final : public Component {
 public:
  int strikes = 0;

  void Strike();
  OPERATIONS(Bell, Strike)
};

namespace DemonstrationScene {

void Build();

}  // namespace DemonstrationScene
