// Draws every third hit of tracer rounds as a streak.
#pragma once

#include "simulator/weapon/RangeGunState.h"

class Tracers : public virtual RangeGunState {
 public:
  void InitTracers();
  Routine FireTracer(Vector3 startPos, Vector3 endPos);

 private:
  Vector3 Beginning(Vector3 eye) const;

  std::vector<Ref<SceneObject>> tracers_;  // used in turn
  size_t tracerCurrent_ = 0;
  int tracersTriggered_ = 0;
};
