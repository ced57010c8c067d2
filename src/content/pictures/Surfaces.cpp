/*
 * Registers a maker of textures or materials under each resource path that ranges and mirrored
 * surroundings are loaded by. Two tables drive it: a row of Rooms gives slab textures, light maps
 * and one lit material, a row of Surroundings a mirror ball by day and by night. The makers hold
 * copies of what they need from the tables and compute their pixels from formulas. A material's
 * maker loads its textures by path, so those paths must be spelt as they were registered.
 */
#include "content/pictures/Surfaces.h"

#include <functional>
#include <string>

#include "content/modelling/MirrorBall.h"
#include "content/pictures/Pictures.h"
#include "engine/math/Numbers.h"
#include "engine/render/Material.h"
#include "engine/render/Shader.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"

namespace {

constexpr Colour Wood{0.55f, 0.38f, 0.24f}, Plaster{0.72f, 0.68f, 0.6f}, Concrete{0.55f, 0.56f, 0.57f},
    Brick{0.56f, 0.31f, 0.24f}, Grass{0.36f, 0.45f, 0.24f}, Sand{0.68f, 0.57f, 0.4f};

// Material, texture and light map are spelt out, since no one can be derived from another:
// Default_Range_Exterior takes Map_DefaultRange_02 as its light map.
const struct {
  std::string material, texture, lightMap;
  Colour colour;
} Rooms[] = {
    {"LobbyRoom1_DIFF", "LobbyRoom1_DIFF", "LobbyRoom1_LightMap", Wood},
    {"LobbyRoom3_DIFF", "LobbyRoom3_DIFF", "LobbyRoom3_LightMap", Plaster},
    {"Alley_01", "Map_Alley_01", "Map_Alley_LightMap", Brick},
    {"Default_Range", "Map_DefaultRange_01", "Map_DefaultRange_LightMap", Concrete},
    {"Default_Range_Exterior", "Map_DefaultRange_03", "Map_DefaultRange_02", Grass},
    {"Allied_Range_1", "Map_AlliedRange_01", "Map_AlliedRange_LightMap_01", Sand},
    {"Allied_Range_2", "Map_AlliedRange_02", "Map_AlliedRange_LightMap_02", Wood},
};

const struct {
  std::string name;
  Colour above, below;
} Surroundings[] = {
    {"Lobby", {0.75f, 0.66f, 0.5f}, {0.25f, 0.17f, 0.11f}},
    {"Dealer", {0.6f, 0.62f, 0.66f}, {0.2f, 0.14f, 0.1f}},
    {"SimTestChamber", {0.8f, 0.84f, 0.88f}, {0.3f, 0.32f, 0.34f}},
    {"SimSphere", {0.5f, 0.62f, 0.75f}, {0.1f, 0.14f, 0.2f}},
    {"Default", {0.62f, 0.77f, 0.93f}, {0.3f, 0.33f, 0.24f}},
    {"Allied", {0.78f, 0.8f, 0.82f}, {0.4f, 0.33f, 0.23f}},
    {"ShootingAlley", {0.6f, 0.6f, 0.64f}, {0.28f, 0.2f, 0.17f}},
};

Colour Shaded(Colour colour, float light) { return colour * Colour{light, light, light, 1}; }

// The same number from 0 to 1 for the same place.
float Grain(int x, int y) {
  // Unsigned arithmetic wraps round, so negative or large places are well defined here, where
  // signed products could overflow.
  const auto mixed = static_cast<unsigned>(x) * 374761393u + static_cast<unsigned>(y) * 668265263u;
  // The product comes before the shift, so the upper 16 of 32 bits remain: 0 to 65535, which the
  // division turns into 0 to 1, both included.
  return static_cast<float>((mixed ^ (mixed >> 13)) * 1274126177u >> 16) / 65535.0f;
}

// The colour at a place from (0, 0) at the bottom left to (1, 1).
Shared<Texture> Paint(int side, std::function<Colour(Vector2)> colourAt) {
  // The half added takes the middle of a pixel: with side 64 the first lies at 0.0078 and the last
  // at 0.9922, so 0 and 1 themselves are not asked for.
  return Pictures::Of(side, side, [=, colourAt = std::move(colourAt)](int x, int y) {
    return colourAt((Vector2(x, y) + 0.5f) / static_cast<float>(side));
  });
}

// Four slabs each way, with a dark joint along the left and lower edge of each, so that neighbours
// share one joint instead of doubling it.
Shared<Texture> Slabs(int side, Colour colour) {
  return Paint(side, [=](Vector2 place) {
    constexpr float Across = 4;
    // Across 4, a place of 0.3 becomes 1.2: slab 1, and 0.2 of the way into it, which is past the
    // joint.
    const Vector2 slab = glm::floor(place * Across), inSlab = place * Across - slab;
    const bool isJoint = std::min(inSlab.x, inSlab.y) < 0.06f;
    // Grain gets the slab and not the pixel, so a slab has one shade throughout, between 0.85 and
    // 1.1 of the colour.
    return Shaded(colour, isJoint ? 0.6f : 0.85f + 0.25f * Grain(Floor(slab.x), Floor(slab.y)));
  });
}

Shared<Texture> EvenLight(int side) {
  return Paint(
      side, [](Vector2 place) { return Shaded({}, 1 - 0.5f * glm::distance(place, Vector2(0.5f, 0.5f))); });
}

// A ceiling or sky with a large soft lamp and a long one, and the ground.
Shared<Texture> Surrounding(Colour above, Colour below) {
  return MirrorBall::Paint([=](Vector3 way) {
    static const Vector3 left = glm::normalize(Vector3(-0.75f, 0.62f, 0.25f)),
                         high = glm::normalize(Vector3(0.1f, 0.8f, 0.62f));
    // Level with the eye, where way.y is 0, both colours mix by half; from 0.625 up or down one of
    // them stands alone.
    const Colour around = Lerp(below, above, SmoothStep(0, 1, way.y * 0.8f + 0.5f));
    const float light = 0.25f + 6 * MirrorBall::Lamp(way, left, {0.42f, 0.3f}, 0.1f) +
                        3 * MirrorBall::Lamp(way, high, {1.1f, 0.1f}, 0.12f);
    return Vector3(around.r, around.g, around.b) * light;
  });
}

// The material loads the names without a suffix, which are the textures of side 64. The smaller
// ones are there for whoever loads them by their suffix.
void RegisterRooms() {
  const std::string folder = "RangeTextures/";
  const std::pair<std::string, int> sizes[] = {{"", 64}, {"_512", 32}, {"_LQ", 16}};
  for (const auto& room : Rooms) {
    for (const auto& [suffix, side] : sizes) {
      Resources::Register<Texture>(folder + room.texture + suffix,
                                   [=](const std::string&) { return Slabs(side, room.colour); });
      Resources::Register<Texture>(folder + room.lightMap + suffix,
                                   [=](const std::string&) { return EvenLight(side); });
    }
    Resources::Register<Material>(folder + "Materials/" + room.material, [=](const std::string&) {
      const auto material = Shared<Material>::Make("Lit", Resources::Load<Texture>(folder + room.texture));
      material->Set("_LightMap", Resources::Load<Texture>(folder + room.lightMap));
      return material;
    });
  }
}

void RegisterSurroundings() {
  for (const auto& place : Surroundings) {
    const std::string path = "Cubemaps/Cubemap_" + place.name;
    Resources::Register<Texture>(path,
                                 [=](const std::string&) { return Surrounding(place.above, place.below); });
    // By night the upper colour keeps 0.15 and the lower 0.3, so the ground darkens less than what
    // is above. The lamps dim too, as Surrounding multiplies these colours by their light.
    Resources::Register<Texture>(path + "_Night", [=](const std::string&) {
      return Surrounding(Shaded(place.above, 0.15f), Shaded(place.below, 0.3f));
    });
  }
}

}  // namespace

void Surfaces::Register() {
  RegisterRooms();
  RegisterSurroundings();
  Resources::Register<Texture>("Black", [](const std::string&) { return Shared<Texture>::Make(1, 1); });
}
