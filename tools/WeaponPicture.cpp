// weapon_picture FILE.png NAME...: draws one weapon from its sides and from above, or several side by side in
// the same scale.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "content/places/Workbench.h"
#include "content/weapons/Weapons.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Quality.h"
#include "engine/render/Texture.h"

namespace {

struct Box {
  Vector3 low{1e9f}, high{-1e9f};
};

Box SizeOf(const Model::Built& model) {
  Box box;
  for (const Model::Built::Piece& piece : model.pieces) {
    for (const Mesh::Vertex& vertex : piece.mesh->vertices) {
      box.low = glm::min(box.low, vertex.position), box.high = glm::max(box.high, vertex.position);
    }
  }
  return box;
}

// Hangs a weapon in front of the camera, which looks along x, so that its middle is at a place of the
// picture.
Ref<SceneObject> Hang(const char* name, Vector2 at, Quaternion turn = NoTurn) {
  const Box box = SizeOf(*Weapons::Find(name));
  const auto frame = NewObject("Frame");
  const auto weapon = Weapons::Show(name, frame);
  weapon->SetLocalPosition(-(box.low + box.high) / 2.0f);
  frame->SetLocalRotation(turn);
  frame->SetPosition({0, at.y, -at.x});
  return frame;
}

Vector2 HangOne(const char* name) {
  const Box box = SizeOf(*Weapons::Find(name));
  const Vector3 size = box.high - box.low;
  const float row = size.y * 1.15f;
  Hang(name, {0, row / 2});
  Hang(name, {-size.z * 0.52f, -row / 2}, AroundAxis(Up, 180));
  Hang(name, {size.z * 0.52f, -row / 2}, AroundAxis(Forward, -20) * AroundAxis(Up, 40));
  return {size.z * 2.15f, row * 2.2f};
}

Vector2 HangAll(char** names, int count) {
  constexpr float Wide = 12.5f, High = 3.4f;
  const int columns = std::max(1, static_cast<int>(std::lround(std::sqrt(count / 2.0))));
  const int rows = (count + columns - 1) / columns;
  const auto middle = [](int index, int all) {
    return static_cast<float>(index) - static_cast<float>(all - 1) / 2;
  };
  for (int i = 0; i < count; ++i) {
    Hang(names[i], {middle(i % columns, columns) * Wide, -middle(i / columns, rows) * High});
  }
  return {static_cast<float>(columns) * Wide, static_cast<float>(rows) * High};
}

}  // namespace

int main(int count, char** arguments) {
  if (count < 3 || !Graphics::OpenOffScreen()) return 2;
  for (int i = 2; i < count; ++i) {
    if (!Weapons::Find(arguments[i])) return fmt::print(stderr, "There is no {}\n", arguments[i]), 1;
  }
  Quality::present = {true, true, true, true, true, 0};
  const auto room = NewObject("Studio");
  Workbench::Light(room);
  const Vector2 seen = count == 3 ? HangOne(arguments[2]) : HangAll(arguments + 2, count - 2);

  const auto eye = NewObject("Eye");
  eye->SetPosition({-100, 0, 0});
  eye->SetRotation(LookRotation(Right));
  const auto camera = eye->Add<Camera>();
  constexpr int Width = 1800;
  const int height = std::clamp(static_cast<int>(Width * seen.y / seen.x), 300, 2400);
  camera->fieldOfView = 2 * glm::degrees(std::atan(seen.x * static_cast<float>(height) / Width / 2 / 100));
  camera->fieldOfView = std::max(camera->fieldOfView, 2 * glm::degrees(std::atan(seen.y / 2 / 100)));
  camera->nearPlane = 50, camera->farPlane = 200;
  camera->clear = Camera::Clear::Colour;
  camera->background = {0.36f, 0.38f, 0.42f, 1};
  const auto picture = Shared<Texture>::Make(Width, height);
  camera->target = picture;
  camera->Draw();
  picture->WritePng(arguments[1]);
  World::Clear();
  Graphics::Close();
}
