// Lets a hat be worn at Christmas only.
#pragma once

#include "engine/object/World.h"
#include "state/InterfaceFlags.h"

class ChristmasHat final : public Component {
 public:
  void Wake() override {
    if (!InterfaceFlags::CHRISTMASHATS) Destroy(object);
  }
};
