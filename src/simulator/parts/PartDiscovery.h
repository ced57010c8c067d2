// Finds out which mechanisms a weapon's model has, and gives each its component.
#pragma once

#include <string_view>

#include "simulator/weapon/WeaponState.h"

class PartDiscovery : public virtual WeaponState {
 public:
  Routine GetWeapon();  // waits for the model

 private:
  // The component for a mechanism, when the model has the marker.
  template <typename Part>
  Ref<Part> PartFor(std::string_view marker);

  void AddParts();
  void FindMovingBarrel();
  void ClassifyClips();
  void ClassifyClip(const std::string& name);
  void ClassifyReloadClip(const std::string& name);
};
