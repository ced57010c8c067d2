// Furniture of a range that only stands there for marksmen, or only for all others.
#pragma once

#include "range/RangeScenery.h"

class RangeExtraObject final : public Component {
 public:
  bool isForMarksman = false;

  void Wake() override { Range<RangeScenery>()->AddExtraObject(object, isForMarksman); }
};
