// What is heard of shots that meet no target: those have sounds of their own.
#pragma once

#include <array>

#include "engine/audio/SoundSource.h"
#include "range/weapon/HitSurface.h"

class ImpactSounds {
 public:
  void Load();
  void Play(HitSurface surface, Vector3 place);

 private:
  std::array<Shared<Sound>, 6> sounds_;      // by surface
  std::array<Ref<SoundSource>, 3> sources_;  // played in turn: a burst never adds up to more
  size_t next_ = 0;
};
