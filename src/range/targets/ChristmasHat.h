// Lets a hat be worn at Christmas only.
#pragma once

#include "engine/object/World.h"
#include "engine/time/DateTime.h"

class ChristmasHat final : public Component {
 public:
  void Wake() override {
    const std::string day = DateTime::Now().ToText("MM-dd");
    if (day < "12-20" || day > "12-31") Destroy(object);
  }
};
