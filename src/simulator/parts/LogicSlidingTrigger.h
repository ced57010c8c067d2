// A trigger that slides straight back.
#pragma once

#include "simulator/parts/WeaponPart.h"

// Follows the finger between two stops that FirstFrame looks up, and goes back to the lower one on
// release.
class LogicSlidingTrigger final : public WeaponPart {
 public:
  void FirstFrame() override;
  void HandleDown();
  void HandleRelease();

 private:
  static bool RenameSlidingCollider();

  Ref<SceneObject> trigger_, triggerMax_, triggerMin_;
  float touchOffset_ = 0;
};
