/*
 * Switches the enabled clips of an object between a slow speed and the zombie's own; the first
 * call slows a single clip, the second restores it.
 */
#include "range/targets/ZombieHandler.h"

#include "engine/animation/Animation.h"
#include "engine/object/Operations.h"
#include "engine/object/SceneObject.h"

OPERATIONS(ZombieHandler, ChangeAnimSpeed)

void ZombieHandler::ChangeAnimSpeed() {
  constexpr float Slow = 0.85f;
  const auto walk = object->Get<Animation>();
  for (const std::string& name : walk->Names()) {
    ClipState& path = walk->State(name);
    if (!path.enabled) continue;
    isSlow_ = !isSlow_;
    path.speed = isSlow_ ? Slow : zombieAnimationSpeed;
  }
}
