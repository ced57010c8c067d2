// Sparks and flashes that stand in for the particle effects of real art.
#pragma once

#include "engine/animation/ParticleSystem.h"

namespace Particles {

void Register();

Ref<ParticleSystem> Add(const Ref<SceneObject>& place, const ParticleSettings& settings);

// Of one colour that fades away.
constexpr ParticleSettings InColour(ParticleSettings settings, Colour colour) {
  settings.colour = settings.colourAtEnd = colour;
  settings.colourAtEnd.a = 0;
  return settings;
}

}  // namespace Particles
