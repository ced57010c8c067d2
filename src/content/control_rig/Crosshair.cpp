/*
 * Builds the crosshair as four flat arms around an empty middle and hands each to the Reticle
 * component on their common parent. Register ties the builder to Crosshair::Path, and nothing is
 * built before that template is asked for.
 */
#include "content/control_rig/Crosshair.h"

#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range_controls/Reticle.h"

namespace {

// In halves of the picture's height. The dark edge keeps the arms visible before a bright sky.
constexpr float Length = 0.032f, Thickness = 0.0045f, Edge = 0.0025f;
constexpr Colour Light{0.97f, 0.95f, 0.9f, 0.95f}, Dark{0, 0, 0, 0.55f};

constexpr int ReticleLayer = 8;

// An arm that begins at the origin and points along the way.
Ref<SceneObject> BuildArm(std::string_view name, const Ref<SceneObject>& reticle, Vector2 way) {
  const auto arm = NewObject(name, reticle);
  arm->layer = ReticleLayer;
  const auto mesh = Shared<Mesh>::Make();
  const Vector2 across = Vector2(way.y, way.x) * (Thickness / 2);
  // For the left arm without an edge, a is (0, 0.00225) and b is (-0.032, -0.00225). Sorting them
  // by min and max gives AddQuad its lower corner first, whichever way the arm points.
  const auto add = [&](float edge, Colour colour) {
    const Vector2 a = -way * edge - across - Vector2(std::abs(way.y), std::abs(way.x)) * edge;
    const Vector2 b = way * (Length + edge) + across + Vector2(std::abs(way.y), std::abs(way.x)) * edge;
    mesh->AddQuad(glm::min(a, b), glm::max(a, b), colour);
  };
  // Dark goes first, since quads of one mesh are drawn in their order and the light one must cover
  // it.
  add(Edge, Dark);
  add(0, Light);
  const auto renderer = arm->Add<MeshRenderer>();
  renderer->mesh = mesh;
  renderer->SetSharedMaterial(Shared<Material>::Make("Sprite"));
  return arm;
}

Ref<SceneObject> Build(const std::string&) {
  const auto object = NewObject();
  const auto reticle = object->Add<Reticle>();
  reticle->reticleTop = BuildArm("Top", object, {0, 1});
  reticle->reticleBottom = BuildArm("Bottom", object, {0, -1});
  reticle->reticleLeft = BuildArm("Left", object, {-1, 0});
  reticle->reticleRight = BuildArm("Right", object, {1, 0});
  return object;
}

}  // namespace

void Crosshair::Register() { Resources::RegisterTemplate(Path, Build); }
