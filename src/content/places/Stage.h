// What every place is lit by and seen with.
#pragma once

#include <string_view>

#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Sky.h"

namespace Stage {

// Taken as film does.
Ref<Sky> AddSky(const Ref<SceneObject>& place, std::string_view name, const Shared<Texture>& surroundings);
// Shines the same everywhere. Its shadows, if any, lie around where it stands.
Ref<Light> AddSun(const Ref<SceneObject>& place, std::string_view name, Vector3 at, Vector3 way);
Ref<Camera> AddMainCamera(const Ref<SceneObject>& place, Vector3 at, Vector3 way);

}  // namespace Stage
