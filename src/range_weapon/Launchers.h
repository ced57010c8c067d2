// Grenade launchers on the weapon. Several take turns.
#pragma once

#include "range_weapon/RangeGunState.h"

class Attachment_GrenadeLauncher;

class Launchers : public virtual RangeGunState {
 public:
  std::vector<Ref<Attachment_GrenadeLauncher>> launchers;
  int launchersIndex = 0;  // of the one that fired last; -1 when the first of several is next
  int grenadeCount = 2;

  void AddLauncher(Ref<Attachment_GrenadeLauncher> thisLauncher);
  bool CheckIfLauncher() const { return !launchers.empty(); }
  void FireGrenade();
  void FireLauncher();
  Routine ReloadLauncher();
};
