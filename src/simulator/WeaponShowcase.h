// What the simulator's input loop asks of the showcase that the weapon hangs in.
#pragma once

#include "engine/object/Component.h"
#include "state/ScreenEnums.h"

class SimManager;

class WeaponShowcase : public Component {
 public:
  bool isTakingScreenShot = false;

  virtual void LinkSimHandler(Ref<SimManager> thisHandler) = 0;
  virtual void ChangeShowcaseMode(ShowcaseMode newMode) = 0;
  virtual void ReturnToPreviousMode() = 0;
  virtual bool IsShowcaseTrackingTime() const = 0;
};
