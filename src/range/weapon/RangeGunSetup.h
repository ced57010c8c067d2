// Makes the player's weapon ready for a range, as it was configured.
#pragma once

#include "simulator/weapon/RangeGunState.h"

class RangeGunSetup : public virtual RangeGunState {
 public:
  void Init();
  void InitCams();

 private:
  void TakeRatings();      // once everything is mounted
  void CalculateRate();    // of fire; the selector leaves it as it is
  void LoadAmmunition();   // with what the player's choice of it does
  void CalculateDamage();  // of each pellet
  void AddMechanisms();    // whatever the model has
  void AddKick();
  void ShowFireMode();
  void CacheAnimations();
  void ClassifyClip(const std::string& name);
};
