// Furniture of a range that only stands there for marksmen, or only for all others.
#pragma once

#include "engine/object/Component.h"

class RangeExtraObject final : public Component {
 public:
  bool isForMarksman = false;
};
