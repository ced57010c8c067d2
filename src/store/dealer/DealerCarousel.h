// Turns the dealer's shop from case to case. The one in focus opens by itself a moment after it has come into
// view, and closes when the player goes on.
#pragma once

#include <string>

#include "store/dealer/DealerState.h"

class DealerCarousel : public virtual DealerState {
 public:
  void NextCase() { Step(1); }
  void PrevCase() { Step(-1); }
  Routine GoToWeapon(Row<Weapon> weaponToFind);

  void ShowCaseInFocus();  // at once, without turning there

  Routine OpenCaseInFocus();

  HAS_OPERATIONS(DealerCarousel)

 private:
  void Step(int way);
  Routine RotateToNextCase(Shared<WeaponCase> left);
  Routine RotateToActiveCase();
  void Arrive();
  void ShowCases(int from, int to) const;
  void TurnOffOthers() const;  // but those beside the case in focus
  void ShowArrows() const;
  Routine CloseCase(Shared<WeaponCase> closed);
  static Routine Play(Shared<WeaponCase> played, std::string clip);
};
