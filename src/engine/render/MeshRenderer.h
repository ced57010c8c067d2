// Draws a mesh at its object's place. Everything that can be seen is drawn by one: models, sprites, text and
// particles.
#pragma once

#include <vector>

#include "engine/object/Component.h"
#include "engine/render/Material.h"
#include "engine/render/Mesh.h"

class MeshRenderer final : public Component {
 public:
  Shared<Mesh> mesh;
  Shared<Mesh> shadow;        // a coarser one that casts the mesh's shadow; none for the mesh itself
  Colour colour{1, 1, 1, 1};  // times the material's, so that sprites of many colours share one material
  bool inWorldSpace = false;  // the mesh's vertices are places in the world, wherever the object is
  bool castsShadow = true, takesShadow = true;  // better neither for what the player holds: it always moves

  MeshRenderer() = default;
  MeshRenderer(const MeshRenderer& original);

  Shared<Material> SharedMaterial() const { return materials_.empty() ? nullptr : materials_.front(); }
  void SetSharedMaterial(Shared<Material> material) { SetSharedMaterials({std::move(material)}); }
  // Its own from the first call on: a copy of the shared one.
  Shared<Material> OwnMaterial();

  // One for each part of the mesh; the last one also serves the parts beyond it.
  const std::vector<Shared<Material>>& SharedMaterials() const { return materials_; }
  void SetSharedMaterials(std::vector<Shared<Material>> materials);

 private:
  std::vector<Shared<Material>> materials_;
  bool isOwn_ = false;
};
