// What the simulator's input loop asks of whatever is mounted on the weapon: its points, and the marks over
// them.
#pragma once

#include <string>

#include "engine/object/Component.h"
#include "state/WeaponEnums.h"

class MountPoints : public Component {
 public:
  virtual void SetAttachmentIndex(Ref<SceneObject> indicatorHit) = 0;
  virtual void SetUpgradeAttachmentIndex(Ref<SceneObject> indicatorHit) = 0;
  virtual AttachmentConnectionType GetActiveConnectionType() const = 0;
  virtual Direction GetActiveRailDirection() const = 0;
  virtual void SetIndicatorDisplay(bool display) = 0;
  virtual Ref<SceneObject> PointUnder(Vector2 pixel) const = 0;  // whose mark is shown there, or none
  virtual void ToggleSimTriggers(bool turnOn) = 0;
  virtual bool CheckForSwap() = 0;
  virtual void ShowTutorialText(bool textEnabled) = 0;
  virtual void SetTutorialText(const std::string& newText) = 0;
};
