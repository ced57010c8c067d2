/*
 * Draws the crosses of telescopes and builds the plates that show them. A cross is a list of
 * shapes, functions of a point that are positive inside; Line, Cross, With and Marks put them
 * together in Kinds, and Draw paints the one whose number ends the path. Build makes the object: a
 * square plate for the picture and, round it, the dark ring from Surround.
 */
#include "content/range_weapon/Reticles.h"

#include "content/pictures/Canvas.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/weapon/ScopeReticle.h"

namespace {

using Shapes = std::vector<Canvas::Shape>;

// Fits level and upright lines alone, as a slanted one would become a filled box. The width is
// added both ways, so ends stick out by half of it: {0, -1} to {0, 0} at 0.035 gives a box of
// 0.035 by 1.035 round {0, -0.5}.
Canvas::Shape Line(Vector2 from, Vector2 to, float width) {
  return Canvas::Box((from + to) / 2.0f, glm::abs(to - from) + Vector2(width));
}

// With from at 0 the arms meet in the middle; a greater value leaves it open.
Shapes Cross(float from, float width) {
  return {Line({from, 0}, {1, 0}, width), Line({-1, 0}, {-from, 0}, width), Line({0, -1}, {0, -from}, width),
          Line({0, from}, {0, 1}, width)};
}

Shapes With(Shapes shapes, const Shapes& others) {
  shapes.insert(shapes.end(), others.begin(), others.end());
  return shapes;
}

// Marks along the lines, for distances and wind.
Shapes Marks(float apart, float size, bool isBelowOnly) {
  Shapes marks;
  for (int i = 1; i <= 4; ++i) {
    // At 0.12 apart, the marks lie at 0.12, 0.24, 0.36 and 0.48.
    const float at = apart * static_cast<float>(i);
    marks.push_back(Line({-size, -at}, {size, -at}, 0.008f));
    if (isBelowOnly) continue;
    for (const float side : {-at, at}) marks.push_back(Line({side, -size}, {side, size}, 0.008f));
  }
  return marks;
}

// The order is the numbering: the first is ScopeReticle_1, which eyepieces load. One put in
// between would renumber those after it.
const Shapes Kinds[] = {
    Cross(0, 0.012f),
    With(Cross(0, 0.01f), Cross(0.4f, 0.05f)),
    With(Cross(0.06f, 0.012f), {Canvas::Disc({0, 0}, 0.02f)}),
    {Line({0, -1}, {0, 0}, 0.035f), Line({-1, 0}, {-0.25f, 0}, 0.035f), Line({0.25f, 0}, {1, 0}, 0.035f)},
    With(Cross(0, 0.01f), Marks(0.12f, 0.04f, true)),
    With(Cross(0.3f, 0.03f), {Canvas::Ring({0, 0}, 0.16f, 0.02f), Canvas::Disc({0, 0}, 0.02f)}),
    With(Cross(0.55f, 0.04f), {Canvas::Chevron({0, -0.06f}, {0.16f, 0.12f}, 0.03f)}),
    With(With(Cross(0, 0.01f), Cross(0.6f, 0.045f)), Marks(0.1f, 0.03f, false)),
    With(Cross(0.03f, 0.01f), Marks(0.14f, 0.045f, false)),
};

Shared<Texture> Draw(const std::string& path) {
  constexpr int Pixels = 512;
  const std::string number = path.substr(path.rfind('_') + 1);
  for (size_t i = 0; i < std::size(Kinds); ++i) {
    // Compared as text, so 0, 01 and 10 all end in null.
    if (number != std::to_string(i + 1)) continue;
    Canvas canvas(Pixels);
    for (const Canvas::Shape& shape : Kinds[i]) {
      // The lesser of two such values is the overlap of their shapes. It trims arms that run to 1
      // at a circle of 0.98.
      canvas.Fill([=](Vector2 point) { return std::min(shape(point), 0.98f - glm::length(point)); },
                  {1, 1, 1, 1});
    }
    return canvas.ToTexture();
  }
  return nullptr;
}

Ref<MeshRenderer> Show(const Ref<SceneObject>& object, const Shared<Mesh>& mesh) {
  object->layer = ScopeReticle::Layer;
  const auto renderer = object->Add<MeshRenderer>();
  renderer->mesh = mesh;
  renderer->castsShadow = false;
  renderer->SetSharedMaterial(Shared<Material>::Make("Sprite"));
  return renderer;
}

// A plate with a round hole, wider than any picture.
Shared<Mesh> Surround() {
  constexpr std::uint32_t Sides = 64;
  constexpr float Hole = 0.96f, Wide = 6, Soft = 0.03f;
  const auto mesh = Shared<Mesh>::Make();
  // Goes one step past the last side and repeats the first corners there, so the triangles below
  // need no wrapping round.
  for (std::uint32_t i = 0; i <= Sides; ++i) {
    const float angle = glm::radians(360.0f * static_cast<float>(i) / Sides);
    const Vector3 way = Vector3(std::cos(angle), std::sin(angle), 0) * ScopeReticle::Radius;
    mesh->vertices.push_back({way * Hole, Forward, {}, {0, 0, 0, 0}});
    mesh->vertices.push_back({way * (Hole + Soft), Forward, {}, {0, 0, 0, 1}});
    mesh->vertices.push_back({way * Wide, Forward, {}, {0, 0, 0, 1}});
  }
  for (std::uint32_t i = 0; i < Sides * 3; i += 3) {
    // Two bands to a side: the soft rim, then the dark plate. For j = 0 the corners are 0, 1, 3
    // and 4, of which 3 and 4 belong to the next step.
    for (const std::uint32_t j : {i, i + 1}) {
      mesh->triangles.insert(mesh->triangles.end(), {j, j + 1, j + 3, j + 3, j + 1, j + 4});
    }
  }
  return mesh;
}

Ref<SceneObject> Build(const std::string&) {
  const auto reticle = NewObject();
  const auto mesh = Shared<Mesh>::Make();
  mesh->AddBillboard(Zero, 2 * ScopeReticle::Radius, {1, 1, 1, 1});
  Show(reticle, mesh);
  Show(NewObject("ScopePanel", reticle), Surround())->SharedMaterial()->colour = {0, 0, 0, 0};
  return reticle;
}

}  // namespace

void Reticles::Register() {
  // Without a number the path gives the object, with one the texture.
  Resources::RegisterTemplate("ScopeHuds/ScopeReticle", Build);
  Resources::Register<Texture>("ScopeHuds/ScopeReticle_*", Draw);
}
