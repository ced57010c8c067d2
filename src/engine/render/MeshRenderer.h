// Draws a mesh at its object's place.
#pragma once

#include "engine/object/Component.h"
#include "engine/render/Material.h"
#include "engine/render/Mesh.h"

class MeshRenderer final : public Component {
 public:
  Shared<Mesh> mesh;

  Shared<Material> SharedMaterial() const { return material_; }
  void SetSharedMaterial(Shared<Material> material);
  // Its own from the first call on: a copy of the shared one.
  Shared<Material> OwnMaterial();

 private:
  Shared<Material> material_;
  bool isOwn_ = false;
};
