// Ground in the open: hills, paths and grass.
#pragma once

#include <functional>
#include <vector>

#include "content/places/Dice.h"
#include "engine/render/Mesh.h"

namespace Terrain {

using HeightAt = std::function<float(float x, float z)>;
using TintAt = std::function<Colour(float x, float z)>;

// A net between lines across and away: the closer, the finer.
void Add(Mesh& mesh, const std::vector<float>& across, const std::vector<float>& away,
         const HeightAt& heightAt, const TintAt& tintAt);

// Blades in fours, seen from both sides.
void AddTuft(Mesh& mesh, Dice& dice, Vector3 foot, float tall);

// Noise from 0 to 1, which repeats far outside of any place.
float Patches(float x, float z, float perMetre, float perMetreAway);

// Of turf, green or dry by patches. Its alpha says how much grows.
Colour TintOf(float patch, float bare);

}  // namespace Terrain
