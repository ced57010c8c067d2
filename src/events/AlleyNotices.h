// Tells the player what the shooting alley offers: on the map when it opens, and at the first visit.
#pragma once

#include <string_view>

#include "range/AroundRun.h"

class AlleyNotices : public virtual AroundRun {
 public:
  void ShowAlleyNotification();
  void CloseAlleyNotification();
  void ShowNewWeaponLadderNotification();
  Routine AlleyTutorial() override;

  HAS_OPERATIONS(AlleyNotices)

 private:
  void PointAtNext(size_t step);

  bool alleyTutUp_ = false;
};
