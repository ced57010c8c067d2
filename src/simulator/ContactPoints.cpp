#include "simulator/ContactPoints.h"

#include <cstdlib>

#include "engine/Log.h"

std::string ContactPoints::GetTriggerHit() const {
  NotBuilt("ContactPoints::GetTriggerHit");
  return {};
}

Vector2 ContactPoints::GetTriggerHitLocalPoint() const {
  NotBuilt("ContactPoints::GetTriggerHitLocalPoint");
  return {};
}

bool ContactPoints::TestForSwipe(float, Direction) const {
  NotBuilt("ContactPoints::TestForSwipe");
  return {};
}

bool ContactPoints::TestForSwipeZ(float, Direction) const {
  NotBuilt("ContactPoints::TestForSwipeZ");
  return {};
}

Direction ContactPoints::GetActiveViewSide() const {
  NotBuilt("ContactPoints::GetActiveViewSide");
  return {};
}
