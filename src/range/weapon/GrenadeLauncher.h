// What a weapon on a range asks of a grenade launcher that is mounted on it.
#pragma once

#include "engine/object/Routine.h"
#include "state/WeaponEnums.h"

class GrenadeLauncher {
 public:
  virtual ~GrenadeLauncher() = default;
  virtual ChamberState GetChamberState() const = 0;
  virtual void Fire(bool isSighted) = 0;
  virtual Routine HandleRangeReload() = 0;
};
