// A sheet of paper that waves when it is hit, with the holes in it.
#pragma once

#include <vector>

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "engine/physics/Cloth.h"

class PaperTargetHandler final : public Component {
 public:
  Ref<Cloth> intCloth;
  std::vector<Ref<SceneObject>> decals;  // holes, used in turn
  Ref<SceneObject> nonPaperTarget;       // the board behind it

  void AttachDecal(Vector3 hitPos);
  void ResetTarget();
  void RemoveStaticPaper();

  HAS_OPERATIONS(PaperTargetHandler)
};
