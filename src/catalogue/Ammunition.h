#pragma once

#include <algorithm>

#include "engine/math/Numbers.h"
#include "state/ItemEnums.h"

// A cartridge.
struct Ammunition {
  AmmoTypes ammoType = AmmoTypes::Ammo_9x19;
  float pressure = 0;          // megapascals
  float projectileWeight = 0;  // grams
  float diameter = 0;          // millimetres
  float chargeMass = 0;        // grams
  float cost = 0;              // prize money a round

  // Which of the suppressed shots, "Audio/Supressor_" 0 to 10, is this one's.
  int SuppressorStrength() const { return std::clamp(RoundHalfEven(chargeMass * 2), 0, 10); }
};
