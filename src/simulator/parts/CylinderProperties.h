// A revolver's cylinder: what is in each chamber, and which one is under the hammer.
#pragma once

#include <string_view>
#include <vector>

#include "engine/object/SceneObject.h"
#include "simulator/rounds/Shell.h"
#include "state/WeaponEnums.h"

struct CylinderProperties {
  Ref<SceneObject> cylinder;
  int increment = 0;  // whole degrees from one chamber to the next
  int activeChamber = 0;
  std::vector<ChamberState> chamberStates;
  std::vector<Shell> shells;

  // Puts a cartridge into each chamber of the model.
  CylinderProperties(Ref<SceneObject> cylinder, int capacity, std::string_view ammoToLoad);

  void IncrementCylinder();
  void ResetChamberStates();  // all loaded
  void SetCylinderRotation();
  void SetActiveChamberState(ChamberState newState);
  ChamberState GetActiveChamberState() const;
  int GetActiveIndex() const { return activeChamber; }
};
