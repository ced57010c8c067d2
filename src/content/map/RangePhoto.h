// Shows a range on a control, photographed from above. The photos are taken when they are first shown, and
// kept.
#pragma once

#include "engine/object/Component.h"

class RangePhoto final : public Component {
 public:
  int pack = 0;

  void Enabled() override;
};

// Has all of them taken, one in each frame, while the player looks at a picture in which nothing moves.
class RangePhotographer final : public Component {
 public:
  void FirstFrame() override;

 private:
  Routine TakeAll();
};
