// Sets up a fairground, which has targets of its own.
#pragma once

#include "range/RangeState.h"

class SideshowLayout : public virtual RangeState {
 public:
  void PrepareSideshow();
};
