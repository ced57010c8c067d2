// The scene objects that show something mountable: its parts, the marks that its behaviours look for, and the
// clips that move it.
#pragma once

#include <functional>

#include "content/items/Item.h"

namespace ItemMesh {

using Materials = std::vector<Shared<Material>>;

// What takes camouflage here is of the shaders that do.
Materials Paint(const std::vector<Finish>& finishes);

struct Look {
  std::function<Materials(const std::vector<Finish>&)> materials = Paint;
  std::span<const Item::Motion> motions = {};
  bool isOpen = false;
  bool isStock = false;  // reaches to the back
};
Ref<SceneObject> Build(const Model::Built& built, const Look& look);

}  // namespace ItemMesh
