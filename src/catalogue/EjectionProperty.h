#pragma once

#include "engine/math/Math.h"
#include "state/ItemEnums.h"

// How a weapon throws its spent cases.
struct EjectionProperty {
  AmmoTypes ammoToUse = AmmoTypes::Ammo_9x19;
  Vector3 shellVelocity{-70, 80, 180};
  float emptyShellDeviation = 0;
  float velocityDeviation = 70;
  Vector3 randomRotSpeed{210, 300, 300};
};
