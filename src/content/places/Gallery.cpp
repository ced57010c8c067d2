/*
 * Hangs models in a grid on a temporary wall, draws them once with a distant camera into a
 * texture, and takes the wall down again. The grid's size decides the camera's angle and the shape
 * of the picture, so the cells fill it exactly.
 */
#include "content/places/Gallery.h"

#include <algorithm>
#include <cmath>

#include "content/armoury/Measures.h"
#include "content/places/Workbench.h"
#include "content/weapons/Weapons.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"

namespace {

constexpr float Far = 100;                // from which hardly anything looks foreshortened
constexpr Vector2 Cell{12.6f, 3.5f};      // room for the longest and the highest
constexpr int Columns = 4, Width = 1920;  // of the picture, in pixels

void Hang(const std::string& name, Vector2 at, const Ref<SceneObject>& wall) {
  const Model::Built* const model = Weapons::Find(name);
  // An unknown name leaves its cell empty, and the others keep their places.
  if (!model) return;
  const Vector3 middle = Measures(*model).Whole().Middle();
  // The eye looks along x, so its right is -z. Taking off the middle centres the weapon, wherever
  // its own origin is.
  Weapons::Show(name, wall)->SetLocalPosition(Vector3(0, at.y, -at.x) - middle);
}

Ref<Camera> AddEye(const Ref<SceneObject>& wall, float high) {
  const auto eye = NewObject("Eye", wall);
  eye->SetLocalPosition({-Far, 0, 0});
  eye->SetLocalRotation(LookRotation(Right));
  const auto camera = eye->Add<Camera>();
  // It takes no part in ordinary frames: Picture calls Draw itself.
  camera->SetEnabled(false);
  // Just wide enough for the grid at this distance: two rows are 7 high, which makes about 4
  // degrees.
  camera->fieldOfView = 2 * glm::degrees(std::atan(high / 2 / Far));
  camera->nearPlane = Far / 2, camera->farPlane = 2 * Far;
  camera->clear = Camera::Clear::Colour;
  camera->background = {0.36f, 0.38f, 0.42f, 1};
  return camera;
}

}  // namespace

Shared<Texture> Gallery::Picture(const std::vector<std::string>& weapons) {
  if (!Graphics::IsOpen()) return nullptr;
  // Rounds up, so five weapons take two rows.
  const int count = static_cast<int>(weapons.size()), rows = (count + Columns - 1) / Columns;
  const auto wall = NewObject("Gallery");
  Workbench::Light(wall);
  const auto fromMiddle = [](int index, int all) {
    return static_cast<float>(index) - static_cast<float>(all - 1) / 2;
  };
  for (int i = 0; i < count; ++i) {
    const Vector2 cell(fromMiddle(i % Columns, Columns), -fromMiddle(i / Columns, rows));
    Hang(weapons[static_cast<size_t>(i)], cell * Cell, wall);
  }
  const float wide = Cell.x * Columns, high = Cell.y * static_cast<float>(rows);
  // Keeps the grid's proportions: two rows give 1920 * 7 / 50.4, rounded to 267 pixels.
  const auto picture = Shared<Texture>::Make(Width, static_cast<int>(std::lround(Width * high / wide)));
  const auto camera = AddEye(wall, high);
  camera->target = picture;
  camera->Draw();
  DestroyNow(wall);
  return picture;
}
