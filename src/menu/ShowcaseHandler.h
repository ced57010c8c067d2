// Holds the player's weapon in front of the camera.
#pragma once

#include "engine/object/Component.h"
#include "state/BrassmoorEnums.h"

class ShowcaseHandler final : public Component {
 public:
  void ChangeShowcaseMode(ShowcaseMode newMode);
  void ReturnToPreviousMode();
  void SetShowcaseForUpgrades(bool isForUpgrades);
  void DestroyShowcaseHandler();
};
