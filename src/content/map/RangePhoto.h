// Shows a range on a control, photographed from above. The photos are taken when they are first shown, behind
// the loading screen, and kept.
#pragma once

#include "engine/object/Component.h"

class RangePhoto final : public Component {
 public:
  int pack = 0;

  void Enabled() override;
};
