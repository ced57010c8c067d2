// Lets a flame burn on something that moves.
#pragma once

#include "engine/object/SceneObject.h"

class TrackForSeconds final : public Component {
 public:
  void Init(Ref<SceneObject> trackObject, float trackObjectFor = 2.99f);  // seconds

 private:
  Routine Track();

  Ref<SceneObject> tracker_;
  float secondsLeft_ = 0;
  Running tracking_;
};
