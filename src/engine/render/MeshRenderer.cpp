/*
 * Lets renderers share materials until one asks for its own.
 */
#include "engine/render/MeshRenderer.h"

// isOwn_ isn't copied and starts as false: the new renderer shares even a material that was the
// original's own, until OwnMaterial() copies it again.
MeshRenderer::MeshRenderer(const MeshRenderer& original)
    : Component(original),
      mesh(original.mesh),
      shadow(original.shadow),
      colour(original.colour),
      inWorldSpace(original.inWorldSpace),
      castsShadow(original.castsShadow),
      takesShadow(original.takesShadow),
      materials_(original.materials_) {}

void MeshRenderer::SetSharedMaterials(std::vector<Shared<Material>> materials) {
  materials_ = std::move(materials);
  isOwn_ = false;
}

Shared<Material> MeshRenderer::OwnMaterial() {
  if (!isOwn_ && SharedMaterial()) {
    materials_.front() = Shared<Material>::Make(*materials_.front());
    isOwn_ = true;
  }
  return SharedMaterial();
}
