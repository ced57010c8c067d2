#include "range/targets/ZombieHandler.h"

#include <algorithm>

#include "engine/animation/Animation.h"
#include "engine/object/Operations.h"
#include "engine/object/SceneObject.h"

OPERATIONS(ZombieHandler, ChangeAnimSpeed)

void ZombieHandler::ChangeAnimSpeed() {
  constexpr float Slow = 0.85f;
  if (crawls_) return;
  isSlow_ = !isSlow_;
  SetPace(isSlow_ ? Slow : zombieAnimationSpeed);
}

void ZombieHandler::Crawl() {
  constexpr float Slowest = 0.6f;
  crawls_ = true;
  SetPace(std::min(zombieAnimationSpeed, Slowest));
}

void ZombieHandler::SetPace(float pace) const {
  const auto walk = object->Get<Animation>();
  for (const std::string& name : walk->Names()) {
    ClipState& path = walk->State(name);
    if (path.enabled) path.speed = pace;
  }
}
