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
  float HighestPlace(float inPicture) const;  // on the interface
  float LowestPlace(float x) const;
  Vector2 BesideOthers(Vector2 place, float highest) const;

  Ref<Button> indicator_;
  int aside_ = 0;  // -1 or 1 while the target is out of sight to the left or right
  bool wasShown_ = false;
};
