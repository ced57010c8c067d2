// A revolver's cylinder under the player's finger: swung out, spun, and reloaded by a shake.
#pragma once

#include "simulator/CylinderProperties.h"
#include "simulator/WeaponPart.h"

class CylinderLogic final : public WeaponPart {
 public:
  void Wake() override;
  void PhysicsStep() override;
  void HandleCylinder();
  Routine HandleLatch();
};
