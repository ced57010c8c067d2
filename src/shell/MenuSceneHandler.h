// Brings ranges, control rigs and range weapons into the menu scene.
#pragma once

#include <string>

#include "engine/object/Component.h"
#include "state/BrassmoorEnums.h"

class MenuSceneHandler final : public Component {
 public:
  void SpawnSceneDelay(const std::string& sceneTemplate, GameMode rangeMode);
};
