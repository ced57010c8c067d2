/*
 * Hangs a sky, a sun or the main camera under a place and returns the component, on which the
 * caller sets the rest, such as colour or exposure.
 */
#include "content/places/Stage.h"

#include "engine/object/World.h"

namespace {

Ref<SceneObject> Stand(const Ref<SceneObject>& place, std::string_view name, Vector3 at, Vector3 way) {
  const auto object = NewObject(name, place);
  object->SetLocalPosition(at);
  // Way needs no unit length: the workbench passes the step from its eye to what it sees, about
  // 11.3 long.
  object->SetLocalRotation(LookRotation(way));
  return object;
}

}  // namespace

Ref<Sky> Stage::AddSky(const Ref<SceneObject>& place, std::string_view name,
                       const Shared<Texture>& surroundings) {
  const auto sky = NewObject(name, place)->Add<Sky>();
  sky->surroundings = surroundings;
  sky->isExposed = true;
  return sky;
}

Ref<Light> Stage::AddSun(const Ref<SceneObject>& place, std::string_view name, Vector3 at, Vector3 way) {
  const auto light = Stand(place, name, at, way)->Add<Light>();
  light->kind = Light::Kind::Sun;
  return light;
}

Ref<Camera> Stage::AddMainCamera(const Ref<SceneObject>& place, Vector3 at, Vector3 way) {
  const auto eye = Stand(place, "Main Camera", at, way);
  eye->Retag("MainCamera");
  return eye->Add<Camera>();
}
