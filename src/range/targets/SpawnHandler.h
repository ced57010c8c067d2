// Set on a place for a target: what stands there and how it moves.
#pragma once

#include "range/targets/TargetHandler.h"

class SpawnHandler final : public Component {
 public:
  TargetType targetType = TargetType::Default;
  DestructibleType destructibleType = DestructibleType::Apple;
  bool randomDestructable = true;
  bool fruitBounce = false;
  bool destroyOnCollision = false;
  bool targetMustMove = false;
  Vector3 targetMoveOffset{0, 0, 0};
  TargetMoveType targetMovementEndAction = TargetMoveType::PingPong;
};
