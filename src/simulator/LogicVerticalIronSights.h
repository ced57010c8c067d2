// Iron sights that a tap folds up and down.
#pragma once

#include "simulator/WeaponPart.h"

class LogicVerticalIronSights final : public WeaponPart {
 public:
  void FirstFrame() override;
  Routine HandleDown();
};
