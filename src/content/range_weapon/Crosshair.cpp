/*
 * Builds the crosshair from four arms around an empty middle and hands them to its Reticle, which
 * gets as spreadDistance the same Gap at which they start.
 */
#include "content/range_weapon/Crosshair.h"

#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/controls/Reticle.h"

namespace {

// In halves of the picture's height. The dark edge keeps the arms visible before a bright sky.
constexpr float Gap = 0.014f, Length = 0.032f, Thickness = 0.005f, Edge = 0.003f;
constexpr Colour Light{0.97f, 0.95f, 0.9f, 0.95f}, Dark{0, 0, 0, 0.55f};

// Points away from the middle, and begins where it stands.
Ref<SceneObject> BuildArm(std::string_view name, const Ref<SceneObject>& reticle, Vector2 way) {
  const auto arm = NewObject(name, reticle);
  arm->SetLocalPosition(Vector3(way * Gap, 0));
  const auto mesh = Shared<Mesh>::Make();
  const Vector2 middle = way * (Length / 2);
  // An arm to the side gives (0.032, 0.005) / 2, one upwards (0.005, 0.032) / 2; abs makes
  // opposite arms alike.
  const Vector2 half = (glm::abs(way) * Length + (1.0f - glm::abs(way)) * Thickness) / 2.0f;
  // Both quads lie at the same depth, so the dark one comes first for the light one to cover it.
  // It is wider by 0.003 all round, and so begins 0.011 from the middle of the crosshair.
  mesh->AddQuad(middle - half - Edge, middle + half + Edge, Dark);
  mesh->AddQuad(middle - half, middle + half, Light);
  const auto renderer = arm->Add<MeshRenderer>();
  renderer->mesh = mesh;
  renderer->SetSharedMaterial(Shared<Material>::Make("Sprite"));
  return arm;
}

Ref<SceneObject> Build(const std::string&) {
  const auto object = NewObject();
  const auto reticle = object->Add<Reticle>();
  reticle->spreadDistance = Gap;
  reticle->reticleTop = BuildArm("Top", object, {0, 1});
  reticle->reticleBottom = BuildArm("Bottom", object, {0, -1});
  reticle->reticleLeft = BuildArm("Left", object, {-1, 0});
  reticle->reticleRight = BuildArm("Right", object, {1, 0});
  return object;
}

}  // namespace

void Crosshair::Register() { Resources::RegisterTemplate(Path, Build); }
