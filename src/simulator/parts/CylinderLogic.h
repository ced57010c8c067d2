// A revolver's cylinder under the player's finger: swung out, spun, and reloaded by a shake. From shot to
// shot CylinderProperties turns it.
#pragma once

#include "simulator/parts/CylinderProperties.h"
#include "simulator/parts/WeaponPart.h"

class CylinderLogic final : public WeaponPart {
 public:
  bool cylinderOpen = false;

  void Wake() override;
  void EveryFrame() override;
  void PhysicsStep() override;
  void HandleCylinder();
  Routine HandleLatch();

 private:
  Routine SpinCylinder();
  Routine ReloadCylinder();
  void ReloadComplete();

  bool pollForShake_ = false, keyReleased_ = false;
  bool doSpin_ = false, invertSpin_ = false;
  float rotationLeft_ = 0;  // degrees
};
