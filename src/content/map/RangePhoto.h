// Shows a range on a control, photographed from above. The photos are taken when the map is first opened, and
// kept.
#pragma once

#include "engine/object/Component.h"

class RangePhoto final : public Component {
 public:
  int pack = 0;

  void Enabled() override;
};
