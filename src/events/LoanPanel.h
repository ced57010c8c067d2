// The card beside an event: the weapon that it lends, which the player may decline, or the competitor of a
// competition.
#pragma once

#include "events/MapState.h"

class LoanPanel : public virtual MapState {
 public:
  void CheckLoanedWeapon();   // what the present event asks for
  void SelectLoanedWeapon();  // takes it, or declines
  void HideLoanedWeapon();

 private:
  void ShowLoanedWeapon(bool canBeDeclined);
  void ShowCompetitor();
  void ShowPicture(Ref<SceneObject> original, const Ref<SceneObject>& parent, Vector3 place);
  void TakeLoan(bool isTaken);
  void SetLoan(bool isTaken);

  Ref<SceneObject> picture_;  // of the weapon or the competitor
};
