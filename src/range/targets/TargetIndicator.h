// The label on the screen that shows how much a target can still take, and where it stands.
#pragma once

#include "engine/ui/Button.h"
#include "range/targets/TargetState.h"

class TargetIndicator : public virtual TargetState {
 protected:
  void ShowIndicator();  // the first time that the target rises
  void HideIndicator();
  void ShowDamageLeft();
  void ColourIndicator(Colour colour);

 private:
  Routine UpdateIndicator();
  void ShowIndicatorOverPosition(Vector3 point);
  Vector2 BesideOthers(Vector2 place, Vector2 half) const;  // on the interface

  Ref<Button> indicator_;
  bool wasShown_ = false;
};
