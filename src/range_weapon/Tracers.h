// Draws every third hit of tracer rounds as a streak.
#pragma once

#include "range_weapon/RangeGunState.h"

class Tracers : public virtual RangeGunState {
 public:
  void InitTracers();
  Routine FireTracer(Vector3 startPos, Vector3 endPos);
};
