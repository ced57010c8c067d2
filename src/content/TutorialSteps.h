// The tutorial of the scenes: its handler with the steps in their order.
#pragma once

#include <string_view>

#include "engine/object/SceneObject.h"

namespace TutorialSteps {

inline bool areSkipped = false;  // the player starts behind the tutorial

Ref<SceneObject> BuildHandler(std::string_view name = "", Ref<SceneObject> parent = nullptr);

}  // namespace TutorialSteps
