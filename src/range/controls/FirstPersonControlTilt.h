// A control rig for aiming by tilt alone.
#pragma once

#include "engine/object/Component.h"

class FirstPersonControlTilt final : public Component {
 public:
  void FirstFrame() override;
};
