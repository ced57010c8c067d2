// A soft shadow on the ground, for whoever stands where the sun's map of shadows doesn't reach.
#pragma once

#include <glm/geometric.hpp>

#include "engine/object/World.h"
#include "engine/render/Light.h"

class FarShadow final : public Component {
 public:
  void Wake() override {
    for (const Ref<Light>& light : FindAll<Light>()) {
      const float away = glm::distance(light->object->Position(), object->Position());
      if (light->castsShadow && away < 2 * light->shadowReach) return Destroy(object);
    }
  }
};
