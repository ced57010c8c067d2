// The crosshair: four arms as far apart as shots from the hip may stray. It disappears while the weapon is at
// the eye.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"

class Reticle final : public Component {
 public:
  Ref<SceneObject> reticleTop, reticleBottom, reticleLeft, reticleRight;
  float spreadDistance = 0;        // of an arm from the middle; at first that of a weapon that never strays
  float reticleExtaggeration = 5;  // on the spread

  void FirstFrame() override;
  void EveryFrame() override;

 private:
  void SetPos(float newSpread);
  void Show(bool isSeen) const;

  float reticleOrigSize_ = 0;
};
