// Darkens the picture while a lesson speaks, all but what it points at and the control that can be touched.
#pragma once

#include <vector>

#include "engine/ui/Sprite.h"
#include "screens/Extent.h"

class Shade final : public Sprite {
 public:
  Ref<SceneObject> freeControl;

  void LateFrame() override;

 protected:
  void Build(Mesh& mesh) override;
  Shared<Material> DefaultMaterial() const override;

 private:
  std::vector<Extent> PresentlyLit() const;

  std::vector<Extent> lit_;  // from the left to the right
};
