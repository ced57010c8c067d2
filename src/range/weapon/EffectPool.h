// Copies of one effect that are played in turn: the oldest makes place for the newest.
#pragma once

#include <vector>

#include "engine/animation/ParticleSystem.h"
#include "engine/object/SceneObject.h"

class EffectPool {
 public:
  void Fill(std::string_view path, int count, const Ref<SceneObject>& parent);
  Ref<ParticleSystem> First() const { return systems_.empty() ? nullptr : systems_.front(); }
  Ref<ParticleSystem> Next();

 private:
  std::vector<Ref<ParticleSystem>> systems_;
  size_t next_ = 0;
};
