// Where the finger touches the weapon. Places are kept as (world z, world y, world x): along the weapon, up,
// and across it.
#pragma once

#include <string>

#include "simulator/SimLinks.h"
#include "state/WeaponEnums.h"

class ContactPoints : public virtual SimLinks {
 public:
  Ref<SceneObject> triggerHit;  // the touched collider's object
  Vector3 triggerHitPoint{0, 0, 0};
  Vector3 initialHitPoint{0, 0, 0};  // where the present drag began
  bool initialHitPointCached = false;
  int singleFingerTaps = 0;

  std::string GetTriggerHit() const;
  Ref<SceneObject> GetTriggerObjectHit() const { return triggerHit; }
  Vector2 GetTriggerHitPoint() const { return {triggerHitPoint.x, triggerHitPoint.y}; }
  Vector2 GetTriggerHitLocalPoint() const;  // in the control object's own space
  float GetTriggerHitPointZ() const { return triggerHitPoint.z; }
  Vector3 GetInitialHitPoint() const { return initialHitPoint; }
  void RecacheInitialHitPoint() { initialHitPointCached = false; }
  // Whether the finger went farther than that from where it began. Left is towards the butt.
  bool TestForSwipe(float swipeResistance, Direction direction) const;
  bool TestForSwipeZ(float swipeResistance, Direction direction) const;  // across the weapon
  int GetTapCount() const { return singleFingerTaps; }
  Direction GetActiveViewSide() const;
};
