// Bullet holes. The oldest makes place for the newest.
#pragma once

#include "range/RangeState.h"

class ShotDecals : public virtual RangeState {
 public:
  void InitDecalPool();
  void CreateShotDecal(const RayHit& hit, float decScale = 1);
  void RemoveDecalPool();
};
