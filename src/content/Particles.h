// Sparks and flashes that stand in for the particle effects of real art.
#pragma once

namespace Particles {

void Register();

}  // namespace Particles
