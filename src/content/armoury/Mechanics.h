// How each weapon is operated, as far as its model and the catalogue don't say it.
#pragma once

#include <string_view>
#include <vector>

#include "state/WeaponEnums.h"

struct Weapon;

struct Mechanics {
  std::string_view weapon;  // short name

  std::vector<FireModes> selector = {};  // in the order of its lever's positions
  int startsAt = 0;                      // the position in which the weapon is handed over
  MagazineType magazine = MagazineType::Generic;
  bool fillsItself = false;  // its drum, whose trigger works by itself

  bool doubleAction = false;  // the trigger also cocks the hammer
  bool halfCocks = false;
  bool staysOpen = false;  // after the last round
  bool decocks = false;    // the safety lowers the hammer
  bool safetyHoldsSlide = false;
  bool isSuppressed = false;  // by its own barrel

  static const Mechanics& Of(const Weapon& weapon);

  FireModes StartingMode(const Weapon& weapon) const;
};
