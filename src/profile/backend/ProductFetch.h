// A weapon with its accessories, as a backend tells what a player owns.
#pragma once

#include "engine/object/Array.h"

struct ProductFetch {
  int SId = 0;
  int WId = 0;      // product id of the weapon
  Array<int> Accs;  // product ids of its accessories

  ProductFetch() = default;
  explicit ProductFetch(int wId) : WId(wId), Accs(Array<int>::Empty()) {}
};
