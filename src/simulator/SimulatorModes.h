// Where the player handles a weapon part by part. In every other mode a weapon is the range's.
#pragma once

#include "state/GameFlow.h"

inline bool IsInSimulator() {
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  return mode == GameMode::Simulator || mode == GameMode::Menu || mode == GameMode::Upgrades;
}
