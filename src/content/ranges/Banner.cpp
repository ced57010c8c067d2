#include "content/ranges/Banner.h"

#include <glm/gtc/constants.hpp>

#include "content/ranges/Surroundings.h"
#include "engine/object/SceneObject.h"
#include "engine/render/MeshRenderer.h"
#include "engine/time/Time.h"

namespace {

constexpr std::uint32_t Columns = 9, Rows = 4;  // of vertices, for each of its two sides

}  // namespace

void Banner::Add(const Ref<SceneObject>& object, Finish finish, Vector2 size) {
  const auto mesh = Shared<Mesh>::Make();
  mesh->vertices.resize(2 * Columns * Rows);
  for (std::uint32_t i = 0; i < Columns * (Rows - 1); ++i) {
    if (i % Columns == Columns - 1) continue;
    const std::uint32_t a = i, b = a + 1, c = a + Columns, d = c + 1, back = Columns * Rows;
    for (const std::uint32_t corner : {a, b, c, b, d, c}) mesh->triangles.push_back(corner);
    for (const std::uint32_t corner : {a, c, b, b, c, d}) mesh->triangles.push_back(back + corner);
  }
  const auto renderer = object->Add<MeshRenderer>();
  renderer->mesh = mesh;
  renderer->SetSharedMaterial(Finishes::Of(finish));
  renderer->castsShadow = false;  // or all shadows around it would be drawn again and again
  const auto banner = object->Add<Banner>();
  banner->size = size;
  banner->Wave();  // or who sees the range before its first frame would see a bare pole
}

// While the game is paused its picture rests, too.
void Banner::EveryFrame() {
  if (Time::frame > 0) Wave();
}

void Banner::Wave() {
  constexpr float Limp = 74, Flying = 6;  // degrees below the horizon
  constexpr double WavesPerSecond = 1.9;
  const float calm = (1 - Gusts::Strength()) / (1 - Gusts::Calm), limp = calm * calm;
  const Vector3 wind(Breeze::Way.x, 0, Breeze::Way.y), across(-wind.z, 0, wind.x);
  const double waves = Time::exactNow * WavesPerSecond;
  const auto passed = static_cast<float>(waves - std::floor(waves));
  Mesh& mesh = *object->Get<MeshRenderer>()->mesh;
  for (std::uint32_t i = 0; i < mesh.vertices.size(); ++i) {
    const float along = static_cast<float>(i % Columns) / (Columns - 1),
                down = static_cast<float>(i / Columns % Rows) / (Rows - 1);
    const float wave = std::sin(glm::two_pi<float>() * (1.2f * along + 0.15f * down - passed));
    const float droop = glm::radians(Lerp(Flying, Limp, limp) * (0.8f + 0.2f * along));
    const Vector3 out =
        wind * std::cos(droop) - Up * std::sin(droop) + across * (wave * (0.12f - 0.05f * limp));
    mesh.vertices[i].position = out * (along * size.x) - Up * (down * size.y);
  }
  mesh.ComputeNormals();
}
