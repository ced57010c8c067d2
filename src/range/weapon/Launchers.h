// Grenade launchers on the weapon. Several take turns.
#pragma once

#include "simulator/weapon/RangeGunState.h"
#include "state/Tuning.h"

class GrenadeLauncher;

class Launchers : public virtual RangeGunState {
 public:
  std::vector<Ref<Component>> launchers;
  int launchersIndex = 0;  // of the one that fired last; -1 when the first of several is next
  int grenadeCount = Tuning::MAXGRENADES;

  void AddLauncher(Ref<Component> thisLauncher);
  bool CheckIfLauncher() const { return !launchers.empty(); }
  void FireGrenade();   // which counts as a shot
  void FireLauncher();  // or reloads it
  Routine ReloadLauncher();

 private:
  GrenadeLauncher& Present() const;

  bool attachmentBusy_ = false;
};
