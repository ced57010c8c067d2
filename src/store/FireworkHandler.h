// Fireworks for a great purchase. They and the component go by themselves.
#pragma once

#include <string>

#include "engine/object/Component.h"

class FireworkHandler final : public Component {
 public:
  std::string fireworkFile = "Particles/PS_Fireworks";
  float delay = 3.5f;  // seconds
  Ref<SceneObject> firework;

  void FirstFrame() override;

 private:
  Routine Show();
};
