#include "content/MenuBackdrop.h"

#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"

namespace {

constexpr Vector3 Place{-500, 0, 0};  // far from ranges and weapons
constexpr Vector3 Lamp{0.6f, 1.12f, -0.9f};

constexpr Colour Wall{0.16f, 0.22f, 0.3f, 1}, Board{0.2f, 0.27f, 0.36f, 1}, Wood{0.42f, 0.29f, 0.17f, 1},
    DarkWood{0.26f, 0.18f, 0.12f, 1}, Iron{0.3f, 0.35f, 0.4f, 1}, Brass{0.62f, 0.45f, 0.18f, 1},
    Paper{0.62f, 0.58f, 0.48f, 1}, Shade{0.1f, 0.13f, 0.17f, 1}, Glow{2.2f, 1.8f, 1.1f, 1};

Colour LightAt(Vector3 point, Vector3 normal) {
  const Vector3 way = Lamp - point;
  const float distance = glm::length(way);
  const float lamp = std::max(0.0f, glm::dot(normal, way) / distance) * 2 / (1 + distance * distance);
  return {0.3f + lamp, 0.33f + lamp * 0.8f, 0.4f + lamp * 0.5f, 1};
}

class Painter {
 public:
  void Add(const Shared<Mesh>& shape, Colour colour, Vector3 place, Vector3 size, float turn = 0) {
    const auto first = static_cast<std::uint32_t>(mesh_->vertices.size());
    const Quaternion rotation = FromAngles({0, 0, turn});
    for (Mesh::Vertex vertex : shape->vertices) {
      vertex.position = place + rotation * (vertex.position * size);
      vertex.normal = rotation * glm::normalize(vertex.normal / size);
      vertex.colour = colour * LightAt(vertex.position, vertex.normal);
      mesh_->vertices.push_back(vertex);
    }
    for (const std::uint32_t corner : shape->triangles) mesh_->triangles.push_back(first + corner);
  }
  void Box(Colour colour, Vector3 place, Vector3 size, float turn = 0) {
    Add(Mesh::Box(), colour, place, size, turn);
  }
  // In short pieces, since light changes from corner to corner.
  void Plank(Colour colour, Vector3 place, Vector3 size) {
    constexpr float Piece = 0.25f;
    const float left = place.x - size.x / 2;
    for (float x = 0; x < size.x; x += Piece) {
      Box(colour, {left + x + Piece / 2, place.y, place.z}, {Piece, size.y, size.z});
    }
  }
  // A disc that faces the camera.
  void Disc(Colour colour, Vector3 place, float size) {
    Add(Mesh::Sphere(), colour, place, {size, size, 0.01f});
  }

  Shared<Mesh> Take() { return mesh_; }

