/*
 * Helpers for building ranges in the open: ground that stops bullets, flat ground, trees and the
 * far landscape. Trees and landscape also get a dark bluish material for the torch, made by
 * AtNight from a copy, so the day's material stays as it is.
 */
#include "content/ranges/Outdoors.h"

#include "content/ranges/Lamps.h"
#include "engine/object/World.h"
#include "engine/physics/MeshCollider.h"
#include "engine/render/MeshRenderer.h"

namespace {

Shared<Material> AtNight(const Material& byDay) {
  const auto dark = Shared<Material>::Make(byDay);
  dark->colour = {0.13f, 0.17f, 0.29f, 1};
  return dark;
}

}  // namespace

std::vector<float> Outdoors::Lines(float from, float to, float apart) {
  std::vector<float> lines;
  // Half a step more keeps rounding from losing the last line. The last may so lie past the end: 0
  // to 11 by 4 gives 0, 4, 8 and 12. The step must be positive.
  for (float at = from; at < to + apart / 2; at += apart) lines.push_back(at);
  return lines;
}

Colour Outdoors::Times(Colour colour, float part) {
  return {colour.r * part, colour.g * part, colour.b * part, colour.a};
}

void Outdoors::AddGroundCollider(const Ref<SceneObject>& place, const Mesh& mesh) {
  const auto earth = NewObject("Earth", place);
  earth->Retag("Impact_Dust");
  earth->Add<MeshCollider>()->SetSurface(Shared<Mesh>::Make(mesh));
}

Ref<SceneObject> Outdoors::ShowFlat(Joinery& setting, const Ref<SceneObject>& place) {
  const auto earth = NewObject("Ground", place);
  setting.Show(earth);
  for (const auto& renderer : earth->GetAllBelow<MeshRenderer>()) renderer->castsShadow = false;
  return earth;
}

void Outdoors::AddTrees(const Ref<SceneObject>& place, const Terrain::HeightAt& heightAt, Vector3 eye,
                        Vector3 low, Vector3 high, int count,
                        const std::function<bool(float x, float z)>& isFree, Daylight::Growth growth) {
  // A fixed seed, so the trees stand alike each time. Both numbers are drawn before a spot is
  // tested, so a rejected one doesn't shift the rest; count is the number of tries, not of trees.
  Dice dice(17);
  std::vector<Vector3> feet;
  for (int i = 0; i < count; ++i) {
    const float x = Lerp(low.x, high.x, dice.Next()), z = Lerp(low.z, high.z, dice.Next());
    if (isFree(x, z)) feet.push_back({x, heightAt(x, z), z});
  }
  Lamps::SwapByTorch(Daylight::AddTrees(place, feet, eye, growth), AtNight);
}

void Outdoors::AddLandscape(const Ref<SceneObject>& place, Vector3 middle, float away) {
  const auto landscape = Daylight::AddLandscape(place, away);
  landscape->SetLocalPosition(middle);
  Lamps::SwapByTorch(landscape, AtNight);
}
