// Turns a picture of the event map about itself.
#pragma once

#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"

class MapViewUtility final : public Component {
 public:
  bool isLadderIcon = false;     // whether it turns
  float iconRotationSpeed = 45;  // degrees a second

  void EveryFrame() override {
    if (!isLadderIcon) return;
    object->Turn({0, 0, iconRotationSpeed * Time::frame});
  }
};
