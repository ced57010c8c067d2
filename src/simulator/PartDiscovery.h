// Finds out which mechanisms a weapon's model has, and gives each its component.
#pragma once

#include "simulator/WeaponState.h"

class PartDiscovery : public virtual WeaponState {
 public:
  Routine GetWeapon();  // waits for the model

 private:
  void AddParts();
  void ClassifyClips();
  void ClassifyClip(const std::string& name);
};
