/*
 * Answers questions about the touch from the two stored points, where the drag began and where the
 * finger is now. Nothing is changed here, so the answers are as fresh as the points.
 */
#include "simulator/ContactPoints.h"

#include "engine/Log.h"
#include "engine/object/EnumeratorName.h"
#include "simulator/view/SimCameraControls.h"

// Gives an empty text when no object is touched.
std::string ContactPoints::GetTriggerHit() const { return triggerHit ? triggerHit->Name() : ""; }

Vector2 ContactPoints::GetTriggerHitLocalPoint() const { return Vector2(object->ToLocal(triggerHitPoint)); }

bool ContactPoints::TestForSwipe(float swipeResistance, Direction direction) const {
  const Vector3 way = triggerHitPoint - initialHitPoint;
  switch (direction) {
    case Direction::Up:
      return way.y > swipeResistance;
    case Direction::Down:
      return way.y < -swipeResistance;
    case Direction::Left:
      // Here x runs along the weapon. From 0.10 to 0.35 the way is 0.25, a swipe to the left at a
      // resistance of 0.2; a way of exactly 0.2 would not count.
      return way.x > swipeResistance;
    case Direction::Right:
      return way.x < -swipeResistance;
    // Other directions are never a swipe.
    default:
      return false;
  }
}

bool ContactPoints::TestForSwipeZ(float swipeResistance, Direction direction) const {
  const float way = triggerHitPoint.z - initialHitPoint.z;
  // Up and Down give false here, since only the way across the weapon is measured.
  const bool isSwipe = (direction == Direction::Left && way > swipeResistance) ||
                       (direction == Direction::Right && way < -swipeResistance);
  if (isSwipe) Log::Info("Swipe {} detected along Z", EnumeratorName(direction));
  return isSwipe;
}

Direction ContactPoints::GetActiveViewSide() const { return controllerCameraControls->GetActiveSide(); }
