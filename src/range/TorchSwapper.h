// What looks different by the light of the torch, or is one of the two lights itself.
#pragma once

#include <vector>

#include "engine/object/Component.h"
#include "engine/render/Material.h"

class TorchSwapper final : public Component {
 public:
  bool directionLight = false;  // this object has the range's own light
  bool torchLight = false;      // ... or the torch's
  std::vector<Shared<Material>> torchMaterials;

  void TorchToggle(bool state);

  void FirstFrame() override;

 private:
  std::vector<Shared<Material>> originalMaterials_;
};
