/*
 * Registers builders for the effects of shots under fixed paths; no effect is built here by
 * registering alone. Plain settings for one particle system each are coloured and scaled into
 * sets, and a table joins every set to its paths and a size. For each row Register leaves a
 * builder that refers to the row itself, so the table has to outlive it, which a static one does.
 * Flames and tracers need more than particles, so they have builders of their own.
 */
#include "content/range_weapon/Impacts.h"

#include "content/Particles.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/weapon/TrackForSeconds.h"

using Particles::InColour;

namespace {

// Dust that hangs in the air, and what is thrown out before it: one is seen before light walls, one before
// dark ones. Both are thin, and leave a little before the surface, which would cut them off.
constexpr ParticleSettings Puff{.playsByItself = false,
                                .duration = 0.1f,
                                .burst = 14,
                                .lifetime = 1.2f,
                                .speed = 1.3f,
                                .slowest = 0.2f,
                                .spread = 70,
                                .ahead = 0.12f,
                                .gravity = -0.3f,
                                .size = 0.3f,
                                .sizeAtEnd = 1.3f,
                                .shines = false};
// Faster and narrower than the puff, but gone sooner: if nothing slows a particle, 3 a second for
// 0.45 s carry it 1.35 at most, while the puff still hangs there for another 0.75 s.
constexpr ParticleSettings Jet{.playsByItself = false,
                               .duration = 0.1f,
                               .burst = 10,
                               .lifetime = 0.45f,
                               .speed = 3,
                               .slowest = 0.2f,
                               .spread = 35,
                               .ahead = 0.1f,
                               .size = 0.2f,
                               .sizeAtEnd = 0.7f,
                               .shines = false};
// Solid bits keep their size nearly to the end and fall with the full pull of the earth, where the
// dust has a slight negative gravity and drifts up.
constexpr ParticleSettings Chips{.playsByItself = false,
                                 .duration = 0.1f,
                                 .burst = 18,
                                 .lifetime = 0.8f,
                                 .speed = 4,
                                 .spread = 60,
                                 .gravity = 9.81f,
                                 .size = 0.08f,
                                 .sizeAtEnd = 0.06f,
                                 .shines = false};
// The colours are part of the settings, from pale yellow to a fainter orange, so this is used
// without InColour. Unlike dust and chips it doesn't turn off shining.
constexpr ParticleSettings Sparks{.playsByItself = false,
                                  .duration = 0.1f,
                                  .burst = 30,
                                  .lifetime = 0.45f,
                                  .speed = 6,
                                  .spread = 75,
                                  .gravity = 9.81f,
                                  .size = 0.13f,
                                  .sizeAtEnd = 0.05f,
                                  .colour = {1, 0.95f, 0.65f, 1},
                                  .colourAtEnd = {1, 0.4f, 0.05f, 0.6f}};
// A few large particles that hardly move: they shrink from 1 to 0.4 and fade to nothing within
// 0.14 s, so the flash is over before the sparks beside it have died.
constexpr ParticleSettings Flash{.playsByItself = false,
                                 .duration = 0.1f,
                                 .burst = 3,
                                 .lifetime = 0.14f,
                                 .speed = 0.5f,
                                 .size = 1,
                                 .sizeAtEnd = 0.4f,
                                 .colour = {1, 0.95f, 0.75f, 1},
                                 .colourAtEnd = {1, 0.6f, 0.2f, 0}};
// Grows while it fades out, and its negative gravity lifts it. The alpha of 0 at the end keeps the
// large particles from vanishing with a jerk.
constexpr ParticleSettings Fireball{.playsByItself = false,
                                    .duration = 0.1f,
                                    .burst = 24,
                                    .lifetime = 0.4f,
                                    .speed = 2.2f,
                                    .spread = 85,
                                    .gravity = -1.5f,
                                    .size = 0.4f,
                                    .sizeAtEnd = 0.9f,
                                    .colour = {1, 0.85f, 0.45f, 0.95f},
                                    .colourAtEnd = {0.8f, 0.2f, 0.03f, 0}};
// Comes as a stream, not as one burst: 50 a second for 0.3 s are about 15 particles, and the last
// are gone after some 1.7 s. So it is still there when the fireball, with its 0.4 s, has burnt
// out.
constexpr ParticleSettings Smoke{.playsByItself = false,
                                 .duration = 0.3f,
                                 .rate = 50,
                                 .lifetime = 1.4f,
                                 .speed = 0.8f,
                                 .spread = 80,
                                 .gravity = -0.8f,
                                 .size = 0.3f,
                                 .sizeAtEnd = 1.3f,
                                 .colour = {0.25f, 0.23f, 0.21f, 0.4f},
                                 .colourAtEnd = {0.4f, 0.38f, 0.36f, 0},
                                 .shines = false};
// Burns for 3 s in all directions and is drawn upwards by its gravity. With 45 a second that live
// 0.6 s each, about 27 are alive at once; the last go out at about 3.6 s.
constexpr ParticleSettings Flames{.playsByItself = false,
                                  .duration = 3,
                                  .rate = 45,
                                  .lifetime = 0.6f,
                                  .speed = 0.25f,
                                  .spread = 180,
                                  .gravity = -2.6f,
                                  .size = 0.45f,
                                  .sizeAtEnd = 0.1f,
                                  .colour = {1, 0.78f, 0.3f, 0.85f},
                                  .colourAtEnd = {0.9f, 0.15f, 0.02f, 0}};

// Lengths and speed grow together, so an effect keeps its shape. Lifetime, gravity, spread and the
// number of particles stay as they are. Scales multiply when this is applied twice: the puff of a
// small dust impact gets 1.3 and then 0.85, which makes its size 0.3 * 1.105, about 0.33.
constexpr ParticleSettings Scaled(ParticleSettings settings, float scale) {
  settings.size *= scale, settings.sizeAtEnd *= scale;
  settings.speed *= scale, settings.ahead *= scale;
  return settings;
}

// Each material has its colours in the order in which they are used below: for the puff, for the
// jet and for the chips. The first two are mostly transparent, since many particles lie over each
// other; the chips are solid.
constexpr Colour PaleDust{0.9f, 0.88f, 0.84f, 0.35f}, Grit{0.5f, 0.48f, 0.45f, 0.35f},
    Rubble{0.25f, 0.24f, 0.23f, 1};
constexpr Colour Earth{0.74f, 0.6f, 0.42f, 0.35f}, Soil{0.38f, 0.27f, 0.16f, 0.35f},
    Clods{0.2f, 0.13f, 0.07f, 1};
constexpr Colour Sawdust{0.9f, 0.8f, 0.6f, 0.3f}, Bark{0.5f, 0.34f, 0.17f, 0.35f},
    Splinters{0.3f, 0.18f, 0.08f, 1};
// Cloth throws out no jet, so it has just two colours, and its threads are slightly transparent.
constexpr Colour Fluff{0.42f, 0.39f, 0.36f, 0.3f}, Threads{0.24f, 0.21f, 0.2f, 0.9f};

// One row of the table: the same systems can stand in several rows with different scales.
struct Effect {
  // Doesn't own its text. The rows are made from literals, which last as long as the program.
  std::string_view path;
  // Comes on top of what single systems were already scaled by when their set was put together.
  float scale;
  std::vector<ParticleSettings> systems;
};

// Made at the first call and kept until the program ends. The sets have to stand before the table,
// which copies them into its rows.
const std::vector<Effect>& Effects() {
  using Systems = std::vector<ParticleSettings>;
  // The order within a set counts: the first system sits on the effect's own object, the others on
  // objects below it.
  static const Systems Concrete = {InColour(Puff, PaleDust), InColour(Jet, Grit), InColour(Chips, Rubble)};
  static const Systems Dust = {Scaled(InColour(Puff, Earth), 1.3f), Scaled(InColour(Jet, Soil), 1.3f),
                               InColour(Chips, Clods)};
  // Sparks and flash bring their own colours; only the little dust has to be given one.
  static const Systems Metal = {Sparks, Flash, Scaled(InColour(Puff, PaleDust), 0.6f)};
  static const Systems Wood = {InColour(Puff, Sawdust), InColour(Jet, Bark), InColour(Chips, Splinters)};
  static const Systems Cloth = {Scaled(InColour(Puff, Fluff), 0.6f), Scaled(InColour(Chips, Threads), 0.6f)};
  // Both are fire, but the burst has no smoke, a smaller fireball, and the sparks as its first
  // system.
  static const Systems Blast = {Fireball, Flash, Sparks, Smoke},
                       Burst = {Sparks, Scaled(Fireball, 0.7f), Flash};
  static const std::vector<Effect> All = {
      {"Particles/impact_concrete_large", 1, Concrete}, {"Particles/impact_concrete_small", 0.85f, Concrete},
      {"Particles/impact_dust_large", 1, Dust},         {"Particles/impact_dust_small", 0.85f, Dust},
      {"Particles/impact_metal_large", 1, Metal},       {"Particles/impact_metal_small", 0.85f, Metal},
      {"Particles/impact_wood_large", 1, Wood},         {"Particles/impact_wood_small", 0.85f, Wood},
      {"Particles/impact_cloth_large", 1, Cloth},       {"Particles/impact_cloth_small", 0.85f, Cloth},
      {"Particles/PS_Explosive_small", 1, Blast},       {"Particles/PS_Explosive_tiny", 0.75f, Blast},
      {"Particles/PS_Incindary_medium", 1, Burst},      {"Particles/PS_Incindary_small", 0.8f, Burst},
  };
  return All;
}

// The first system carries the others.
Ref<SceneObject> Build(const std::vector<ParticleSettings>& systems, float scale) {
  // Starts without a particle system, which is how the loop knows its first turn.
  const auto effect = NewObject();
  for (const ParticleSettings& settings : systems) {
    // Once the first system is on the object, each further one gets a child, so a whole effect is
    // moved and removed as one object.
    const auto place = effect->Get<ParticleSystem>() ? NewObject("More", effect) : effect;
    Particles::Add(place, Scaled(settings, scale));
  }
  return effect;
}

// The flame is built like the other effects, but is the only one here that also gets a
// TrackForSeconds; hence it isn't a row in the table.
Ref<SceneObject> BuildFlame() {
  const auto flame = Build({Flames}, 1);
  flame->Add<TrackForSeconds>();
  return flame;
}

// A streak along z, and the glow of its burning tail.
Ref<SceneObject> BuildTracer() {
  constexpr Vector3 Size{0.09f, 0.09f, 3};  // metres, twice as wide as it is shown
  const auto tracer = NewObject();
  const auto streak = NewObject("Streak", tracer);
  // Only the streak is stretched. The glow is its sibling, not its child, or it would take over a
  // scale that is over 30 times longer than wide.
  streak->SetLocalScale(Size);
  const auto renderer = streak->Add<MeshRenderer>();
  renderer->mesh = Mesh::Box();
  renderer->SetSharedMaterial(Shared<Material>::Make("Unlit"));
  // The tint is set on the renderer, not on the material.
  renderer->colour = {1, 0.72f, 0.3f, 1};
  // Stands still relative to the tracer and goes along with it. Its size is the same at both ends,
  // so that it doesn't pulse; only its colour turns redder.
  Particles::Add(NewObject("Glow", tracer), {.burst = 2,
                                             .speed = 0,
                                             .follows = true,
                                             .size = 0.45f,
                                             .sizeAtEnd = 0.45f,
                                             .colour = {1, 0.75f, 0.35f, 0.8f},
                                             .colourAtEnd = {1, 0.5f, 0.15f, 0.8f}});
  return tracer;
}

}  // namespace

void Impacts::Register() {
  for (const Effect& effect : Effects()) {
    // The capture refers to the row in the static table, not to a copy, so it stays valid after
    // this loop.
    Resources::RegisterTemplate(effect.path,
                                [&](const std::string&) { return Build(effect.systems, effect.scale); });
  }
  Resources::RegisterTemplate("Particles/PS_flame_3sec", [](const std::string&) { return BuildFlame(); });
  Resources::RegisterTemplate("Particles/Tracer", [](const std::string&) { return BuildTracer(); });
}