 private:
  Shared<Mesh> mesh_ = Shared<Mesh>::Make();
};

void PaintRoom(Painter& painter) {
  for (int board = 0; board < 12; ++board) {
    const float shade = board % 2 == 0 ? 1 : 0.9f;
    painter.Plank(Wall * Colour(shade, shade, shade, 1), {0, -1.6f + 0.3f * static_cast<float>(board), 0.1f},
                  {6.5f, 0.29f, 0.1f});
  }
  painter.Plank(Wood, {0, -0.72f, -0.45f}, {5, 0.09f, 0.9f});
  painter.Plank(DarkWood, {0, -0.85f, -0.8f}, {5, 0.17f, 0.08f});
  for (const float x : {-2.3f, -0.7f, 0.9f, 2.4f})
    painter.Box(DarkWood, {x, -1.4f, -0.75f}, {0.13f, 1, 0.13f});
  painter.Box(Shade, {Lamp.x, 2, Lamp.z}, {0.015f, 1.2f, 0.015f});
  painter.Add(Mesh::Cylinder(), Shade, Lamp + Vector3(0, 0.09f, 0), {0.42f, 0.1f, 0.42f});
  painter.Add(Mesh::Sphere(), Glow, Lamp + Vector3(0, 0.02f, 0), {0.16f, 0.12f, 0.16f});
}

void PaintTools(Painter& painter) {
  painter.Plank(Board, {0.5f, 0.25f, 0}, {2, 0.95f, 0.04f});
  for (int i = 0; i < 4; ++i) {  // screwdrivers
    const float x = -0.3f + 0.14f * static_cast<float>(i);
    painter.Box(i % 2 == 0 ? Brass : Wood, {x, 0.47f, -0.05f}, {0.045f, 0.17f, 0.045f});
    painter.Box(Iron, {x, 0.28f, -0.05f}, {0.014f, 0.22f, 0.014f});
  }
  painter.Box(Wood, {0.5f, 0.22f, -0.05f}, {0.045f, 0.5f, 0.04f});  // a hammer
  painter.Box(Iron, {0.5f, 0.5f, -0.05f}, {0.24f, 0.085f, 0.08f});
  painter.Box(Iron, {0.85f, 0.27f, -0.05f}, {0.05f, 0.5f, 0.03f}, 12);  // a spanner
  painter.Disc(Iron, {0.8f, 0.52f, -0.06f}, 0.13f);
  painter.Disc(Board, {0.79f, 0.56f, -0.07f}, 0.06f);
  painter.Box(Brass, {1.2f, 0.3f, -0.05f}, {0.035f, 0.6f, 0.035f});  // a cleaning rod
  painter.Box(Wood, {1.2f, 0.58f, -0.05f}, {0.14f, 0.04f, 0.05f});
}

void PaintBench(Painter& painter) {
  painter.Box(Iron, {1.4f, -0.6f, -0.6f}, {0.34f, 0.16f, 0.2f});  // a vice
  painter.Box(Iron, {1.31f, -0.47f, -0.6f}, {0.08f, 0.12f, 0.2f});
  painter.Box(Iron, {1.49f, -0.47f, -0.6f}, {0.08f, 0.12f, 0.2f});
  painter.Box(Brass, {1.68f, -0.58f, -0.6f}, {0.22f, 0.03f, 0.03f});
  painter.Box(DarkWood, {-1.45f, -0.55f, -0.4f}, {0.6f, 0.25f, 0.35f});  // a crate, and cartridges before it
  painter.Box(Wood, {-1.45f, -0.41f, -0.4f}, {0.64f, 0.04f, 0.39f});
  for (int i = 0; i < 5; ++i) {
    painter.Add(Mesh::Cylinder(), Brass, {-0.95f + 0.09f * static_cast<float>(i), -0.61f, -0.55f},
                {0.045f, 0.14f, 0.045f});
  }
  painter.Box(Paper, {-1.15f, 0.35f, 0.03f}, {0.85f, 0.95f, 0.01f}, -2);  // a target that was shot at
  constexpr Colour Rings[] = {Shade, Paper, Shade, Paper, Brass};
  float size = 0.7f;
  for (int i = 0; i < 5; ++i, size -= 0.14f) {
    painter.Disc(Rings[i], {-1.15f, 0.35f, 0.02f - 0.006f * static_cast<float>(i)}, size);
  }
  for (const Vector2& hole : {Vector2(0.04f, 0.03f), {-0.1f, 0.08f}, {0.12f, -0.14f}}) {
    painter.Disc(Shade, {-1.15f + hole.x, 0.35f + hole.y, -0.02f}, 0.03f);
  }
}

}  // namespace

void MenuBackdrop::Build() {
  const auto room = NewObject("Workshop");
  room->SetPosition(Place);
  Painter painter;
  PaintRoom(painter);
  PaintTools(painter);
  PaintBench(painter);
  const auto renderer = room->Add<MeshRenderer>();
  renderer->mesh = painter.Take();
  renderer->SetSharedMaterial(Shared<Material>::Make("Unlit"));

  const auto eye = NewObject("Main Camera", room);
  eye->Retag("MainCamera");
  eye->SetLocalPosition({0, 0.05f, -4.2f});
  const auto camera = eye->Add<Camera>();
  camera->fieldOfView = 34;
  camera->farPlane = 10;
  camera->clear = Camera::Clear::Colour;
}
