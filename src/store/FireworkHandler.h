// Fireworks for a great purchase.
#pragma once

#include "engine/object/Component.h"

class FireworkHandler final : public Component {
 public:
  void Wake() override;
};
