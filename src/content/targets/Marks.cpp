#include "content/targets/Marks.h"

#include "content/Particles.h"
#include "content/pictures/Canvas.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "range/targets/FadeScratch.h"

namespace {

constexpr Colour Black{0.02f, 0.02f, 0.02f};

Shared<Texture> HoleIn(Marks::Surface surface) {
  Canvas hole(64);
  if (surface == Marks::InBoard) {  // splinters around it make it seen from afar
    hole.Fill(Canvas::Star({0, 0}, 0.95f), {0.93f, 0.84f, 0.66f, 0.9f});
    hole.Fill(Canvas::Disc({0, 0}, 0.62f), {0.9f, 0.8f, 0.6f});
    hole.Fill(Canvas::Disc({0, 0}, 0.45f), Black);
  } else {  // its torn edge is white, to be seen in the black
    hole.Fill(Canvas::Disc({0, 0}, 0.95f), {0.8f, 0.78f, 0.74f, 0.9f});
    hole.Fill(Canvas::Disc({0, 0}, 0.7f), Black);
  }
  return hole.ToTexture();
}

// Seen from where z points to, a little before the surface.
Shared<Mesh> Facing(float width) {
  const auto mesh = Shared<Mesh>::Make();
  mesh->AddQuad(Vector2(-width / 2), Vector2(width / 2));
  for (Mesh::Vertex& vertex : mesh->vertices) {
    vertex.position = {-vertex.position.x, vertex.position.y, 0.004f};
    vertex.normal = Forward;
  }
  return mesh;
}

Shared<Texture> ClawMarks() {
  Canvas marks({-1.6f, -1}, {1.6f, 1}, 160);
  for (int claw = 0; claw < 4; ++claw) {
    const float x = -0.75f + 0.45f * static_cast<float>(claw), y = 0.1f * static_cast<float>(claw % 2);
    const Vector2 top(x + 0.35f, 0.85f - y), bottom(x - 0.3f, -0.8f + y), middle(x + 0.09f, 0.05f);
    marks.Fill(Canvas::Polygon({top, middle + Vector2(0.075f, 0), bottom, middle - Vector2(0.075f, 0)}),
               {1, 1, 1, 0.85f});
    marks.Fill(Canvas::Polygon({top, middle + Vector2(0.03f, 0), bottom, middle - Vector2(0.03f, 0)}),
               {0.35f, 0.35f, 0.35f, 1});
  }
  return marks.ToTexture();
}

Ref<SceneObject> BuildScratch() {
  constexpr float BeforeTheEye = 4;  // of the interface: in front of all that a run shows
  static const Shared<Texture> picture = ClawMarks();
  const auto scratch = NewObject(), marks = NewObject("Marks", scratch);
  marks->SetLocalPosition({0, 0, BeforeTheEye});
  const auto control = marks->Add<Button>();
  control->takesTouches = false;
  control->SetSize({1.9f, 1.2f});
  control->SetPicture(picture);
  scratch->Add<FadeScratch>()->scratchObject = control;
  return scratch;
}

// Of targets that shoot back: a red glow before they do, and the flash of each burst.
constexpr ParticleSettings Warning{.playsByItself = false,
                                   .loops = true,
                                   .duration = 0.5f,
                                   .burst = 2,
                                   .lifetime = 0.45f,
                                   .speed = 0,
                                   .follows = true,
                                   .size = 0.1f,
                                   .sizeAtEnd = 0.75f,
                                   .colour = {1, 0.08f, 0.04f, 1},
                                   .colourAtEnd = {1, 0.05f, 0.02f, 0}};
constexpr ParticleSettings Burst{.playsByItself = false,
                                 .duration = 0.25f,
                                 .burst = 4,
                                 .rate = 40,
                                 .lifetime = 0.07f,
                                 .speed = 2.5f,
                                 .spread = 25,
                                 .follows = true,
                                 .size = 0.35f,
                                 .sizeAtEnd = 0.6f,
                                 .colour = {1, 0.95f, 0.7f, 1},
                                 .colourAtEnd = {1, 0.55f, 0.15f, 0}};

// Its colour is that of the plate behind the number.
Ref<SceneObject> BuildIndicator() {
  const auto indicator = NewObject();
  const auto label = indicator->Add<Button>();
  label->takesTouches = false;
  label->SetSize({0.13f, 0.07f});
  label->SetPlate({1, 1, 1, 1});
  return indicator;
}

}  // namespace

void Marks::AddPlain(const Ref<SceneObject>& part, Vector3 middle, Vector3 size, Colour colour) {
  static const Shared<Material> paint = Shared<Material>::Make("Lit");
  part->SetLocalPosition(middle);
  part->SetLocalScale(size);
  const auto renderer = part->Add<MeshRenderer>();
  renderer->mesh = Mesh::Box();
  renderer->SetSharedMaterial(paint);
  renderer->colour = colour;
}

Ref<SceneObject> Marks::AddHole(const Ref<SceneObject>& parent, Surface surface) {
  static const Shared<Material> materials[] = {Shared<Material>::Make("Transparent", HoleIn(InBoard)),
                                               Shared<Material>::Make("Transparent", HoleIn(InPaper))};
  static const Shared<Mesh> meshes[] = {Facing(0.06f), Facing(0.016f)};
  const auto hole = NewObject("Hole", parent);
  const auto renderer = hole->Add<MeshRenderer>();
  renderer->mesh = meshes[surface];
  renderer->SetSharedMaterial(materials[surface]);
  renderer->castsShadow = false;
  return hole;
}

void Marks::Register() {
  const auto add = [](std::string_view path, auto build) {
    Resources::RegisterTemplate(path, [build](const std::string&) { return build(); });
  };
  add("Decals/shotDecal", [] {
    const auto hole = AddHole(nullptr, InBoard);
    hole->Get<MeshRenderer>()->SetEnabled(false);  // until there is one
    return hole;
  });
  add("Particles/RangeMuzzles/PS_RedPulse_Fire_1",
      [] { return Particles::Add(NewObject(), Warning)->object; });
  add("Particles/RangeMuzzles/PS_Muzzle_Range_Targets",
      [] { return Particles::Add(NewObject(), Burst)->object; });
  add("RangeTargets/Zombie_ScratchParent", [] { return NewObject(); });
  add("RangeTargets/Zombie_Scratch", BuildScratch);
  add("RangeTargets/RangeWorldIndicator", BuildIndicator);
}
