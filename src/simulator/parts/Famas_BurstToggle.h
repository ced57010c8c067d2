// A switch on the weapon that ends automatic fire after a burst.
#pragma once

#include "engine/audio/Sound.h"
#include "simulator/parts/WeaponPart.h"

class Famas_BurstToggle final : public WeaponPart {
 public:
  Shared<Sound> toggleSound;

  void Wake() override;
  void FirstFrame() override;
  void HandleDown();

  HAS_OPERATIONS(Famas_BurstToggle)

 private:
  Ref<SceneObject> toggleObj_, togglePosA_, togglePosB_;  // the switch, and how it stands on and off
};
