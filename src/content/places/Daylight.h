// A bright day in the open: the sun, the sky, and woods and hills far away.
#pragma once

#include <vector>

#include "engine/render/Light.h"
#include "engine/render/Mesh.h"
#include "engine/render/Sky.h"

namespace Daylight {

Ref<Sky> AddSky(const Ref<SceneObject>& place);
Ref<Light> AddSun(const Ref<SceneObject>& place, std::string_view name, Vector3 at);
// A normal turned just away from the sun, for what that never reaches, not even where no shadows are drawn.
Vector3 OutOfSun(Vector3 normal);

// Stands around the place at this distance.
Ref<SceneObject> AddLandscape(const Ref<SceneObject>& place, float away);

// Near enough to be seen from several sides, but not to be touched. The air between them and the eye is in
// their colours. Of shrubs only the crowns stand out of the ground.
enum class Growth { Trees, Shrubs };
Ref<SceneObject> AddTrees(const Ref<SceneObject>& place, const std::vector<Vector3>& feet, Vector3 eye,
                          Growth growth = Growth::Trees);

// What the sun's map of shadows doesn't reach can throw a soft one. Its size is half the width and the height
// of what stands there. It lies a little over the ground, and rises with the slopes that face a marksman.
void AddSoftShadow(Mesh& shadows, Vector3 foot, Vector2 size);
void ShowSoftShadows(const Ref<SceneObject>& object, const Shared<Mesh>& shadows);

}  // namespace Daylight
