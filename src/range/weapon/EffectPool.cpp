/*
 * Makes all copies of an effect in advance, inactive, and hands them out in a circle, so whoever
 * takes one has to activate it.
 */
#include "range/weapon/EffectPool.h"

#include "engine/object/World.h"
#include "engine/resources/Resources.h"

void EffectPool::Fill(std::string_view path, int count, const Ref<SceneObject>& parent) {
  const auto effect = Resources::LoadTemplate(path);
  for (int i = 0; effect && i < count; ++i) {
    const auto copy = Instantiate(effect, parent);
    copy->SetActive(false);
    systems_.push_back(copy->Get<ParticleSystem>());
  }
}

Ref<ParticleSystem> EffectPool::Next() {
  // An empty pool, as after a template that wasn't found, also must not reach the remainder below,
  // which would divide by zero.
  if (systems_.empty()) return nullptr;
  const auto system = systems_[next_];
  next_ = (next_ + 1) % systems_.size();
  return system;
}
