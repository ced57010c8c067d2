/*
 * Registers particle effects as templates, each built from a constant set of settings.
 * RegisterEffect puts the particle system on the template's root, while RegisterFuse puts it on a
 * child that is moved a little forward. Both go through Particles::Add, which other code can also
 * use to put an effect on an object that it already has. None of these effects plays by itself, so
 * whoever makes one has to start it.
 */
#include "content/Particles.h"

#include "engine/object/World.h"
#include "engine/resources/Resources.h"

namespace {

// Has no colour of its own: Register adds green or red with InColour, which also lets the sparks
// fade out.
constexpr ParticleSettings BarSparks{.playsByItself = false,
                                     .loops = true,
                                     .rate = 40,
                                     .lifetime = 0.4f,
                                     .speed = 0.12f,
                                     .spread = 180,
                                     .follows = true,
                                     .size = 0.035f,
                                     .sizeAtEnd = 0.005f};

// A burst of 60 and then 60 a second for 2 seconds make about 180 sparks in one run. They turn
// from yellow to a red that can't be seen any more.
constexpr ParticleSettings Fireworks{.playsByItself = false,
                                     .duration = 2,
                                     .burst = 60,
                                     .rate = 60,
                                     .lifetime = 1.2f,
                                     .speed = 0.6f,
                                     .spread = 180,
                                     .gravity = 0.4f,
                                     .size = 0.04f,
                                     .sizeAtEnd = 0.01f,
                                     .colour = {1, 0.85f, 0.4f, 1},
                                     .colourAtEnd = {1, 0.3f, 0.1f, 0}};

// A burning fuse: sparks fall behind while it moves on.
constexpr ParticleSettings FuseSparks{.playsByItself = false,
                                      .loops = true,
                                      .lifetime = 0.5f,
                                      .speed = 0.12f,
                                      .spread = 180,
                                      .gravity = 0.25f,
                                      .size = 0.06f,
                                      .sizeAtEnd = 0.01f,
                                      .colour = {1, 0.9f, 0.5f, 1},
                                      .colourAtEnd = {1, 0.35f, 0.1f, 0}};

// The settings are copied into the function, since the ones that InColour returns last only until
// the end of the call.
void RegisterEffect(std::string_view path, const ParticleSettings& settings) {
  Resources::RegisterTemplate(
      path, [settings](const std::string&) { return Particles::Add(NewObject(), settings)->object; });
}

// In front of the control on which it burns, and of its text.
void RegisterFuse(std::string_view path, float rate) {
  Resources::RegisterTemplate(path, [rate](const std::string&) {
    const auto fuse = NewObject();
    // The sparks are on a child so that their step forward stays when the root is moved to its
    // place.
    const auto sparks = Particles::Add(NewObject("Sparks", fuse), FuseSparks);
    sparks->object->SetLocalPosition({0, 0, -0.08f});
    // Has to come after Add, which overwrites all settings. FuseSparks names no rate because each
    // template brings its own.
    sparks->rate = rate;
    return fuse;
  });
}

}  // namespace

Ref<ParticleSystem> Particles::Add(const Ref<SceneObject>& place, const ParticleSettings& settings) {
  const auto effect = place->Add<ParticleSystem>();
  // Assigns just the settings part of the component and leaves the rest of it alone. Settings that
  // the caller didn't name go back to their defaults.
  static_cast<ParticleSettings&>(*effect) = settings;
  return effect;
}

void Particles::Register() {
  // They ride on the end of a stat bar while its difference grows.
  RegisterEffect("Particles/PS_HUD_GreenBar", InColour(BarSparks, {0.6f, 1, 0.6f, 1}));
  RegisterEffect("Particles/PS_HUD_RedBar", InColour(BarSparks, {1, 0.6f, 0.6f, 1}));
  RegisterEffect("Particles/PS_Fireworks", Fireworks);
  RegisterFuse("Particles/ButtonHighlight", 90);
  // With a lifetime of half a second, 25 a second keep about 12 sparks in the air, against 45 at
  // the full rate of 90.
  RegisterFuse("Particles/ButtonHighlight_LowQ", 25);
  RegisterFuse("Particles/PS_BulgeBar", 90);  // at the end of a bar while it moves
}
