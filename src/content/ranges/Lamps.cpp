/*
 * Builds lamps that can be shot out, the glow around them, the night sky and the materials that
 * surfaces take on by torch. A lamp is two objects at one point: an iron housing that stays, and
 * the glass, which MakeShootable gives a collider, sparks and the handler that ties them together.
 * The glow's material, the painted sky and the torch materials are kept in static variables, so
 * ranges share them.
 */
#include "content/ranges/Lamps.h"

#include <map>

#include "content/Particles.h"
#include "content/modelling/MirrorBall.h"
#include "content/pictures/Pictures.h"
#include "content/places/Joinery.h"
#include "content/places/Stage.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/TorchSwapper.h"
#include "range/targets/RangeExtrasHandler.h"

namespace {

constexpr ParticleSettings Sparks{.playsByItself = false,
                                  .duration = 0.3f,
                                  .burst = 40,
                                  .lifetime = 0.7f,
                                  .speed = 3,
                                  .spread = 110,
                                  .gravity = 9,
                                  .size = 0.05f,
                                  .sizeAtEnd = 0.01f,
                                  .colour = {1, 0.9f, 0.6f, 1},
                                  .colourAtEnd = {1, 0.4f, 0.1f, 0}};

Shared<Texture> SoftLight() {
  return Pictures::Round(64, [](float fromMiddle) {
    // Squared, the light is 1 in the middle, 0.25 halfway out and 0 at the rim. Without the clamp,
    // the corners beyond the rim would grow bright again, as the square of a negative number is
    // positive.
    const float near = Clamp01(1 - fromMiddle);
    return Colour{1, 0.92f, 0.75f, near * near};
  });
}

// What metal mirrors at night: a moon behind the player, and a sky that is hardly brighter than the ground.
Vector3 Moonlight(Vector3 way) {
  static const Vector3 Moon = glm::normalize(Vector3(-0.6f, 0.7f, -0.25f));
  const Vector3 ground(0.012f, 0.014f, 0.02f), sky(0.05f, 0.07f, 0.12f);
  // Blends around the horizon: all ground where way.y is below -0.25, half of each at 0, all sky
  // above 0.25. The moon is added on top and is far brighter than both.
  return Lerp(ground, sky, SmoothStep(0, 1, way.y * 2 + 0.5f)) +
         Vector3(1.5f, 1.8f, 2.4f) * MirrorBall::Lamp(way, Moon, {0.3f, 0.16f}, 0.16f);
}

}  // namespace

void Lamps::AddGlow(const Ref<SceneObject>& lamp) {
  static const Shared<Material> glow =
      Shared<Material>::Make("Additive", SoftLight(), Colour{1, 1, 1, 0.35f});
  const auto card = NewObject("Glow", lamp);
  card->Retag("Billboard");
  card->SetLocalPosition({0, -0.15f, 0});
  card->SetLocalScale({2.6f, 1.3f, 1});
  const auto renderer = card->Add<MeshRenderer>();
  renderer->mesh = Mesh::Quad();
  renderer->SetSharedMaterial(glow);
  // A flat card would otherwise throw a rectangular shadow from a thing that is only light.
  renderer->castsShadow = renderer->takesShadow = false;
}

void Lamps::MakeShootable(const Ref<SceneObject>& object, const std::string& what, Vector3 size) {
  object->Retag("RangeExtra");
  const auto collider = object->Add<BoxCollider>();
  collider->SetSize(size);
  const auto sparks = NewObject("Sparks", object->Parent());  // outlive the lamp
  // Copied once, so the object must already have its parent and its final place when it is made
  // shootable; Add sets the position first for that reason.
  sparks->SetPosition(object->Position());
  // The sparks face down. Forward serves as their upward direction, because Up is parallel to the
  // way they face and would leave the turn undefined.
  sparks->SetRotation(LookRotation(-Up, Forward));
  const auto handler = object->Add<RangeExtrasHandler>();
  handler->miscInfo = what;
  handler->particleEffect = Particles::Add(sparks, Sparks);
  // Anything that is not exactly "alarm" sounds like glass.
  handler->audioClip = Resources::Load<Sound>(what == "alarm" ? "Audio/Buzzer" : "Audio/Hits/Glass");
}

void Lamps::Add(const Ref<SceneObject>& place, const std::string& what, Vector3 at, Finish glass) {
  const auto housing = NewObject("Housing", place), lamp = NewObject(what, place);
  for (const auto& part : {housing, lamp}) part->SetLocalPosition(at);
  Joinery left;  // when the glass is gone, with the sockets of its tube
  left.Box(Finish::Iron, {0, 0.06f, 0}, {0.7f, 0.2f, 0.42f}, 0, 0.02f);
  for (const float side : {-0.22f, 0.22f}) left.Box(Finish::Iron, {side, -0.06f, 0}, {0.05f, 0.05f, 0.12f});
  left.Show(housing);
  Joinery bright;
  bright.Box(glass, {0, -0.07f, 0}, {0.6f, 0.1f, 0.34f}, 0, 0.02f);
  bright.Show(lamp);
  // Larger than the glass, which is 0.6 by 0.1 by 0.34, so a hit on the iron around it counts too.
  MakeShootable(lamp, what, {0.7f, 0.35f, 0.45f});
}

void Lamps::AddNight(const Ref<SceneObject>& range, Colour sky, Colour ambient, float exposure) {
  static const Shared<Texture> surroundings = MirrorBall::Paint(Moonlight);
  const auto night = Stage::AddSky(range, "Night", surroundings);
  night->colour = sky;
  // The moon shows how things are shaped: what lies flat is bright, and what faces the ground dark.
  const auto part = [&](float of) { return Colour{ambient.r * of, ambient.g * of, ambient.b * of, 1}; };
  night->above = part(1.75f);
  night->below = part(0.3f);
  night->exposure = exposure;
}

void Lamps::SwapByTorch(const Ref<SceneObject>& place, ByTorch look) {
  static std::map<std::pair<ByTorch, const Material*>, Shared<Material>> kept;
  for (const auto& renderer : place->GetAllBelow<MeshRenderer>()) {
    const auto byDay = renderer->SharedMaterial();
    // The look is asked once for each pair of function and day material, and surfaces that share a
    // material go on sharing one by torch. An answer of none is kept as well, so it is not asked
    // again. Each renderer needs a material here, as the look takes it by reference.
    const auto [found, isNew] = kept.try_emplace({look, byDay.Get()});
    if (isNew) found->second = look(*byDay);
    if (found->second) renderer->object->Add<TorchSwapper>()->torchMaterials = {found->second};
  }
}
