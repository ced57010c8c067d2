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
  float decalZOffset = 0.1f;             // of holes before the sheet, in metres
  Ref<SceneObject> nonPaperTarget;       // the board behind it

  void AttachDecal(Vector3 hitPos);
  void ResetTarget();
  void RemoveStaticPaper() { nonPaperTarget->SetActive(false); }

  void EveryFrame() override;

 private:
  // Where a hole stays while the sheet waves.
  struct Pin {
    size_t vertex;   // the nearest one
    Vector3 offset;  // from there, in the sheet's space
  };
  size_t FindNearest3DVertex(Vector3 place) const;
  void Push();

  std::vector<Pin> pins_;  // of the decals that are used
  size_t currentDecal_ = 0;
};
