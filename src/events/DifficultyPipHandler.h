// The row of pips that tells how hard an event is: the harder, the more are lit, all in the level's colour.
#pragma once

#include <vector>

#include "engine/ui/Control.h"

class DifficultyPipHandler final : public Component {
 public:
  // One for each level.
  std::vector<Ref<Control>> pipsBkg, pipsMain;
  std::vector<Colour> pipColours;

  void SetDifficulty(int newDiff);
};
