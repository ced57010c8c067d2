#include "content/armoury/Barrels.h"

#include <fmt/format.h>

#include <algorithm>

#include "content/armoury/Measures.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"

namespace {

// How much longer than the modelled one each is, in game units. That one is what the weapon comes with.
const struct Row {
  std::string_view weapon;
  float longer[3];
} Rows[] = {
    {"460XVR", {0, 0.5f, 1.1f}},
    {"GalilAce", {-1.1f, 0, 0.7f}},
};

// Everything in front of a plain stretch moves forward, and the stretch with it.
Shared<Mesh> Stretched(const Mesh& barrel, const Bounds& bounds, float longer) {
  constexpr float Plain = 0.655f;  // of its length
  const auto mesh = Shared<Mesh>::Make(barrel);
  const float cut = Lerp(bounds.high.z, bounds.low.z, Plain);
  for (Mesh::Vertex& vertex : mesh->vertices) {
    if (vertex.position.z < cut) vertex.position.z -= longer;
  }
  return mesh;
}

}  // namespace

void Barrels::Add(std::string_view weapon, const Ref<SceneObject>& whole) {
  const auto row = std::ranges::find(Rows, weapon, &Row::weapon);
  const auto modelled = whole->Find("Barrel/Surface");
  if (row == std::end(Rows) || !modelled) return;
  const auto renderer = modelled->Get<MeshRenderer>();
  Bounds bounds;
  bounds.Take(*renderer->mesh);
  const auto all = NewObject("A_BarrelExtensions", whole);
  for (int level = 1; level <= 3; ++level) {
    const float longer = row->longer[level - 1];
    const auto barrel = NewObject(fmt::format("A_Barrel{}", level), all);
    barrel->SetLocalPosition({0, 0, bounds.low.z - longer});
    NewObject(fmt::format("Z_BarrelEnd{}", level), barrel);
    const auto shown = NewObject(fmt::format("M_Barrel{}", level), whole);
    const auto surface = shown->Add<MeshRenderer>();
    surface->mesh = longer == 0 ? renderer->mesh : Stretched(*renderer->mesh, bounds, longer);
    surface->SetSharedMaterials(renderer->SharedMaterials());
    shown->SetParent(barrel);
    barrel->SetActive(longer == 0);
  }
  modelled->SetActive(false);
}
