#include "content/targets/Marks.h"

#include <cmath>
#include <glm/gtc/constants.hpp>

#include "content/Particles.h"
#include "content/modelling/DetailPictures.h"
#include "content/pictures/Canvas.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "range/targets/FadeScratch.h"

namespace {

constexpr Colour Black{0.02f, 0.02f, 0.02f};

// A disc whose edge is torn: so much of its radius, at so many places. Wood tears along its grain.
struct Torn {
  float radius, by = 0;
  int places = 5;
  Vector2 middle{0, 0};
  float high = 1;

  float operator()(Vector2 point) const {
    const Vector2 way = (point - middle) / Vector2(1, high);
    const float turn = std::atan2(way.x, way.y) / glm::two_pi<float>();
    const float edge = DetailPictures::Clouds(turn + 0.5f, radius, places, 8, 3) - 0.5f;
    return radius * (1 + 2 * by * edge) - glm::length(way);
  }
};

// Dark in the middle, with what the surface is made of laid bare around it. One unit is 35 mm.
Shared<Texture> HoleIn(const std::string& surface) {
  Canvas hole(128);
  const auto fade = [&](Colour colour, float from, float to) {  // softer than any shape's edge
    for (int i = 0; i < 6; ++i) {
      const float radius = Lerp(to, from, static_cast<float>(i) / 5);
      hole.Fill(Torn{radius, 0.35f, 6}, {colour.r, colour.g, colour.b, colour.a / 4});
    }
  };
  if (surface == "Concrete") {  // chipped, lit from above
    fade({0.86f, 0.84f, 0.8f, 0.8f}, 0.55f, 0.95f);
    hole.Fill(Torn{0.6f, 0.45f, 7}, {0.42f, 0.4f, 0.38f, 0.95f});
    hole.Fill(Torn{0.55f, 0.45f, 7, {0, -0.09f}}, {0.68f, 0.66f, 0.62f});
    hole.Fill(Torn{0.24f, 0.3f}, {0.1f, 0.1f, 0.1f});
  } else if (surface == "Dust") {
    fade({0.12f, 0.09f, 0.06f, 0.6f}, 0.25f, 0.75f);
    hole.Fill(Torn{0.25f, 0.4f}, {0.05f, 0.04f, 0.03f, 0.95f});
  } else if (surface == "Metal") {  // the paint has come off around a bright crater
    fade({0.16f, 0.15f, 0.15f, 0.5f}, 0.5f, 0.9f);
    hole.Fill(Torn{0.52f, 0.4f, 8}, {0.36f, 0.36f, 0.37f});
    hole.Fill(Torn{0.36f, 0.12f}, {0.8f, 0.81f, 0.83f});
    hole.Fill(Torn{0.27f, 0.1f, 5, {0, 0.03f}}, Black);
  } else if (surface == "Wood") {
    hole.Fill(Torn{0.46f, 0.85f, 13, {0, 0}, 2.0f}, {0.93f, 0.8f, 0.58f, 0.85f});
    hole.Fill(Torn{0.36f, 0.7f, 11, {0, 0}, 1.5f}, {0.6f, 0.43f, 0.26f});
    hole.Fill(Torn{0.27f, 0.25f, 7, {0, 0}, 1.2f}, {0.07f, 0.045f, 0.03f});
  } else if (surface == "Cloth") {  // singed
    fade({0.1f, 0.05f, 0.04f, 0.7f}, 0.3f, 0.72f);
    hole.Fill(Torn{0.34f, 0.55f, 9}, {0.14f, 0.03f, 0.025f});
    hole.Fill(Torn{0.24f, 0.35f, 7}, {0.03f, 0.01f, 0.01f});
  } else {  // paper, whose torn edge is white, to be seen in the black
    hole.Fill(Torn{0.92f, 0.14f, 9}, {0.82f, 0.8f, 0.76f, 0.95f});
    hole.Fill(Torn{0.7f, 0.1f, 7}, Black);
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

// Its colour is that of the plate behind the number. It stands on its place, or would hide the heads of
// those who are far away.
Ref<SceneObject> BuildIndicator() {
  const auto indicator = NewObject();
  const auto label = indicator->Add<Button>();
  label->takesTouches = false;
  label->SetSize({0.13f, 0.07f});
  label->SetAnchor(Control::Anchor::LowerCentre);
  label->SetPlate({0.8f, 0.58f, 0.8f, 1});  // so that white can be read on the brightest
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
  static const Shared<Mesh> meshes[] = {Facing(0.07f), Facing(0.016f)};
  const auto hole = NewObject("Hole", parent);
  const auto renderer = hole->Add<MeshRenderer>();
  renderer->mesh = meshes[surface];
  renderer->SetSharedMaterial(
      Resources::Load<Material>(surface == InBoard ? "Decals/Holes/Wood" : "Decals/Holes/Paper"));
  renderer->castsShadow = false;
  return hole;
}

void Marks::Register() {
  const auto add = [](std::string_view path, auto build) {
    Resources::RegisterTemplate(path, [build](const std::string&) { return build(); });
  };
  Resources::Register<Material>("Decals/Holes/*", [](const std::string& path) {
    return Shared<Material>::Make("Transparent", HoleIn(path.substr(path.rfind('/') + 1)));
  });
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
