// An occlusion's copy in the memory of the drawing context, made when something is first drawn with it.
#pragma once

#include "engine/render/Occlusion.h"

class VolumeStore {
 public:
  explicit VolumeStore(const Occlusion& occlusion);
  ~VolumeStore();
  VolumeStore(const VolumeStore&) = delete;

  // Makes the occlusion the one that is sampled at a unit.
  static void Use(const Occlusion& occlusion, int unit);

 private:
  int context_;
  unsigned handle_ = 0;
};
