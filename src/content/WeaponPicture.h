// A weapon's portrait on a control: drawn once it is seen, one new weapon in each frame, and kept.
#pragma once

#include <string>

#include "engine/object/Component.h"

class WeaponPicture final : public Component {
 public:
  std::string weapon;  // short name; of one that isn't modelled nothing is seen

  void Enabled() override { Start(Show()); }

 private:
  Routine Show();
};
