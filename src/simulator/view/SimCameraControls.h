// The camera rig of the simulator and of the showcase behind the menus: the sum of its families.
#pragma once

#include "simulator/view/CameraGestures.h"
#include "simulator/view/WeaponFraming.h"
#include "simulator/view/WeaponPlacement.h"

class SimCameraControls final : public CameraGestures, public WeaponFraming, public WeaponPlacement {
 public:
  void Wake() override;
};
