// Lets the sky's own camera look where this object's camera looks.
#pragma once

#include "engine/object/Component.h"
#include "engine/render/Camera.h"

class SkyboxHandler final : public Component {
 public:
  void Wake() override;
  void LateFrame() override;

 private:
  Ref<Camera> skyBoxCam_;
};
