// What all families of the dealer's shop share: its cases, and which of them the player looks at.
#pragma once

#include <vector>

#include "engine/render/Camera.h"
#include "store/dealer/DealerInputManager.h"
#include "store/dealer/WeaponCase.h"

class DealerState : public Component {
 public:
  // What brought the player here decides what is shown.
  enum class Mode { FirstWeapon, Gift, Sale, Pack, Lesson, Everything };

  Mode mode = Mode::Everything;
  std::vector<Shared<WeaponCase>> weaponCases;
  int activeIndex = 0;
  bool isTransitioning = false;  // the view turns to another case
  bool isFullscreen = false;     // the close-up
  Ref<DealerInputManager> inputManager;
  Ref<SceneObject> cameraPivot, cameraTarget;  // the middle of the arc; what the close-up turns around
  Ref<Camera> dealerCamera;

  // None while there are no cases.
  Shared<WeaponCase> CaseInFocus() const {
    return weaponCases.empty() ? nullptr : weaponCases.at(static_cast<size_t>(activeIndex));
  }
  int CaseCount() const { return static_cast<int>(weaponCases.size()); }
};
