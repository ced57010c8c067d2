/*
 * Swaps chosen materials below an item for new copies and returns those, so that the caller can
 * change them without touching the originals.
 */
#include "attachments/paint/OwnMaterials.h"

std::vector<Shared<Material>> TakeOwnMaterials(
    const Ref<SceneObject>& item, const std::function<bool(const SceneObject&, const Material&)>& takes) {
  std::vector<Shared<Material>> own;
  for (const auto& renderer : item->GetAllBelow<MeshRenderer>()) {
    auto materials = renderer->SharedMaterials();
    for (auto& material : materials) {
      if (!material || !takes(*renderer->object, *material)) continue;
      // Made for each slot: a material found in two slots gives two copies, both in the result.
      material = Shared<Material>::Make(*material);
      own.push_back(material);
    }
    renderer->SetSharedMaterials(materials);
  }
  return own;
}
