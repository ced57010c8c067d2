/*
 * Adds ground and grass to a mesh that may already hold something, and supplies noise and tints
 * for it. Add asks its two functions for the height and the tint at each crossing of the net.
 * TintOf turns a value such as Patches gives into a colour.
 */
#include "content/places/Terrain.h"

#include <glm/gtc/constants.hpp>

#include "content/modelling/DetailPictures.h"

void Terrain::Add(Mesh& mesh, const std::vector<float>& across, const std::vector<float>& away,
                  const HeightAt& heightAt, const TintAt& tintAt) {
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size()),
             row = static_cast<std::uint32_t>(across.size());
  for (const float z : away) {
    for (const float x : across) {
      // The slope over 0.6 around the point, whatever the net's spacing, so heightAt must also
      // answer 0.3 beyond the rim. Ground that rises by 0.06 over that way to the right gives
      // (-0.06, 0.6, 0) before it is normalized.
      const Vector3 normal(heightAt(x - 0.3f, z) - heightAt(x + 0.3f, z), 0.6f,
                           heightAt(x, z - 0.3f) - heightAt(x, z + 0.3f));
      mesh.vertices.push_back({{x, heightAt(x, z), z}, glm::normalize(normal), {}, tintAt(x, z)});
    }
  }
  // With 3 lines across and 2 away in an empty mesh, row is 3 and the first square gives 0, 3, 1
  // and 1, 3, 4. If one of the lists descended, the faces would turn over.
  for (std::uint32_t start = first; start + row < mesh.vertices.size(); start += row) {
    for (std::uint32_t i = start; i + 1 < start + row; ++i) {
      mesh.triangles.insert(mesh.triangles.end(), {i, i + row, i + 1, i + 1, i + row, i + row + 1});
    }
  }
}

void Terrain::AddTuft(Mesh& mesh, Dice& dice, Vector3 foot, float tall) {
  const float shade = 0.75f + 0.5f * dice.Next(), dry = dice.Next() * 0.5f;
  const Vector2 bends(0, std::sqrt(tall / 0.2f));  // in the wind, the farther the longer it is
  const Colour low{0.42f * shade, 0.5f * shade, 0.4f * shade},
      high{(1.25f + dry) * shade, 1.25f * shade, 0.8f * shade};
  for (int blade = 0; blade < 4; ++blade) {
    const float angle = dice.Next() * glm::two_pi<float>(), lean = 0.25f + 0.5f * dice.Next();
    const Vector3 side = Vector3(std::cos(angle), 0, std::sin(angle)) * 0.011f;
    const float right = (dice.Next() - 0.5f) * 0.09f, away = (dice.Next() - 0.5f) * 0.09f;
    const Vector3 start = foot + Vector3(right, -0.01f, away);
    const Vector3 tip = start + Vector3(std::sin(angle) * lean, 1, std::cos(angle) * lean) * tall;
    const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
    mesh.vertices.push_back({start - side, Up, {}, low});
    mesh.vertices.push_back({tip, Up, bends, high});
    mesh.vertices.push_back({start + side, Up, {}, low});
    mesh.triangles.insert(mesh.triangles.end(), {first, first + 1, first + 2, first, first + 2, first + 1});
  }
}

float Terrain::Patches(float x, float z, float perMetre, float perMetreAway) {
  constexpr int Spots = 128;
  return DetailPictures::Clouds((x * perMetre + 9) / Spots, (z * perMetreAway + 9) / Spots, Spots, Spots, 4);
}

Colour Terrain::TintOf(float patch, float bare) {
  // A patch of 0.3 is dry, 0.7 is green and 0.5 lies halfway.
  const Vector3 tint = Lerp(Vector3(1.25f, 1.05f, 0.8f), Vector3(0.72f, 0.92f, 0.75f), (patch - 0.3f) * 2.5f);
  return {tint.x, tint.y, tint.z, 1 - bare};
}
