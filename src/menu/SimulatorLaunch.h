// The way into the simulator, and another weapon for it or for the showcase.
#pragma once

#include "engine/object/Row.h"
#include "simulator/SimSceneLoader.h"
#include "state/MenuDriver.h"

struct Weapon;

class SimulatorLaunch : public virtual MenuDriver {
 public:
  void LoadSimulator();
  void SaveSimulatedWeapon();  // its configuration, and how it was used
  void OpenGun(Row<Weapon> weapon);
  Routine OpenGunSimDelay(Row<Weapon> weapon, Ref<SimSceneLoader> loader);

  HAS_OPERATIONS(SimulatorLaunch)
};
