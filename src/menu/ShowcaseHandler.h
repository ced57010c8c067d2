// Holds the player's weapon in front of the camera.
#pragma once

#include "engine/object/Component.h"
#include "state/BrassmoorEnums.h"

class SimManager;

class ShowcaseHandler final : public Component {
 public:
  bool isTakingScreenShot = false;

  void LinkSimHandler(Ref<SimManager> thisHandler);
  void ChangeShowcaseMode(ShowcaseMode newMode);
  void ReturnToPreviousMode();
  bool IsShowcaseTrackingTime() const;
  void SetShowcaseForUpgrades(bool isForUpgrades);
  void DestroyShowcaseHandler();
};
