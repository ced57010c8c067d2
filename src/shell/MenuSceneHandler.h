// Loads the player at every start of the menu scene, and brings ranges, control rigs and range weapons into
// it.
#pragma once

#include <string>

#include "engine/object/Component.h"
#include "state/BrassmoorEnums.h"

class MenuSceneHandler final : public Component {
 public:
  void Wake() override;

  void SpawnSceneDelay(const std::string& sceneTemplate, GameMode rangeMode);
};
